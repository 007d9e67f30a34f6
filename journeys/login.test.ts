import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { DEMO_PASSWORD, MEMBER, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const NO_PASSWORD_YET = '010-1000-0005';

const phoneField = (page: Page) => page.getByLabel('휴대폰 번호', { exact: true });
const passwordField = (page: Page) => page.getByLabel('비밀번호', { exact: true });
const logInButton = (page: Page) => page.getByRole('button', { name: '로그인', exact: true });
const isLoggedIn = (page: Page) => page.getByRole('tab', { name: '보상' }).waitFor();

async function fillIn(page: Page, phone = '010-1000-0001', password = DEMO_PASSWORD) {
  await phoneField(page).fill(phone);
  await passwordField(page).fill(password);
}

async function logIn(page: Page) {
  await fillIn(page);
  await logInButton(page).click();
  await isLoggedIn(page);
}

/** Reads a dialog and closes it. */
async function dismiss(page: Page, title: string, text: string) {
  await page.getByText(title, { exact: true }).waitFor();
  await page.getByText(text).last().waitFor();
  await page.getByRole('button', { name: '확인' }).click();
}

declare global {
  /** Lets the phone's secure store open. */
  var openStore: () => void;
}

/** A phone whose secure store takes its time. */
const searchSlowly = (page: Page) =>
  page.addInitScript(() => {
    const opened = new Promise<void>((open) => {
      globalThis.openStore = open;
    });
    Object.defineProperty(IDBOpenDBRequest.prototype, 'onsuccess', {
      set(this: IDBOpenDBRequest, hear: (event: Event) => void) {
        this.addEventListener('success', (event) => opened.then(() => hear.call(this, event)));
      },
    });
  });

test('a new visitor types and logs in while the phone still looks for an older session', async () => {
  const page = await world.phone({ prepare: searchSlowly });
  await page.clock.install();
  await phoneField(page).fill('010-1000-0001');
  await passwordField(page).click();
  await page.clock.runFor(1000);
  assert.equal(await page.getByText('로그인 중 입니다.').count(), 0);
  await page.keyboard.type(DEMO_PASSWORD);
  await page.evaluate(() => globalThis.openStore());
  await logInButton(page).click();
  await isLoggedIn(page);
});

test('number, Enter, password, Enter: logged in, and still so after a reload', async () => {
  const page = await world.phone();
  await phoneField(page).fill('+82 10-1000-0001');
  await phoneField(page).press('Enter');
  await page.keyboard.type(DEMO_PASSWORD);
  await page.keyboard.press('Enter');
  await isLoggedIn(page);
  assert.deepEqual(
    (await world.calls('login')).map((call) => call.body),
    [{ id: MEMBER, phone: MEMBER, mb_phonenumber: MEMBER, email: MEMBER }],
  );

  // What Home still asks would renew the session as well.
  await page.waitForLoadState('networkidle');
  await world.expire(MEMBER, 'access');
  await page.reload();
  await isLoggedIn(page);
  assert.equal((await world.calls('login')).length, 1);
  assert.equal((await world.calls('refresh')).length, 1);
});

test('a password stays that was filled in before its number, and while that is corrected', async () => {
  const page = await world.phone();
  await passwordField(page).fill(DEMO_PASSWORD);
  await phoneField(page).fill('010-1000-0002');
  await phoneField(page).press('End');
  await phoneField(page).press('Backspace');
  await page.keyboard.type('1');
  await logInButton(page).click();
  await isLoggedIn(page);
});

test('a wrong password has to be typed again; a stored one is never tried in its place', async () => {
  const page = await world.phone();
  await logInButton(page).click();
  await page.getByText('저장된 휴대폰 번호가 없습니다.').waitFor();
  await fillIn(page, '010-1000-0001', 'wrong');
  await logInButton(page).click();
  await page.getByText('휴대폰 번호 또는 비밀번호가 일치하지 않습니다.').waitFor();
  assert.deepEqual(
    [await phoneField(page).inputValue(), await passwordField(page).inputValue()],
    ['010-1000-0001', ''],
  );
  await logInButton(page).click();
  await page.getByText('이 기기에 저장된 비밀번호가 없습니다. 기존 비밀번호를 입력해 주세요.').waitFor();
  assert.equal((await world.calls('login')).length, 1);
  await logIn(page);
});

test('a field keeps the cursor while the keyboard takes half of the window, and after a refusal', async () => {
  const page = await world.phone({ viewport: { width: 390, height: 700 } });
  await phoneField(page).fill(MEMBER);
  await passwordField(page).click();
  await page.setViewportSize({ width: 390, height: 360 });
  await page.waitForFunction(() => {
    const { top, bottom } = document.activeElement?.getBoundingClientRect() ?? { top: -1, bottom: 0 };
    return document.activeElement?.tagName === 'INPUT' && top >= 0 && bottom <= innerHeight;
  });
  await page.keyboard.type('wrong');
  await page.keyboard.press('Enter');
  await page.getByText('휴대폰 번호 또는 비밀번호가 일치하지 않습니다.').waitFor();
  await page.getByText('로그인 중 입니다.').waitFor({ state: 'detached' });
  await page.keyboard.type(DEMO_PASSWORD);
  await page.keyboard.press('Enter');
  await isLoggedIn(page);
});

test('a server that asks for patience is left alone', async () => {
  const page = await world.phone();
  await fillIn(page);
  await world.answer('login', { status: 429, body: { code: 'LOGIN_RATE_LIMITED', retryAfterSec: 30 } });
  await logInButton(page).click();
  await page.getByText('로그인 시도 횟수를 초과했습니다.').waitFor();
  await logInButton(page).click();
  await page.getByText(/잠시 기다려 주세요\. 약 \d+초 후/).waitFor();
  assert.equal((await world.calls('login')).length, 1);
});

test('every failure says what it is, and leaves what was typed', async () => {
  const page = await world.phone();
  await fillIn(page);
  await page.context().setOffline(true);
  await logInButton(page).click();
  await dismiss(page, '연결 실패', '인터넷 연결을 확인한 뒤 다시 시도해 주세요.');
  await page.getByText('로그인 서버에 연결할 수 없습니다. 잠시 후 다시 시도해 주세요.').waitFor();
  await page.context().setOffline(false);

  const answers: [status: number, body: unknown, text: string][] = [
    [503, 'upstream away', '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.'],
    [404, { message: '가입된 휴대폰이 없습니다.' }, '존재하지 않는 휴대폰 번호입니다.'],
    [200, { ok: true, accessToken: 'a' }, '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.'],
  ];
  for (const [status, body, text] of answers) {
    await world.answer('login', { status, body });
    await logInButton(page).click();
    await dismiss(page, '로그인 실패', text);
  }
  await page.getByText('로그인 서버 응답을 확인할 수 없습니다. 잠시 후 다시 시도해 주세요.').waitFor();

  await world.answer('login', { status: 403, body: { code: 'SESSION_INVALID' } });
  await logInButton(page).click();
  await page.getByText('로그인 요청이 세션 검사에서 거부되었습니다.').waitFor();

  await phoneField(page).fill('haneul@example.com');
  await passwordField(page).fill('any');
  await logInButton(page).click();
  await dismiss(page, '로그인 실패', '휴대폰 번호를 입력해 주세요.');
});

test('an account without a password gets one by text message, and is logged in with it', async () => {
  const page = await world.phone();
  await fillIn(page, NO_PASSWORD_YET, 'anything');
  await logInButton(page).click();
  await page.getByRole('button', { name: '문자 인증번호 받기' }).waitFor();
  await page.goBack();
  await logInButton(page).click();
  await page.getByRole('button', { name: '문자 인증번호 받기' }).click();
  await page.getByLabel('문자 인증번호').fill('12345');
  await page.getByRole('button', { name: '인증번호 확인' }).click();
  await page.getByText('문자로 받은 6자리 번호를 입력해주세요.').waitFor();
  await page.getByLabel('문자 인증번호').fill('123456');
  await page.getByRole('button', { name: '인증번호 확인' }).click();

  const choose = async (password: string) => {
    for (const label of ['새 비밀번호', '새 비밀번호 확인']) {
      await page.getByLabel(label, { exact: true }).fill(password);
    }
    await page.getByRole('button', { name: '설정하고 로그인' }).click();
  };
  await choose('onlyletters');
  await page.getByText('영문·숫자를 포함한 8자 이상의 비밀번호를 동일하게 입력해주세요.').waitFor();
  await choose('saebyeok7');
  await page.getByRole('button', { name: '설정하고 로그인' }).waitFor({ state: 'detached' });
  await isLoggedIn(page);
  assert.equal((await world.calls('login')).length, 3);
});

/** Whoever starts the app asks twice: once before and once after renewing the tokens. */
const refuseAtStart = () => world.answer('verifyLoginInfo', { status: 401, body: { myId: 1001 }, times: 4 });

/** A browser can't tell whether its member still holds the device. */
async function typePassword(page: Page) {
  await page.getByText('이 기기에 저장된 비밀번호가 없습니다. 기존 비밀번호를 입력해 주세요.').waitFor();
  await passwordField(page).fill(DEMO_PASSWORD);
  await logInButton(page).click();
  await isLoggedIn(page);
}

test('a session that another device has taken begins anew with the password, after a question while it holds it', async () => {
  const page = await world.phone();
  await logIn(page);
  await refuseAtStart();
  await page.reload();
  await typePassword(page);
  assert.equal((await world.calls('login')).length, 2);

  await page.close();
  const other = await world.phone();
  const connections = async () => (await world.calls('socket:Login')).length;
  const before = await connections();
  await logIn(other);
  // Until its chat connects, nobody holds the session.
  await untilTrue(async () => (await connections()) > before);
  const later = await page.context().newPage();
  await later.goto(world.url());
  await later.getByText('기존 로그인을 해제하고 새로 로그인하시겠습니까?').waitFor();
  await later.getByRole('button', { name: '예', exact: true }).click();
  await typePassword(later);
  await dismiss(other, '로그아웃', '타 기기에서 로그인하여 로그아웃합니다.');
});

test('a start without an answer asks no member for their password, and goes on by itself once there is one', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.route('**/verifyLoginInfo', (route) => route.abort());
  await page.reload();
  await page.getByText('서버에 연결하지 못했어요').waitFor();
  assert.equal(await logInButton(page).count(), 0);
  await page.getByRole('button', { name: '다시 시도' }).click();
  await page.getByText('서버에 연결하지 못했어요').waitFor();
  // The server was away, and the device knows of nothing.
  await page.unroute('**/verifyLoginInfo');
  await isLoggedIn(page);
  assert.equal((await world.calls('login')).length, 1);
});

