import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, FRIEND, isAtHome, logIn, loseAnswer, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const said = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();

async function atChat(phone?: string): Promise<Page> {
  const page = await world.phone();
  await logIn(page, phone);
  await tab(page, '채팅').click();
  await page.getByLabel('대화 검색').waitFor();
  return page;
}

async function openMenu(page: Page, room: string): Promise<void> {
  await button(page, room).click();
  await button(page, '채팅방 메뉴').click();
  await button(page, '채팅방 나가기').waitFor();
}

test('rooms are found by name and by what is unread; reading one takes it off', async () => {
  const page = await atChat();
  // A screen reader says the message and how many wait, once the chat's connection has brought them.
  const heard = async () => (await button(page, '바다').getAttribute('aria-description')) ?? '';
  await untilTrue(async () => /^.+, .*안 읽은 메시지 \d+개$/.test(await heard()));
  const heightOf = async (room: string) => (await button(page, room).boundingBox())?.y ?? Number.NaN;
  const heights = [await heightOf('바다'), await heightOf('바다 다온 예린맘'), await heightOf('정자동빵집')];
  assert.deepEqual(
    heights.toSorted((a, b) => a - b),
    heights,
    'the newest message stands first at the first login, too',
  );
  await page.getByRole('radio', { name: '안 읽음' }).click();
  assert.equal(await button(page, '정자동빵집').count(), 0);
  for (const room of ['바다', '바다 다온 예린맘']) {
    await button(page, room).click();
    await page.getByLabel('메시지', { exact: true }).waitFor();
    await button(page, '뒤로 가기').click();
  }
  await said(page, '모두 읽었어요');
  await page.getByRole('radio', { name: '전체' }).click();
  await page.getByLabel('대화 검색').fill(' 예린 ');
  await button(page, '바다 다온 예린맘').waitFor();
  await page.getByLabel('대화 검색').fill('없는 방');
  await said(page, '검색 결과가 없어요');
});

test('a friend is invited into a room, and everybody in it sees them come', async () => {
  const [haneul, bada] = [await atChat(), await atChat(FRIEND)];
  await button(bada, '하늘').click();
  await openMenu(haneul, '바다');
  await button(haneul, '친구초대').click();
  await haneul.getByPlaceholder('친구 이름을 검색하세요.').fill('세');
  await haneul.getByRole('checkbox', { name: '세린' }).click();
  await world.answer('inviteFriend', { status: 500 });
  await button(haneul, '1 초대').click();
  await said(haneul, '초대하지 못했어요');
  await button(haneul, '확인').click();
  await button(haneul, '1 초대').click();
  for (const page of [haneul, bada])
    await page
      .getByText(/세린.*초대/)
      .last()
      .waitFor();
});

test('whoever leaves a room finds it gone, also after a reload; a refusal changes nothing, a lost answer neither', async () => {
  const [page, bada] = [await atChat(), await atChat(FRIEND)];
  await button(bada, '하늘').click();
  await bada.getByLabel('메시지', { exact: true }).waitFor();
  const otherTab = await page.context().newPage();
  await otherTab.goto(world.url());
  await isAtHome(otherTab);
  await openRoute(otherTab, 'Chat', { topic: 'room-haneul-bada' });
  await page.bringToFront();
  await openMenu(page, '바다');
  const leave = async () => {
    await button(page, '채팅방 나가기').click();
    await button(page, '확인').click();
  };
  await world.answer('exitChatRoom', { status: 500 });
  await leave();
  await page.getByText('채팅방에서 나가지 못했어요.', { exact: false }).waitFor();
  // The browser asks again by itself.
  await world.answer('exitChatRoom', { drop: 'after' });
  await leave();
  await button(page, '정자동빵집').waitFor();
  assert.equal(await button(page, '바다').count(), 0);
  await otherTab.bringToFront();
  await said(otherTab, '나간 채팅방이에요.');
  assert.equal(await button(otherTab, '채팅방 메뉴').count(), 0);
  await page.bringToFront();
  // What the friend writes now would reach nobody.
  await said(bada, '대화 상대가 없어 메시지를 보낼 수 없어요.');
  assert.equal(await bada.getByLabel('메시지', { exact: true }).count(), 0);
  await page.reload();
  await isAtHome(page);
  await tab(page, '채팅').click();
  await button(page, '정자동빵집').waitFor();
  assert.equal(await button(page, '바다').count(), 0);
});

