/*
 * Follows members and advertisers from login through the tabs of the main menu, across reloads,
 * failed requests and logout. `atHome` gives a logged-in phone; tests that must hold back a
 * request or change the browser first open the phone themselves and log in afterwards. The small
 * helpers read the menu bar, whose tabs tell which mode a person is in: seven for a member, six
 * for an advertiser at work. The world is reset before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { ADVERTISER, FRIEND, isAtHome, logIn, MEMBER, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function atHome(phone = MEMBER, options: BrowserContextOptions = {}): Promise<Page> {
  const page = await world.phone(options);
  await logIn(page, phone);
  return page;
}

/**
 * Exact names keep a short label such as 홈 from matching longer ones.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const barOf = (page: Page) => page.getByRole('tablist', { name: '주 메뉴' }).getByRole('tab').allInnerTexts();
const labelsOf = async (page: Page) => (await barOf(page)).map((text) => text.trim());
/**
 * `innerText` throws when two tabs match, so this also checks that a single one is selected.
 */
const selectedTab = (page: Page) =>
  page.getByRole('tablist', { name: '주 메뉴' }).getByRole('tab', { selected: true }).innerText();

test('a member finds seven tabs, and is back among them after a reload', async () => {
  const page = await atHome();
  assert.deepEqual(await labelsOf(page), ['홈', '보상', '동네', 'AI', '채팅', '지갑', '설정']);
  assert.equal(await selectedTab(page), '보상');

  await tab(page, '홈').click();
  await page.getByRole('button', { name: '보상마켓 둘러보기' }).click();
  assert.equal(await selectedTab(page), '보상');
  // The same way is taken twice, because a button that worked once must still work after coming
  // back to 홈.
  await tab(page, '홈').click();
  await page.getByRole('button', { name: '보상마켓 둘러보기' }).click();
  assert.equal(await selectedTab(page), '보상');

  await tab(page, '채팅').click();
  await page.getByRole('button', { name: '친구(7)' }).click();
  await page.getByRole('button', { name: '친구 추가' }).waitFor();

  await page.reload();
  await isAtHome(page);
  // One login in all: the reload goes on with the kept session and doesn't send the password
  // again.
  assert.equal((await world.calls('login')).length, 1);
});

test('nothing that can be pressed at Home moves away when its events come', async () => {
  const page = await world.phone();
  // Held before the login, so that the events can't arrive before the loading text has been seen.
  const events = world.hold('loadHomeEventList');
  await logIn(page);
  await tab(page, '홈').click();
  await page.getByText('이벤트를 불러오고 있어요.').waitFor();
  const market = page.getByRole('button', { name: '보상마켓 둘러보기' });
  // A button without a box counts as 0 and fails the check below, so a missing button can't pass
  // for one that waits out of sight.
  const top = async () => (await market.boundingBox())?.y ?? 0;
  assert.ok((await top()) > 844, 'it waits below the screen');
  events.release();
  await page.getByRole('button', { name: '다음 이벤트' }).waitFor();
  // With the events in place the button must still be below 844, the lower edge of the screen. Had
  // it started higher, the events would have pushed it away under somebody's finger.
  assert.ok((await top()) > 844);
});

test('an approved advertiser works in a workspace of their own, also after a reload', async () => {
  const page = await atHome(ADVERTISER);
  await tab(page, '광고주 모드').click();
  const tabs = ['홈', '이벤트관리', '참여현황', '채팅', 'AI', '내 정보'];
  assert.deepEqual(await labelsOf(page), tabs);
  await page.reload();
  await isAtHome(page);
  // The reload keeps the advertiser's workspace but begins at its first tab.
  assert.deepEqual([await labelsOf(page), await selectedTab(page)], [tabs, '홈']);
  // Their shop is registered: they find what the service knows of it.
  assert.equal(await page.getByRole('button', { name: '가게 등록하기' }).count(), 0);
  await page.getByRole('button', { name: '가게 정보 보기 · 고치기' }).click();
  await page.getByRole('button', { name: '수정', exact: true }).waitFor();
  await page.goBack();
  await tab(page, '사용자 모드').click();
  assert.equal((await labelsOf(page)).length, 7);
});

