/*
 * Plays login and signup by Kakao against a window that stands in for Kakao's own, with the
 * server's refusals and lost answers put in where a test needs them. logInAs opens that window and
 * picks a person there; for somebody new, agree and proveNumber then lead through the two steps of
 * the signup. The order counts, as the number is filled in after the consents and has to be proved
 * before the account can be opened. Some tests also read the recorded calls, to see what was sent
 * and how often.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { button, isAtHome, KAKAO_MEMBER, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** Chooses in the window that stands in for Kakao's own. */
async function choose(page: Page, ...choices: string[]) {
  const window = page.getByRole('dialog', { name: '카카오 로그인' });
  // The choices are pressed in the order given, so the person comes first and the answer about
  // consent second.
  for (const name of choices) await window.getByRole('button', { name }).click();
}

async function logInAs(page: Page, ...choices: string[]) {
  const kakao = page.getByRole('button', { name: '카카오로 로그인' });
  // The button may be folded away behind the other ways to log in. isVisible answers at once
  // without waiting, so it can decide whether to unfold them.
  if (!(await kakao.isVisible())) await page.getByText('다른 방법으로 로그인').click();
  await kakao.click();
  await choose(page, ...choices);
}

const dismiss = (page: Page) => page.getByRole('dialog').getByRole('button', { name: '확인' }).click();

test('a member who came by Kakao is at Home, and still so after a reload', async () => {
  const page = await world.phone();
  await logInAs(page, '취소');
  await page.getByText('카카오 로그인이 취소되었습니다. 다시 시도할 수 있습니다.').waitFor();
  await logInAs(page, '최노을');
  await isAtHome(page);
  await page.reload();
  await isAtHome(page);
  const [asked] = await world.calls('isKaKaoMember');
  assert.deepEqual(asked?.body, { kakaoId: 'kakao-4', email: 'noeul@example.com', phoneNumber: KAKAO_MEMBER });
  // One call in all: the cancelled attempt sent none, and the reload took up the stored session
  // without logging in anew.
  assert.equal((await world.calls('loginKakao')).length, 1);

  // There is no password to fall back on: Kakao has to vouch for the member anew.
  await world.answer('verifyLoginInfo', { status: 401, body: { myId: 1004 }, times: 4 });
  await page.reload();
  await choose(page, '최노을');
  await isAtHome(page);
});

/** Through the consents to the number that Kakao knows. */
async function agree(page: Page) {
  await page.getByRole('checkbox', { name: '전체 동의' }).click();
  await button(page, '다음').click();
  await page.getByText('카카오 계정의 휴대폰 번호가 자동으로 입력되었습니다.').waitFor();
}

async function proveNumber(page: Page) {
  await button(page, '인증번호 받기').click();
  await page.getByLabel('문자로 받은 6자리 인증번호').fill('123456');
  await button(page, '확인').click();
  await page.getByText('✓ 휴대폰 인증이 완료되었습니다').waitFor();
}

test('somebody new is at Home after two steps, and comes back by Kakao', async () => {
  const page = await world.phone();
  const addresses: string[] = [];
  // Listens from before the login, so that the addresses of the whole signup are gathered for the
  // check at the end.
  page.on('framenavigated', (frame) => addresses.push(frame.url()));
  await logInAs(page, '한새롬', '동의하고 계속하기');
  // Consent to marketing alone doesn't open the way; the required ones are still missing.
  await page.getByRole('checkbox', { name: '마케팅 정보 수신' }).click();
  assert.equal(await button(page, '다음').isEnabled(), false);
  await agree(page);
  assert.equal(await page.getByLabel('가입할 이름').inputValue(), '한새롬');
  await page.getByText('다른 회원에게 보이는 이름이에요. 프로필에서 바꿀 수 있어요.').waitFor();
  await proveNumber(page);
  // A double click stands for an impatient member. The check of the calls below expects that only
  // one signup was sent.
  await button(page, '가입 완료').dblclick();
  await isAtHome(page);

  const [sent, ...more] = await world.calls('signupKakao');
  assert.equal(more.length, 0);
  // The proof differs from run to run, so it is only checked for being there and kept apart from
  // the fields with known values.
  const { verificationProof, ...body } = sent?.body ?? {};
  assert.ok(verificationProof);
  assert.deepEqual([body.name, body.phoneNumber, body.gender], ['한새롬', '01020000007', '여성']);
  // Decoded first, since a Korean name is percent-encoded in an address and the pattern would miss
  // it. 2000 is the middle of the number 01020000007.
  assert.doesNotMatch(decodeURIComponent(addresses.join()), /2000|kakao-|한새롬/);

  // A second phone has nothing stored from the first, so getting Home without a signup shows that
  // the account is found through Kakao.
  const other = await world.phone();
  await logInAs(other, '한새롬', '동의하고 계속하기');
  await isAtHome(other);
});

