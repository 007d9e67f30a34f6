/*
 * Follows event campaigns from their introduction to the quiz, the reward and a review for
 * friends, with server failures planted on the way. The tests enter through `atRoute`, which logs
 * a member in and opens a route with its parameters, so answers for what a route loads at once are
 * planted before it. The screen shows what the member is told, while points and calls are read
 * from the world, since a lost answer can set the two apart.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, logIn, MEMBER, openRoute, openWorld, tryAgain } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** The bakery sells five salt breads for 9,900 won. */
const EVENT = 5001;

async function atRoute(name: string, params: Record<string, unknown>): Promise<Page> {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, name, params);
  return page;
}

test('four pictures lead to a quiz, whose answer is paid once', async () => {
  const page = await atRoute('EventIntro', { rmId: EVENT });
  for (const title of [/40포인트 받아요/, /이벤트를 살펴봐요/, /답은 소개 안에 있어요/, /맞히면 40포인트/]) {
    await page.getByRole('button', { name: title }).click();
  }
  await button(page, '크루아상 3개').click();
  await page.getByText('오답입니다. 새 퀴즈로 다시 시도합니다.').waitFor();
  // The wrong answer brings another question, and the next press belongs to that one.
  await page.getByText('이 이벤트의 할인 판매가는 얼마일까요?').waitFor();
  await button(page, '9,900원').click();
  await page.getByText('40포인트가 적립되었습니다.').waitFor();
  await page.waitForURL(/MiniHomepage/);
  // That is 1000 points from before and 40 for the quiz. Opening the reward's route by itself
  // below adds no second call to the one that paid.
  assert.equal((await world.member(MEMBER)).points, 1040);

  await openRoute(page, 'EventRewardPopup', { rmId: EVENT });
  await page.getByText('포인트가 적립되지 않았습니다. 이미 참여했거나 조건을 확인해 주세요.').waitFor();
  assert.equal((await world.calls('campaign/quiz/reward')).length, 1);
});

test('a reward whose answer gets lost is neither denied nor promised', async () => {
  await world.answer('campaign/quiz', { status: 500 });
  // The server pays and then its answer is dropped, which is why the balance below is already
  // 1040. Nine drops leave room for repeated attempts, and these may not pay again.
  await world.answer('campaign/quiz/reward', { drop: 'after', times: 9 });
  const page = await atRoute('EventQuiz', { rmId: EVENT });
  await tryAgain(page);
  await button(page, '소금빵 5개 묶음').click();
  await page.getByText('적립 확인 대기').waitFor();
  assert.equal((await world.member(MEMBER)).points, 1040);
});

test('an election’s answer counts only when the server accepts it', async () => {
  // Status 200 with `ok: false` is a refusal, so the client has to go by the body and not by the
  // status.
  await world.answer('election/submitQuiz', { status: 200, body: { ok: false, message: '이미 참여한 퀴즈입니다.' } });
  const fixedQuiz = { question: '후보의 첫 번째 공약은?', choices: ['공원', '도서관', '체육관', '시장', '다리'] };
  const params = { rmId: EVENT, quizMode: 'fixed', electionMode: true, fixedQuiz };
  const page = await atRoute('EventQuiz', params);
  await button(page, '체육관').click();
  await page.getByText('이미 참여한 퀴즈입니다.').waitFor();
  assert.equal(await page.getByText(/정답이|적립되었/).count(), 0);
  // Five choices were handed in, and the fifth is not offered.
  assert.equal(await button(page, '다리').count(), 0);
  const [call] = await world.calls('election/submitQuiz');
  // The answer goes out as a place counted from zero: 공원 is 0, 도서관 1 and 체육관 2.
  assert.equal(call?.body.answer, 2);

  // A refusal doesn't use the quiz up: the same choice can be sent again, and this time it is
  // accepted.
  await world.answer('election/submitQuiz', { status: 200, body: { ok: true } });
  await button(page, '체육관').click();
  await page.getByText('정답이 확인되었습니다.').waitFor();
  await button(page, '확인').click();
  await page.getByText('선거 퀴즈').waitFor({ state: 'detached' });
});

test('the quiz of an event opens once its introduction is read, and a missing event says so', async () => {
  const page = await atRoute('EventLearn', { rmId: EVENT });
  assert.equal(await button(page, '퀴즈 풀기').isDisabled(), true);
  await button(page, '확인합니다 (다음)').click();
  await button(page, '퀴즈 풀기').click();
  await page.getByLabel('광고 닫기').click();

  await openRoute(page, 'EventLearn', { rmId: 9999 });
  await page.getByText('존재하지 않거나 삭제된 이벤트입니다.').waitFor();
  await button(page, '확인').click();
  await openRoute(page, 'EventQuiz', {});
  await page.getByText('이벤트 번호가 없습니다.').waitFor();
});

test('a review for friends takes ten pictures, and waits for the member who put it aside', async () => {
  const page = await atRoute('EventShare', {});
  const chosen = page.waitForEvent('filechooser');
  await button(page, '파일 업로드').click();
  const picture = { mimeType: 'image/png', buffer: Buffer.from('') };
  // One more than the ten that fit. The upload button goes once ten are in, and deleting one of
  // them leaves 9/10.
  const pictures = Array.from({ length: 11 }, (_, place) => ({ ...picture, name: `${place}.png` }));
  await (await chosen).setFiles(pictures);
  await page.getByText('최대 10개의 이미지까지 등록 가능합니다.').waitFor();
  await button(page, '확인').click();
  assert.equal(await button(page, '파일 업로드').count(), 0);
  await button(page, '삭제').nth(2).click();
  await page.getByText('업로드한 이미지 9/10').waitFor();

  await page.getByLabel('이벤트 참여후기').fill('소금빵이 따뜻했어요.');
  await button(page, '임시저장').click();
  await button(page, '네').click();
  await page.keyboard.press('Escape');
  await button(page, '네').click();
  // The route gets no parameters, so the nine pictures and the text have to come from what was put
  // aside.
  await openRoute(page, 'EventShare', {});
  await page.getByText('업로드한 이미지 9/10').waitFor();
  assert.equal(await page.getByLabel('이벤트 참여후기').inputValue(), '소금빵이 따뜻했어요.');
});
