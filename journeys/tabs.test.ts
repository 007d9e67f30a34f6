/*
 * Drives browser pages through logins, logouts, expired sessions and withdrawals, and checks that
 * the tabs of one browser agree on who is logged in. `openTabs` puts several pages into one
 * browser context, where they share localStorage and IndexedDB; a further `world.phone()` plays
 * another device. The tests set up the server's side through `world` (expire a token, hold an
 * answer back, send a message) before the page acts, then wait for what the page shows. Counts
 * from `world.calls` prove which requests were made.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { button, FRIEND, isAtHome, logIn, MEMBER, openRoute, openWorld, waitLong } from './world.ts';

const world = openWorld();
// The call counts asserted below are totals for one test, so nothing recorded by an earlier test
// may be left.
beforeEach(() => world.reset());

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
/**
 * Home alone doesn't show whose it is, so this also opens the settings, where the nickname stands
 * before 「님」. The page is left on that tab.
 */
const isHomeOf = async (page: Page, nickname: string) => {
  await isAtHome(page);
  await tab(page, '설정').click();
  await page.getByText(`${nickname}님`, { exact: true }).waitFor();
};

/** One browser with several tabs, in all of which the member is at Home. */
async function openTabs(count: number): Promise<Page[]> {
  // One login serves all tabs: the first must be at Home before the others open, since they take
  // the session from the shared context. A test that begins here therefore has one login on record
  // already.
  const first = await world.phone();
  await logIn(first);
  const others = Array.from({ length: count - 1 }, async () => {
    const page = await first.context().newPage();
    await page.goto(world.url());
    await isAtHome(page);
    return page;
  });
  // `Promise.all` keeps the order, so the page that logged in is the first. With a count of 1
  // there are no others.
  return [first, ...(await Promise.all(others))];
}

/**
 * Returns once the login form shows, so a caller can log the next member in right away.
 */
async function logOut(page: Page): Promise<void> {
  await tab(page, '설정').click();
  await button(page, '로그아웃').click();
  await button(page, '로그아웃 확인').click();
  await page.getByLabel('비밀번호', { exact: true }).waitFor();
}

test('three tabs that start together with an expired session are all still logged in', async () => {
  const tabs = await openTabs(3);
  for (let round = 0; round < 3; round += 1) {
    await world.expire(MEMBER, 'access');
    // The reloads start together so that all three tabs meet the expired token at once. One after
    // another, the first could renew the session for the rest and there would be no race.
    await Promise.all(tabs.map((page) => page.reload()));
    await Promise.all(tabs.map(isAtHome));
  }
  // This is the login made by `openTabs`; a tab that had lost its session would have needed
  // another.
  assert.equal((await world.calls('login')).length, 1);
});

test('a renewal whose answer is lost, or that a reload cuts off, ends no session', async () => {
  const [page] = (await openTabs(1)) as [Page];
  await world.expire(MEMBER, 'access');
  const loseAnswer = async (route: Route) => {
    // The request does reach the server, which answers it, and then the page is shown a failed
    // connection. With `abort` alone the server would know nothing of the renewal.
    await route.fetch();
    await route.abort();
  };
  // Until the member has read of it: whoever asks next would get the answer, and nobody would be told.
  await page.route(/\/refresh$/, loseAnswer);
  await page.reload();
  await page.getByText('서버에 연결하지 못했어요').waitFor();
  await page.unroute(/\/refresh$/);
  await page.reload();
  await isAtHome(page);

  await world.expire(MEMBER, 'access');
  // Held before the reload, or the request might be answered before anyone can cut it off.
  const renewal = world.hold('refresh');
  await page.reload();
  await renewal.isAsked;
  // Reloading after `isAsked` discards the page whose request is already under way. The answer
  // released next comes too late for that page, and the new one has to reach Home all the same.
  await page.reload();
  renewal.release();
  await isAtHome(page);
  assert.equal((await world.calls('login')).length, 1);
});

test('one browser, one member: the other tabs follow a logout and the next login', async () => {
  const [here, there] = (await openTabs(2)) as [Page, Page];
  // The token may have expired long ago: the logout lasts all the same.
  await world.expire(MEMBER, 'access');
  await logOut(here);
  await there.getByText('이 브라우저의 다른 탭에서 로그아웃했어요.').waitFor();
  await there.getByRole('button', { name: '확인' }).click();
  // The message alone could be mere display; after a reload the form shows that the logout is also
  // what this tab starts from.
  await there.reload();
  await there.getByLabel('비밀번호', { exact: true }).waitFor();
  assert.equal(await there.getByLabel('비밀번호', { exact: true }).inputValue(), '');

  await logIn(here, FRIEND);
  await isHomeOf(there, '바다');
  await there.reload();
  await isHomeOf(there, '바다');
  // One login by `openTabs` and one by the friend in `here`: `there` changed members without
  // asking for a login of its own.
  assert.equal((await world.calls('login')).length, 2);
});

