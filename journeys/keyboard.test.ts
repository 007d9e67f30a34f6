/*
 * Uses the app without a mouse and follows where the focus is, since that is also what a screen
 * reader reads out. reach moves by Tab until its goal has the focus, and press and type build on
 * it, so a control that the keyboard can't get to fails the test. hears and hasFocus wait for the
 * app itself to move the focus, after a page opens or a dialog closes. The last tests turn to a
 * mouse and to slow answers, where moving the focus could get in the way.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Locator, Page } from 'playwright-core';
import {
  button,
  DEMO_PASSWORD,
  FRIEND,
  isAtHome,
  logIn,
  logInOnTheWay,
  openRoute,
  openWorld,
  untilTrue,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** Goes on by Tab until it is there, as somebody without a mouse does. */
async function reach(page: Page, goal: Locator, by = 'Tab'): Promise<void> {
  await goal.waitFor();
  // The limit ends the search where the focus goes round in a circle. The check comes before the
  // key, so a goal that already has the focus costs no Tab and can take 60 at most.
  for (let stops = 0; stops < 60; stops += 1) {
    if (await goal.evaluate((element) => element === document.activeElement)) return;
    await page.keyboard.press(by);
  }
  throw new Error(`no way by keyboard to ${goal}`);
}

async function press(page: Page, goal: Locator, key: 'Enter' | 'Space' = 'Enter', by?: string): Promise<void> {
  // Passing 'Shift+Tab' as by searches backwards, for controls that stand before the present
  // focus.
  await reach(page, goal, by);
  await page.keyboard.press(key);
}

async function type(page: Page, label: string, text: string): Promise<void> {
  // The label has to match exactly, because '새 비밀번호' is also the beginning of '새 비밀번호 확인'.
  await reach(page, page.getByLabel(label, { exact: true }));
  await page.keyboard.type(text);
}

/** What a screen reader hears of the place where the member is. */
const hears = (page: Page, heading: string) =>
  page.waitForFunction(
    (text) => document.activeElement?.matches('h1, h2') && document.activeElement.textContent === text,
    heading,
  );

/**
 * Polls, as the focus may move only some time after the key or click that caused it.
 */
const hasFocus = (goal: Locator) => untilTrue(() => goal.evaluate((element) => element === document.activeElement));

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

test('somebody without a mouse signs up, and gets from tab to tab', async () => {
  const page = await world.phone();
  await hears(page, '가까운 혜택을 만나요');
  await press(page, page.getByRole('link', { name: '아이디 찾기' }));
  await page.waitForURL('**/IdSearch');
  await page.goBack();

  await press(page, button(page, '휴대폰 번호로 가입하기'));
  await hears(page, '회원가입');
  await type(page, '가입할 이름', '한새롬');
  // Space here and Enter elsewhere, so that both keys are shown to work on checkboxes and tabs.
  await press(page, page.getByRole('checkbox', { name: /본인확인/ }), 'Space');
  await type(page, '가입할 휴대폰 번호', '01020000001');
  await press(page, button(page, '문자 받기'));
  await press(page, page.getByRole('dialog', { name: /^인증번호 발송/ }).getByRole('button', { name: '확인' }));
  await type(page, '문자로 받은 6자리 인증번호', '123456');
  await press(page, button(page, '확인'));
  await hears(page, '가입 정보를 확인해주세요');
  await type(page, '새 비밀번호', DEMO_PASSWORD);
  await type(page, '새 비밀번호 확인', DEMO_PASSWORD);
  await press(page, button(page, '다음'));
  await hears(page, '약관 동의');
  await press(page, page.getByRole('checkbox', { name: '전체 동의' }));
  await press(page, button(page, '가입 완료'));
  await press(page, button(page, '건너뛰기'));
  await isAtHome(page);

  // They stand before the page, however long it is.
  await press(page, tab(page, '채팅'), 'Enter', 'Shift+Tab');
  await page.getByRole('tab', { name: '채팅', selected: true }).waitFor();
  await press(page, tab(page, '설정'), 'Space');
  await page.getByText('한새롬님').waitFor();
});

