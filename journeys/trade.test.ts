import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { approveBoard, button, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

/** A member whose shop has a name that tells no trade. */
async function openShop(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '광고주로 시작하기').click();
  await button(page, '명함 없이 광고주 등록 시작').click();
  for (const [row, label, text] of [
    [/^상호명/, '상호 수정', name],
    [/^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5'],
  ] as const) {
    await button(page, row).first().click();
    // The sheet that it stands in may have the same name.
    const input = page.getByRole('textbox', { name: label, exact: true });
    await input.fill(text);
    await button(page, '저장').click();
    await input.waitFor({ state: 'detached' });
  }
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await button(page, '다음').click();
  await page.waitForURL(/EventAdd0Complete/);
}

async function typeMenu(page: Page, menu: string): Promise<void> {
  await page.getByLabel('메뉴명과 가격').fill(menu);
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
}

test('an owner names their trade once, and it holds for their events and on their other phone', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page, '하늘정원');
  await typeMenu(page, '오늘의 다발 30,000원\n정기 배송 50,000원');
  // Nothing speaks for any trade: the menu alone is taken for one of food.
  await says(page, '음식점 선택 완료');
  await button(page, '판매 유형 바꾸기').click();
  await page.getByRole('radio', { name: '꽃집' }).click();
  await button(page, '맞습니다').click();
  await says(page, '꽃집 선택 완료');
  await button(page, '승인 후 다음').click();
  await approveBoard(page);
  await page.waitForURL(/EventAdd1/);
  await says(page, '가정 & 생활');
  const [asked] = (await world.calls('merchant/kiosk-preview')).slice(-1);
  assert.equal(asked?.body.confirmedIndustryKey, 'florist');

  const other = await world.phone();
  await logIn(other, MEMBER);
  await openRoute(other, 'EventAdd0Complete');
  await typeMenu(other, '김치찌개 9,000원');
  await says(other, '꽃집 선택 완료');
});

test('a noodle shop called after a flower sells food, and gets the price that its owner dictates', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page, '수선화');
  await typeMenu(page, '잔치국수 8,000원\n비빔국수 9,000원');
  await says(page, '한식 선택 완료');
  await page.getByLabel('한 문장으로 고치기').fill('잔치국수 가격을 이 만원으로 바꿔줘');
  await button(page, 'AI에게 맡기기').click();
  await says(page, '20,000원');
  await button(page, '승인 후 다음').click();
  await says(page, '완성 판매판 보기');
  await page.getByText('잔치국수').filter({ visible: true }).last().click();
  await page.getByText('매장 식사 가능').waitFor();
  await page.goBack();
  await page.getByText('매장 식사 가능').waitFor({ state: 'detached' });
  await approveBoard(page);
  await page.waitForURL(/EventAdd1/);
  await says(page, '음식 & 음료');
});
