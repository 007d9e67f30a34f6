import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, finishRegistration, logIn, loseAnswer, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

async function openKiosk(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await button(page, '새 주문판 만들기').click();
}

/** The tool unfolds what can be resumed, and the menu under review is a row of it. */
async function resumeReview(page: Page): Promise<void> {
  const ways = button(page, '저장된 메뉴·사진 검수 이어가기');
  await ways.first().click();
  await ways.nth(1).click();
}

test('a merchant corrects an earlier board into a new record, and the old one stays', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openKiosk(page);
  await says(page, '키오스크가 준비됐어요');

  // A history that can't be read is never taken for an empty one.
  await world.answer('merchant/kiosk-menu/history', { status: 403, body: { code: 'OWNER_MISMATCH' }, times: 1 });
  await button(page, '저장한 주문판 보기').click();
  await says(page, '현재 계정의 소유 권한 확인 필요 · HTTP 403 · OWNER_MISMATCH');
  await button(page, '기록 새로고침').click();
  const records = page.getByRole('button', { name: /^정자동빵집 · 6개/ });
  await records.first().waitFor();
  await button(page, '이전 생성 기록 더 보기').click();
  await button(page, '기록 새로고침').waitFor();
  assert.equal(await records.count(), 12);

  await page.reload();
  await records.first().click();
  await page.getByLabel('메뉴 1 이름').fill('버터 소금빵');
  await page.getByLabel('메뉴 1 가격').fill('3,300');
  await loseAnswer(page, 'merchant/kiosk-menu/revision');
  await button(page, '수정본을 새 기록으로 저장').click();
  await says(page, '수정본 저장에 실패했어요. 입력은 유지됩니다.');
  await button(page, '수정본을 새 기록으로 저장').click();
  await says(page, '수정본을 새 검수 기록으로 저장했어요.');
  await says(page, /검수 대기/);
  assert.equal(await page.getByText(/검수 대기$/).count(), 1);
  await records.first().click();
  assert.equal(await page.getByLabel('메뉴 1 가격').inputValue(), '3,300');
  await page.goBack();
  await records.nth(1).click();
  assert.equal(await page.getByLabel('메뉴 1 이름').inputValue(), '소금빵');
  await page.goBack();

  // The corrected menu waits on this phone for its owner’s word, whichever way they take, and then is the kiosk’s.
  const other = await world.phone();
  await logIn(other, ADVERTISER);
  await openRoute(other, 'MerchantKioskPreview');
  await says(other, /^다른 휴대폰에서 고친 메뉴가 아직 주문판에 없어요/);
  // One phone at a time is logged in.
  await button(page, '확인').click();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, '키오스크가 준비됐어요');
  assert.equal(await page.getByText(/^다른 휴대폰에서/).count(), 0);
  await button(page, '메뉴 고치기').click();
  await says(page, '버터 소금빵');
  await page.goBack();
  await resumeReview(page);
  await says(page, '버터 소금빵');
  await says(page, '3,300원');
  await button(page, '주문판에 저장').click();
  await says(page, '키오스크가 준비됐어요');
  await says(page, '버터 소금빵');
});

test('a price that was emptied by mistake is asked for, and the running shop keeps its own', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openKiosk(page);
  await button(page, '저장한 주문판 보기').click();
  const records = page.getByRole('button', { name: /^정자동빵집 · 6개/ });
  await records.first().click();
  const price = page.getByLabel('메뉴 1 가격');
  const save = button(page, '수정본을 새 기록으로 저장');
  for (const [typed, answer] of [
    ['', '가격을 적어 주세요'],
    ['3000~3500', '숫자로 적어 주세요'],
  ] as const) {
    await price.fill(typed);
    await says(page, answer);
    await says(page, '가격을 모두 적어 주세요. 무료라면 0을 적어 주세요.');
    assert.equal(await save.isDisabled(), true);
  }
  await price.fill('3천5백');
  await says(page, '표시: 3,500원');
  await save.click();
  await says(page, '수정본을 새 검수 기록으로 저장했어요.');
  const [sent] = await world.calls('merchant/kiosk-menu/revision');
  assert.match(JSON.stringify(sent?.body.menuItems), /^\[{[^}]*"unitPrice":3500}/);
});

test('a merchant takes the menu from the home of their kiosk into an event', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openKiosk(page);
  await resumeReview(page);
  await says(page, '우리 가게 주문판');
  await page.reload();
  await says(page, '우리 가게 주문판');
  await page.goBack();

  // A kiosk that can't be asked for is never taken for one that has still to be made.
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, '키오스크가 준비됐어요');
  await page.route('**/kiosk-menu/load', (call) => call.abort());
  await page.reload();
  await says(page, '기존 판매판을 확인해 주세요');
  await says(page, '딸기 생크림 케이크');
  await page.unroute('**/kiosk-menu/load');
  await says(page, '키오스크가 준비됐어요');

  // What isn't confirmed any more makes no event.
  const kiosk = { ownerId: 1003, version: 0, confirmationStatus: 'confirmed', menuItems: [{ id: 'a', name: '식빵' }] };
  await button(page, '이벤트 등록').waitFor();
  await world.answer('merchant/kiosk-menu/load', { body: { ok: true, environment: 'test', kiosk }, times: 1 });
  await button(page, '이벤트 등록').click();
  await says(page, '주문판을 확인해 주세요');
  await button(page, '확인').click();

  // An event may have brought its new dish to a menu that was full.
  const menuItems = Array.from({ length: 31 }, (_, place) => ({ id: `${place}`, name: `식빵 ${place}`, price: 3000 }));
  const full = { ...kiosk, version: 1, menuItems };
  await world.answer('merchant/kiosk-menu/load', { body: { ok: true, environment: 'test', kiosk: full }, times: 2 });
  await button(page, '이벤트 등록').click();
  await says(page, /1개를 숨기고 저장해 주세요/);
  await page.getByRole('dialog').getByRole('button', { name: '메뉴 고치기' }).click();
  await says(page, '식빵 30');
  await page.goBack();
  await button(page, '이벤트 등록').waitFor();

  await world.answer('event/auto-draft', { status: 500, times: 1 });
  await button(page, '이벤트 등록').click();
  await page.waitForURL(/EventAdd1/);
  await page.goBack();
  await button(page, '이벤트 등록').click();
  await page.waitForURL(/EventAdd1/);
  await button(page, '다음 단계').click();
  await page.waitForURL(/EventAdd2/);
  assert.equal(await page.getByLabel('이벤트 제목', { exact: true }).inputValue(), '정자동빵집 소금빵 맛보기');

  // Its customers are shown the way to the shop.
  await button(page, '이 이벤트 제목으로 결정').click();
  await button(page, '다음 단계').last().click();
  await button(page, '할인율 10퍼센트 선택').click();
  await button(page, '판매 조건 결정').click();
  await button(page, '제공 대상 결정').click();
  await button(page, '다음 단계').last().click();
  await finishRegistration(page);
  const [sent] = await world.calls('registEvent');
  assert.match(String(sent?.body.CSRegistEvent), /"adress":"경기도 성남시 분당구 정자일로 140"/);
});

test('a shop without a kiosk is told so, and nobody else’s menu stands in for it', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, '현재 조회한 주문판에 메뉴가 없어요. 자료로 새 초안을 준비할 수 있어요.');
  await button(page, '메뉴판 사진 찍기').last().click();
  await says(page, '가게 정보를 확인해 주세요');
});
