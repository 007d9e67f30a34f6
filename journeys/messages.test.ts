/*
 * Drives chat invitations and advertiser news through browser pages, then checks what the sender
 * reads on screen against the calls and messages that the shared world recorded. Each test enters
 * through openChats; the advertiser's tests go on to the news form, two of them through openNews
 * and confirm. The recurring situation is a send whose answer gets lost: the sender sees an
 * unconfirmed result and sends again, and the message must still arrive once. The exact counts
 * rely on the reset before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, FRIEND, inOneMoment, logIn, loseAnswer, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * A regular expression ignores `exact` and matches part of the text. Taking the last match keeps
 * the locator from failing when the same words stand on the page more than once.
 */
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).last();
const pick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click();

async function openChats(phone: string): Promise<Page> {
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await logIn(page, phone);
  await openRoute(page, 'Home', { initialTab: '채팅' });
  return page;
}

/** As a finger does that trembles: what comes next stands there by then, and gets the second press. */
async function pressTwice(page: Page, name: string, next: string): Promise<void> {
  // Scrolling comes before measuring, because the box is relative to the viewport and a mouse
  // click at coordinates doesn't scroll by itself.
  await button(page, name).scrollIntoViewIfNeeded();
  const place = await button(page, name).boundingBox();
  assert.ok(place);
  // The middle of the button: a box at x 20 that is 200 wide gives 120.
  const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  await inOneMoment(page, async () => {
    // Both clicks go to the point and not to the button, so the second one hits whatever the next
    // step has put there. A click through the locator would look for the old button again.
    await page.mouse.click(x, y);
    await text(page, next).waitFor();
    await page.mouse.click(x, y);
  });
  // The next step must outlast the second press. With '0명 선택했어요' this also shows that the press
  // didn't pick a friend who came to lie under the finger, as the count would then be 1.
  await text(page, next).waitFor();
}

/** As a browser does whose storage is full. */
const refuseNextSentence = (page: Page) =>
  page.evaluate(() => {
    // The real function is kept and called with the caller's `this`, so writes under other keys
    // still reach the storage they were meant for.
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (key, text) {
      if (!key.includes('message-favorites')) return setItem.call(this, key, text);
      // Put back before the throw, so that one save fails and a second press on the same button
      // succeeds.
      Storage.prototype.setItem = setItem;
      throw new DOMException('full', 'QuotaExceededError');
    };
  });

/** What a member's phone has been sent of one message. */
const received = async (phone: string, words: string) =>
  (await world.waiting(phone)).filter(({ chatting }) => String(chatting).includes(words)).length;

test('a member invites a friend, who gets the message once, whatever the line loses', async () => {
  const [haneul, bada] = [await openChats(MEMBER), await openChats(FRIEND)];
  await button(haneul, /퀼로라 소식/).click();
  await button(haneul, /읽기 ›/)
    .first()
    .click();
  await button(haneul, '친구 초대장 만들기').click();
  await haneul.getByLabel('알릴 소식').fill('토요일 아침 7시에 같이 걷자');
  await pressTwice(haneul, '친구 고르기 →', '0명 선택했어요');
  await pick(haneul, '바다');
  await button(haneul, '확인하기 →').click();
  const send = button(haneul, '확인하고 보내기');
  // The send button stays disabled until the sender has ticked that the content and the recipients
  // are right.
  assert.equal(await send.isDisabled(), true);
  await pick(haneul, '내용과 받는 사람이 맞아요');

  await loseAnswer(haneul, 'chat/broadcast/send');
  // The double click has to count as one send. Together with the single click after the lost
  // answer that makes two calls; if both halves of the double click went out, there would be
  // three.
  await send.dblclick();
  await text(haneul, /일부 결과가 미확인입니다/).waitFor();
  await send.click();
  await text(haneul, '바다 · 서버 저장 확인').waitFor();
  const sent = await world.calls('chat/broadcast/send');
  // Two calls with one distinct requestId: the second attempt repeats the id of the first, which
  // marks it as the same message.
  assert.deepEqual([sent.length, new Set(sent.map(({ body }) => body.requestId)).size], [2, 1]);

  await bada.getByText(/같이 퀼로라를 만나봐요/).click();
  const arrived = bada.getByTestId('chat-messages').getByText(/토요일 아침 7시에 같이 걷자/);
  // count() doesn't wait, so the message must have arrived before its copies are counted.
  await arrived.waitFor();
  assert.equal(await arrived.count(), 1);
  // Back closes the composer, and the notice beneath it stays.
  await haneul.goBack();
  await send.waitFor({ state: 'hidden' });
  assert.equal(await text(haneul, '초대장을 확인하고 친구를 골라 주세요.').isVisible(), true);
});

