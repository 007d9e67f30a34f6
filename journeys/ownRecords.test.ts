/*
 * Checks what the app keeps in the browser for each member, and what happens to it when tabs,
 * members and sessions change. Pages opened from the same context share their localStorage, like
 * tabs on one phone, while world.phone() starts a phone of its own. Records carry the number of
 * their member in the key, and that is how the tests tell whose are left. Where two tabs play
 * together they are called here and there, and the order of steps between them is the point of the
 * test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  ADVERTISER,
  button,
  FRIEND,
  isAtHome,
  keepMenu,
  logIn,
  MEMBER,
  openRoute,
  openWorld,
  waitLong,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/**
 * The new tab shares storage with the one beside it, so it arrives at home without a login.
 */
async function openTab(beside: Page): Promise<Page> {
  const page = await beside.context().newPage();
  await page.goto(world.url());
  await isAtHome(page);
  return page;
}

async function logOut(page: Page): Promise<void> {
  await tab(page, '설정').click();
  await button(page, '로그아웃').click();
  await button(page, '로그아웃 확인').click();
  // Waits for the login form, so that a caller can log somebody else in right after.
  await page.getByLabel('비밀번호', { exact: true }).waitFor();
}

async function typePin(page: Page, pin: string): Promise<void> {
  for (const digit of pin) await button(page, digit).last().click();
}

const question = (page: Page) => page.getByText('비밀번호를 입력해주세요.');

/**
 * Stops after the last press and doesn't wait for the outcome, so a caller can hold the answer
 * back. hasLeft does the waiting.
 */
async function leaveService(page: Page): Promise<void> {
  await openRoute(page, 'AccountInfoManage');
  await button(page, '회원탈퇴').click();
  await button(page, '탈퇴하기').click();
}

const hasLeft = async (page: Page) => {
  await page.getByText('탈퇴가 완료되었습니다.', { exact: false }).waitFor();
  await button(page, '확인').click();
};

const recordsOf = (page: Page, memberId: number) =>
  page.evaluate((prefix) => Object.keys(localStorage).filter((key) => key.startsWith(prefix)), `member.${memberId}.`);

test('a lock that is set in one tab guards the others, and nobody replaces its PIN there without typing it', async () => {
  const here = await world.phone();
  await logIn(here);
  const there = await openTab(here);
  await openRoute(there, 'PasswordSetting');
  // Seven digits of the eight that a new PIN and its repetition take. One more digit in this form
  // would complete 9999 as the PIN.
  await typePin(there, '9999999');

  await openRoute(here, 'LockSetting');
  await button(here, '네').click();
  await typePin(here, '12341234');
  await button(here, '비밀번호 변경').waitFor();
  await question(there).waitFor();
  // The lock asks now, so these digits count as an attempt to open it and not as the rest of the
  // form beneath.
  await typePin(there, '9999');
  await there.getByText('비밀번호가 일치하지 않습니다.').waitFor();
  await typePin(there, '1234');
  await question(there).waitFor({ state: 'detached' });

  // A wish for quiet holds in all of them, too.
  await openRoute(here, 'NoticeSetting');
  await here.getByRole('switch', { name: '알림' }).click();
  await openRoute(there, 'NoticeSetting');
  await button(there, '기기 알람 켜기').waitFor();
});

test('who leaves the service takes nothing of the others on the same phone with them', async () => {
  const page = await world.phone();
  const kiosk = { kioskId: 'K-77', menuItems: [{ menuId: 'a', name: '국밥', price: 9000, imageUri: '/a.png' }] };
  // The server says 9,000원 all through the test, so 9,500원 on the screen can't come from this
  // answer.
  await world.answer('merchant/kiosk-menu/load', { status: 200, body: { ok: true, kiosk }, times: 99 });
  await logIn(page, ADVERTISER);
  const price = page.getByText('9,500원', { exact: true }).filter({ visible: true }).first();
  const openMenu = () => openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await openMenu();
  await button(page, '국밥 내용 수정').click();
  await button(page, '이름 · 가격 · 소개글 · 상세글 수정').click();
  await page.getByLabel('가격', { exact: true }).fill('9500');
  await button(page, '저장').click();
  await button(page, '닫기').click();
  await openMenu();
  await price.waitFor();
  await keepMenu(page);
  await page.goto(world.url());
  await isAtHome(page);
  await logOut(page);

  await logIn(page, MEMBER);
  await leaveService(page);
  await hasLeft(page);
  // MEMBER has the number 1001.
  assert.deepEqual(await recordsOf(page, 1001), []);
  assert.equal(await page.getByLabel('휴대폰 번호', { exact: true }).inputValue(), '');

  await logIn(page, ADVERTISER);
  await openMenu();
  await price.waitFor();
});

test('a deleted account leaves nothing behind, though its session had ended before the answer came', async () => {
  const here = await world.phone();
  await logIn(here);
  await waitLong(here);
  const there = await openTab(here);
  // Held before leaving, so that the deletion is under way while the other tab logs out.
  const answer = world.hold('withdrawal');
  await leaveService(here);
  await answer.isAsked;
  await logOut(there);
  await here.getByText('이 브라우저의 다른 탭에서 로그아웃했어요.').waitFor();
  await button(here, '확인').click();
  await logIn(there, FRIEND);
  await isAtHome(here);
  // Logging out alone leaves the records in place. That they go below is therefore due to the
  // answer.
  assert.notDeepEqual(await recordsOf(there, 1001), []);
  answer.release();
  await there.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith('member.1001.')));
  // FRIEND, number 1002, is logged in by now and keeps their own records.
  assert.notDeepEqual(await recordsOf(there, 1002), []);
  assert.equal(await here.getByRole('dialog').count(), 0);
});

test('a tab that has gone to sleep with the chats in its hands keeps nobody who leaves waiting', async () => {
  const page = await world.phone();
  await logIn(page);
  const asleep = await page.context().newPage();
  // A page of the same origin that doesn't run the app. Locks are shared within an origin, so it
  // can stand in the way of the others.
  await asleep.goto(`${world.url()}/manifest.json`);
  await asleep.evaluate(() => {
    // The promise never settles, so the lock is held as long as the tab is open. It isn't awaited,
    // or evaluate would never return.
    void navigator.locks.request('quillora-chatList.db', () => new Promise(() => {}));
  });
  await leaveService(page);
  await hasLeft(page);
  assert.deepEqual(await recordsOf(page, 1001), []);
});
