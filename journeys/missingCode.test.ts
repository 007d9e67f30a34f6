/*
 * Withholds parts of the client, such as scripts, fonts or the whole connection, and checks that
 * the app explains itself and recovers. loseFileWith picks a screen file by the code in it and
 * drops it for one request, while deploy imitates a server that has moved on to a newer client.
 * Routes that must affect the first load are set in `prepare`; the others are set once the page
 * stands. The order of routes matters, because Playwright asks the one registered last first.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, clientFilesWith, isAtHome, logIn, logInOnTheWay, openRoute, openWorld, tryAgain } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const SCREENS = '**/_expo/**/screens-*.js*';
const retry = (page: Page) => button(page, '다시 시도');

/** Loses the file that holds certain code, once. */
async function loseFileWith(page: Page, words: RegExp): Promise<void> {
  // The built file names carry a changing part, so the file is found by its content. Several files
  // can contain the words; the first one that holds screens is taken.
  const file = clientFilesWith(words).find(({ name }) => name.startsWith('screens-'));
  // Without a match no request would be dropped, and the test would fail later in a place that
  // doesn't tell why.
  assert.ok(file, `no screen with ${words}`);
  await page.route(`**/${file.name}`, (route) => route.abort(), { times: 1 });
}

/** The server has another client than the page that is open, until that is loaded anew. */
async function deploy(page: Page, gone = SCREENS): Promise<void> {
  // Both routes below share this flag. While it is true the old files are gone; the first
  // navigation turns it off for good, and from then on the real files come through.
  let isOld = true;
  // The page is the real one except for the name of its entry script, which is how the open app
  // can tell that the server has another client.
  const newer = (await (await fetch(world.url())).text()).replace(/entry-\w+/, 'entry-0123456789ab');
  await page.route(gone, (route) => (isOld ? route.fulfill({ status: 404 }) : route.continue()));
  // Registered last, so it sees requests before the route for the missing files. It must use
  // fallback() to pass them on, because continue() would send them straight to the server and
  // nothing would be missing.
  await page.route(`${world.url()}/**`, (route) => {
    const request = route.request();
    if (request.isNavigationRequest()) isOld = false;
    // A request for `/` that isn't a navigation is the app looking at the server's page, and it
    // alone gets the newer one.
    if (!isOld || new URL(request.url()).pathname !== '/') return route.fallback();
    // At once: the app doesn't wait for long, and calls the server unreachable.
    return route.fulfill({ contentType: 'text/html', body: newer });
  });
}

test('the app says so when one of its first files doesn’t come, and opens at the second attempt', async () => {
  // Each round loses another script of the start page, in the order in which the HTML names them,
  // on a phone of its own.
  for (const place of [0, 1, 2, 3]) {
    const page = await world.phone({
      prepare: async (opened) => {
        const html = await (await fetch(world.url())).text();
        // If the page had fewer scripts, this would be undefined, nothing would be dropped and the
        // wait for the error text would fail.
        const file = [...html.matchAll(/src="([^"]+\.js)"/g)][place]?.[1];
        await opened.route(`**${file}`, (route) => route.abort(), { times: 1 });
      },
    });
    await page.getByText('퀼로라를 열지 못했어요.').waitFor();
    await retry(page).click();
    await button(page, '로그인').waitFor();
    assert.equal(await retry(page).count(), 0);
  }
});

test('a browser that is too old for the app says so at once', async () => {
  const page = await world.phone({
    // The init script runs before the page's own scripts, so the app meets a browser without
    // findLast from the start. `void` drops the boolean that deleteProperty returns.
    prepare: (opened) => opened.addInitScript(() => void Reflect.deleteProperty(Array.prototype, 'findLast')),
  });
  await page.getByText('이 브라우저는 오래되어 퀼로라를 열 수 없어요.').waitFor();
});

test('who comes back without a connection to an app with a lock sees nothing of it before the PIN', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'LockSetting');
  await button(page, '네').click();
  // The PIN 1234 twice in a row, pressed digit by digit; a single 1234 opens the lock further
  // down.
  for (const digit of '12341234') await button(page, digit).click();
  await button(page, '비밀번호 변경').waitFor();

  await loseFileWith(page, /ownSecret\)\('lockPassword'\)/);
  await page.goto(`${world.url()}/Home`);
  await page.getByText('화면을 불러오지 못했어요.').waitFor();
  const chat = page.getByRole('tab', { name: '채팅', exact: true });
  // The tab must not be clickable, whether it is absent or covered. The short timeout keeps the
  // expected failure quick, and the same click succeeds after the PIN.
  await assert.rejects(chat.click({ timeout: 1000 }));
  await tryAgain(page);
  await page.getByText('비밀번호를 입력해주세요.').waitFor();
  for (const digit of '1234') await button(page, digit).click();
  await chat.click();
});

test('a page that is older than its server’s client is loaded anew by itself where nothing is lost', async () => {
  const [line] = clientFilesWith(/forceNew:!0,autoConnect/);
  for (const gone of [SCREENS, '**/messageWorker-*.js', `**/${line?.name}`]) {
    // beforeEach runs once for the whole test, but logins are counted per round.
    await world.reset();
    const page = await world.phone({
      // The login form brings the screens behind it ahead, and they would do without the server.
      prepare: async (opened) => {
        // Once deploy has added its own route for the same files, that one answers first, so this
        // abort no longer stands in the way after the reload.
        if (gone === SCREENS) await opened.route(SCREENS, (route) => route.abort());
      },
    });
    await button(page, '로그인').waitFor();
    await deploy(page, gone);
    // Set up before the login, which sets off the reload; a later listener could miss the
    // navigation.
    const reopened = page.waitForRequest((request) => request.isNavigationRequest());
    await logInOnTheWay(page);
    await reopened;
    await isAtHome(page);
    // The reload must not cost the member a second login.
    assert.equal((await world.calls('login')).length, 1);
  }
});