test('a signup by Kakao keeps what was done through refusals, and asks before it ends', async () => {
  const page = await world.phone();
  await logInAs(page, '한새롬', '동의 없이 계속하기');
  await agree(page);
  // A reply with status 200 is no proof by itself: with verified false the number has to stay
  // unproved.
  await world.answer('verifyPhoneAuth', { status: 200, body: { ok: true, verified: false } });
  await button(page, '인증번호 받기').click();
  await page.getByLabel('문자로 받은 6자리 인증번호').fill('123456');
  await button(page, '확인').click();
  await page.getByText('인증 응답을 확인하지 못했습니다.').last().waitFor();
  await dismiss(page);
  // The code is still in its field, so pressing again is enough, and this time the server's own
  // answer gets through.
  await button(page, '확인').click();
  await page.getByText('✓ 휴대폰 인증이 완료되었습니다').waitFor();

  // Going back in the middle of a signup asks first. After a no, the proved number is still there
  // and the signup can be sent.
  await page.goBack();
  await page.getByText('정말 회원가입을 취소하시겠습니까?').waitFor();
  await button(page, '아니요').click();
  await world.answer('signupKakao', { status: 500 });
  await button(page, '가입 완료').click();
  await page.getByText('서버 오류').waitFor();
  await dismiss(page);
  // The account was opened, but its answer got lost: Kakao leads into it.
  const loseAnswer = async (route: Route) => {
    // The fetch must come before the abort: the server then opens the account while the page sees
    // only a broken connection.
    await route.fetch();
    await route.abort();
  };
  // Limited to one request, so that the next press gets its answer from the server.
  await page.route('**/signupKakao', loseAnswer, { times: 1 });
  await button(page, '가입 완료').click();
  await page.getByText('인터넷 연결을 확인해주세요.').waitFor();
  await dismiss(page);
  await button(page, '가입 완료').click();
  await isAtHome(page);
});

test('who keeps their nickname to themselves is asked for a name, and a proof that ran out is renewed', async () => {
  // The clock has to be in place before the page sets its own timers, or fastForward wouldn't move
  // them.
  const page = await world.phone({ prepare: (page) => page.clock.install() });
  await page.route('**/kakao/people', async (route) => {
    const people: { profile: { kakao_account: { profile?: object } } }[] = await (await route.fetch()).json();
    // Takes the nickname out of the list of people before the page gets it, so the signup has no
    // name to fill in.
    for (const { profile } of people) delete profile.kakao_account.profile;
    await route.fulfill({ json: people });
  });
  await logInAs(page, '한새롬', '동의 없이 계속하기');
  await agree(page);
  await proveNumber(page);
  assert.equal(await button(page, '가입 완료').isEnabled(), false);
  await page.getByLabel('가입할 이름').fill('한새롬');
  // Eleven minutes pass in the browser only. The server's clock stands still, so its refusal is
  // prepared by hand in the next line.
  await page.clock.fastForward('11:00');
  await world.answer('signupKakao', { status: 403, body: { message: '휴대폰 인증을 다시 진행해주세요.' } });
  await button(page, '가입 완료').click();
  await page.getByText('휴대폰 인증을 다시 진행해주세요.').waitFor();
  await dismiss(page);
  await proveNumber(page);
  await button(page, '가입 완료').click();
  await isAtHome(page);
  assert.equal((await world.calls('signupKakao')).at(-1)?.body.name, '한새롬');
});

