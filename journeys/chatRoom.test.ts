import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, FRIEND, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const ROOM = { topic: 'room-haneul-bada' };
const HISTORY_CODE = '**/messageWorker-*.js';
const composer = (page: Page) => page.getByLabel('메시지', { exact: true });
const messages = (page: Page) => page.getByTestId('chat-messages');

async function write(page: Page, text: string): Promise<void> {
  await composer(page).fill(text);
  await button(page, '전송').click();
}

test('two members write to each other, see what was read, and find what was said', async () => {
  const [haneul, bada] = [await world.phone(), await world.phone()];
  await Promise.all([logIn(haneul), logIn(bada, FRIEND)]);
  await openRoute(haneul, 'Chat', ROOM);
  await write(haneul, '안녕하세요');
  await messages(haneul).getByText('1', { exact: true }).waitFor();
  await openRoute(bada, 'Chat', ROOM);
  await messages(bada).getByText('안녕하세요').waitFor();
  await messages(haneul).getByText('1', { exact: true }).waitFor({ state: 'detached' });

  // More than a room opens with, so that the first one has to be scrolled to.
  for (let count = 1; count <= 60; count += 1) {
    await composer(bada).fill(`${count}번째 ${count % 30 === 0 ? '사과' : '배'}`);
    await composer(bada).press('Enter');
  }
  await messages(haneul).getByText('60번째 사과').waitFor();
  await button(haneul, '뒤로 가기').click();
  await openRoute(haneul, 'Chat', ROOM);
  await messages(haneul).getByText('60번째 사과').waitFor();
  await messages(haneul).hover();
  await untilTrue(async () => {
    await haneul.mouse.wheel(0, -600);
    return (await messages(haneul).getByText('안녕하세요').count()) > 0;
  });

  await button(haneul, '대화내용 검색').click();
  const search = haneul.getByPlaceholder('대화내용 검색');
  const isInView = (text: string) =>
    haneul.waitForFunction((wanted) => {
      const list = document.querySelector('[data-testid=chat-messages]')?.getBoundingClientRect();
      const row = [...document.querySelectorAll('[data-key]')].find((one) => one.textContent?.includes(wanted));
      const place = row?.getBoundingClientRect();
      return list && place && place.top >= list.top && place.bottom <= list.bottom;
    }, text);
  await search.fill('사과');
  await search.press('Enter');
  await isInView('60번째');
  await button(haneul, '이전 검색 결과').click();
  await isInView('30번째');
  await button(haneul, '다음 검색 결과').click();
  await isInView('60번째');
  await haneul.keyboard.press('Escape');
  await composer(haneul).waitFor();
});

test('Back closes the search and the gifts before it leaves the room, and a half-written message stays', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Chat', ROOM);
  await composer(page).fill('내일 몇 시에');
  await button(page, '대화내용 검색').click();
  await page.getByPlaceholder('대화내용 검색').waitFor();
  await page.goBack();
  assert.equal(await composer(page).inputValue(), '내일 몇 시에');

  await button(page, '이모티콘').click();
  await button(page, '이모티콘 검색').click();
  await page.getByRole('textbox', { name: '이모티콘 검색' }).waitFor();
  await page.goBack();
  await button(page, '이모티콘 검색').waitFor();
  await page.goBack();
  await button(page, '이모티콘 검색').waitFor({ state: 'detached' });
  await composer(page).fill('내일 몇 시에');
  await page.goBack();
  await composer(page).waitFor({ state: 'detached' });
  await openRoute(page, 'Chat', ROOM);
  assert.equal(await composer(page).inputValue(), '내일 몇 시에');
});

test('a history that can’t be read is no empty one, and what is written meanwhile waits over a reload', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Chat', ROOM);
  await write(page, '소금빵 사 갈까?');
  await messages(page).getByText('소금빵 사 갈까?').waitFor();
  await untilTrue(async () => (await world.sentMessages()) === 1);
  await page.route(HISTORY_CODE, (route) => route.abort());
  for (const isFirst of [true, false]) {
    await page.reload();
    await page.getByText('이 기기에 저장된 메시지를 불러오지 못했어요.').waitFor();
    assert.equal(await page.getByText('아직 메시지가 없어요.', { exact: false }).count(), 0);
    if (isFirst) await write(page, '대답이 없네');
    await messages(page).getByText('대답이 없네').waitFor();
    await button(page, '다시 보내기').waitFor();
    if (isFirst) await page.getByText('메시지를 기기에 저장하지 못해 보내지 않았어요.', { exact: false }).waitFor();
  }
  await page.unroute(HISTORY_CODE);
  await button(page, '다시 시도').click();
  await messages(page).getByText('소금빵 사 갈까?').waitFor();
  await button(page, '다시 보내기').click();
  await untilTrue(async () => (await world.sentMessages()) === 2);
  await button(page, '다시 보내기').waitFor({ state: 'detached' });
});

test('a private window that keeps no files says so instead of asking for patience', async () => {
  const page = await world.phone();
  const withoutFiles = 'navigator.storage.getDirectory = () => Promise.reject(new Error("private"));';
  await page.route(HISTORY_CODE, async (route) => {
    const code = await route.fetch();
    await route.fulfill({ response: code, body: `${withoutFiles}${await code.text()}` });
  });
  await logIn(page);
  await openRoute(page, 'Chat', ROOM);
  const helps = page.getByText('일반 창에서 열어 주세요.', { exact: false });
  await helps.waitFor();
  await write(page, '안녕');
  // Above the room, and as the answer to the press.
  await untilTrue(async () => (await helps.count()) === 2);
});

test('a message from abroad tells everybody the time and the day in Korea', async () => {
  const page = await world.phone({ timezoneId: 'America/New_York' });
  // A connection that is there already would take the leap for a long silence, and end.
  await page.clock.install({ time: '2027-03-05T00:07:00+09:00' });
  await page.reload();
  await logIn(page);
  await openRoute(page, 'Chat', ROOM);
  await write(page, '여기는 아침이에요');
  await untilTrue(async () => (await world.sentMessages()) === 1);
  const [sent] = await world.calls('socket:SendChat');
  assert.deepEqual(sent?.body.time, { time: '오전 0:07', date: { year: 2027, month: 3, day: 5 } });
});

test('whoever pastes more than a message can hold is told so', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Chat', ROOM);
  await composer(page).click();
  await page.keyboard.insertText('가'.repeat(300));
  await page.getByText('한 번에 256자까지 보낼 수 있어요.', { exact: false }).waitFor();
  await page.keyboard.press('Backspace');
  await page.getByText('한 번에 256자까지 보낼 수 있어요.', { exact: false }).waitFor({ state: 'detached' });
});
