import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, logInOnTheWay, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const small = { viewport: { width: 360, height: 740 } };
const says = (page: Page, words: string | RegExp) => page.getByText(words).filter({ visible: true }).last().waitFor();
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();

async function visitorOf(rmId: number): Promise<Page> {
  const page = await world.phone({ ...small, path: `/event?rmId=${rmId}` });
  await logInOnTheWay(page);
  return page;
}

test('customers find the prices that a shop has saved since its event began, and the offer as it was promised', async () => {
  const owner = await world.phone(small);
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  const order = owner.getByLabel('한 문장으로 고치기');
  for (const [dish, price] of [
    ['앙버터', 5200],
    ['우유식빵', 6000],
  ]) {
    await order.fill(`${dish} 가격 ${price}원으로 올려줘`);
    await press(owner, 'AI에게 맡기기');
    await says(owner, new RegExp(`${dish}의 가격`));
  }
  await press(owner, '주문판에 저장');
  await says(owner, '주문판을 저장했어요.');

  const customer = await visitorOf(5002);
  await press(customer, /참여하기$/);
  await press(customer, '확인');
  await press(customer, '방문 인증하기');
  await press(customer, '확인');
  await press(customer, '주문판 보기');
  await button(customer, /^앙버터 .*5,200원/).waitFor();
  await button(customer, /^우유식빵 .*18% 할인 .*4,500원/).waitFor();
});

test('whose menu becomes cheaper than their running event is led there', async () => {
  const owner = await world.phone(small);
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  const lower = async (dish: string, price: number) => {
    await owner.getByLabel('한 문장으로 고치기').fill(`${dish} 가격 ${price}원으로 내려줘`);
    await press(owner, 'AI에게 맡기기');
    await says(owner, new RegExp(`${dish}의 가격`));
  };
  await lower('우유식빵', 4000);
  await press(owner, '주문판에 저장');
  await says(owner, /메뉴에서 4,000원인데, 진행 중인 이벤트에서는 4,500원/);
  await press(owner, '이벤트 고치기');
  await owner.waitForURL(/AdEventPageEdit/);

  await openRoute(owner, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await lower('우유식빵', 3900);
  await lower('딸기 생크림 케이크', 20000);
  await press(owner, '주문판에 저장');
  await says(owner, /우유식빵\s+메뉴: 3,900원\s+이벤트: 4,500원/);
  await says(owner, /딸기 생크림 케이크\s+메뉴: 20,000원\s+이벤트: 28,800원/);
  await press(owner, '이벤트 고치기');
  await owner.waitForURL(/MyRewardMarketList/);
});

test('a new price is the only one that an event tells, and its owner knows when customers see it', async () => {
  const owner = await world.phone(small);
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'AdEventPageEdit', { rmId: 5001 });
  await press(owner, '수정하기');
  await press(owner, '이벤트 특징 수정');
  const feature = owner.getByLabel('이벤트 특징', { exact: true });
  await feature.fill('소금빵 5개 묶음, 34% 할인으로 9,900원. 한 분께 두 묶음까지');
  await press(owner, '확인');
  await press(owner, '상품·가격 수정');
  await owner.getByLabel('할인율', { exact: true }).fill('40');
  await press(owner, '확인');
  await says(owner, '소금빵 5개 묶음, 40% 할인으로 9,000원. 한 분께 두 묶음까지');

  // The title is the owner's own.
  await press(owner, '이벤트 수정완료');
  await says(owner, /이벤트 제목의 가격이 판매가격과 달라요/);
  await press(owner, '고칠게요');
  await owner.getByLabel('이벤트 제목', { exact: true }).fill('소금빵 5개 묶음, 이제 9,000원');
  await press(owner, '확인');
  await press(owner, '이벤트 수정완료');
  await says(owner, /승인될 때까지 손님에게 보이지 않습니다/);
  await press(owner, '예');
  await says(owner, /이벤트 수정이 완료되었습니다\.\s.*승인될 때까지 손님에게 보이지 않습니다/);
  await press(owner, '확인');
  await says(owner, '노출 상태: 승인 후 공개');

  const early = await visitorOf(5001);
  await says(early, '존재하지 않거나 삭제된 이벤트입니다.');
  await world.approve();
  const customer = await visitorOf(5001);
  await says(customer, '소금빵 5개 묶음, 이제 9,000원');
  assert.equal(await customer.getByText('9,900').count(), 0);
});

test('an event whose dish its owner sells no more is sold out, in the market as on its page', async () => {
  world.changeKiosk((sold) => sold.filter(({ name }) => name !== '우유식빵'));
  const customer = await visitorOf(5002);
  await says(customer, '지금은 품절이에요.');
  await customer.goBack();
  await button(customer, /우유식빵.*품절/)
    .filter({ visible: true })
    .first()
    .waitFor();
});