test("an advertiser's news reaches those who have agreed to get it, and she is told who hasn't", async () => {
  const page = await openChats(ADVERTISER);
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByRole('tab', { name: '채팅', exact: true }).click();
  await button(page, '고객에게 소식 전하기').click();
  assert.equal(await button(page, '친구 고르기 →').isDisabled(), true);
  await page.getByLabel('알릴 소식').fill('소금빵이 지금 나왔어요');
  // The draft has to survive closing the form and a visit to another tab, as the field is read
  // again below.
  await button(page, '닫기').click();
  await page.getByRole('tab', { name: '친구', exact: true }).click();
  await page.getByRole('tab', { name: '고객 대화', exact: true }).click();
  await button(page, '고객에게 소식 전하기').click();
  assert.equal(await page.getByLabel('알릴 소식').inputValue(), '소금빵이 지금 나왔어요');
  await button(page, '☆ 이 문장 즐겨찾기에 저장').click();
  // The saved advertisement doesn't become an invitation by its purpose.
  await page.getByRole('radio', { name: '친구 초대' }).click();
  await button(page, '★ (광고) 매장 소식을 전해드려요').click();
  await button(page, '친구 고르기 →').click();
  // This customer alone is picked first, and has not agreed to receive news. The form must then
  // stop before the server, which is why no send call may be recorded.
  await pick(page, '예린맘');
  await button(page, '확인하기 →').click();
  await pick(page, '내용과 받는 사람이 맞아요');
  await button(page, '확인하고 보내기').click();
  await text(page, /소식을 받겠다고 동의한 사람이 없어요/).waitFor();
  assert.equal((await world.calls('chat/broadcast/send')).length, 0);

  await button(page, '이전').click();
  await button(page, '전체 선택').click();
  await button(page, '확인하기 →').click();
  await pick(page, '내용과 받는 사람이 맞아요');
  await button(page, '확인하고 보내기').click();
  // With everyone selected the two who agreed are served and the third is listed as skipped. The
  // anchor keeps a number such as 12명 from matching.
  await text(page, /^2명 서버 저장 확인/).waitFor();
  await text(page, '예린맘 · 수신 동의 없음 · 보내지 않음').waitFor();
  assert.equal(await received(MEMBER, '소금빵이 지금 나왔어요'), 1);
});

async function openNews(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByRole('tab', { name: '채팅', exact: true }).click();
  await button(page, '고객에게 소식 전하기').click();
}

/**
 * Expects the step where friends are picked, with a selection already made there or carried over
 * from an earlier attempt. The tick is set anew on each pass, also when the same message is sent
 * again.
 */
async function confirm(page: Page): Promise<void> {
  await button(page, '확인하기 →').click();
  await pick(page, '내용과 받는 사람이 맞아요');
  await button(page, '확인하고 보내기').click();
}