test('a friend hears that somebody has left, though no answer came before a reload', async () => {
  const [page, bada] = [await atChat(), await atChat(FRIEND)];
  await button(bada, '하늘').click();
  await bada.getByLabel('메시지', { exact: true }).waitFor();
  await openMenu(page, '바다');
  await loseAnswer(page, 'exitChatRoom');
  await page.route('**/loadChatRoom', (route) => route.abort());
  await button(page, '채팅방 나가기').click();
  await button(page, '확인').click();
  await page.getByText('연결되면 다시 확인할게요.', { exact: false }).waitFor();
  await page.unroute('**/loadChatRoom');
  await page.reload();
  await said(bada, '대화 상대가 없어 메시지를 보낼 수 없어요.');
});

test('an emptied room stays in the list and opens without its messages, in another tab, too', async () => {
  const [page, bada] = [await atChat(), await atChat(FRIEND)];
  const otherTab = await page.context().newPage();
  await otherTab.goto(world.url());
  await isAtHome(otherTab);
  await openRoute(otherTab, 'Chat', { topic: 'room-haneul-bada' });
  const inOther = otherTab.getByTestId('chat-messages');
  await inOther.getByText('정자동빵집 소금빵 쿠폰도 생겼어!').waitFor();
  await page.bringToFront();
  await openMenu(page, '바다');
  await button(page, '설정').last().click();
  await button(page, '대화 내용 모두 삭제').click();
  await button(page, '삭제').click();
  await page.getByText('정자동빵집 소금빵 쿠폰도 생겼어!').first().waitFor({ state: 'detached' });
  await button(page, '바다').click();
  await page.getByLabel('메시지', { exact: true }).waitFor();
  await page.getByText('이 기기에는 아직 메시지가 없어요.', { exact: false }).waitFor();
  assert.equal(await page.getByText('정자동빵집 소금빵 쿠폰도 생겼어!').count(), 0);

  await otherTab.bringToFront();
  await inOther.getByText('정자동빵집 소금빵 쿠폰도 생겼어!').waitFor({ state: 'detached' });
  await button(bada, '하늘').click();
  for (const text of ['하나', '둘']) {
    await bada.getByLabel('메시지', { exact: true }).fill(text);
    await bada.keyboard.press('Enter');
  }
  await inOther.getByText('둘').waitFor();
  const rows = await inOther.locator('[data-key]').allTextContents();
  assert.deepEqual(
    rows.map((row) => /하나|둘|\d+일$/.exec(row)?.[0].replace(/\d+/, '')),
    ['일', '하나', '둘'],
  );
});

test('a blocked friend is gone from every list, with the room that the two shared alone', async () => {
  const page = await atChat();
  await button(page, '친구(7)').click();
  const row = button(page, '바다').first();
  await row.click({ delay: 800 });
  await button(page, '바다 차단').click();
  await button(page, '확인').click();
  await said(page, '전체 친구 6');
  assert.equal(await row.count(), 0);
  await button(page, '채팅').click();
  await button(page, '바다 다온 예린맘').waitFor();
  assert.equal(await button(page, '바다').count(), 0);

  // Whoever was blocked doesn't know, and opens another room.
  const bada = await world.phone();
  await logIn(bada, FRIEND);
  await openRoute(bada, 'AddChatRoom');
  await bada.getByRole('checkbox', { name: '하늘', exact: true }).click();
  await button(bada, '1 시작').click();
  await bada.getByLabel('메시지', { exact: true }).fill('왜 답이 없어?');
  await bada.keyboard.press('Enter');
  await untilTrue(async () => (await world.sentMessages()) === 1);
  // Nor does a third friend bring the two together.
  await button(bada, '채팅방 메뉴').click();
  await button(bada, '친구초대').click();
  await bada.getByRole('checkbox', { name: '노을' }).click();
  await button(bada, '1 초대').click();
  await bada
    .getByText(/노을.*초대/)
    .last()
    .waitFor();
  await page.reload();
  await isAtHome(page);
  await tab(page, '채팅').click();
  await button(page, '친구(6)').waitFor();
  await button(page, '바다 다온 예린맘').waitFor();
  assert.equal(await button(page, '바다').count(), 0);
  assert.equal(await button(page, /노을/).count(), 0);
});