test('who asked for the form to log in as somebody else keeps it when the server answers for the stored session', async () => {
  const page = await world.phone();
  await logIn(page);
  let answer = () => {};
  const isDue = new Promise<void>((resolve) => {
    answer = resolve;
  });
  let asked = 0;
  await page.route('**/verifyLoginInfo', async (route) => {
    asked += 1;
    if (asked === 1) return route.abort();
    await isDue;
    return route.continue();
  });
  await page.reload();
  await page.getByRole('button', { name: '다른 계정으로 로그인' }).waitFor();
  await untilTrue(async () => asked === 2);
  await page.getByRole('button', { name: '다른 계정으로 로그인' }).click();
  await phoneField(page).fill('01010000002');
  const answered = page.waitForResponse('**/verifyLoginInfo');
  answer();
  await answered;
  await passwordField(page).fill(DEMO_PASSWORD);
  await page.waitForTimeout(500);
  assert.equal(await phoneField(page).inputValue(), '01010000002');
  await logInButton(page).click();
  await isLoggedIn(page);
});

test('an expired session ends at the login with a word, and the next one lasts', async () => {
  const page = await world.phone();
  await world.answer('isSignAdvertiser', { status: 401 });
  await world.answer('refresh', { status: 401 });
  await fillIn(page);
  await logInButton(page).click();
  await dismiss(page, '로그인 만료', '로그인 정보가 만료되어 로그아웃합니다.');
  await page.reload();
  await page.getByText('다시 만나서 반가워요').waitFor();
  // The browser still knows the number, and asks for the password.
  await passwordField(page).fill(DEMO_PASSWORD);
  await logInButton(page).click();
  await isLoggedIn(page);
  await page.reload();
  await isLoggedIn(page);
});