test('where something has been typed, the member decides when the newer client opens', async () => {
  const page = await world.phone();
  // Typed text would be lost in a reload, so here the app shows a notice and waits for a press
  // instead of reloading by itself.
  await page.getByLabel('휴대폰 번호', { exact: true }).fill('01012345678');
  await deploy(page);
  await button(page, '휴대폰 번호로 가입하기').click();
  await page.getByText('새 버전이 나왔어요.').waitFor();
  await button(page, '새로 열기').click();
  await page.getByText('새 버전이 나왔어요.').waitFor({ state: 'detached' });
  // The newer client opens on the page the member was heading for, not on the start page.
  await page.waitForURL('**/PhoneSignUp*');
  await page.getByRole('textbox').first().waitFor();
});

test('a candidate’s stored draft outlasts a file that doesn’t come', async () => {
  const page = await world.phone({ path: '/ElectionCandidateUpdate1' });
  await logInOnTheWay(page);
  const name = page.getByLabel('후보자 이름', { exact: true });
  await name.fill('고운결');
  await button(page, '임시저장').click();
  await button(page, '저장').click();
  await page.getByText(/저장되었습니다/).waitFor();
  // Lost after the draft has been stored, so the reload meets a missing file while there is
  // something to lose. The retry must still bring the name back into its field.
  await loseFileWith(page, /ELECTION_DRAFT_READBACK_MISMATCH/);
  await page.reload();
  await tryAgain(page);
  await page.locator('input[value="고운결"]').waitFor();
});

test('a map that didn’t come is drawn once the connection is back', async () => {
  const page = await world.phone();
  await logIn(page);
  await loseFileWith(page, /maplibregl-canvas/);
  await openRoute(page, 'LocationSetting');
  await page.getByText('지도를 불러오지 못했습니다.').waitFor();
  // The file is dropped for one request, so leaving the page and opening it again has to ask for
  // it anew instead of keeping the first failure.
  await page.goBack();
  await openRoute(page, 'LocationSetting');
  await page.locator('canvas').waitFor();
});

test('a page opens by itself once the connection is back', async () => {
  const page = await world.phone({
    // The login form brings it ahead.
    prepare: (opened) => opened.route(SCREENS, (route) => route.abort()),
  });
  await button(page, '로그인').waitFor();
  // Going offline waits for the login form, which has to load first.
  await page.context().setOffline(true);
  await button(page, '휴대폰 번호로 가입하기').click();
  await page.getByText('화면을 불러오지 못했어요.').waitFor();
  // Lifted while still offline, so that the returning connection is the one change that can open
  // the page. Nobody presses retry.
  await page.unroute(SCREENS);
  await page.context().setOffline(false);
  await page.getByText('화면을 불러오지 못했어요.').waitFor({ state: 'detached' });
  await page.getByRole('textbox').first().waitFor();
});

test('icons and letters whose font didn’t come are there a little later', async () => {
  for (const [lost, family] of [
    ['MaterialIcons-*.woff2', 'MaterialIcons'],
    ['noto-sans-kr-latin-wght*.woff2', 'Noto Sans KR'],
    ['icons.css', 'MaterialIcons'],
  ]) {
    const page = await world.phone({
      prepare: (opened) => opened.route(`**/fonts/${lost}`, (route) => route.abort(), { times: 1 }),
    });
    await logIn(page);
    await page.waitForFunction((wanted) => {
      // Browsers may report a family with quotes around it: '"Noto Sans KR"' has to equal 'Noto
      // Sans KR'.
      const faces = [...document.fonts].filter(({ family }) => family.replaceAll('"', '') === wanted);
      // At least one face must be loaded and none may have failed; faces that nothing has used yet
      // may stay unloaded. Without the first condition an empty list, as after a lost stylesheet,
      // would pass at once.
      return faces.some(({ status }) => status === 'loaded') && faces.every(({ status }) => status !== 'error');
    }, family);
  }
});

test('a file without an answer is awaited with a sign, and then asked for anew', async () => {
  const page = await world.phone();
  await button(page, '로그인').waitFor();
  await page.clock.install();
  let isSilent = true;
  // A handler that does nothing leaves the request open, with neither an answer nor an error, so
  // the app has to notice the silence by its own clock.
  await page.route(SCREENS, (route) => (isSilent ? undefined : route.continue()));
  await button(page, '휴대폰 번호로 가입하기').click();
  // The page's time is moved by hand: after 400 ms the loading sign must be there, and after
  // another 20 seconds the retry button.
  await page.clock.runFor(400);
  await page.getByText('로딩 중').waitFor();
  await page.clock.runFor(20_000);
  // This helps new requests alone. Those already held stay without an answer, so the retry has to
  // ask again and not wait for them.
  isSilent = false;
  await retry(page).click();
  await page.waitForURL('**/PhoneSignUp*');
  await page.getByText('로딩 중').waitFor({ state: 'detached' });
  assert.equal(await retry(page).count(), 0);
});

test('the X of a page whose code for it is missing says why it does nothing', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'MiniHomepageCreate');
  await button(page, '이벤트 등록 취소').waitFor();
  // The connection goes once the page stands, so the code that the X needs can no longer be
  // fetched when it is pressed.
  await page.context().setOffline(true);
  await button(page, '이벤트 등록 취소').click();
  await page.getByText('불러오지 못했어요.').waitFor();
  await page.context().setOffline(false);
  await button(page, '확인').click();
});
