import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { ADVERTISER, approveBoard, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

test('a member who is no advertiser finds invitations in the advertiser workspace, no invented figures, and the way to their chats', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByText('가게 등록 여부를 먼저 확인해 주세요').waitFor();

  // No server tells of orders, agencies and drafts: nothing here speaks of them.
  for (const name of [/더 필요한 기능/, /접수 알림/, /저장 초안/]) assert.equal(await page.getByText(name).count(), 0);

  await page.getByRole('button', { name: /^채팅/ }).click();
  await page.getByLabel('대화 검색').waitFor();
  await page.getByRole('tab', { name: '광고주 모드' }).click();

  await page.getByRole('tab', { name: '내 정보' }).click();
  await page.getByText('등록 정보가 아직 확인되지 않았어요').waitFor();
  assert.equal(await page.getByRole('button', { name: '로그아웃' }).count(), 0);
  assert.equal(await page.getByRole('button', { name: '내 광고대행사' }).count(), 0);
});

test('an approved advertiser is told so, and opens the order board from the first page', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByText('가게 등록이 확인됐어요').waitFor();
  await page.getByRole('tab', { name: '이벤트관리' }).click();
  await page.getByText('승인된 광고주').waitFor();
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await page.getByRole('button', { name: '내 주문판 보기 · 고치기' }).click();
  await page.getByRole('button', { name: '메뉴 고치기' }).click();
  await page.getByText('우리 가게 주문판').waitFor();
  await page
    .getByRole('button', { name: /내용 수정$/ })
    .first()
    .click();
  await page.getByRole('button', { name: '이름 · 가격 · 소개글 · 상세글 수정' }).click();
  await page.getByLabel('가격', { exact: true }).fill('7700');
  await page.getByRole('button', { name: '저장', exact: true }).click();
  await page.getByRole('button', { name: '주문판에 저장' }).click();
  await page.getByText('주문판을 저장했어요').waitFor();
  await page.getByText('키오스크가 준비됐어요').waitFor();
  await page.getByText('7,700원').waitFor();
});

test('an event that begins with the menu knows its shop', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0_5Analyze', { from: 'kiosk_approved' });
  await page.getByRole('button', { name: '승인 후 다음' }).click();
  await approveBoard(page);
  await page.waitForURL(/EventAdd1/);
  await openRoute(page, 'EventAdd9');
  await page.getByText('이벤트 등록 내용 미리보기').waitFor();
  await page.getByText('정자동빵집').filter({ visible: true }).first().waitFor();
});