test('the server opens no account for a Kakao id alone, for an unproved number, or without consent', async () => {
  const post = async (path: string, body: object) => {
    const headers = { 'content-type': 'application/json' };
    const answer = await fetch(`${world.url()}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
    return { status: answer.status, data: await answer.json() };
  };
  const form = { kakaoId: 'kakao-7', name: '한새롬', phoneNumber: '01020000007', phoneVerified: true };
  const terms = { termsService: true, termsPrivacy: true, termsLocation: true };
  const token = { kakaoAccessToken: 'demo-kakao-saerom' };
  // The whole reply is the proof and is spread into the requests below. Two of them are refused
  // before the last succeeds with it, so a refusal doesn't use it up.
  const { data: proof } = await post('verifyPhoneAuth', { phoneNumber: form.phoneNumber, code: '123456' });
  // Each of the first three requests lacks one thing: the Kakao token gives 401, the proof 403 and
  // the consents 400. That the form itself claims phoneVerified doesn't replace the proof.
  assert.equal((await post('signupKakao', { ...form, ...terms, ...proof })).status, 401);
  assert.equal((await post('signupKakao', { ...form, ...terms, ...token })).status, 403);
  assert.equal((await post('signupKakao', { ...form, ...token, ...proof })).status, 400);
  assert.equal((await post('signupKakao', { ...form, ...terms, ...token, ...proof })).status, 200);
});

test('a member with a phone login is asked whether to link it, and then finds their number filled in', async () => {
  const page = await world.phone();
  await logInAs(page, '김하늘');
  await page.getByText('카카오 계정을 기존 계정에 연동하시겠습니까?').waitFor();
  // Cancelling links nothing, so the same question comes again at the next attempt.
  await button(page, '취소').click();
  await logInAs(page, '김하늘');
  await button(page, '연동하기').click();
  await page.getByText('휴대폰 번호와 비밀번호로 로그인해 주세요.').waitFor();
  const phone = page.getByLabel('휴대폰 번호', { exact: true });
  // Polled, because inputValue returns what is there now and doesn't wait for the number to be
  // filled in.
  await untilTrue(async () => (await phone.inputValue()) === '01010000001');
});

test('a server in trouble leaves the member at the login, with a word', async () => {
  const page = await world.phone();
  await world.answer('isKaKaoMember', { status: 500 });
  await logInAs(page, '최노을');
  await page.getByText('회원 확인에 실패했습니다.').last().waitFor();
  await dismiss(page);
  await world.answer('loginKakao', { status: 503, body: { message: '점검 중입니다.' } });
  await logInAs(page, '최노을');
  await page.getByText('점검 중입니다.').waitFor();
  await dismiss(page);
  await logInAs(page, '최노을');
  await isAtHome(page);
});

test('only a refusal ends the stored session of a Kakao member', async () => {
  const page = await world.phone();
  await logInAs(page, '최노을');
  await isAtHome(page);
  // Prepares one failure, opens the login with a stored Kakao session, reads the message and
  // starts again from the front page. What shows up there tells whether the session survived: Home
  // after a 500, the login form after a 403.
  const verify = async (status: number, text: string) => {
    await world.answer('verifyLoginKakao', { status });
    await openRoute(page, 'Login', { loginInfo: { type: 'kakao', kakaoId: 'kakao-4' } });
    await page.getByText(text).waitFor();
    await dismiss(page);
    await page.goto(world.url());
  };
  await verify(500, '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.');
  await isAtHome(page);
  // Waiting begins before the route opens, since a response that had already come would be missed.
  const isLoading = page.waitForResponse(/loadFriendList/);
  await openRoute(page, 'Login', { loginInfo: { type: 'kakao', kakaoId: 'kakao-4' } });
  await isLoading;
  await isAtHome(page);
  await verify(403, '존재하지 않는 휴대폰 번호입니다.');
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
});

test('a Kakao member who logs in by number finds the account of a Kakao member, with the password just used', async () => {
  const page = await world.phone();
  await logIn(page, KAKAO_MEMBER);
  await openRoute(page, 'AccountInfoManage');
  await page.getByText('카카오 계정 정보').waitFor();
  await page.getByText('비밀번호: 설정됨', { exact: false }).waitFor();
});