test('a screen reader says which page, room or dialog has opened, and what a friend writes there', async () => {
  const [page, friend] = [await world.phone(), await world.phone()];
  await Promise.all([logIn(page), logIn(friend, FRIEND)]);
  const card = button(page, /느티 라떼 한 잔 사면 한 잔 더/).first();
  await press(page, card);
  await hears(page, '느티 라떼 한 잔 사면 한 잔 더');
  await page.goBack();
  // Going back returns the focus to the card that was opened, so the member goes on from there and
  // not from the top.
  await hasFocus(card);

  const room = { topic: 'room-haneul-bada' };
  for (const phone of [page, friend]) await openRoute(phone, 'Chat', room);
  await hears(page, '바다');
  const news = page.getByRole('log');
  // Messages that were there before the room opened are not announced. The log is empty until the
  // friend writes.
  assert.equal(await news.textContent(), '');
  await friend.getByLabel('메시지', { exact: true }).fill('지금 출발해요');
  await friend.getByLabel('메시지', { exact: true }).press('Enter');
  await news.getByText('지금 출발해요').waitFor();

  // What was read aloud isn't news to somebody who returns.
  const menu = button(page, '채팅방 메뉴');
  await press(page, menu);
  await button(page, '채팅방 나가기').waitFor();
  // The menu takes the focus to a heading with the name of the room; Escape closes it and gives
  // the focus back to the button.
  await hears(page, '바다');
  await page.keyboard.press('Escape');
  await hasFocus(menu);
  // The announcement is gone from the log, while the next line finds the message itself still in
  // the room.
  await untilTrue(async () => (await news.textContent()) === '');
  await page.getByText('지금 출발해요').waitFor();

  await press(page, button(page, '더 보기'));
  // Going forward must lead into the opened panel. The button that closes it then lies behind,
  // hence Shift+Tab.
  await reach(page, button(page, '앨범'));
  await press(page, button(page, '더 보기 닫기'), 'Enter', 'Shift+Tab');

  // Nobody has written here before.
  await openRoute(page, 'Chat', { topic: 'room-haneul-bakery' });
  await page.getByRole('heading', { name: '정자동빵집' }).waitFor();
  await page.getByLabel('메시지', { exact: true }).fill('지금 열었나요?');
  await page.getByLabel('메시지', { exact: true }).press('Enter');
  await news.getByText('지금 열었나요?').waitFor();

  await openRoute(page, 'EventDateExtend');
  await hears(page, '이벤트 기간 변경');
});

/** Reads what a dialog asks, and answers. Until then whatever had the focus before it may be forgotten. */
async function answer(page: Page, name: string): Promise<void> {
  // The dialog has to take the focus by itself. Pressing Tab earlier could still walk through the
  // page behind it.
  await hasFocus(page.getByRole('dialog').getByRole('button').first());
  await wait(500);
  await press(page, button(page, name));
}

test('the focus returns from a question to the button that asked it, and to the page where that has gone', async () => {
  const page = await world.phone();
  await logIn(page, FRIEND);
  await openRoute(page, 'PointWithdraw');
  await type(page, '인출할 금액', '200');
  await press(page, page.getByRole('checkbox', { name: '동의' }), 'Space');
  const ask = button(page, '이체 신청');
  await press(page, ask);
  await answer(page, '취소');
  // The button is still there after a cancel, so it gets the focus back.
  await hasFocus(ask);

  const visitor = await world.phone({
    path: '/event?rmId=5002',
    geolocation: { latitude: 37.4, longitude: 127.1 },
  });
  // The visitor came by the address of an event and logs in on the way, then has to land on that
  // event with its title read out.
  await logInOnTheWay(visitor);
  const title = '빵집에 들르면 40포인트, 아침 식빵 시식까지';
  await hears(visitor, title);
  await press(visitor, button(visitor, /\+40P 참여하기/).last(), 'Enter', 'Shift+Tab');
  await answer(visitor, '확인');
  // Joining takes away the button that asked, so the focus goes to the heading. The button for
  // proving a visit stays, and gets it back below.
  await hears(visitor, title);
  const prove = button(visitor, '방문 인증하기');
  await press(visitor, prove, 'Enter', 'Shift+Tab');
  await answer(visitor, '확인');
  await hasFocus(prove);

  // A press beside everything leaves the focus nowhere, as everywhere else.
  await visitor.mouse.click(195, 300);
  await wait(500);
  assert.equal(await visitor.evaluate(() => document.activeElement === document.body), true);
});