test('a stranger who writes can be blocked from their profile, and is heard no more', async () => {
  const [page, baker] = [await world.phone(), await world.phone()];
  await Promise.all([logIn(page), logIn(baker, ADVERTISER)]);
  const write = async (text: string) => {
    await openRoute(baker, 'AddChatRoom');
    await baker.getByRole('checkbox', { name: '하늘', exact: true }).click();
    await button(baker, '1 시작').click();
    await baker.getByLabel('메시지', { exact: true }).fill(text);
    await baker.keyboard.press('Enter');
  };
  const block = async () => {
    await button(page, '차단').click();
    await button(page, '확인').click();
  };
  // The two know each other: only a block that is forgotten makes strangers of them.
  await openRoute(page, 'Profile', { friend: { mb_id: 1003, mb_nick: '정자동빵집' } });
  await block();
  await button(page, '차단 해제').waitFor();
  await openRoute(page, 'BanFriendManage');
  await button(page, '정자동빵집 삭제').click();
  await button(page, '삭제').click();
  await page.getByText('총 1명').waitFor();
  await openRoute(page, 'Home');
  await tab(page, '채팅').click();

  await write('부업 하실래요?');
  await page.getByText('부업 하실래요?').click();
  await button(page, '정자동빵집 프로필').click();
  await button(page, '친구 추가').waitFor();
  await block();
  await isAtHome(page);
  await write('왜 답이 없어요?');
  await untilTrue(async () => (await world.sentMessages()) === 2);
  await page.reload();
  await isAtHome(page);
  await tab(page, '채팅').click();
  await button(page, '바다').waitFor();
  assert.equal(await button(page, '정자동빵집').count(), 0);
});

test('a friend can be blocked by the keyboard, and is gone from the other tab, too', async () => {
  const page = await atChat();
  const otherTab = await page.context().newPage();
  await otherTab.goto(world.url());
  await isAtHome(otherTab);
  await tab(otherTab, '채팅').click();
  await button(otherTab, '친구(7)').click();
  await said(otherTab, '전체 친구 7');
  await openRoute(otherTab, 'Profile', { friend: { mb_id: 1201, mb_nick: '다온' } });

  await page.bringToFront();
  await button(page, '친구(7)').click();
  await button(page, '다온').focus();
  await page.keyboard.down('Enter');
  await button(page, '다온 차단').waitFor();
  await page.keyboard.up('Enter');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await button(page, '확인').click();
  await said(page, '전체 친구 6');

  await otherTab.bringToFront();
  await button(otherTab, '차단 해제').waitFor();
  assert.equal(await button(otherTab, '1:1 채팅').count(), 0);
  await otherTab.goBack();
  await said(otherTab, '전체 친구 6');
});

test("the operator's news are asked for only when they are wanted, and shared from their sheet", async () => {
  const page = await atChat();
  assert.equal((await world.calls('loadOperatorNotice')).length, 0);
  await button(page, /퀼로라 소식/).click();
  await button(page, '출금 점검 시간 · 읽기 ›').click();
  await button(page, '친구에게 공유하기').click();
  await page.getByText('소식을 복사했어요.', { exact: false }).waitFor();
  assert.match(await page.evaluate(() => navigator.clipboard.readText()), /^출금 점검 시간\n\n매달/);
});
