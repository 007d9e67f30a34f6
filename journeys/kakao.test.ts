import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { isAtHome, KAKAO_MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** Chooses in the window that stands in for Kakao's own. */
async function choose(page: Page, ...choices: string[]) {
  const window = page.getByRole('dialog', { name: '카카오 로그인' });
  for (const name of choices) await window.getByRole('button', { name }).click();
}

async function logInAs(page: Page, ...choices: string[]) {
  const kakao = page.getByRole('button', { name: '카카오로 로그인' });
  if (!(await kakao.isVisible())) await page.getByText('다른 방법으로 로그인').click();
  await kakao.click();
  await choose(page, ...choices);
}

const dismiss = (page: Page) => page.getByRole('button', { name: '확인' }).click();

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
  assert.equal((await world.calls('loginKakao')).length, 1);

  // There is no password to fall back on: Kakao has to vouch for the member anew.
  await world.answer('verifyLoginInfo', { status: 401, body: { myId: 1004 }, times: 4 });
  await page.reload();
  await choose(page, '최노을');
  await isAtHome(page);
});

test('somebody new comes to the signup, whether they share more or not', async () => {
  for (const choice of ['동의하고 계속하기', '동의 없이 계속하기']) {
    const page = await world.phone();
    await logInAs(page, '한새롬', choice);
    await page.waitForURL(/SignUp/);
  }
  assert.deepEqual(await world.calls('loginKakao'), []);
});

test('a member with a phone login finds their number filled in', async () => {
  const page = await world.phone();
  await logInAs(page, '김하늘');
  await page.getByText('이미 존재하는 계정이 있습니다.').waitFor();
  await dismiss(page);
  assert.equal(await page.getByLabel('휴대폰 번호', { exact: true }).inputValue(), '01010000001');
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
  const verify = async (status: number, text: string) => {
    await world.answer('verifyLoginKakao', { status });
    await openRoute(page, 'Login', { loginInfo: { type: 'kakao', kakaoId: 'kakao-4' } });
    await page.getByText(text).waitFor();
    await dismiss(page);
    await page.goto(world.url());
  };
  await verify(500, '로그인에 실패했습니다. 잠시 후 다시 시도해 주세요.');
  await isAtHome(page);
  const isLoading = page.waitForResponse(/loadFriendList/);
  await openRoute(page, 'Login', { loginInfo: { type: 'kakao', kakaoId: 'kakao-4' } });
  await isLoading;
  await isAtHome(page);
  await verify(403, '존재하지 않는 휴대폰 번호입니다.');
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
});
