import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { FileChooser, Page, Route } from 'playwright-core';
import { button, DEMO_PASSWORD, FRIEND, isAtHome, logIn, MEMBER, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const PHOTO = 'docs/market.png';

async function pickPhoto(page: Page, file: Parameters<FileChooser['setFiles']>[0] = PHOTO): Promise<void> {
  const chosen = page.waitForEvent('filechooser');
  await button(page, '앨범에서 사진 선택').click();
  await (await chosen).setFiles(file);
}

test('a name is shown once the server has taken it, and never longer than it may be', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'MyProfile');
  await button(page, '사용자명 수정').click();
  const field = page.getByLabel('사용자명', { exact: true });
  await field.fill('');
  await field.pressSequentially('가나다라마바사아자차카타파하거너');
  await page.getByText('15/15').waitFor();
  for (const status of [500, 200]) {
    await world.answer('changeNickName', { status });
    await button(page, '저장').click();
    await page.getByText('저장하지 못했어요.', { exact: false }).waitFor();
  }
  await button(page, '저장').click();
  await page.getByText('가나다라마바사아자차카타파하거').last().waitFor();

  await button(page, '사용자명 수정').click();
  await field.fill('  하늘 엄마 ');
  await button(page, '저장').click();
  await page.getByText('하늘 엄마').last().waitFor();
  assert.equal((await world.calls('changeNickName')).at(-1)?.body.nickName, '하늘 엄마');

  // Nobody goes without a name, but without a message.
  await button(page, '사용자명 수정').click();
  // Two letters that nobody sees.
  await field.fill('\u3164\u3164');
  await field.press('Enter');
  await page.getByText('김하늘', { exact: true }).waitFor();
  await button(page, '상태 메시지 수정').click();
  await page.getByLabel('상태 메시지', { exact: true }).fill('');
  await button(page, '저장').click();
  await button(page, '상태 메시지 수정').getByText('상태 메시지를 입력해주세요.').waitFor();
});

test('a refused photo stays a choice; a taken one is seen by friends', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'MyProfile');
  await button(page, '프로필 사진 변경').click();
  await button(page, '배경 사진 고르기').click();
  await pickPhoto(page);
  await button(page, '프로필 사진 고르기').click();
  await pickPhoto(page);
  await world.answer('changeProfileImage', { status: 500 });
  await button(page, '완료').click();
  await page.getByText('사진을 바꾸지 못했어요').waitFor();
  await button(page, '확인').click();
  await page.goBack();
  await button(page, '아니요').click();
  await button(page, '완료').click();
  await button(page, '사용자명 수정').waitFor();

  const friend = await world.phone();
  await logIn(friend, FRIEND);
  const shown = ['userimage', 'userbackgroundimage'].map((folder) =>
    friend.waitForResponse((answer) => answer.url().endsWith(`/${folder}/1001`) && answer.ok()),
  );
  await openRoute(friend, 'Profile', { friend: { mb_id: 1001, mb_nick: '하늘' } });
  await Promise.all(shown);

  // The basic image is a choice like any other until it is sent.
  await button(page, '프로필 사진 변경').click();
  await button(page, '프로필 사진 고르기').click();
  await button(page, '기본 이미지로 변경').click();
  await button(page, '닫기').click();
  await button(page, '네').click();
  await button(page, '사용자명 수정').waitFor();
  assert.equal((await world.calls('changeToBasicProfileImage')).length, 0);

  await button(page, '나와 채팅').click();
  await page.getByLabel('메시지', { exact: true }).waitFor();
  await page.goBack();
  await isAtHome(page);
});

test('only a picture becomes a photo, and nobody has to wait for a server that says nothing', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'MyProfile');
  await button(page, '프로필 사진 변경').click();
  await button(page, '프로필 사진 고르기').click();
  await pickPhoto(page, { name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from('no picture') });
  await page.getByText('사진을 가져오지 못했어요').waitFor();
  await button(page, '확인').click();
  await pickPhoto(page);

  const photo = world.hold('changeProfileImage');
  await button(page, '완료').click();
  await page.getByLabel('사진을 바꾸는 중').waitFor();
  await page.goBack();
  await isAtHome(page);
  await page.getByText('사진을 계속 바꾸고 있어요.').waitFor();
  photo.release();
  await openRoute(page, 'MyProfile');
  await page.locator('img[src^="blob:"]').first().waitFor();
});

test('a stranger becomes a friend to talk to, in one room however often it is opened', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'AddFriend');
  await page.getByLabel('친구 휴대전화 번호').fill('010-1000-1204');
  await button(page, '친구 찾기').click();
  await button(page, '도현 프로필 보기').click();
  await button(page, '친구 추가').last().click();
  await world.answer('favoriteFriend', { status: 204 });
  await button(page, '즐겨찾기').click();
  await page.getByText('변경하지 못했어요.', { exact: false }).waitFor();
  await button(page, '즐겨찾기').click();
  await page.locator('[aria-pressed="true"]', { hasText: '즐겨찾기' }).waitFor();
  await button(page, '1:1 채팅').dblclick();
  await page.getByLabel('메시지', { exact: true }).waitFor();
  await page.goBack();
  await isAtHome(page);
  await openRoute(page, 'Profile', { friend: { mb_id: 1204, mb_nick: '도현' } });
  await button(page, '1:1 채팅').click();
  await page.getByLabel('메시지', { exact: true }).waitFor();
  assert.equal((await world.calls('createChatRoom')).length, 1);
  assert.equal((await world.calls('socket:CreateChatRoom')).length, 1);
});

test('a member leaves the service: only when the server says so, and then nothing of them stays', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await button(page, '내 계정 정보 관리').click();
  const withdraw = async () => {
    await button(page, '회원탈퇴').click();
    await page.getByText('남은 포인트 1,000 P도 사라지며', { exact: false }).waitFor();
    await button(page, '탈퇴하기').click();
  };
  for (const [answer, reason] of [
    [{ status: 404, body: { message: 'not found' } }, '(HTTP 404)'],
    [{ status: 200, body: '<html>' }, '네트워크 오류로 탈퇴 요청을 처리하지 못했습니다. 다시 시도해 주세요.'],
    [
      { status: 409, body: { message: '정산이 끝나지 않은 이벤트가 있습니다.' } },
      '정산이 끝나지 않은 이벤트가 있습니다.',
    ],
  ] as const) {
    await world.answer('withdrawal', answer);
    await withdraw();
    await page.getByText(reason).waitFor();
    await button(page, '확인').click();
  }
  // The server has done it, and nobody heard.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/withdrawal', loseAnswer, { times: 1 });
  await withdraw();
  await page.getByText('네트워크 오류로', { exact: false }).waitFor();
  await button(page, '확인').click();
  await withdraw();
  await page.getByText('탈퇴가 완료되었습니다.', { exact: false }).waitFor();
  await button(page, '확인').click();

  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
  const kept = await page.evaluate(() => Object.keys(localStorage));
  assert.deepEqual(
    kept.filter((key) => /friend|chat|login|profile|session_v|token/i.test(key)),
    [],
  );
  await untilTrue(async () => (await world.calls('socket:Withdrawal')).length === 1);
  await page.getByLabel('휴대폰 번호', { exact: true }).fill(MEMBER);
  await page.getByLabel('비밀번호', { exact: true }).fill(DEMO_PASSWORD);
  const refused = page.waitForResponse((answer) => answer.url().endsWith('/login') && answer.status() === 401);
  await button(page, '로그인').click();
  await refused;
});
