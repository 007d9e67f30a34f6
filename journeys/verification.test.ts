import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, FRIEND, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const HANEUL = 1001;

async function askHaneul(): Promise<Page> {
  const page = await world.phone();
  await openRoute(page, 'MessengerVerification', { name: '한새롬', phoneNumber: '010-2000-0007' });
  await page.getByLabel('친구 회원번호 (mb_id)').fill('0');
  await button(page, '인증 요청 보내기').click();
  await page.getByText('친구의 회원번호(mb_id)를 입력해 주세요.').last().waitFor();
  await button(page, '확인').click();
  await page.getByLabel('친구 회원번호 (mb_id)').fill(String(HANEUL));
  await button(page, '인증 요청 보내기').click();
  await page.getByText('친구 승인 대기 중…').waitFor();
  return page;
}

async function openRequest(): Promise<Page> {
  const page = await world.phone();
  await logIn(page);
  const [push] = await world.pushes(MEMBER);
  await page.evaluate((data) => globalThis.quilloraPush.tap(data), push ?? {});
  await page.getByText('한새롬님의 가입 인증 요청').waitFor();
  return page;
}

test('a friend vouches for somebody who signs up, whose own page then moves on', async () => {
  const newcomer = await askHaneul();
  const friend = await openRequest();
  await world.answer('auth/messenger/approveVerification', { status: 500 });
  await button(friend, '승인').click();
  await friend.getByText('승인 처리에 실패했습니다.').waitFor();
  await button(friend, '확인').click();
  await button(friend, '승인').click();
  await friend.getByText('인증을 승인했습니다.').waitFor();
  await button(friend, '확인').click();
  await friend.getByText('한새롬님의 가입 인증 요청').waitFor({ state: 'detached' });
  await newcomer.waitForURL(/Authentication/);
});

test('a friend who says no is believed only when the server has heard it', async () => {
  const newcomer = await askHaneul();
  const friend = await openRequest();
  await world.answer('auth/messenger/rejectVerification', { status: 500 });
  await button(friend, '거절').click();
  await friend.getByText('거절 처리 중 오류').waitFor();
  await button(friend, '확인').click();
  await button(friend, '거절').click();
  await friend.getByText('한새롬님의 가입 인증 요청').waitFor({ state: 'detached' });
  await newcomer.getByText('친구가 거절했습니다.').waitFor();
  await button(newcomer, '확인').click();
  await newcomer.getByLabel('휴대폰 번호', { exact: true }).waitFor();
});

test('a code that nobody on this phone asked for is sent back only with the member’s word', async () => {
  const page = await world.phone();
  await logIn(page, FRIEND);
  const push = { type: 'SIGNUP_AUTH', requestId: 31, otpCode: '123456' };
  await page.evaluate((data) => globalThis.quilloraPush.receive(data), push);
  await page.getByText('본인 인증 요청').waitFor();
  await button(page, '아니요').click();
  assert.deepEqual(await world.calls('auth/messenger-otp/verify'), []);
});

test('a member proves a number by the code that their own phone gets', async () => {
  const page = await world.phone();
  await openRoute(page, 'DeviceReauth');
  const ask = async (phone: string, answer: string) => {
    await page.getByLabel('휴대전화 번호').fill(phone);
    await button(page, '인증번호 받기').click();
    await page.getByText(answer).waitFor();
    await button(page, '확인').click();
  };
  const verify = async (code: string, answer: string) => {
    await page.getByLabel('인증번호', { exact: true }).fill(code);
    await button(page, '인증 확인').click();
    await page.getByText(answer).waitFor();
    await button(page, '확인').click();
  };
  await ask('010-1', '휴대전화번호를 입력해 주세요.');
  await ask('010-9999-9999', '앱이 설치·등록된 기기를 찾을 수 없습니다.');
  await ask('+82 10-1000-0001', '설치된 퀼로라 앱 메신저와 푸시로 인증번호가 발송되었습니다.');
  await ask('010-1000-0001', '재전송은 60초 후에 가능합니다.');
  await verify('000000', '인증번호가 올바르지 않습니다.');

  await button(page, '닫기').click();
  await button(page, '아니요').click();
  const [push] = await world.pushes(MEMBER);
  const code = /\d{6}/.exec(String(push?.message))?.[0] ?? '';
  await page.evaluate((data) => globalThis.quilloraPush.receive(data), push ?? {});
  await verify(code, '본인 재인증이 완료되었습니다.');
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
});
