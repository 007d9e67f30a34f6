import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  ADVERTISER,
  button,
  DEMO_PASSWORD,
  FRIEND,
  isAtHome,
  KAKAO_MEMBER,
  logIn,
  MEMBER,
  openRoute,
  openWorld,
  tryAgain,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function openWallet(phone: string): Promise<Page> {
  const page = await world.phone();
  await logIn(page, phone);
  await openRoute(page, 'Home', { initialTab: '내 지갑' });
  await page.getByText('사용 가능 포인트').waitFor();
  return page;
}

const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true });
const pointsOf = async (phone: string): Promise<number> => (await world.member(phone)).points;

/** Loses what the server says to the next withdrawal, or to another call, or the call itself. */
const loseNext = (page: Page, lost: 'answer' | 'request', path = 'withdrawPoint') =>
  page.route(
    `**/${path}`,
    async (route) => {
      if (lost === 'answer') await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

async function askFor(page: Page, amount: string): Promise<void> {
  await button(page, '출금 요청').click();
  await page.getByLabel('인출할 금액').fill(amount);
  await page.getByRole('checkbox', { name: '동의' }).click();
  await button(page, '이체 신청').click();
}

/** All but the last press, which changes it. */
async function nameOtherAccount(page: Page): Promise<void> {
  await button(page, '출금 계좌 변경').click();
  await page.getByLabel('계정 비밀번호').fill(DEMO_PASSWORD);
  await button(page, '확인').click();
  await page.getByLabel('계좌번호').fill('110-123-456789');
  await button(page, '은행 선택').click();
  await button(page, '신한은행').click();
}

test('a member without an account registers one behind their password, and the wallet shows it', async () => {
  const page = await openWallet(MEMBER);
  await text(page, '1,000 P').waitFor();
  await button(page, '출금 요청').click();
  await text(page, '출금 요청 전에 본인 명의 계좌를 등록해 주세요.').waitFor();
  await button(page, '계좌 등록').click();
  const password = page.getByLabel('계정 비밀번호');
  await password.fill('wrong');
  await button(page, '확인').click();
  await text(page, '비밀번호를 확인해주세요.').waitFor();
  await button(page, '확인').last().click();
  await password.fill(DEMO_PASSWORD);
  await button(page, '확인').click();

  await page.getByLabel('계좌번호').fill('110-123-456789');
  await button(page, '은행 선택').click();
  await button(page, '신한은행').click();
  await button(page, '신한은행 110-123-456789 계좌 등록').click();
  await text(page, '계좌 등록 성공').waitFor();
  await button(page, '확인').click();
  await text(page, '신한은행 ···· 6789').waitFor();
  await page.reload();
  await openRoute(page, 'Home', { initialTab: '내 지갑' });
  await text(page, '신한은행 ···· 6789').waitFor();
});

test('nobody has points paid to an account that they have changed elsewhere without seeing it', async () => {
  const here = await openWallet(FRIEND);
  await askFor(here, '200');
  await text(here, /정말 200 포인트를/).waitFor();
  await button(here, '취소').click();

  const there = await here.context().newPage();
  await there.goto(world.url());
  await openRoute(there, 'Home', { initialTab: '내 지갑' });
  await nameOtherAccount(there);
  await button(there, '신한은행 110-123-456789 계좌 등록').click();
  await text(there, '계좌 등록 성공').waitFor();
  await button(here, '이체 신청').click();
  await text(here, /^신한은행 ···· 6789\s이 계좌가 맞으면/).waitFor();
  await button(here, '확인').click();
  await text(here, '신한은행 ···· 6789').last().waitFor();
  await button(here, '이체 신청').click();
  await button(here, '인출').click();
  await text(here, IS_TRANSFERRED).waitFor();
});

test('an account whose answer got lost is the one that the wallet shows', async () => {
  const page = await openWallet(FRIEND);
  await nameOtherAccount(page);
  const register = button(page, '신한은행 110-123-456789 계좌 등록');
  await page.getByLabel('계좌번호').fill('110-123-4567');
  await text(page, '신한은행 계좌번호는 숫자 11자리 또는 12자리예요. (지금 10자리)').waitFor();
  await page.goBack();
  await text(page, '정말 계좌 등록을 취소하시겠습니까?').waitFor();
  await button(page, '아니요').click();
  await page.getByLabel('계좌번호').fill('110-123-456789');
  await world.answer('registAccount', { status: 500, body: {} });
  await register.click();
  await text(page, '등록 결과를 확인하지 못했습니다').waitFor();
  await button(page, '확인').click();
  await loseNext(page, 'answer', 'registAccount');
  await register.click();
  await text(page, '계좌 등록 성공').waitFor();
  assert.equal(await text(page, '서버 연결 실패').count(), 0);
  await text(page, '신한은행 ···· 6789').waitFor();
});

test('who came by Kakao with too few points is told so, makes a password first, and goes back to the wallet from there', async () => {
  const page = await openWallet(KAKAO_MEMBER);
  await text(page, '80 P').waitFor();
  await button(page, '출금 요청').click();
  await text(page, '아직 출금할 수 없어요').waitFor();
  await button(page, '확인').click();
  await world.answer('isExistAccountPwd', { status: 500 });
  await button(page, '출금 계좌 등록').click();
  await text(page, '계좌 정보를 확인하지 못했습니다').waitFor();
  await button(page, '확인').click();
  await button(page, '출금 계좌 등록').click();
  await page.getByLabel('비밀번호', { exact: true }).fill('noeul-2027!');
  await page.getByLabel('비밀번호 확인').fill('noeul-2027!');
  await button(page, '확인').click();
  await text(page, '비밀번호가 성공적으로 등록되었습니다.').waitFor();
  await button(page, '확인').last().click();
  await page.getByLabel('계정 비밀번호').waitFor();
  await button(page, '닫기').click();
  await text(page, '사용 가능 포인트').waitFor();
});

test('a password that was taken although its answer got lost leads on to the account', async () => {
  const page = await openWallet(KAKAO_MEMBER);
  await button(page, '출금 계좌 등록').click();
  await page.getByLabel('비밀번호', { exact: true }).fill('noeul-2027!');
  await page.getByLabel('비밀번호 확인').fill('noeul-2027!');
  await loseNext(page, 'answer', 'snsLoginPasswordRegist');
  await loseNext(page, 'answer', 'isExistAccountPwd');
  await button(page, '확인').click();
  await text(page, '등록 결과를 확인하지 못했습니다').waitFor();
  await button(page, '확인').last().click();
  await button(page, '확인').click();
  await text(page, '이미 등록된 비밀번호가 있습니다. 등록한 비밀번호를 입력해 주세요.').waitFor();
  await button(page, '확인').last().click();
  await page.getByLabel('계정 비밀번호').fill('noeul-2027!');
  await button(page, '확인').click();
  await page.getByLabel('계좌번호').waitFor();
});

/** A server that can't tell a withdrawal that comes again from a new one. */
const forgetIds = (page: Page) =>
  page.route('**/withdrawPoint', (route) => {
    const { point } = route.request().postDataJSON();
    return route.fallback({ postData: JSON.stringify({ point }) });
  });

const IS_TRANSFERRED = '신청한 200원에서 이바다님의 계좌로 수수료 100원을 제외한 100원 이체를 신청했습니다.';

/** The server makes the next withdrawal, and the connection breaks before it can say so. */
const breakLine = (page: Page) =>
  page.route(
    '**/withdrawPoint',
    async (route) => {
      await route.fetch();
      await page.context().setOffline(true);
      await route.abort();
    },
    { times: 1 },
  );

test('a withdrawal whose answer gets lost is found, also after a restart, and not made again', async () => {
  const page = await openWallet(FRIEND);
  await breakLine(page);
  await forgetIds(page);
  await askFor(page, '200');
  await text(page, /정말 200 포인트를/).waitFor();
  await button(page, '인출').dblclick();
  await text(page, '인출 결과 확인 중').waitFor();
  await button(page, '확인').click();
  assert.equal(await pointsOf(FRIEND), 120);

  await page.context().setOffline(false);
  await page.reload();
  await openRoute(page, 'PointWithdraw');
  await text(page, /앞서 신청한 200P/).waitFor();
  await button(page, '신청 결과 확인').click();
  await text(page, IS_TRANSFERRED).waitFor();
  assert.equal(await pointsOf(FRIEND), 120);
  assert.equal(await text(page, /^잔액이 부족합니다/).count(), 0);
  assert.equal((await world.calls('withdrawPoint')).length, 1);

  await button(page, '확인').click();
  await isAtHome(page);
  await openRoute(page, 'Home', { initialTab: '내 지갑' });
  await text(page, '120 P').waitFor();
  await text(page, '-200 P').waitFor();
});

test('two tabs that wait for the same withdrawal both hear that it was made, and neither makes another', async () => {
  const here = await openWallet(FRIEND);
  await breakLine(here);
  await askFor(here, '200');
  await button(here, '인출').click();
  await text(here, '인출 결과 확인 중').waitFor();
  await button(here, '확인').click();
  await here.context().setOffline(false);
  const there = await here.context().newPage();
  await there.goto(world.url());
  await isAtHome(there);
  await openRoute(there, 'PointWithdraw');
  await button(there, '신청 결과 확인').waitFor();
  for (const page of [here, there]) {
    await button(page, '신청 결과 확인').click();
    await text(page, IS_TRANSFERRED).waitFor();
  }
  assert.equal(await pointsOf(FRIEND), 120);
  assert.equal((await world.calls('withdrawPoint')).length, 1);
});

test('of two tabs that ask about a withdrawal, the second says that one was made before it makes another', async () => {
  const here = await openWallet(FRIEND);
  const there = await here.context().newPage();
  await there.goto(world.url());
  await openRoute(there, 'Home', { initialTab: '내 지갑' });
  for (const page of [here, there]) {
    await askFor(page, '150');
    await text(page, /정말 150 포인트를/).waitFor();
  }
  await Promise.all([here, there].map((page) => button(page, '인출').click()));
  const outcomes = [here, there].map((page) => text(page, /^방금 신청한 인출이 있어요$|^신청한 150원에서/).innerText());
  const second = (await Promise.all(outcomes))[0]?.startsWith('방금') ? here : there;
  assert.equal(await pointsOf(FRIEND), 170);
  await button(second, '확인').click();
  await button(second, '이체 신청').click();
  await button(second, '인출').click();
  await text(second, /^신청한 150원에서/).waitFor();
  assert.equal(await pointsOf(FRIEND), 20);
});

test('a withdrawal that got lost on its way is sent again once the server must have dealt with it', async () => {
  const page = await openWallet(FRIEND);
  await page.clock.install();
  await forgetIds(page);
  await loseNext(page, 'request');
  await askFor(page, '200');
  await button(page, '인출').click();
  await text(page, '인출 결과 확인 중').waitFor();
  await button(page, '확인').click();
  await button(page, '신청 결과 확인').click();
  await text(page, '인출 결과 확인 중').waitFor();
  await button(page, '확인').click();
  assert.deepEqual(await world.calls('withdrawPoint'), []);

  await page.clock.fastForward('01:00');
  await loseNext(page, 'answer');
  await button(page, '신청 결과 확인').click();
  await text(page, '인출 결과 확인 중').waitFor();
  await button(page, '확인').click();
  await button(page, '신청 결과 확인').click();
  await text(page, IS_TRANSFERRED).waitFor();
  assert.equal(await pointsOf(FRIEND), 120);
});

test('the wallet follows a withdrawal by itself, and a refused one can be mended', async () => {
  const page = await openWallet(FRIEND);
  await text(page, '320 P').waitFor();
  await world.answer('withdrawPoint', { status: 500, body: { message: '오늘은 이체가 없습니다.' } });
  await askFor(page, '150');
  await button(page, '인출').click();
  await text(page, '오늘은 이체가 없습니다.').waitFor();
  await button(page, '확인').click();
  assert.equal(await pointsOf(FRIEND), 320);
  await page.getByLabel('인출할 금액').fill('120');
  await button(page, '이체 신청').click();
  await button(page, '인출').click();
  await button(page, '확인').click();
  await text(page, '200 P').waitFor();
  await text(page, '-120 P').waitFor();
});

test('cards and histories that could not be loaded say so, and come back by their own button', async () => {
  for (const path of ['loadMyPoint', 'loadRecentPointLog', 'loadPointLog']) {
    await world.answer(path, { status: 500, times: path === 'loadMyPoint' ? 9 : 1 });
  }
  const page = await openWallet(FRIEND);
  await text(page, '잔액을 갱신하지 못했습니다. 새로고침해 주세요.').waitFor();
  await page.getByRole('button', { name: /내역을 불러오지 못했습니다/ }).click();
  await text(page, '+400 P').waitFor();
  await button(page, '최근 적립 전체 보기').click();
  await tryAgain(page);
  const days = page.getByRole('heading', { level: 2, name: /^\d{4}\. \d+\. \d+$/ });
  await days.first().waitFor();
  assert.equal(await days.count(), 3);
  await text(page, '+ 600P').last().waitFor();
});

test('an advertiser sees what waits for review, was paid and was used', async () => {
  const page = await openWallet(ADVERTISER);
  await openRoute(page, 'AdPaymentHistory');
  await text(page, '50,000원').waitFor();
  await text(page, '카드결제 (취소)').waitFor();
  await openRoute(page, 'AdUseHistory');
  await text(page, '아직 내역이 없습니다.').waitFor();
});
