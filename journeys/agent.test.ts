import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld, talkFast, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function tell(page: Page, text: string): Promise<void> {
  await page.getByLabel('메시지', { exact: true }).fill(text);
  await button(page, '전송').click();
}

test('an advertiser tells the agent of an event, and finds the registration filled', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab' });
  await page.getByText('확인되었습니다. 어떤 종류의 가게인가요?').waitFor();
  await tell(page, '디저트 카페예요');
  await page.getByText(/^업종 정보까지 적용했습니다/).waitFor();
  await tell(page, '이벤트 제목은 소금빵 잔치이고 상품명은 소금빵이에요');
  // A complaint is no title.
  await tell(page, '제목이 마음에 안 들어요');
  await page.getByText(/^이벤트 제목을 어떻게 적을까요\?/).waitFor();
  await tell(page, '소금빵 반값');
  await tell(page, '소개글은 매일 아침 굽는 빵을 이웃과 나눕니다');

  await button(page, '이대로 등록하기').click();
  await page.getByRole('radio', { name: /^전국/ }).waitFor();
  await button(page, '다음').click();
  assert.equal(await page.getByLabel('이벤트 제목', { exact: true }).inputValue(), '소금빵 반값');

  // Who turns back to say one thing more finds the same registration.
  await page.goBack();
  await page.getByRole('radio', { name: /^전국/ }).waitFor();
  await page.goBack();
  await tell(page, '이벤트 제목은 소금빵 하나 더');
  await button(page, '이대로 등록하기').click();
  await button(page, '다음').click();
  await page.getByLabel('이벤트 제목', { exact: true }).and(page.locator('[value="소금빵 하나 더"]')).waitFor();
});

for (const [said, understood, paid] of [
  ['우유식빵 20% 할인이요', /우유식빵 · 5,500원 → 4,400원\.$/, '4,400'],
  ['우유식빵 5천원에 팔아요', /우유식빵 · 5,500원 → 5,000원\.$/, '5,000'],
  ['우유식빵 첫 방문 손님만 20% 할인', /「우유식빵 첫 방문 손님만 20% 할인」 · 그 밖에는 5,500원\.$/, '5,500'],
] as const) {
  test(`who has told the agent "${said}" goes on with that dish at ${paid} won`, async () => {
    const page = await world.phone();
    await logIn(page, ADVERTISER);
    await openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab' });
    await page.getByText('확인되었습니다. 어떤 종류의 가게인가요?').waitFor();
    await tell(page, said);
    await page.getByText(understood).waitFor();
    await button(page, '이대로 등록하기').click();
    await page.getByRole('radio', { name: /^전국/ }).click();
    await button(page, '다음').click();
    await page.waitForURL(/EventAdd2/);
    await button(page, '다음').click();
    await page.waitForURL(/EventAdd3/);
    await page.getByText(`${paid}원`, { exact: true }).last().waitFor();
    await button(page, '다음').click();
    await page.waitForURL(/EventAdd[45]/);
  });
}

test('what was said of no dish isn’t replaced by the event that the kiosk proposes', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab' });
  await page.getByText('확인되었습니다. 어떤 종류의 가게인가요?').waitFor();
  await tell(page, '첫 방문 손님만 30% 할인이요');
  await page.getByText(/「첫 방문 손님만 30% 할인」/).waitFor();
  await button(page, '이대로 등록하기').click();
  await page.getByRole('radio', { name: /^전국/ }).click();
  await button(page, '다음').click();
  await page.locator('input[value="첫 방문 손님만 30% 할인"]').waitFor();
  await button(page, '다음').click();
  await page.waitForURL(/EventAdd3/);
  await page.getByRole('radio', { name: /^우유식빵/ }).click();
  await page.getByText('「첫 방문 손님만 30% 할인」, 이 조건에 맞을 때만 드리나요?').waitFor();
  await page.getByText('5,500원', { exact: true }).last().waitFor();
});

test('a question about an offer is still open after a reload, whichever it was', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const opens = () => openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab', entry: 'event' });
  await opens();
  await tell(page, '소금빵 반값이요');
  await page.getByText(/소금빵 · 3,000원 → 1,500원\.$/).waitFor();
  await tell(page, '아메리카노랑 우유식빵 천원 할인, 비 오는 날');
  await button(page, /^우유식빵 · /).click();
  const question = '우유식빵 · 5,500원 → 4,500원, 조건 없이 모든 손님께 드리나요?';
  await page.getByText(question).waitFor();
  // The server keeps what was said, a little later than it is read.
  const isKept = async () => JSON.stringify(await world.calls('ai/assist/register')).includes(question);
  await untilTrue(isKept);
  await page.reload();
  await opens();
  await button(page, '이어서 작성').click();
  await button(page, '조건이 있어요').click();
  await page.getByText(/그 밖에는 5,500원\.$/).waitFor();
});

test('an owner says whether a price has a condition before anything else, and nothing is registered without it', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab', entry: 'event' });
  await tell(page, '제목은 비 오는 날 우유식빵');
  await tell(page, '우유식빵 반값, 비 오는 날');
  const question = page.getByText('우유식빵 · 5,500원 → 2,750원, 조건 없이 모든 손님께 드리나요?');
  await question.waitFor();
  await button(page, '이대로 등록하기').click();
  await question.nth(1).waitFor();
  await button(page, '조건이 있어요').click();
  await page.getByText(/그 밖에는 5,500원$/).waitFor();
  await button(page, '이대로 등록하기').click();
  await page.getByRole('radio', { name: /^전국/ }).waitFor();
});

test('who has no shop yet says its name aloud, and finds it where they register the shop', async () => {
  const page = await world.phone({ permissions: ['geolocation', 'microphone'], prepare: talkFast });
  await logIn(page);
  await openRoute(page, 'EventAdd0', { forceAdvertiserRegistration: true });
  await button(page, 'AI와 대화하며 광고주 등록').click();
  await page.getByText('듣는 중').waitFor();
  await page.getByText('느티 카페, 수원 광교, 디저트 카페입니다.').waitFor();
  await page.getByText('인식된 정보를 입력에 반영했습니다.').waitFor();
  await button(page, '뒤로 가기').click();
  await button(page, /^상호명.*느티 카페/).waitFor();
});

test('who tells of an event before they have a shop registers that first, and then finds the event', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'AdvertiserAgentScreen', { source: 'ai_chatbot_tab' });
  await page.getByText('안녕하세요! 광고를 등록할 가게 위치를 말씀해 주세요.').waitFor();
  await tell(page, '주소는 경기도 성남시 분당구 정자로 5, 상호명은 온드레비아 카페');
  await tell(page, '이벤트 제목은 소금빵 반값이고 상품명은 소금빵이에요');
  await button(page, '이대로 등록하기').click();

  await button(page, '광고주 등록하기').click();
  await page.getByRole('checkbox', { name: '모두 동의' }).click();
  await button(page, '다음').click();
  await page.locator('input[value="온드레비아 카페"]').waitFor();
  await button(page, '다음').last().click();
  await button(page, '광고주 등록').click();
  await button(page, '이벤트 등록하기').click();
  await page.getByRole('checkbox', { name: /^키오스크 만들기를 생략/ }).click();
  await button(page, '생략하고 이벤트 등록 시작').click();
  await button(page, '전체 단계 보기').last().click();
  await button(page, /^3 /).last().click();
  await page.getByText('소금빵 반값').filter({ visible: true }).last().waitFor();
});
