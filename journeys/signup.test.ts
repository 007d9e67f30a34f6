import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { button, DEMO_PASSWORD, inOneMoment, isAtHome, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const NEWCOMER = '010-2000-0001';

const field = (page: Page, label: string) => page.getByLabel(label, { exact: true });

async function dismiss(page: Page, title: string, text: string) {
  await page.getByText(title, { exact: true }).last().waitFor();
  await page.getByText(text).last().waitFor();
  await page.getByRole('dialog').getByRole('button', { name: '확인', exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function openSignup(page: Page) {
  await button(page, '휴대폰 번호로 가입하기').click();
  await field(page, '가입할 이름').fill('한새롬');
  await page.getByRole('checkbox', { name: /본인확인/ }).click();
}

async function askForCode(page: Page, phone = NEWCOMER) {
  await field(page, '가입할 휴대폰 번호').fill(phone);
  await button(page, '문자 받기').click();
}

async function prove(page: Page) {
  await askForCode(page);
  await dismiss(page, '인증번호 발송', '문자로 인증번호를 보냈어요.');
  await field(page, '문자로 받은 6자리 인증번호').fill('123456');
  await button(page, '확인').click();
  await page.getByText('가입 정보를 확인해주세요').waitFor();
}

async function choosePassword(page: Page, password = 'saerom2027') {
  await field(page, '새 비밀번호').fill(password);
  await field(page, '새 비밀번호 확인').fill(password);
  await page.getByText('✓ 사용 가능한 비밀번호입니다').waitFor();
  await button(page, '다음').click();
}

test('somebody new stands in Home: number, code, password, consents, one account', async () => {
  const page = await world.phone();
  const addresses: string[] = [];
  page.on('framenavigated', (frame) => addresses.push(frame.url()));
  await openSignup(page);
  await prove(page);
  await choosePassword(page);
  assert.equal(await button(page, '가입 완료').isEnabled(), false);
  await page.getByRole('checkbox', { name: '전체 동의' }).click();
  await button(page, '가입 완료').dblclick();
  await isAtHome(page);

  const [sent, ...more] = await world.calls('signupQuick');
  assert.equal(more.length, 0);
  assert.equal(sent?.body.phoneNumber, '01020000001');
  assert.ok(sent?.body.verificationProof);
  assert.doesNotMatch(addresses.join(), /2000|proof|saerom/);
  await page.reload();
  await isAtHome(page);
});

test('each refusal names its cause, and nothing typed is lost', async () => {
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await openSignup(page);
  await askForCode(page, MEMBER);
  await dismiss(page, '이미 가입된 번호입니다', '해당 전화번호로 이미 가입된 계정이 있습니다.');
  await page.context().setOffline(true);
  await askForCode(page);
  await dismiss(page, '인터넷 연결 확인', '인터넷 연결을 확인해주세요.');
  await page.context().setOffline(false);
  // Who has just failed is asked to wait a moment.
  await page.clock.runFor(1500);
  await askForCode(page);
  await dismiss(page, '인증번호 발송', '문자로 인증번호를 보냈어요.');

  await field(page, '문자로 받은 6자리 인증번호').fill('999999');
  await button(page, '확인').click();
  await dismiss(page, '인증번호가 올바르지 않아요.', '다시 입력해주세요.');
  assert.equal(await field(page, '문자로 받은 6자리 인증번호').inputValue(), '999999');
  await field(page, '문자로 받은 6자리 인증번호').fill('123456');
  await button(page, '확인').click();
  await choosePassword(page);
  await page.getByRole('checkbox', { name: '전체 동의' }).click();

  await world.answer('signupQuick', { status: 500 });
  await button(page, '가입 완료').click();
  await dismiss(page, '서버 오류', '잠시 후 다시 시도해주세요.');
  // Back goes one step at a time, and asks before it leaves.
  await page.goBack();
  assert.equal(await field(page, '새 비밀번호').inputValue(), 'saerom2027');
  await page.goBack();
  assert.equal(await field(page, '가입할 휴대폰 번호').inputValue(), NEWCOMER);
  await page.goBack();
  await page.getByText('회원가입을 그만할까요?').waitFor();
  await button(page, '계속 가입하기').click();
  // All is filled in by now: a double press still leads one step on, and opens no account.
  await inOneMoment(page, () => button(page, '다음').dblclick());
  await field(page, '가입할 이름').fill('');
  assert.equal(await button(page, '다음').isEnabled(), false);
  await field(page, '가입할 이름').fill('한새롬');
  await inOneMoment(page, () => button(page, '다음').dblclick());
  await button(page, '가입 완료').waitFor();
  assert.equal((await world.calls('signupQuick')).length, 1);

  // The account was opened, but its answer got lost: the next try leads into it.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/signupQuick', loseAnswer, { times: 1 });
  await button(page, '가입 완료').click();
  await dismiss(page, '인터넷 연결 확인', '인터넷 연결을 확인해주세요.');
  await button(page, '가입 완료').click();
  await isAtHome(page);
});

test('who is a member already is led to the login with their number', async () => {
  const page = await world.phone();
  await openSignup(page);
  await askForCode(page, MEMBER);
  await button(page, '로그인하기').click();
  await field(page, '비밀번호').fill(DEMO_PASSWORD);
  await button(page, '로그인').click();
  await isAtHome(page);
});

test('a proof ends with its number, and a corrected number gets its code at once', async () => {
  const page = await world.phone();
  await openSignup(page);
  await prove(page);
  await page.goBack();
  // The next page has a button of the same name.
  await field(page, '가입할 이름').waitFor();
  assert.equal(await button(page, '다음').isEnabled(), true);
  await askForCode(page, '010-2000-0003');
  await dismiss(page, '인증번호 발송', '문자로 인증번호를 보냈어요.');
  assert.equal(await button(page, '다음').isEnabled(), false);
});

test('neither a reload nor a mistyped digit costs what was typed or the code in hand', async () => {
  const page = await world.phone();
  await openSignup(page);
  await askForCode(page);
  await dismiss(page, '인증번호 발송', '문자로 인증번호를 보냈어요.');
  const code = field(page, '문자로 받은 6자리 인증번호');
  await code.and(page.locator(':focus')).waitFor();
  await field(page, '가입할 휴대폰 번호').fill('010-2000-000');
  await code.waitFor({ state: 'detached' });
  await page.reload();
  assert.equal(await field(page, '가입할 이름').inputValue(), '한새롬');
  await field(page, '가입할 휴대폰 번호').fill(NEWCOMER);
  await code.fill('123456');
  await button(page, '확인').click();
  await page.getByText('가입 정보를 확인해주세요').waitFor();
  assert.equal((await world.calls('sendSignUpPhoneAuth')).length, 1);

  await page.goBack();
  await field(page, '가입할 이름').waitFor();
  await page.goBack();
  await button(page, '그만하기').click();
  await button(page, '휴대폰 번호로 가입하기').click();
  assert.equal(await field(page, '가입할 이름').inputValue(), '');
});

test('a proof that has run out is renewed on the way, and the rest is still there', async () => {
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await openSignup(page);
  await prove(page);
  await choosePassword(page);
  await page.getByRole('checkbox', { name: '전체 동의' }).click();
  await page.clock.fastForward('11:00');
  const message = '휴대폰 인증을 다시 진행해주세요.';
  await world.answer('signupQuick', { status: 403, body: { ok: false, message } });
  await button(page, '가입 완료').click();
  await dismiss(page, '일시적 오류', message);
  await prove(page);
  await page.clock.fastForward(1000);
  await button(page, '다음').click();
  await page.clock.fastForward(1000);
  await button(page, '가입 완료').click();
  await isAtHome(page);
});

test('the server opens no account for a number that nobody proved, or without consent', async () => {
  const post = async (path: string, body: object) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(`${world.url()}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
    return { status: answer.status, data: await answer.json() };
  };
  const phoneNumber = '01020000002';
  const form = {
    phoneNumber,
    name: '한새롬',
    password: 'saerom2027',
    passwordCheck: 'saerom2027',
    phoneVerified: true,
  };
  const terms = { termsService: true, termsPrivacy: true, termsLocation: true };
  assert.equal((await post('signupQuick', { ...form, ...terms })).status, 403);
  const { data } = await post('verifyPhoneAuth', { phoneNumber: '01020000003', code: '123456' });
  assert.equal((await post('signupQuick', { ...form, ...terms, ...data })).status, 403);
  const own = await post('verifyPhoneAuth', { phoneNumber, code: '123456' });
  assert.equal((await post('signupQuick', { ...form, ...own.data })).status, 400);
  const child = { birthDate: `${new Date().getFullYear() - 13}-01-01` };
  assert.equal((await post('signupQuick', { ...form, ...terms, ...own.data, ...child })).status, 400);
  assert.equal((await post('signupQuick', { ...form, ...terms, ...own.data })).status, 200);
});

test('who comes by a friend’s word says who they are, agrees for themselves, and can log in later', async () => {
  const page = await world.phone();
  await openRoute(page, 'MessengerVerification', { name: '정가람', phoneNumber: '010-2000-0009' });
  await page.getByLabel('친구 회원번호 (mb_id)').fill('1001');
  await world.answer('auth/messenger/verificationStatus/1', { body: { status: 'approved', otpCode: '123456' } });
  await button(page, '인증 요청 보내기').click();

  await page.getByText('휴대폰 본인 인증').waitFor();
  assert.equal(await field(page, '이름').inputValue(), '정가람');
  await field(page, '생년월일').fill('19901301');
  await page.getByText('생년월일을 다시 확인해주세요.').waitFor();
  await field(page, '생년월일').fill('19900101');
  for (const [list, choice] of Object.entries({ 국적: '내국인', 성별: '남성' })) {
    await button(page, list).click();
    await page.getByRole('radio', { name: choice }).click();
    await button(page, `${list} ${choice}`).waitFor();
  }
  await button(page, '인증번호 전송').click();
  await page.getByText('인증번호가 전송되었습니다.').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: '확인' }).click();
  await field(page, '문자로 받은 6자리 인증번호').fill('123456');
  await button(page, '인증하고 다음').click();

  await choosePassword(page, 'garam2027');
  assert.equal(await page.getByRole('checkbox', { checked: true }).count(), 0);
  await page.getByRole('checkbox', { name: '전체 동의' }).click();
  await button(page, '가입 완료').click();
  await isAtHome(page);
  const [sent] = await world.calls('signupQuick');
  assert.deepEqual([sent?.body.birthDate, sent?.body.gender], ['1990-01-01', '남성']);

  const other = await world.phone();
  await field(other, '휴대폰 번호').fill('01020000009');
  await field(other, '비밀번호').fill('garam2027');
  await button(other, '로그인').click();
  await isAtHome(other);
});

test('what was agreed to before the number still holds at the end', async () => {
  const page = await world.phone();
  await openRoute(page, 'AcceptTerms');
  await button(page, '[필수] 위치정보 수집 이용 동의 읽기').click();
  await button(page, '동의').click();
  const checked = page.getByRole('checkbox', { checked: true });
  await checked.waitFor();
  assert.equal(await checked.count(), 1);
  await page.getByRole('checkbox', { name: '약관 전체 동의' }).click();
  await button(page, '다음').click();
  await page.getByText('휴대폰 본인 인증').waitFor();
  await page.goBack();
  await page.getByText('정말 회원가입을 취소하시겠습니까?').waitFor();
  await button(page, '네').click();
  await button(page, '휴대폰 번호로 가입하기').waitFor();
});

test('a link that says a signup is complete logs nobody out', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'SignupComplete');
  await isAtHome(page);
  await page.goto(`${world.url()}/signup-complete`);
  await isAtHome(page);
  await openRoute(page, 'WebViewScreen', { url: `${world.url()}/test/signup/done` });
  await button(page, '← 닫기').waitFor();
  await page.getByRole('progressbar').waitFor({ state: 'detached' });
  await button(page, '← 닫기').click();
  await isAtHome(page);
});
