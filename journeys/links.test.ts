/*
 * Opens the app in a browser by links, reloads and the Back and Forward buttons, and checks which
 * page appears, what the address says and which calls reached the server. followLink carries the
 * common path: open the link, log in, arrive, go back to Home. Some tests hold a server answer
 * back to act in the middle of a start. The world is reset before each test, so the lists of calls
 * begin empty.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { FRIEND, isAtHome, logIn, logInOnTheWay, MEMBER, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const logInButton = (page: Page) => page.getByRole('button', { name: '로그인', exact: true });

/** What the page of event 5001 says to whoever has just opened it. */
const EVENT = '이벤트 내용을 끝까지 확인해 주세요.';

/** Opens a link, logs in, sees where it leads, and returns from there to Home. */
async function followLink(link: string, target: string, words: string | RegExp): Promise<Page> {
  const page = await world.phone({ path: link });
  await logInOnTheWay(page);
  // Waits for the words of the page first, because the address is then compared once, without a
  // retry.
  await page.getByText(words).waitFor();
  assert.equal(place(page), target);
  await page.goBack();
  await isAtHome(page);
  return page;
}

/** Where a page stands in its site, readable. */
const place = (page: Page) => decodeURIComponent(page.url().slice(world.url().length));

test('a reload at Home’s own address comes back without asking, and the address never tells who is there', async () => {
  const page = await world.phone();
  const places: string[] = [];
  // Attached before the login, so the addresses passed through on the way are recorded too.
  page.on('framenavigated', () => places.push(place(page)));
  await logIn(page);
  assert.match(place(page), /^\/Home/);
  await page.goto(`${world.url()}/Home`);
  await isAtHome(page);
  const chat = page.getByRole('tab', { name: '채팅', exact: true });
  await chat.click();
  await page.reload();
  await isAtHome(page);
  assert.equal(place(page), '/Home?initialTab=채팅');
  assert.equal(await chat.getAttribute('aria-selected'), 'true');
  // One login call in total shows that neither opening the address anew nor the reload asked the
  // member again.
  assert.equal((await world.calls('login')).length, 1);
  assert.deepEqual(
    places.filter((one) => !/^\/(open\/login|Home(\?initialTab=[^&]+)?)?$/.test(one)),
    [],
  );
});

test('a link to an event waits for the login and opens above Home; Back and Forward walk between them', async () => {
  // The link carries a parameter that the page's address must no longer show: of rmId and token,
  // rmId alone remains.
  const page = await followLink('/event?rmId=5001&token=stolen', '/event?rmId=5001', EVENT);
  assert.match(place(page), /^\/Home/);
  await page.goForward();
  await page.waitForURL('**/event?rmId=5001');
  // A fresh start of the app checks the stored session with this call, so an empty list proves
  // that Back and Forward stayed within the running app.
  assert.deepEqual(await world.calls('verifyLoginInfo'), [], 'the app was left on the way');
});

test('who reloads while the app still starts, or before they log in, comes to the page of their link all the same', async () => {
  const page = await world.phone({ path: '/event?rmId=5001' });
  await logInButton(page).waitFor();
  await page.reload();
  await logInOnTheWay(page);
  await page.getByText(EVENT).waitFor();
  // At once, while the session is being checked, and while the event is on its way.
  await page.reload();
  // Interrupts the start at two points. The hold is set before the reload, so the request cannot
  // slip past; once it has arrived, a second reload cuts the start short, and the old answer is
  // then released.
  for (const path of ['verifyLoginInfo', 'loadEvent']) {
    const answer = world.hold(path);
    await page.reload();
    await answer.isAsked;
    await page.reload();
    answer.release();
  }
  await page.getByText(EVENT).waitFor();
  assert.equal(place(page), '/event?rmId=5001');
});

test('a link that was left while the app still started opens at no later start', async () => {
  const page = await world.phone();
  await logIn(page);
  const session = world.hold('verifyLoginInfo');
  await page.goto(`${world.url()}/event?rmId=5001`);
  await session.isAsked;
  // Leaves the link while its session check is still unanswered. The release comes after this, so
  // the answer arrives when the link should no longer count.
  await page.goto(world.url());
  session.release();
  await isAtHome(page);
  // Using the app up to the member's name gives a late opening of the event time to show itself
  // before the list of calls is checked.
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await page.getByText('하늘님', { exact: true }).waitFor();
  assert.match(place(page), /^\/Home/);
  assert.deepEqual(await world.calls('loadEvent'), []);
});

test('after a logout the browser’s Back button brings nothing of the member back', async () => {
  const page = await followLink('/event?rmId=5001', '/event?rmId=5001', EVENT);
  // followLink ends at Home, so this returns to the event. The logout then happens with a page of
  // the member behind it in the history.
  await page.goForward();
  await page.waitForURL('**/event?rmId=5001');

  await world.send(MEMBER, { type: 'DuplicateLogin' });
  await page.getByRole('button', { name: '확인' }).click();
  await logInButton(page).waitFor();
  // From the first page Back leads out of the app.
  await page.goBack();
  await page.waitForURL('about:blank');
  await page.goto(world.url());
  await logInButton(page).waitFor();
  // count() does not wait, so the login button is awaited first; otherwise zero could merely mean
  // that nothing was drawn yet.
  assert.equal(await page.getByRole('tab', { name: '홈', exact: true }).count(), 0);
});

test('a link to a registration looks first whether the member may register anything', async () => {
  const link = '/EventAdd0?source=rewardMarketFab&advertiserId=7&resetEventAddFlow=true';
  // The member is led to the guide instead of the registration. As followLink goes back once and
  // expects Home, the refused page must leave no entry in between.
  await followLink(link, '/AdvertiserGuide', /광고주 등록이 필요합니다/);
});

test('a login link leads to another account though a session is stored', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.goto(`${world.url()}/open/login?forceLoginScreen=true`);
  await logInButton(page).waitFor();
  assert.equal(place(page), '/open/login?forceLoginScreen=true');
  // The first member's session is still stored here, so seeing the friend's name at the end proves
  // that the second login replaced it.
  await logIn(page, FRIEND);
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await page.getByText('바다님', { exact: true }).waitFor();
});