test('what a member was being asked ends with their session: the next one doesn’t answer for them', async () => {
  const [here, there] = (await openTabs(2)) as [Page, Page];
  await openRoute(here, 'AccountInfoManage');
  await button(here, '회원탈퇴').click();
  // The question is left open on purpose, so that it stands there when the session ends from the
  // other tab.
  await button(here, '탈퇴하기').waitFor();
  await logOut(there);
  await readAndClose(here, '이 브라우저의 다른 탭에서 로그아웃했어요.');
  await logIn(there, FRIEND);
  await isHomeOf(here, '바다');
  // `count()` doesn't wait, so it has to come after `isHomeOf`, when the next member's screen is
  // there.
  assert.equal(await here.getByRole('dialog').count(), 0);
  assert.equal((await world.calls('withdrawal')).length, 0);
});

/**
 * The test above uses this constant before its line, which works because it gets there after
 * several awaits, when the module has been evaluated to its end.
 */
const readAndClose = async (page: Page, text: string) => {
  await page.getByText(text).waitFor();
  await button(page, '확인').click();
};

test('who leaves the service isn’t told in another tab that their login has expired', async () => {
  const [here, there] = (await openTabs(2)) as [Page, Page];
  await openRoute(here, 'AccountInfoManage');
  await button(here, '회원탈퇴').click();
  await world.expire(MEMBER, 'access');
  // The withdrawal is answered with 401, the status of a session that is no longer accepted. Even
  // so, the other tab must show the ordinary logout message, and this one the login form.
  await world.answer('withdrawal', { status: 401, body: {} });
  await button(here, '탈퇴하기').click();
  await readAndClose(there, '이 브라우저의 다른 탭에서 로그아웃했어요.');
  await here.getByLabel('비밀번호', { exact: true }).waitFor();
});

test('a withdrawal whose answer takes its time leaves the next member alone', async () => {
  const [here, there] = (await openTabs(2)) as [Page, Page];
  await waitLong(here);
  const answer = world.hold('withdrawal');
  await openRoute(here, 'AccountInfoManage');
  await button(here, '회원탈퇴').click();
  await button(here, '탈퇴하기').click();
  // The withdrawal must have been asked for before the logout, or there would be no late answer to
  // test.
  await answer.isAsked;
  await logOut(there);
  await readAndClose(here, '이 브라우저의 다른 탭에서 로그아웃했어요.');
  // It comes while this tab still follows the next member's login.
  const start = world.hold('verifyLoginInfo');
  await logIn(there, FRIEND);
  // `here` is now halfway into the friend's session and stays there until `start.release()`, so
  // the old answer surely falls into that gap.
  await start.isAsked;
  await answer.deliver(here);
  // Shows that the page has dealt with the late answer before the login may go on. The final dot
  // keeps the prefix to one member: a key beginning with `member.10010.` wouldn't count.
  await here.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith('member.1001.')));
  start.release();
  await isHomeOf(here, '바다');
  await there.reload();
  await isHomeOf(there, '바다');
});

test('a member who logs out while everything loads finds it all when they return to the same tab', async () => {
  const page = await world.phone();
  // Held before the login, because Home may ask for them at once.
  const loads = ['loadHomeEventList', 'loadNearbySmallShops', 'loadFriendList'].map((path) => world.hold(path));
  await logIn(page);
  await Promise.all(loads.map(({ isAsked }) => isAsked));
  await logOut(page);
  await logIn(page);
  await tab(page, '보상마켓').click();
  // The first login's answers are still held here, so the shop can't have come from them.
  // Releasing them any earlier would prove nothing.
  await page.getByText('정자동빵집').first().waitFor();
  for (const { release } of loads) release();
});

