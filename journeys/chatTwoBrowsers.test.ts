import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, FRIEND, isAtHome, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const ROOM = { topic: 'room-haneul-bada' };

async function write(page: Page, ...texts: string[]): Promise<void> {
  const composer = page.getByLabel('메시지', { exact: true });
  for (const text of texts) {
    await composer.fill(text);
    await composer.press('Enter');
  }
}

/** The numbered messages of the open room, from the oldest to the newest. */
const shown = (page: Page): Promise<string[]> =>
  page
    .locator('[data-testid=chat-messages] [data-key]')
    .evaluateAll((rows) => rows.flatMap((row) => /(하늘|바다|탭) \d+번/.exec(row.textContent ?? '')?.[0] ?? []));

const numbered = (who: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, place) => `${who} ${from + place}번`);

/** The member's phone has no line, or has it again; everybody's connection breaks with it. */
async function setLine(page: Page, isThere: boolean): Promise<void> {
  await page.context().setOffline(!isThere);
  await world.cut();
}

/** Sends again what has failed, until nothing has. */
async function sendAgain(page: Page): Promise<void> {
  // A tab behind another one draws nothing, and can't be pressed.
  await page.bringToFront();
  const failed = button(page, '다시 보내기');
  await untilTrue(async () => {
    if ((await failed.count()) === 0) return true;
    // The other tab may have been quicker.
    await failed
      .first()
      .click({ timeout: 1000 })
      .catch(() => {});
    return false;
  });
}

test('over lines that are cut, in a second tab and after a reload every message stands once, in one order', async () => {
  const [haneul, bada] = [await world.phone(), await world.phone()];
  await Promise.all([logIn(haneul), logIn(bada, FRIEND)]);
  const tab = await haneul.context().newPage();
  await tab.goto(world.url());
  await isAtHome(tab);
  const windows = [haneul, tab, bada];
  for (const page of windows) await openRoute(page, 'Chat', ROOM);
  // Nobody writes in two windows within the same millisecond, which is what a message is named after.
  const writeInBoth = async () => {
    await write(haneul, ...numbered('하늘', 1, 4));
    await write(tab, ...numbered('탭', 1, 3));
  };
  await Promise.all([writeInBoth(), write(bada, ...numbered('바다', 1, 4))]);

  await setLine(haneul, false);
  await Promise.all([write(haneul, ...numbered('하늘', 5, 6)), write(bada, ...numbered('바다', 5, 8))]);
  await setLine(haneul, true);
  await write(haneul, ...numbered('하늘', 7, 8));
  await setLine(bada, false);
  await Promise.all([write(bada, ...numbered('바다', 9, 10)), write(tab, ...numbered('탭', 4, 5))]);
  await setLine(bada, true);

  const all = [...numbered('하늘', 1, 8), ...numbered('바다', 1, 10), ...numbered('탭', 1, 5)].sort();
  let lists: string[][] = [];
  const isSettled = async () => {
    lists = await Promise.all(windows.map(shown));
    const [first] = lists;
    return lists.every((list) => list.length === all.length && list.join() === first?.join());
  };
  const settle = async () => {
    for (const page of windows) await sendAgain(page);
    return isSettled();
  };
  // What is wrong is told best by the lists themselves.
  await untilTrue(settle).catch(() => {});
  assert.deepEqual(lists[1], lists[0]);
  assert.deepEqual(lists[2], lists[0]);
  assert.deepEqual([...(lists[0] ?? [])].sort(), all);

  const before = lists[0];
  await Promise.all([haneul.reload(), bada.reload()]);
  for (const page of [haneul, bada]) {
    // The older ones are read after the newest.
    await untilTrue(async () => (await shown(page)).length >= all.length);
    assert.deepEqual(await shown(page), before);
  }
  // Home's chat tab lies beneath, also after the reload.
  await button(haneul, '뒤로 가기').click();
  await haneul.waitForURL((url) => decodeURIComponent(url.search) === '?initialTab=채팅');
  await haneul.reload();
  await isAtHome(haneul);
  assert.equal(await haneul.getByRole('tab', { name: '채팅', exact: true }).getAttribute('aria-selected'), 'true');
});