test('who has a mouse leaves a field and selects text, also where a page came late', async () => {
  const page = await world.phone({ viewport: { width: 1280, height: 800 } });
  await logIn(page);
  // So long that a screen reader was led to the page itself.
  await page.route(/\.js$/, async (route) => {
    // The route is set after the login, so only scripts requested from here on are held up, each
    // for two and a half seconds.
    await wait(2500);
    await route.continue();
  });
  await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  await page.waitForFunction(() => document.activeElement?.matches('[data-place]'));
  // Once the late page is there, the focus moves on from the placeholder to the heading of the
  // room.
  await hears(page, '바다');
  const composer = page.getByLabel('메시지', { exact: true });
  await composer.click();
  // Typing follows the click at once, so the field has the focus when the mouse leaves it for the
  // message.
  await page.keyboard.type('안녕');

  const message = page.getByTestId('chat-messages').getByText('하늘아 오늘 저녁에').first();
  // boundingBox gives null for an element that isn't shown. assert.fail ends the test there, so
  // the numbers below are known to exist.
  const { x, y, height } = (await message.boundingBox()) ?? assert.fail();
  // Starts three pixels into the text, to catch its first letter, and drags to the right at half
  // its height.
  await page.mouse.move(x + 3, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + 90, y + height / 2, { steps: 5 });
  // The pauses before and after the release leave time for anything that would move the focus and
  // so lose the selection.
  await wait(500);
  await page.mouse.up();
  await wait(500);
  const [selected, focused] = await page.evaluate(() => [String(getSelection()), document.activeElement?.tagName]);
  assert.match(selected ?? '', /^하늘아/);
  // From there PageUp scrolls what was pressed.
  assert.equal(focused, 'BODY');
});

test('the focus stays at a button that rests while a slow server answers', async () => {
  const page = await world.phone();
  await button(page, '휴대폰 번호로 가입하기').click();
  await page.getByLabel('가입할 이름', { exact: true }).fill('한새롬');
  await page.getByRole('checkbox', { name: /본인확인/ }).click();
  await page.getByLabel('가입할 휴대폰 번호', { exact: true }).fill('01020000001');
  await button(page, '문자 받기').click();
  await page.getByRole('dialog').getByRole('button', { name: '확인' }).click();
  await page.getByLabel('문자로 받은 6자리 인증번호', { exact: true }).fill('123456');

  // The resolver is kept outside the promise, so that the handler of the request can report what
  // had the focus while the answer was due.
  let tellFocused: (tag?: string) => void;
  const focused = new Promise<string | undefined>((resolve) => {
    tellFocused = resolve;
  });
  await page.route('**/verifyPhoneAuth', async (route) => {
    await wait(3000);
    // Read before the abort, because the failure opens a dialog that takes the focus.
    tellFocused(await page.evaluate(() => document.activeElement?.tagName));
    await route.abort();
  });
  const confirm = button(page, '확인');
  await press(page, confirm);
  // While the request is out, no element has the focus. The button gets it back only after the
  // dialog about the failure is closed.
  assert.equal(await focused, 'BODY');
  await hasFocus(page.getByRole('dialog').getByRole('button'));
  // No Tab is needed here: the dialog's button already has the focus, so Enter presses it.
  await page.keyboard.press('Enter');
  await hasFocus(confirm);
});
