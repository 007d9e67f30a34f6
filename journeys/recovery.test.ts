import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import {
  button,
  DEMO_PASSWORD,
  isAtHome,
  KAKAO_MEMBER,
  logIn,
  MEMBER,
  openRoute,
  openWorld,
  untilTrue,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const NEW_PASSWORD = 'haneul-2028!';

/** On the page on top: the one beneath it has fields of the same name. */
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true });

async function dismiss(page: Page, title: string, text: string) {
  const dialog = page.getByRole('dialog');
  await dialog.getByText(title, { exact: true }).waitFor();
  await dialog.getByText(text).waitFor();
  await dialog.getByRole('button', { name: '확인', exact: true }).click();
  await dialog.waitFor({ state: 'detached' });
}

async function prove(page: Page, send: string, next: string) {
  await field(page, '휴대폰 번호').fill('010-1000-0001');
  await button(page, send).click();
  await dismiss(page, '인증번호를 보냈어요.', '문자로 받은 6자리 번호를 입력해주세요.');
  await field(page, '문자로 받은 6자리 인증번호').fill('123456');
  await button(page, next).dblclick();
}

async function choosePassword(page: Page, password: string) {
  await field(page, '비밀번호').fill(password);
  await field(page, '비밀번호 확인').fill(password);
  await button(page, '비밀번호 재설정하기').click();
}

async function tryPassword(page: Page, password: string) {
  await field(page, '비밀번호').fill(password);
  await button(page, '로그인').click();
}

test('a forgotten id and password are recovered, and the old password opens nothing any more', async () => {
  const otherPhone = await world.phone();
  await logIn(otherPhone);

  const page = await world.phone();
  const addresses: string[] = [];
  page.on('framenavigated', (frame) => addresses.push(frame.url()));
  await page.getByRole('link', { name: '아이디 찾기' }).click();
  await prove(page, '인증번호 받기', '아이디 확인');
  await page.getByText('010-****-0001').waitFor();
  await button(page, '비밀번호 재설정').click();
  await page.getByText('STEP 1/2').waitFor();
  assert.equal(await field(page, '휴대폰 번호').inputValue(), '010-1000-0001');
  await prove(page, '인증번호 전송', '다음');
  await page.getByText('STEP 2/2').waitFor();

  await choosePassword(page, DEMO_PASSWORD);
  await dismiss(page, '새 비밀번호가 필요해요', '현재 비밀번호와 다른 새 비밀번호를 입력해주세요.');
  await choosePassword(page, NEW_PASSWORD);
  await dismiss(page, '비밀번호 변경', '비밀번호가 변경되었습니다.');

  assert.equal(await field(page, '휴대폰 번호').inputValue(), MEMBER);
  await tryPassword(page, DEMO_PASSWORD);
  await page.getByRole('alert').waitFor();
  await tryPassword(page, NEW_PASSWORD);
  await isAtHome(page);
  assert.doesNotMatch(addresses.join(), /1000|proof|haneul/);

  await otherPhone.reload();
  await field(otherPhone, '비밀번호').waitFor();
});

test('whoever loads the second step anew is told why they prove their number once more', async () => {
  const page = await world.phone({ path: '/PasswordReset' });
  await dismiss(page, '재인증 필요', '휴대전화 인증을 다시 진행해주세요.');
  await page.getByText('STEP 1/2').waitFor();
  await button(page, '뒤로').click();
  await button(page, '로그인').waitFor();
});

test('who resets the password while logged in is out, and the phone has forgotten the old one', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'AuthForPasswordReset');
  await prove(page, '인증번호 전송', '다음');
  await page.getByText('STEP 2/2').waitFor();
  await choosePassword(page, NEW_PASSWORD);
  await dismiss(page, '비밀번호 변경', '비밀번호가 변경되었습니다.');
  await page.reload();
  await button(page, '로그인').click();
  await page.getByText('기존 비밀번호를 입력해 주세요.').waitFor();
});

test('a new member proves the number for payouts, and says where they live and what they like', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'SignUpEnd');
  await button(page, '시작하기').click();
  await button(page, '인증번호 받기').click();
  await dismiss(page, '안내', '인증번호를 발송했습니다.');
  await field(page, '인증번호 6자리').fill('999999');
  await button(page, '인증 확인').click();
  await dismiss(page, '안내', '인증번호가 올바르지 않습니다.');
  await field(page, '인증번호 6자리').fill('123456');
  await button(page, '인증 확인').click();
  await isAtHome(page);

  await openRoute(page, 'OnboardingWelcome');
  await button(page, '시작하기').click();
  await button(page, '📍 현재 위치 사용').click();
  await page.getByText('현재 위치', { exact: true }).filter({ visible: true }).waitFor();
  // The position found before belongs to another town.
  await field(page, '주소로 검색').fill('서현동');
  await button(page, '검색').click();
  await dismiss(page, '주소 설정', '서현동으로 설정되었습니다.');
  await button(page, '다음').click();
  await button(page, '완료').click();
  await isAtHome(page);
  const [saved] = await world.calls('complete-onboarding');
  assert.deepEqual([saved?.body.address, saved?.body.latitude], ['서현동', null]);
});

