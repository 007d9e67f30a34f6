import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, logInOnTheWay, openRoute, openWorld, tryAgain, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function typePin(page: Page, pin: string): Promise<void> {
  for (const digit of pin) await button(page, digit).last().click();
}

test('a screen lock needs the same PIN twice, and guards its own settings and the next start', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'LockSetting');
  await button(page, '네').click();
  await typePin(page, '12341235');
  await page.getByText('비밀번호가 일치하지 않습니다.').waitFor();
  await typePin(page, '1234');
  await button(page, '비밀번호 변경').waitFor();

  await page.reload();
  const question = page.getByText('비밀번호를 입력해주세요.');
  await question.waitFor();
  await typePin(page, '1111');
  await page.getByText('비밀번호가 일치하지 않습니다.').waitFor();
  await typePin(page, '1234');
  await question.waitFor({ state: 'detached' });

  await openRoute(page, 'LockSetting');
  await question.waitFor();
  await typePin(page, '1234');
  await question.waitFor({ state: 'detached' });
  await page.getByRole('switch', { name: '화면 잠금' }).click();
  await button(page, '네').waitFor();
});

test('who has forgotten the PIN logs in anew, and is asked for none', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'LockSetting');
  await button(page, '네').click();
  await typePin(page, '12341234');
  await button(page, '비밀번호 변경').waitFor();

  await page.reload();
  const question = page.getByText('비밀번호를 입력해주세요.');
  await question.waitFor();
  await typePin(page, '1111');
  await button(page, '비밀번호를 잊었어요 · 다시 로그인').click();
  await logIn(page);
  await openRoute(page, 'LockSetting');
  await button(page, '네').waitFor();
  assert.equal(await question.count(), 0);
});

test('nothing opens over the lock: an advertiser is reminded once the PIN is typed', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'LockSetting');
  await button(page, '네').click();
  await typePin(page, '12341234');
  await button(page, '비밀번호 변경').waitFor();

  const usedUp = { ok: true, remainingReward: 0, usedReward: 1500, totalReward: 1500 };
  await world.answer('advertiser/reward-status', { status: 200, body: usedUp, times: 9 });
  await page.reload();
  await page.getByText('비밀번호를 입력해주세요.').waitFor();
  // A sheet would take these touches.
  await typePin(page, '1234');
  await button(page, '나중에').click();
});

const packets = async (name: string) => (await world.calls(`socket:${name}`)).map(({ body }) => body);

test('a blocked member comes back as a friend, or is forgotten', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'FriendSetting');
  await button(page, '차단한 친구 관리 ›').click();
  await page.getByText('총 1명').waitFor();
  await world.answer('cancelBan', { status: 500 });
  await button(page, / 해제$/).click();
  await page.getByText('변경하지 못했어요.', { exact: false }).waitFor();
  await page.getByText('총 1명').waitFor();
  await button(page, / 해제$/).click();
  await page.getByText('총 0명').waitFor();
  await untilTrue(async () => (await packets('DeleteBlockFriend')).length === 1);

  await world.reset();
  const other = await world.phone();
  await logIn(other);
  await openRoute(other, 'BanFriendManage');
  await button(other, / 삭제$/).click();
  await button(other, '취소').click();
  await other.getByText('총 1명').waitFor();
  await button(other, / 삭제$/).click();
  await button(other, '삭제').click();
  await other.getByText('총 0명').waitFor();
});

test('the server hears of the notification switch, and again at the next connection', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'NoticeSetting');
  const told = async () => (await packets('setGlobalNotication')).map(({ noty }) => noty);
  const isTold = (times: number) => untilTrue(async () => (await told()).length >= times);
  await isTold(1);
  await page.getByRole('switch', { name: '알림' }).click();
  await button(page, '기기 알람 켜기').click();
  await page.getByRole('switch', { name: '알림' }).click();
  await button(page, '기기 알람 켜기').waitFor();
  await isTold(4);
  await page.reload();
  await isTold(5);
  const [first, second, third, ...later] = await told();
  assert.deepEqual([first, second, third, ...new Set(later)], [1, 0, 1, 0]);
  await openRoute(page, 'NoticeSetting');
  await button(page, '기기 알람 켜기').waitFor();
});

test('notices are read in place, by subject, and asked for again after a failure', async () => {
  const page = await world.phone();
  await logIn(page);
  await world.answer('loadOperatorNotice', { status: 200, body: [{}] });
  await openRoute(page, 'OperatorNotice');
  await page.getByText('공지사항 정보를 불러올 수 없습니다.').waitFor();
  await tryAgain(page);
  await page.getByText('전체 2건').waitFor();
  await page.getByRole('tab', { name: '개발' }).click();
  await page.getByText('아직 공지사항이 없어요.').waitFor();
  await page.getByRole('tab', { name: '운영' }).click();
  await page.getByText('[운영] 출금 점검 시간').click();
  await page.getByText('은행 점검으로', { exact: false }).waitFor();
});

test('an advertiser on a new phone finds the budget and the way to everything of the shop in the settings', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await world.answer('loadRemainingAd', { status: 200, body: {} });
  await page.getByRole('tab', { name: '설정' }).click();
  await page.getByText('잔액을 불러오지 못했습니다.', { exact: false }).waitFor();
  assert.equal(await page.getByText('0원', { exact: true }).count(), 0);
  await button(page, '새로고침').click();
  await page.getByText('51,200원', { exact: true }).waitFor();

  await button(page, '결제 내역').click();
  await page.getByText('전체 3건').waitFor();
  await page.goBack();
  await button(page, '성과 대시보드 열기').click();
  await page.getByText('핵심 KPI').waitFor();
  await page.goBack();

  // What the server can't say just now takes nothing away.
  await world.answer('isSignAdvertiser', { status: 500, times: 3 });
  await page.getByRole('tab', { name: '내 지갑' }).click();
  await page.getByRole('tab', { name: '설정' }).click();
  await page.getByText('광고주 회원').waitFor();
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByText('가게 등록이 확인됐어요').waitFor();
});

test('the wallet and the settings share the page of the member', async () => {
  const page = await world.phone({ path: '/Home?initialTab=마이' });
  await logInOnTheWay(page);
  await page.getByText('포인트를 한눈에 관리하세요').waitFor();
  await page.getByRole('tab', { name: '설정' }).first().click();
  await button(page, '로그아웃').click();
  await button(page, '로그아웃 확인').click();
  await button(page, '로그인').waitFor();
});

test('a member who asks for help tells the version, sees the video about taking part, and Back leads out of it', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await page.getByText(/^퀼로라 앱 V\d/).waitFor();
  await page.getByText('고객센터', { exact: true }).click();
  await button(page, '캠페인 참여 방법 안내 영상 보기').click();
  const video = page.locator('video[src*="participation"]');
  await button(page, '소리 켜고 재생').click();
  await video.evaluate((player: HTMLVideoElement) => {
    if (player.currentTime > 0) return;
    return new Promise((done) => player.addEventListener('timeupdate', done, { once: true }));
  });
  await page.goBack();
  await video.waitFor({ state: 'detached' });
  await button(page, '캠페인 참여 방법 안내 영상 보기').waitFor();
});