test('Home opens without friends, rooms, position and advertiser check, and claims nothing that it does not know', async () => {
  // Each of the three requests fails twice before it gets a real answer.
  for (const path of ['loadFriendList', 'loadChatRoom', 'isSignAdvertiser']) {
    await world.answer(path, { status: 500, times: 2 });
  }
  const loseSignal = (page: Page) =>
    page.addInitScript(() => {
      // Permission is granted but neither callback is ever called, so the page has to stop waiting
      // by itself.
      navigator.geolocation.getCurrentPosition = () => {};
      navigator.permissions.query = async () => ({ state: 'granted' }) as PermissionStatus;
    });
  const page = await world.phone({ permissions: [], prepare: loseSignal });
  await logIn(page);
  await page.getByText('현재 위치를 가져오지 못했습니다.').waitFor();
  await page.getByRole('button', { name: '확인' }).click();
  await tab(page, '채팅').click();
  // The exact name shows that no number is given. 친구(0) would claim that there are no friends,
  // when the list merely failed to load.
  await page.getByRole('button', { name: '친구', exact: true }).waitFor();

  await page.getByText('광고주 권한을 확인하지 못했어요. 사용자 화면은 이용할 수 있어요.').waitFor();
  // Once the failed answers are used up, this tab leads into the workspace with its six tabs, and
  // the notice goes.
  await tab(page, '광고주 모드').click();
  await page.getByText('광고주 권한을 확인하지 못했어요.').waitFor({ state: 'detached' });
  assert.equal((await labelsOf(page)).length, 6);
});

test('an advertiser whose paid participations are used up is reminded, until they want no more of it', async () => {
  const usedUp = { ok: true, remainingReward: 0, usedReward: 1500, totalReward: 1500 };
  // Nine times covers the checks after all the reloads below, so a reminder that stays away was
  // held back by the page and not by a changed answer.
  await world.answer('advertiser/reward-status', { status: 200, body: usedUp, times: 9 });
  const page = await atHome(ADVERTISER);
  await page.getByText('1,500명').first().waitFor();
  await page.getByRole('button', { name: '나중에' }).click();
  await page.reload();
  await isAtHome(page);
  assert.equal(await page.getByText('나의 광고 성과 요약').count(), 0);
  // 나중에 puts the reminder off for the day. The clock moves on by 86,400,000 milliseconds, which is
  // 24 hours, and the next reload shows it again. Only the checkbox ends it for good.
  await page.clock.install({ time: Date.now() + 86_400_000 });
  await page.reload();
  await page.getByRole('checkbox', { name: '다시 보지 않기' }).click();
  await page.getByRole('button', { name: '나중에' }).click();
  await page.getByText('나의 광고 성과 요약').waitFor({ state: 'detached' });
  await page.reload();
  await isAtHome(page);
  assert.equal(await page.getByText('나의 광고 성과 요약').count(), 0);
});

test('a tapped notification opens its event', async () => {
  const page = await atHome();
  await page.evaluate(() => globalThis.quilloraPush.tap({ rmId: '5001' }));
  await page.waitForURL(/event/i);
  await page.goBack();
  await isAtHome(page);
});

test('a login elsewhere ends the session here, and says so', async () => {
  const here = await atHome();
  // The same member logs in on a second phone, while the first one stays open to be told.
  await atHome();
  await here.getByText('타 기기에서 로그인하여 로그아웃합니다.').waitFor();
  await here.getByRole('button', { name: '확인' }).click();
  await here.getByLabel('휴대폰 번호', { exact: true }).waitFor();
});

test('a member logs out, however slow the server and however often they press; the next one starts afresh', async () => {
  const page = await atHome();
  await tab(page, '설정').click();
  const farewell = world.hold('logout');
  await page.getByRole('button', { name: '로그아웃', exact: true }).click();
  // Two quick presses while the server is held must send one logout, which the count below
  // confirms.
  await page.getByRole('button', { name: '로그아웃 확인' }).dblclick();
  await page.getByText('로그아웃 중...').waitFor();
  farewell.release();
  await page.getByLabel('비밀번호', { exact: true }).waitFor();
  assert.equal((await world.calls('logout')).length, 1);
  await page.reload();
  await page.getByLabel('비밀번호', { exact: true }).waitFor();

  await logIn(page, FRIEND);
  await tab(page, '설정').click();
  await page.getByText('바다님', { exact: true }).waitFor();
  // The next member uses the same page, so a name left over from the one before would show here.
  assert.equal(await page.getByText('하늘님', { exact: true }).count(), 0);
});
