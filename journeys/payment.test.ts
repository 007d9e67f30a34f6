import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { ADVERTISER, button, isAtHome, logIn, MEMBER, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, words: string | RegExp) => page.getByText(words).last().waitFor();
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).click();

async function openCharge(params = {}, prepare?: (page: Page) => Promise<void>): Promise<Page> {
  const page = await world.phone({ prepare });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdCostCharge', params);
  await says(page, '충전 패키지');
  return page;
}

/** Goes to the gateway's page and presses what ends the payment there. */
async function checkOut(page: Page, end: string): Promise<void> {
  await button(page, '결제하기').click();
  await page.frameLocator('iframe').getByRole('button', { name: end }).click();
}

/** The server can't confirm a payment so many times, nor tell what became of it. */
async function confirmNothing(times: number): Promise<void> {
  await world.answer('checkPayment', { status: 503, times });
  await world.answer('loadPaymentHistory', { status: 503, times: 99 });
}

/** However often the server was asked, it was for this many payments. */
const paymentsAsked = async () => {
  const asked = await world.calls('checkPayment');
  return new Set(asked.map(({ body }) => body.impUid)).size;
};

test('an advertiser pays by card, and going back leads to the packages, not to the checkout', async () => {
  const page = await openCharge();
  await choose(page, /^스탠다드/);
  await says(page, '최대 500명');
  await choose(page, '카드결제');
  await checkOut(page, '결제 취소');
  await says(page, '결제에 실패하여 이전 화면으로 돌아갑니다.');
  await button(page, '확인').click();

  await checkOut(page, '카드로 결제');
  await says(page, '패키지 충전 완료');
  assert.deepEqual(
    (await world.calls('checkPayment')).map(({ body }) => [body.balance, body.payMethod]),
    [[50_000, 'card']],
  );
  await page.goBack();
  await says(page, '충전 패키지');
  assert.equal(await page.locator('iframe').count(), 0);
});