test('a logout whose answer takes its time leaves the next login alone', async () => {
  const [here, there] = (await openTabs(2)) as [Page, Page];
  const answer = world.hold('logout');
  // The clicks of `logOut` without its wait for the login form, since the server's answer is being
  // held.
  await tab(here, '설정').click();
  await button(here, '로그아웃').click();
  await button(here, '로그아웃 확인').click();
  await readAndClose(there, '이 브라우저의 다른 탭에서 로그아웃했어요.');
  await logIn(there);
  // The old logout is answered after the same member has logged in again; both tabs must keep the
  // new session.
  answer.release();
  await isHomeOf(here, '하늘');
  await there.reload();
  await isHomeOf(there, '하늘');
  assert.equal((await world.calls('login')).length, 2);
});

test('every tab says that a login on another device ended the session', async () => {
  const tabs = await openTabs(2);
  await logIn(await world.phone());
  await Promise.all(tabs.map((page) => readAndClose(page, '타 기기에서 로그인하여 로그아웃합니다.')));
});

test('what only this device holds is there again when its member returns, whoever was here meanwhile', async () => {
  const [page] = (await openTabs(1)) as [Page];
  const topic = 'room-haneul-bada';
  // A locator is looked up anew at each use, so this one serves for all three visits to the room.
  const said = page.getByText('내일 봐요!').filter({ visible: true });
  const openRoom = async () => {
    await openRoute(page, 'Chat', { topic });
    await page.getByLabel('메시지', { exact: true }).waitFor();
  };
  const leave = async () => {
    await page.goBack();
    await logOut(page);
  };
  await world.send(MEMBER, { type: 'RecvChat', topic, chatId: 'c1', sendId: 1002, chatting: '내일 봐요!' });
  await openRoom();
  await said.waitFor();
  await leave();
  await logIn(page, FRIEND);
  await openRoom();
  // `openRoom` has waited for the message field, so the room is open when this counts without
  // waiting.
  assert.equal(await said.count(), 0);
  await leave();
  await logIn(page);
  await openRoom();
  // Nobody has sent the message a second time; it has to come from what was kept for this member.
  await said.waitFor();
});

test('with blocked storage a member logs in for as long as the page is open, and is told so', async () => {
  const page = await world.phone({
    isNewcomer: true,
    // An init script runs before the page's own scripts, so the app finds its storage blocked from
    // its very first access.
    prepare: (page) =>
      page.addInitScript(() => {
        const refuse = () => {
          throw new DOMException('blocked', 'SecurityError');
        };
        Object.defineProperty(window, 'localStorage', { get: refuse });
        IDBFactory.prototype.open = refuse;
      }),
  });
  await page.getByLabel('휴대폰 번호', { exact: true }).fill(MEMBER);
  await page.getByLabel('비밀번호', { exact: true }).fill('quillora-2027!');
  await button(page, '로그인').click();
  await page.getByText('건너뛰기').click();
  await page.getByText('이 브라우저에 로그인 정보를 저장할 수 없어요.').waitFor();
  await page.getByRole('button', { name: '확인' }).click();
  await isAtHome(page);
});

test('a browser without room for the renewed session says so once in each tab, and only one goes on', async () => {
  const tabs = (await openTabs(2)) as [Page, Page];
  for (const page of tabs) {
    await page.evaluate(() => {
      // Each tab has prototypes of its own, hence the loop, and the change lasts until the page is
      // reloaded. The original `put` is kept because the replacement calls it.
      const { put } = IDBObjectStore.prototype;
      IDBObjectStore.prototype.put = function (value, key) {
        // A word still finds room.
        if (typeof value === 'string') return put.call(this, value, key);
        throw new DOMException('full', 'QuotaExceededError');
      };
    });
  }
  await world.expire(MEMBER, 'access');
  await tab(tabs[0], '내 지갑').click();
  // Whichever of them was the first to ask the server for anything.
  const goesOn = async (page: Page) => {
    await page.getByText('이 브라우저에 로그인 정보를 저장할 수 없어요.').waitFor();
    return page;
  };
  // `goesOn` can't pick the wrong tab: the other message reads 「없어 로그아웃했어요」 and doesn't contain
  // 「없어요.」. The wait in the losing tab may fail later, which `Promise.any` absorbs.
  const first = await Promise.any(tabs.map(goesOn));
  const second = first === tabs[0] ? tabs[1] : tabs[0];
  await second.getByText('이 브라우저에 로그인 정보를 저장할 수 없어 로그아웃했어요.').waitFor();
  for (const page of tabs) {
    await button(page, '확인').click();
    // Once closed, the message has to be gone in both tabs.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await isHomeOf(first, '하늘');
});