test('news whose answer was lost waits for its sender, who looks elsewhere meanwhile, and goes on instead of out again', async () => {
  const page = await openChats(ADVERTISER);
  await openNews(page);
  await page.getByLabel('알릴 소식').fill('소금빵이 지금 나왔어요');
  await button(page, '친구 고르기 →').click();
  await pick(page, '하늘');
  await loseAnswer(page, 'chat/broadcast/send');
  await confirm(page);
  await text(page, /일부 결과가 미확인입니다/).waitFor();

  // The reload discards what the page held in memory, so the unconfirmed send has to come back
  // from somewhere that outlasts it.
  await page.reload();
  await openNews(page);
  await text(page, /일부 결과가 미확인입니다/).waitFor();
  // The text is locked while the result is open, so that what goes out again is the same message.
  assert.equal(await page.getByLabel('알릴 소식').isEditable(), false);
  // Nobody is picked here: the recipient from before the reload must still be selected, or confirm
  // couldn't go on.
  await button(page, '친구 고르기 →').click();
  await confirm(page);
  await text(page, '하늘 · 서버 저장 확인').waitFor();
  assert.equal(await received(MEMBER, '소금빵이 지금 나왔어요'), 1);

  // What has arrived can only be followed by a new message.
  await button(page, '닫기').click();
  // Closing and reopening doesn't clear a finished message. The way forward stays disabled until a
  // new message is asked for, which empties the field.
  await button(page, '고객에게 소식 전하기').click();
  assert.equal(await button(page, '친구 고르기 →').isDisabled(), true);
  await button(page, '새 메시지 만들기').click();
  assert.equal(await page.getByLabel('알릴 소식').inputValue(), '');
});

test('news goes on to those with whom it began, though one of them has left the service meanwhile', async () => {
  const page = await openChats(ADVERTISER);
  await openNews(page);
  await page.getByLabel('알릴 소식').fill('소금빵이 지금 나왔어요');
  await button(page, '친구 고르기 →').click();
  await button(page, '전체 선택').click();
  await loseAnswer(page, 'chat/broadcast/send');
  await confirm(page);
  await text(page, /일부 결과가 미확인입니다/).waitFor();

  // The member leaves between the lost answer and the second attempt, so the recipients of the
  // first attempt no longer match the present list of friends.
  const haneul = await openChats(MEMBER);
  await openRoute(haneul, 'AccountInfoManage');
  await button(haneul, '회원탈퇴').click();
  await button(haneul, '탈퇴하기').click();
  await haneul.getByText('탈퇴가 완료되었습니다.', { exact: false }).waitFor();

  await page.reload();
  await openNews(page);
  await button(page, '친구 고르기 →').click();
  await confirm(page);
  // Still 2, as when everyone was selected in the earlier test: the one who left counts among
  // those the news began with.
  await text(page, /^2명 서버 저장 확인/).waitFor();
});

test('an invitation is copied in three steps, and a saved sentence waits for the next time', async () => {
  const page = await openChats(MEMBER);
  await button(page, '초대장 만들기').click();
  await button(page, '다른 문장 만들기').click();
  await page.getByLabel('다른 문장 요청').fill('책모임 같이 하자\n매주 수요일이야');
  await button(page, '문장 만들기').click();
  // Whoever goes back to change a word finds the others again.
  await button(page, '이전').click();
  await button(page, '문장 만들기').click();
  // The replaced setItem lives in this document, so it is set after the steps that lead here and
  // would be gone after a reload.
  await refuseNextSentence(page);
  await button(page, '☆ 이 문장 즐겨찾기에 저장').click();
  await text(page, '문장을 저장하지 못했어요.').waitFor();
  await button(page, '☆ 이 문장 즐겨찾기에 저장').click();
  await text(page, '이 문장을 즐겨찾기에 저장했어요.').waitFor();
  await pressTwice(page, '초대장 복사하기', '복사했어요!');
  // The member's sentence keeps its line break, follows a blank line and ends the copied text; the
  // `$` rules out anything after it.
  assert.match(
    await page.evaluate(() => navigator.clipboard.readText()),
    /만나봐요!\n\n책모임 같이 하자\n매주 수요일이야$/,
  );
  await page.reload();
  await button(page, '초대장 만들기').click();
  // The saved sentence has two lines, but the button and the notice name it by the first one.
  await button(page, '★ 책모임 같이 하자').click();
  await text(page, '✓ 책모임 같이 하자 문장을 불러왔어요').waitFor();
});