test('an advertiser pays at a checkout that stands on another address than the app', async () => {
  const page = await world.phone({
    prepare: async (page) => {
      const elsewhere = `${world.url().replace('localhost', '127.0.0.1')}/checkout`;
      await page.route(/\/screens-\w+\.js$/, async (route) => {
        const response = await route.fetch();
        const body = (await response.text()).replace(/`[^`]+API_URL\}\/checkout`/, JSON.stringify(elsewhere));
        await route.fulfill({ body, contentType: 'text/javascript' });
      });
    },
  });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdCostCharge', { recommendedPackageKrw: 5000 });
  await choose(page, '카드결제');
  await checkOut(page, '카드로 결제');
  await says(page, '패키지 충전 완료');
  assert.equal((await world.calls('checkout/pay')).length, 1);
  assert.equal((await world.calls('checkPayment')).length, 1);
});

test('a payment that was taken and not confirmed is kept, nothing else is paid, and the next start confirms it', async () => {
  const page = await openCharge();
  const other = await page.context().newPage();
  await other.goto(world.url());
  await isAtHome(other);
  await openRoute(other, 'AdCostCharge');
  for (const window of [other, page]) {
    await choose(window, /^베이직/);
    await choose(window, '카드결제');
  }
  await confirmNothing(2);
  await checkOut(page, '카드로 결제');
  await says(page, /다시 결제하지 마세요. 연결되면 자동으로 확인해/);
  await button(page, '확인').click();
  await says(page, /5,000원 결제를 확인하고 있습니다/);
  assert.equal(await button(page, '결제하기').count(), 0);
  // Another window, which had its packages open before, doesn't take a second one.
  await button(other, '결제하기').click();
  await says(other, /5,000원 결제를 확인하고 있습니다/);
  await other.close();

  await page.goto(world.url());
  await isAtHome(page);
  await says(page, '5,000원 충전이 완료되었습니다.');
  assert.equal(await paymentsAsked(), 1);
});

test('who closes the app while the bank still has the word is told at the next start what was charged', async () => {
  const page = await openCharge({ recommendedPackageKrw: 50_000 });
  await choose(page, '카드결제');
  const asked = (await world.calls('loadPaymentHistory')).length;
  await button(page, '결제하기').click();
  const pay = page.frameLocator('iframe').getByRole('button', { name: '카드로 결제' });
  await pay.waitFor();
  await untilTrue(async () => (await world.calls('loadPaymentHistory')).length > asked);
  await untilTrue(() => page.evaluate(() => Object.keys(localStorage).some((key) => key.endsWith('opened-order'))));
  await page.route('**/checkout/return?*', () => {});
  await pay.click();
  await untilTrue(async () => (await world.calls('checkout/pay')).length === 1);
  const next = await page.context().newPage();
  await page.close();
  await next.goto(world.url());
  await isAtHome(next);
  await says(next, '50,000원 충전이 완료되었습니다.');
  await button(next, '확인').click();
  await next.reload();
  await isAtHome(next);
  await untilTrue(() => next.evaluate(() => !Object.keys(localStorage).some((key) => key.endsWith('opened-order'))));
  assert.equal((await world.calls('checkPayment')).length, 0);
});

test('a checkout leads nowhere but to its own end, whatever its address says', async () => {
  const page = await world.phone();
  const payment = {
    name: 'x',
    amount: 1000,
    custom_data: 1003,
    m_redirect_url: 'javascript:document.title="led astray"//',
  };
  await page.goto(`${world.url()}/checkout#${encodeURIComponent(JSON.stringify({ payment }))}`);
  await button(page, '카드로 결제').click();
  await page.waitForURL(/\/checkout\/return\?success=true/);
});

test('a payment goes on being asked for while its advertiser does something else', async () => {
  const page = await openCharge({ recommendedPackageKrw: 5000 }, (page) => page.clock.install());
  await choose(page, '카드결제');
  // By the checkout, by the packages when they come back, and once more.
  await confirmNothing(3);
  await checkOut(page, '카드로 결제');
  await says(page, /연결되면 자동으로 확인해 알려 드립니다/);
  await button(page, '확인').click();
  await openRoute(page, 'ServiceCenter');
  for (let asked = 2; asked < 4; asked += 1) {
    await untilTrue(async () => (await world.calls('checkPayment')).length >= asked);
    await page.clock.runFor('00:15');
  }
  await says(page, '5,000원 충전이 완료되었습니다.');
  assert.equal(await paymentsAsked(), 1);
});

test('a payment whose confirmation got lost is credited once; one that the server refuses is told as refused', async () => {
  const page = await openCharge();
  await choose(page, /^베이직/);
  await choose(page, '카드결제');
  const loseAnswer = async (call: Route) => {
    await call.fetch();
    await call.abort();
  };
  await page.route('**/checkPayment', loseAnswer, { times: 1 });
  await checkOut(page, '카드로 결제');
  await says(page, '패키지 충전 완료');
  assert.equal(await paymentsAsked(), 1);
  await page.goBack();

  await page.route('**/checkPayment', (call) => call.fulfill({ json: { ok: false } }));
  await page.route('**/loadPaymentHistory', (call) => call.fulfill({ json: { paymentHistory: [] } }));
  await checkOut(page, '카드로 결제');
  await says(page, /카드 결제가 취소되지 않았다면 고객센터로/);
  await button(page, '확인').click();
  await button(page, '결제하기').waitFor();
});

test('an advertiser pays into an account of their own, which is shown only as long as it holds', async () => {
  const page = await openCharge({ recommendedPackageKrw: 100_000 });
  await choose(page, /가상계좌/);
  await checkOut(page, '가상계좌 발급');
  await says(page, /^입금기한: /);
  await says(page, '100,000원');
  await button(page, '계좌번호 복사하기').click();
  await says(page, '계좌 번호 복사 완료!');
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), '790-1234-567890');

  await page.goBack();
  await says(page, '충전 패키지');
  const over = { holder: '퀼로라', bankName: '국민은행', bankNum: '1', amount: 1, endDate: 1_700_000_000 };
  await world.answer('checkVbank', { status: 200, body: over });
  await checkOut(page, '가상계좌 발급');
  await says(page, '입금기한이 지난 가상계좌입니다. 입금하지 말고 결제를 다시 시작해 주세요.');
  await button(page, '확인').click();
  await says(page, '충전 패키지');
});

test('the payment history leads to the account until the money has come, which then is in the budget', async (context) => {
  const page = await openCharge({ recommendedPackageKrw: 100_000 });
  await choose(page, /가상계좌/);
  await checkOut(page, '가상계좌 발급');
  await says(page, /^입금기한: /);
  await page.goBack();
  await says(page, '충전 패키지');
  await page.goBack();

  await page.getByRole('tab', { name: '설정' }).click();
  const budget = page.getByText(/^총 예산 \d/);
  const before = await budget.innerText();
  await button(page, '결제 내역').click();
  const unpaid = page.getByRole('button', { name: /가상계좌 \(입금 정보 확인\)/ });
  await unpaid.click();
  await says(page, /^입금기한: /);
  await page.reload();
  await says(page, /^입금기한: /);
  await page.goBack();
  await unpaid.waitFor();
  // The local server has the money transferred a little later.
  context.mock.timers.enable({ apis: ['Date'], now: Date.now() + 60_000 });
  await unpaid.click();
  await says(page, '입금이 확인되어 패키지가 충전되었습니다.');
  await button(page, '확인').click();
  await says(page, /^가상계좌$/);
  await page.goBack();
  await budget.filter({ hasNotText: before }).waitFor();
  await button(page, '결제 내역').click();
  await says(page, /^가상계좌$/);
  assert.equal(await page.getByText('입금 정보 확인').count(), 0);
});

test('the starter package is only paid by those who may buy it, also when another screen recommends it', async () => {
  const page = await world.phone();
  // Home asks, too, whenever it comes to that.
  const tellStatus = (answer: Parameters<Route['fulfill']>[0]) =>
    page.route('**/advertiser/reward-status', (call) => call.fulfill(answer));
  await tellStatus({ status: 500 });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'AdCostCharge', { recommendedPackageKrw: 1000 });
  await choose(page, '카드결제');
  await says(page, '패키지를 구매할 수 있는지 확인하지 못했습니다.');
  assert.equal(await button(page, '결제하기').isDisabled(), true);

  await tellStatus({ json: { ok: true, starterPurchaseCount: 3, starterRepurchaseEligible: false } });
  await button(page, '다시 확인').click();
  await says(page, '3회 한도');
  await says(page, '패키지(충전 금액)를 선택해주세요.');
  assert.equal(await page.getByRole('radio', { name: /^스타터/ }).isDisabled(), true);
});

test('who has no shop pays for nothing: the bar leads to its registration', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openRoute(page, 'AdCostCharge', { recommendedPackageKrw: 5000 });
  await choose(page, '카드결제');
  await button(page, '광고주 등록하기').waitFor();
  assert.equal(await button(page, '결제하기').count(), 0);
  await button(page, '광고주 등록하기').click();
  await says(page, /광고주 등록이 필요합니다/);
});