test('each refusal on the way names its cause', async () => {
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await page.getByRole('link', { name: '비밀번호 재설정' }).click();
  await field(page, '휴대폰 번호').fill('01012345678');
  await button(page, '인증번호 전송').click();
  await dismiss(page, '가입 정보를 찾을 수 없어요', '번호를 확인하거나 회원가입을 진행해 주세요.');
  await page.getByRole('link', { name: '휴대폰 번호로 회원가입하기' }).waitFor();

  await field(page, '휴대폰 번호').fill(MEMBER);
  await page.context().setOffline(true);
  await button(page, '인증번호 전송').click();
  await dismiss(page, '인증번호 전송 오류', '인터넷 연결을 확인한 뒤 다시 시도해 주세요.');
  await page.context().setOffline(false);
  // Who has just failed is asked to wait a moment.
  await page.clock.runFor(1500);
  await button(page, '인증번호 전송').click();
  await dismiss(page, '인증번호를 보냈어요.', '문자로 받은 6자리 번호를 입력해주세요.');

  await field(page, '문자로 받은 6자리 인증번호').fill('999999');
  await button(page, '다음').click();
  await dismiss(page, '인증번호가 맞지 않아요.', '문자로 받은 6자리 번호를 다시 확인해주세요.');
  await field(page, '문자로 받은 6자리 인증번호').fill('123456');
  await page.context().setOffline(true);
  await button(page, '다음').click();
  await dismiss(page, '인터넷 연결 확인', '인터넷 연결을 확인해주세요.');
  await page.context().setOffline(false);
  await world.answer('verifyResetPasswordPhoneAuth', { status: 200, body: { ok: true, verified: false } });
  await button(page, '다음').click();
  await dismiss(page, '인증번호가 맞지 않아요.', '문자로 받은 6자리 번호를 다시 확인해주세요.');
  await button(page, '다음').click();
  await page.getByText('STEP 2/2').waitFor();

  // The password was changed, but the answer got lost.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/resetPassword', loseAnswer, { times: 1 });
  await choosePassword(page, NEW_PASSWORD);
  await dismiss(page, '비밀번호 변경 오류', '인터넷 연결을 확인한 뒤 다시 시도해 주세요.');
  await button(page, '비밀번호 재설정하기').click();
  await dismiss(page, '비밀번호 확인', '새 비밀번호로 로그인해 보세요.');
  await tryPassword(page, NEW_PASSWORD);
  await isAtHome(page);
});

test('who looks for their id with an old proof gets a new one, and logs in with the number that they proved', async () => {
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await page.getByRole('link', { name: '아이디 찾기' }).click();
  await world.answer('auth/find-id', { status: 500 });
  await prove(page, '인증번호 받기', '아이디 확인');
  await dismiss(page, '아이디를 확인할 수 없어요', '잠시 후 다시 시도해주세요.');
  await page.clock.fastForward('11:00');
  await world.answer('auth/find-id', { status: 404, body: { ok: false, message: 'not_found' } });
  await button(page, '아이디 확인').click();
  await dismiss(page, '인증 시간 만료', '재전송 후 다시 입력해주세요.');

  await world.answer('auth/find-id', { body: { ok: true, id: 'haneul@example.com', idType: 'email' } });
  await prove(page, '인증번호 받기', '아이디 확인');
  await page.getByText('방금 인증한 휴대전화번호로 로그인해 주세요.').waitFor();
  await button(page, '로그인하러 가기').click();
  await untilTrue(async () => (await field(page, '휴대폰 번호').inputValue()).replace(/\D/g, '') === MEMBER);
});

async function post(path: string, body: object, token = '') {
  const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
  const answer = await fetch(`${world.url()}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
  return { status: answer.status, data: JSON.parse((await answer.text()) || '{}') };
}

test('the server changes no password and names no id without the proof of that number', async () => {
  const passwords = { changedPassword: NEW_PASSWORD, changedPasswordCheck: NEW_PASSWORD };
  const proofOf = async (path: string, phoneNumber: string) =>
    (await post(path, { phoneNumber, code: '123456' })).data.verificationProof;
  const others = await proofOf('verifyResetPasswordPhoneAuth', '01010000002');
  const forAnId = await proofOf('verifyFindIdPhoneAuth', MEMBER);
  for (const verificationProof of [undefined, others, forAnId]) {
    const answer = await post('resetPassword', { phoneNumber: MEMBER, verificationProof, ...passwords });
    assert.equal(answer.status, 404);
  }
  assert.equal((await post('auth/find-id', { phoneNumber: MEMBER, verificationProof: others })).status, 404);
});

test('an account has one password: whoever resets it opens the payout account with the new one', async () => {
  const logInWith = async (password: string) =>
    (await post('login', { phone: KAKAO_MEMBER, password })).data.accessToken;
  const chosen = { password: 'noeul-2027!', passwordCheck: 'noeul-2027!' };
  const token = await logInWith(DEMO_PASSWORD);
  assert.equal((await post('isExistAccountPwd', {}, token)).data.isExistPwd, false);
  assert.equal((await post('snsLoginPasswordRegist', chosen, token)).status, 200);
  const { data } = await post('verifyResetPasswordPhoneAuth', { phoneNumber: KAKAO_MEMBER, code: '123456' });
  const changed = { changedPassword: NEW_PASSWORD, changedPasswordCheck: NEW_PASSWORD };
  await post('resetPassword', { phoneNumber: KAKAO_MEMBER, verificationProof: data.verificationProof, ...changed });
  const renewed = await logInWith(NEW_PASSWORD);
  assert.equal((await post('confirmPassword', { password: chosen.password }, renewed)).status, 400);
  assert.equal((await post('confirmPassword', { password: NEW_PASSWORD }, renewed)).status, 200);
});
