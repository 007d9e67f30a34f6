/*
 * Gives photos of a menu to two upload screens and checks how many each of them counts. Both tests
 * go through choose, which answers the browser's file chooser with numbered sample photos.
 */
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, menuPhoto, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function choose(page: Page, press: string, photos: number[]): Promise<void> {
  // The wait starts before the click, because a chooser that opened earlier would be missed.
  const chosen = page.waitForEvent('filechooser');
  await button(page, press).click();
  await (await chosen).setFiles(photos.map(menuPhoto));
}

test('photos of a menu are gathered, looked through and read', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0_5');
  // Three files with one repeated count as two. Adding 2 and 3 then brings only 3, which makes
  // three.
  await choose(page, '갤러리에서 선택', [1, 2, 1]);
  await page.getByText('2장 선택').waitFor();
  await choose(page, '＋ 같은 자료 사진 더 추가', [2, 3]);
  await page.getByText('3장 선택').waitFor();
  await button(page, 'AI 분석 시작').click();
  await page.waitForURL(/EventAdd0_5Analyze/);
  await button(page, '소금빵 내용 수정').waitFor();
});

test('another photo takes the place of the first, from where that one came', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0_5');
  await choose(page, '홍보 이미지 업로드', [1, 2, 3]);
  await page.getByText('외 2장 더 선택됨').waitFor();
  // Two photos replace three, so one is left beside the first. Had they been added, it would say
  // four.
  await choose(page, '다른 사진 선택', [4, 5]);
  await page.getByText('외 1장 더 선택됨').waitFor();
});
