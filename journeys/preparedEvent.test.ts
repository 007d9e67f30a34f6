import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, addPhoto, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });

async function openShop(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  return page;
}

/** From the preview of the card through that of its page. */
async function lookThrough(page: Page): Promise<void> {
  for (const name of ['이 카드가 마음에 들어요', '+40P 적립 체험하기', '미리보기 완료']) {
    await button(page, name).last().click();
  }
}

test('an owner picks a dish, confirms a few facts and finds the whole registration filled in', async () => {
  const page = await openShop();
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByRole('tab', { name: '내 정보' }).click();
  await button(page, '키오스크 메뉴판 열기').click();
  await button(page, '1. 키오스크 메뉴로 만들기').click();
  await says(page, '자동 선택된 대표 메뉴');
  await button(page, '메뉴 변경').click();
  await page.getByRole('radio', { name: '아메리카노' }).click();
  await says(page, '선택한 메뉴');
  await page.getByRole('radio', { name: '할인', exact: true }).click();
  // The dish's price isn't taken off it.
  await field(page, '혜택 값').and(page.locator('[value=""]')).waitFor();
  await field(page, '혜택 값').fill('20%');
  await button(page, 'AI 초안 미리보기').click();

  await page.waitForURL(/EventAdd9/);
  await says(page, '아메리카노 20% 할인');
  await says(page, '2,800원');
  await says(page, '정자동빵집');
  await lookThrough(page);
  await button(page, '등록 신청하기').last().click();
  await says(page, '하이브리드 제출 미리보기');
  await button(page, '확인').click();

  // Each step on the way back holds its part, but for the hours: only the owner knows them.
  await button(page, '전체 단계 보기').last().click();
  await button(page, /^6 /).last().click();
  await says(page, '평일  시간을 선택해 주세요');
  assert.equal((await world.calls('registEvent')).length, 0);

  // Put aside and taken up again, it is sent like any other.
  await button(page, '임시저장').last().click();
  await button(page, '네').click();
  await button(page, '확인').click();
  await page.goto(world.url());
  await button(page, '새 이벤트 만들기').click();
  await button(page, '네').click();
  await button(page, '전체 단계 보기').last().click();
  await button(page, /^9 /).last().click();
  await lookThrough(page);
  // The distance was only proposed.
  await says(page, /‘이 거리로 결정’을 눌러 주세요/);
  await button(page, '카테고리·공개 범위 고치기').click();
  await page.getByRole('radio', { name: '3km', checked: true }).waitFor();
  await button(page, '이 거리로 결정').click();
  await button(page, '등록 신청으로 돌아가기').click();
  await button(page, '등록 신청하기').click();
  await button(page, '이미지 고치기').click();
  await addPhoto(page);
  await button(page, '등록 신청으로 돌아가기').click();
  await button(page, '등록 신청하기').click();
  await button(page, '운영 시간 고치기').click();
  await button(page, '09–18시').click();
  await button(page, '등록 신청으로 돌아가기').click();
  // Its text tells them now, and is read again.
  await lookThrough(page);
  await page.getByRole('dialog').getByRole('button', { name: '등록 신청하기' }).click();
  await says(page, '신청이 접수되었습니다.');
});

test('a dish without a price joins those on the page of the shop, where it gets one', async () => {
  const page = await openShop();
  await openRoute(page, 'MiniHomepageStandalone');
  await button(page, '소금빵 단가 3,000원, 고치기').waitFor();
  await says(page, '저장됨');
  const menuItems = [
    { id: 'new', name: '무화과 파이' },
    { id: 'menu-1', name: '소금빵', unitPrice: 3000 },
  ];
  const body = { ok: true, environment: 'test', kiosk: { menuItems } };
  await world.answer('merchant/kiosk-menu/load', { body, times: 9 });
  await openRoute(page, 'EventAddHybridInput');
  await button(page, '1. 키오스크 메뉴로 만들기').click();
  await button(page, '키오스크에서 가격 정하기').click();
  await button(page, /^무화과 파이 .*고치기$/).waitFor();
  await button(page, '소금빵 단가 3,000원, 고치기').filter({ visible: true }).waitFor();
});

test('a notice is told without a price, and what is missing is said by the names of the fields', async () => {
  const page = await openShop();
  await openRoute(page, 'EventAddHybridInput');
  await button(page, '2. 새 상품·서비스 직접 입력').click();
  await button(page, 'AI 초안 미리보기').click();
  await says(page, '상품·서비스 이름, 설명, 기간, 장소, 대상');
  await button(page, '확인').click();
  await field(page, '1. 상품·서비스 이름').fill('주말 제빵 보조');
  await button(page, '이전').click();

  await button(page, '3. 일반 이벤트 만들기').click();
  // What was typed stays, whatever the event becomes.
  await page.locator('input[value="주말 제빵 보조"]').waitFor();
  await field(page, '설명').fill('토요일과 일요일 아침에 함께 빵을 구울 분을 찾아요.');
  for (const label of ['시작날짜', '종료날짜']) {
    await button(page, `${label}, 선택하세요.`).click();
    await button(page, '다음 달').click();
    await button(page, /^\d+월 \d+일$/)
      .last()
      .click();
  }
  await field(page, '4. 지역·장소').fill('정자동');
  await field(page, '대상').fill('동네 주민');
  await field(page, '연락 방법').fill('010-1234-5678');
  await button(page, 'AI 초안 미리보기').click();
  await page.waitForURL(/EventAdd9/);
  await says(page, /가격 정보 없이/);
  await says(page, '주말 제빵 보조');
});
