/*
 * Uploads pictures of menu boards fetched from the world's server, has them analysed, and waits
 * for dishes and prices in the review. A missing one shows as a wait that times out, as nothing is
 * asserted.
 */
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** An owner photographs these boards of the local server's. */
async function photograph(page: Page, names: string[]): Promise<void> {
  const photos = names.map(async (name) => ({
    name: `${name}.png`,
    mimeType: 'image/png',
    buffer: Buffer.from(await (await fetch(`${world.url()}/sample-boards/${name}.png`)).arrayBuffer()),
  }));
  // The wait is set up before the press, so a chooser that opens at once isn't missed.
  // `Promise.all` keeps the photos in the order of their names.
  const choosing = page.waitForEvent('filechooser');
  await button(page, '갤러리에서 선택').filter({ visible: true }).click();
  await (await choosing).setFiles(await Promise.all(photos));
  await page.getByText(`${names.length}장 선택`).waitFor();
}

test('an owner finds all dishes of their boards in the review, with and without a price', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0_5');
  await photograph(page, ['cafe', 'fish', 'diner']);
  await button(page, 'AI 분석 시작').click();
  const found = ['바닐라 라떼', '광어회', '모둠회 (대)', '라볶이', '4,500원', '5,000원', '6,500원'];
  for (const text of found) await page.getByText(text).filter({ visible: true }).first().waitFor();
});
