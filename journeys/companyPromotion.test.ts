import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, MEMBER, openRoute, openWorld, pressAtEnd, talkFast, watchStory } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();
const agree = (page: Page) => page.getByRole('checkbox').last().click();

/** From the firm's web address to the second step, which opens by itself. */
async function startFromSite(page: Page): Promise<void> {
  await openRoute(page, 'MerchantKioskPreview', { startNewDomainSample: true });
  await page.getByLabel('회사 홈페이지 주소').fill('pc.quillora.example');
  await press(page, '이 홈페이지로 만들기');
  await page.getByRole('checkbox', { name: /확인했습니다/ }).click();
  await press(page, '다음 단계 · 대표 메뉴 선택');
  await press(page, '대표 메뉴 확인 · 다음 단계');
  await press(page, '확인 · 이벤트 초안 작성으로 →');
  await page.waitForURL(/EventAdd2/);
}

test('a company introduces itself from its web address alone, through reloads, and members find its products', async () => {
  world.ownComputerFirm();
  const page = await world.phone({ prepare: talkFast });
  await logIn(page, ADVERTISER);
  await startFromSite(page);
  await press(page, /내 일에 딱 맞는 PC/);
  await page.reload();
  await says(page, '✓ 선택됨');
  await press(page, '다음 단계');

  await says(page, /^전체 메뉴 25개 · 대표 제품/);
  await page.reload();
  await says(page, /^전국 맞춤 조립 PC/);
  await agree(page);
  await world.answer('ai/company-event-media', { status: 503 });
  await press(page, '사진 준비하기');

  await says(page, '사진을 준비하고 있어요.');
  await says(page, '서버에 연결하지 못하고 있어요. 연결되면 이어서 준비해요.');
  await page.reload();
  await says(page, '전체 사진 · 10장');
  await page.reload();
  await agree(page);
  await press(page, '다음 · 기간 설정');
  await press(page, '7일 기간 선택');
  await press(page, '다음 · 운영 시간');
  await press(page, '09–18시');
  await press(page, '다음 · 7단계');
  for (const step of [7, 8]) {
    await page.waitForURL(new RegExp(`/EventAdd${step}`));
    await page.getByText('내용이 맞아요', { exact: true }).filter({ visible: true }).last().click();
    await press(page, `다음 · ${step + 1}단계`);
  }
  await press(page, '이 카드가 마음에 들어요');
  await press(page, '상세 미리보기 확인하기');
  await press(page, '미리보기 완료');
  await says(page, '미디어 시청과 정답 확인을 마치면 신청할 수 있어요.');
  await press(page, '확인');
  await page.clock.install();
  await pressAtEnd(page, /\+40P/);
  await watchStory(page);
  await says(page, /이 이벤트의 제목은/);
  await press(page, /내 일에 딱 맞는 PC/);
  await press(page, '미리보기 완료');
  await press(page, '등록 신청하기');
  await press(page, '이벤트 등록 신청');
  await agree(page);
  await press(page, '등록 신청하기');
  await says(page, '신청이 접수되었습니다.');
  const [sent] = await world.calls('registEvent');
  const { event_kind, reward_type } = JSON.parse(String(sent?.body.CSRegistEvent));
  assert.deepEqual([event_kind, reward_type], ['community', 'quiz']);

  // Once approved it is found again, so that nobody applies for it twice.
  await world.approve();
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, '검수 완료');
  assert.equal(await page.getByText(/초안 · 전체|검수 초안/).count(), 0);
  await openRoute(page, 'MyRewardMarketList');
  await press(page, 'DI zav · 이벤트 3단계 복구');
  await button(page, '수정하기').waitFor();

  const member = await world.phone();
  await logIn(member, MEMBER);
  await member.getByRole('tab', { name: /지역소통/ }).click();
  await member.getByRole('tab', { name: '회사·제품' }).click();
  await member.getByText('내 일에 딱 맞는 PC').filter({ visible: true }).first().click();
  await member.waitForURL(/rmId=/);
  const rmId = new URL(member.url()).searchParams.get('rmId');
  await openRoute(member, 'CustomerKioskScreen', { rmId, catalogType: 'inquiry' });
  await says(member, '전체 제품 25개');
  await says(member, '회사 소개 · 직거래 주문판');
  // The firm names its prices when asked: a member notes what they are interested in.
  await press(member, /장바구니 담기$/);
  await says(member, / · 가격 확인 필요$/);
  await press(member, '가상 결제 실행');
  const result = member.getByText(/판매가격 확정 필요$/);
  await result.waitFor();
  await press(member, /장바구니에서 빼기$/);
  await result.waitFor({ state: 'detached' });
  await says(member, '내 장바구니 · 0개');
});

test('who goes back to the first step of a recovered promotion can’t turn it into a sale', async () => {
  world.ownComputerFirm();
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  await press(page, 'DI zav · 이벤트 3단계 복구');
  await page.waitForURL(/EventAdd3/);
  await press(page, /^이전/);
  await page.waitForURL(/EventAdd2/);
  await press(page, /^이전/);
  await page.waitForURL(/EventAdd1/);
  await says(page, '선택을 바꿀 수 있어요. 하단 다음 버튼으로 계속하세요.');
  await press(page, '선택 바꾸기');
  await says(page, '어떤 소식을 등록할까요?');
  assert.equal(await page.getByRole('radio', { name: /상품·할인 이벤트/ }).count(), 0);
});
