/*
 * Takes an advertiser from a finished purchase through the shop's details to the first step of an
 * event. The form is filled from the server, then changed, sent through a failed address lookup,
 * left, returned to and reloaded. What the advertiser entered has to win over what was loaded each
 * time.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
/**
 * Fields that are in the document but not visible are passed over, so the test reads and fills the
 * form in front.
 */
const nameField = (page: Page) => page.getByLabel('상호명 혹은 광고 주체').filter({ visible: true }).last();

async function openDetails(page: Page, params = {}): Promise<void> {
  await openRoute(page, 'EventAdvertiserUpdate1', params);
  await page.getByText('광고주 정보 입력').last().waitFor();
}

async function pickAddress(page: Page, words: string): Promise<void> {
  await press(page, /^주소, /);
  await page.getByLabel('주소', { exact: true }).fill(words);
  await page.keyboard.press('Enter');
  await press(page, new RegExp(words));
}

test('a purchase leads to the shop’s details, filled from what the server knows, and on to the first step', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const thanks = page.getByText('스타터 패키지 구매가 완료되었습니다. 지금 광고를 등록해보세요.');
  const purchase = { fromPaymentComplete: true, paidAmount: 1000 };
  await openDetails(page, purchase);
  await thanks.waitFor();
  await press(page, '배너 닫기');
  assert.equal(await thanks.count(), 0);
  // The server's name has to be in the field before the test clears it; otherwise it could arrive
  // later and fill the emptied field again.
  await page.waitForFunction((name) => document.querySelector<HTMLInputElement>(`[value="${name}"]`), '정자동빵집');

  // What the advertiser clears stays clear, and closes the way on.
  await nameField(page).fill('');
  await page.getByText('상호명을 입력해 주세요.').waitFor();
  await nameField(page).fill('정자동빵집 2호점');
  // The first lookup fails, and the address that was there before must remain. The second pick has
  // no prepared answer and succeeds.
  await world.answer('geocodingNaver', { status: 404 });
  await pickAddress(page, '정자일로 121');
  await page.getByText('주소를 좌표로 바꾸지 못했습니다.', { exact: false }).waitFor();
  await press(page, '확인');
  await button(page, /^주소, .*정자일로 140/)
    .last()
    .waitFor();
  await pickAddress(page, '정자일로 121');
  await button(page, /^주소, .*정자일로 121/)
    .last()
    .waitFor();
  // Floor and exit were those of the former building.
  assert.equal(await page.getByLabel('상세 주소').filter({ visible: true }).last().inputValue(), '');
  await press(page, '다음');
  await page.getByText('업체 로고 (0/1)').waitFor();
  await press(page, '다음');
  await page.getByText('1단계 진행 중').waitFor();
  // An event has to have a title to be kept, and takes it from the shop's kiosk.
  await page.getByText(/대표 메뉴 「소금빵」/).waitFor();
  await press(page, '이전');
  await page.getByText('1단계 진행 중').waitFor({ state: 'detached' });
  assert.equal(await nameField(page).inputValue(), '정자동빵집 2호점');

  await page.reload();
  await nameField(page).and(page.locator('[value="정자동빵집 2호점"]')).waitFor();
  // Same purchase, opened again: the thanks were closed once and must stay away. Waiting for the
  // other text first gives the page time to show them.
  await openDetails(page, purchase);
  await page.getByText('제목, 이미지 1장 이상, 혜택 정보를 입력하면 등록을 시작할 수 있습니다.').waitFor();
  assert.equal(await thanks.count(), 0);
});
