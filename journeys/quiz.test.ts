import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { logInOnTheWay, MEMBER, openWorld, pressAtEnd, talkFast, watchStory } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const BREAD = 5001;
const STORY = 'reward-market/event-advertisement';
const QUIZ = 'recommendSelectionFromGPT';
const CLAIM = 'rewardMarket/claimQuizReward';

const says = (page: Page, text: string | RegExp) => page.getByText(text).first().waitFor();
const points = async () => (await world.member(MEMBER)).points;

/** The way of a member who follows a link: log in, read the event to its end, take part. */
async function takePart(prepare: (page: Page) => Promise<unknown> = talkFast): Promise<Page> {
  const page = await world.phone({
    path: `/event?rmId=${BREAD}`,
    prepare: async (opened) => {
      await opened.clock.install();
      await prepare(opened);
    },
  });
  await logInOnTheWay(page);
  await openQuiz(page);
  return page;
}

async function openQuiz(page: Page): Promise<void> {
  await page.getByText('이벤트 내용을 끝까지 확인해 주세요.').waitFor();
  await pressAtEnd(page, '이벤트 알아보기');
}

/** Cut here and not by the server, whom the browser would ask again by itself. */
async function loseAnswer(route: Route): Promise<void> {
  await route.fetch();
  await route.abort();
}

const answerWith = (page: Page, option: string) => page.getByRole('button', { name: option }).click();
const confirmNotice = (page: Page) => page.getByRole('button', { name: '확인', exact: true }).click();

test('a member watches the story, answers, is paid once and led to the order board', async () => {
  const page = await takePart(async () => {});
  await says(page, '이미지 1 / 3');
  await watchStory(page);
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, '정답이에요!');
  await says(page, '40 포인트');
  await says(page, '새로 적립했어요');
  await says(page, '현재 잔액 1,040 포인트');
  await page.getByText('정답이에요!').waitFor({ state: 'detached' });
  assert.equal(await points(), 1040);
  await says(page, '주문하기');
});

test('a reward of a shop without a menu leads to the page of the shop, and Back to the event', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart(async (opened) => {
    await talkFast(opened);
    await opened.route('**/loadEvent', async (route) => {
      const answer = await route.fetch();
      await route.fulfill({ response: answer, json: { ...(await answer.json()), menuItems: [] } });
    });
  });
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, '정답이에요!');
  await says(page, '미니홈');
  await page.goBack();
  await page.getByRole('button', { name: '이벤트를 연 곳 보기' }).waitFor();
});

test('a tap beside a question costs nothing, and who closes it finds it again without the story', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await says(page, /상품명/);
  await page.mouse.click(195, 12);
  const leave = page.getByRole('button', { name: '닫기', exact: true });
  await leave.click();
  await leave.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: '이벤트 알아보기' }).click();
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, '정답이에요!');
  assert.deepEqual([(await world.calls(QUIZ)).length, await points()], [1, 1040]);
});

test('a wrong answer pays nothing and leads to another question', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await answerWith(page, '크루아상 3개');
  await says(page, /괜찮아요\./);
  await says(page, /이번 답은 정답이 아니에요\./);
  await says(page, /판매가/);
  assert.equal(await points(), 1000);
  await answerWith(page, '9,900원');
  await says(page, '현재 잔액 1,040 포인트');
});

test('a question that was answered wrong in one tab is replaced in the other', async () => {
  await world.answer(STORY, { status: 500, times: 2 });
  const page = await takePart();
  const other = await page.context().newPage();
  await other.clock.install();
  await talkFast(other);
  await other.goto(page.url());
  await openQuiz(other);
  for (const tab of [page, other]) await says(tab, /상품명/);

  await answerWith(page, '크루아상 3개');
  await says(other, '문제가 바뀌었어요');
  await confirmNotice(other);
  await answerWith(other, '9,900원');
  await says(other, '현재 잔액 1,040 포인트');
});

test('without a story or a quiz the member is told once, and nothing happens until they try again', async () => {
  await world.answer(STORY, { status: 500 });
  await world.answer(QUIZ, { status: 500, times: 2 });
  const page = await takePart();
  await says(page, '매장·범위');
  await says(page, '상품 안내');
  await says(page, '퀴즈 불러오기 실패');
  await page.clock.runFor(30_000);
  assert.equal((await world.calls(QUIZ)).length, 2);
  await page.getByRole('button', { name: '다시 시도' }).click();
  await says(page, /상품명/);
});

test('a broken picture turns the story into an introduction that still leads to the quiz', async () => {
  const page = await takePart(async (opened) => {
    await talkFast(opened);
    await opened.route('**/event5001_2.svg', (route) => route.abort());
  });
  await says(page, '상품 안내');
  await says(page, /상품명/);
});

test('a lost answer loses and doubles nothing', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await says(page, /상품명/);
  await page.route(`**/${CLAIM}`, loseAnswer, { times: 1 });
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, /포인트 지급을 확인하지 못했습니다/);
  assert.equal(await page.getByText('서버 연결 실패').count(), 0);
  await confirmNotice(page);
  assert.equal(await page.getByText('정답이에요!').count(), 0);

  await answerWith(page, '소금빵 5개 묶음');
  // Both stand there for a moment only.
  await Promise.all([says(page, '새로 적립했어요'), says(page, '현재 잔액 1,040 포인트')]);
  const sessions = (await world.calls(CLAIM)).map((call) => call.body.quizSessionId);
  assert.deepEqual([sessions.length, new Set(sessions).size, await points()], [2, 1, 1040]);
});

test('a member who closes the sheet before the server speaks is paid, and not asked again', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await says(page, /상품명/);
  const payment = world.hold(CLAIM);
  await answerWith(page, '소금빵 5개 묶음');
  await payment.isAsked;
  await page.goBack();
  payment.release();
  await page.getByRole('button', { name: '주문판 보기' }).waitFor();
  assert.equal(await points(), 1040);
});

test('a member who gives up on a lost answer finds the event paid', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await says(page, /상품명/);
  await page.route(`**/${CLAIM}`, loseAnswer, { times: 1 });
  await page.route('**/loadEvent', (route) => route.abort(), { times: 1 });
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, /포인트 지급을 확인하지 못했습니다/);
  await confirmNotice(page);
  await page.goBack();
  await page.getByRole('button', { name: '주문판 보기' }).waitFor();
});

test('nothing is announced that the server refused or that the wallet does not show', async () => {
  await world.answer(STORY, { status: 500 });
  const page = await takePart();
  await world.answer(CLAIM, { status: 200, body: { ok: true, settlementId: 0 } });
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, '적립 확인 대기');
  await confirmNotice(page);
  await world.answer(CLAIM, {
    status: 200,
    body: { ok: false, rewardGranted: false, message: '마감된 이벤트입니다.' },
  });
  await answerWith(page, '소금빵 5개 묶음');
  await says(page, '마감된 이벤트입니다.');
  assert.equal(await page.getByText('정답이에요!').count(), 0);
  assert.equal(await points(), 1000);
});