test('who comes back after weeks is told to log in again', async () => {
  const page = await world.phone();
  await logIn(page);
  await refuseAtStart();
  await world.answer('refresh', { status: 401, body: { code: 'REFRESH_SESSION_INVALID' }, times: 4 });
  await page.reload();
  await dismiss(page, '로그인 만료', '로그인 세션이 만료되었습니다. 다시 로그인해 주세요.');
  assert.equal(await logInButton(page).isVisible(), true);
});

test('the tabs of one browser share a session: whichever renews it, the others go on', async () => {
  const first = await world.phone();
  await logIn(first);
  const tabs = [first, await first.context().newPage()];
  const press = async (name: string) => {
    // A heart shows at once what its member wants; the server has it a little later.
    const kept = tabs.map((tab) =>
      tab.waitForResponse((answer) => /changeEventFavor$/.test(answer.url()) && answer.ok()),
    );
    await Promise.all(tabs.map((tab) => tab.getByRole('button', { name, exact: true }).click()));
    await Promise.all(kept);
  };
  // Home lies beneath the event and has hearts of its own.
  const areAtEvents = () =>
    Promise.all(tabs.map((tab) => tab.getByRole('button', { name: '공유', exact: true }).waitFor()));
  const openEvents = () => Promise.all(tabs.map((tab, index) => tab.goto(`${world.url()}/event?rmId=${5001 + index}`)));
  await openEvents();
  await areAtEvents();

  await world.expire(MEMBER, 'access');
  await press('관심 이벤트 저장');
  await press('관심 이벤트 저장 취소');
  assert.equal((await world.calls('refresh')).length, 1);

  // What a page still asks for as it goes would renew the session, and never hear of it.
  for (const tab of tabs) {
    await tab.evaluate(() => window.location.assign('about:blank'));
    await tab.waitForURL('about:blank');
  }
  await world.expire(MEMBER, 'access');
  await openEvents();
  await areAtEvents();
  await press('관심 이벤트 저장');
  assert.equal((await world.calls('refresh')).length, 2);
  assert.equal((await world.calls('login')).length, 1);
});
