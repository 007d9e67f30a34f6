/*
 * Follows advertisers through their dashboard, the purchase of a starter, the funnel figures and
 * an agency's results. Answers are replaced in the browser or prepared in the world, and the pages
 * must then show the right figures, or say that they have none. The reports sent to the funnel are
 * read back from the world's record of calls. That world is shared by the tests and reset before
 * each of them.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld, tryAgain } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, words: string | RegExp) => page.getByText(words).last().waitFor();

/** What the funnel has counted once it has the event. Reports go out beside what is seen, each in its own time. */
async function countedWith(event: string): Promise<unknown[]> {
  // Asks every 50 milliseconds and has no limit of its own. It returns the whole list, not just
  // the event, so that callers can also see repeated or unexpected ones.
  for (;;) {
    const counted = (await world.calls('advertiser/funnel-analytics')).map(({ body }) => body.eventName);
    if (counted.includes(event)) return counted;
    await wait(50);
  }
}

async function openDashboard(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByRole('tab', { name: '참여현황' }).click();
  return page;
}

/** Whichever part of the app asks for the advertiser's balance, and however often. */
const tellBalance = (page: Page, body: unknown) =>
  page.route('**/advertiser/reward-status', (call) => call.fulfill({ body: JSON.stringify(body) }));

test('an advertiser without money is led to the starter, and finds what it brought on coming back', async () => {
  const broke = { ok: true, adBalance: 0, remainingReward: 0, totalPayment: 0, starterRepurchaseEligible: true };
  const page = await openDashboard();
  await says(page, '광고 등록 가능 상태입니다');
  // Replaced only after the first view has loaded. Leaving the tab and coming back makes the
  // dashboard ask again and get the empty balance.
  await tellBalance(page, broke);
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await page.getByRole('tab', { name: '참여현황' }).click();
  await says(page, '잔액이 부족합니다');
  await button(page, '1,000원 스타터 시작').click();
  await page.getByRole('radio', { name: /^스타터/, checked: true }).waitFor();
  // Comparing the whole list shows that the click was counted once and that nothing else had been
  // reported by then.
  assert.deepEqual(await countedWith('advertiser_starter_cta_click'), ['advertiser_starter_cta_click']);

  // From here on the balance comes from the world again, so the state seen after paying is the
  // result of the purchase.
  await page.unrouteAll();
  await page.getByRole('radio', { name: '카드결제' }).click();
  await button(page, '결제하기').click();
  await page.frameLocator('iframe').getByRole('button', { name: '카드로 결제' }).click();
  await button(page, '대시보드로 이동').click();
  await page.getByRole('tab', { name: '참여현황' }).click();
  await says(page, '광고 등록 가능 상태입니다');

  // The guide doesn't ask an advertiser to become one.
  await button(page, '운영 가이드').click();
  await says(page, /이렇게 운영해요/);
  await button(page, '이벤트 등록 신청').last().click();
  await says(page, '어떤 이벤트를 만들까요?');
  await button(page, '다음').click();
  await page.waitForURL(/EventAdd2/);
  // Each step must be counted exactly once; a page that reports again when it is redrawn would
  // fail here.
  for (const step of ['step1_view', 'submit_attempt', 'submit_success']) {
    const event = `advertiser_register_${step}`;
    assert.equal((await countedWith(event)).filter((counted) => counted === event).length, 1, event);
  }
});

test('without an answer there is no balance and no advice to buy', async () => {
  const page = await openDashboard();
  await says(page, '광고 등록 가능 상태입니다');
  // Sent as a JSON string, so it can be parsed but holds no balance. The page must treat it as no
  // answer and not as zero.
  await tellBalance(page, 'under maintenance');
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await page.getByRole('tab', { name: '참여현황' }).click();
  await says(page, '광고 잔액과 참여 정보를 불러오지 못했어요.');
  // Neither a balance of exactly 0원 nor the words about a lack of money may be shown. A larger sum
  // that ends in 0원 would not match.
  assert.equal(await page.getByText(/^0원$|부족합니다/).count(), 0);
  await page.unrouteAll();
  await tellBalance(page, { ok: true, freeTrialEligible: true });
  // Waiting begins before the retry, since the report may leave as soon as the offer is shown.
  const report = page.waitForRequest('**/advertiser/funnel-analytics');
  await tryAgain(page);
  await says(page, '10명 보장');
  assert.equal((await report).postDataJSON().eventName, 'advertiser_free_trial_cta_view');
});

test('the funnel counts what advertisers do, and points at where they stop', async () => {
  const page = await openDashboard();
  await world.answer('advertiser/funnel-summary', { status: 500 });
  await openRoute(page, 'AdvertiserFunnelDashboard');
  await says(page, '데이터를 불러올 수 없습니다.');
  await world.answer('advertiser/funnel-summary', { body: { ok: true, starterClicks: 20, payments: 3 }, status: 200 });
  await tryAgain(page);
  // 3 payments from 20 starter clicks make 15.0 percent, which is low enough for the advice below.
  await says(page, '스타터 → 결제: 15.0%');
  await says(page, '결제 전환이 낮습니다 (가격/설득 문제)');
});

test("an agency looks at its own figures, or at ones that are marked as nobody's", async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AgencyDashboard', { agencyId: 3 });
  await says(page, '송도 가게도우미');
  await says(page, 'LIVE');
  assert.equal(await page.getByText('39,750원').count(), 2);
  await page.getByRole('tab', { name: '7일' }).click();
  await page.getByRole('img', { name: /^결제 합계/ }).waitFor();
  // The figures for 7 days are already on screen. Choosing 90 days asks anew and meets the
  // failure, and a retry has to bring the chart back.
  await world.answer('admin/revenue/participation-settlement-by-channel', { status: 500 });
  await page.getByRole('tab', { name: '90일' }).click();
  await says(page, '성과 데이터를 불러오지 못했습니다.');
  await tryAgain(page);
  await page.getByRole('img', { name: /^결제 합계/ }).waitFor();
  await button(page, '메뉴').click();
  // Back after opening the menu must leave the agency on its dashboard.
  await page.goBack();
  await says(page, '실시간 정산액');

  const stranger = await world.phone();
  await logIn(stranger);
  await openRoute(stranger, 'AgencyDashboard');
  await says(stranger, '대행사 계정으로 로그인해 주세요.');
  await says(stranger, '541,000원');
  // The bar and each of the three cards.
  assert.equal(await stranger.getByText('DEMO', { exact: true }).count(), 4);
});
