/*
 * Plays members who search, accept and lose friends and open rooms with them, on browser pages
 * that talk to one shared world. `world.answer` sets a reply in advance, `world.calls` tells what
 * was sent, and the rest is read off the screen. A prepared reply has to be in place before the
 * press or login that uses it it up. The world is reset before each test, so friendships and rooms
 * are made anew where a test needs them.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, isAtHome, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * Takes the last visible match, because `waitFor` on a locator that matches two fields throws.
 */
const composer = (page: Page) => page.getByLabel('메시지', { exact: true }).filter({ visible: true }).last();
const friend = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

test('a friend is found by number or mail and added; who isn’t here gets an invitation', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'AddFriend');
  const number = page.getByLabel('친구 휴대전화 번호');
  await number.fill('01099998888');
  await button(page, '친구 찾기').click();
  await page.getByText('이 번호로 가입한 회원이 없어요.').waitFor();
  await button(page, '초대 링크 공유하기').click();
  await page.getByText('초대 글을 복사했어요.', { exact: false }).waitFor();
  // `[\s\S]+` also crosses line breaks, so the link may stand on a later line than the greeting.
  assert.match(await page.evaluate(() => navigator.clipboard.readText()), /^퀼로라에 초대해요 💌[\s\S]+\/download\//);

  await number.fill('010-1000-1204');
  await number.press('Enter');
  await page.getByText('1건의 친구가 검색되었습니다.').waitFor();
  await page.getByRole('tab', { name: '이메일' }).click();
  // The result found by number must not stay under the mail tab, where it could be added by
  // mistake.
  assert.equal(await button(page, '친구 추가').count(), 0);
  await page.getByLabel('친구 이메일').fill('Neighbour1207@quillora.example');
  await button(page, '친구 찾기').click();
  // The refusal serves one press. The next one goes through without a new search, so the found
  // friend has to survive the error.
  await world.answer('addFriend', { status: 409, body: { message: '지금은 추가할 수 없어요.' } });
  await button(page, '친구 추가').click();
  await page.getByText('지금은 추가할 수 없어요.').waitFor();
  await button(page, '친구 추가').click();
  await isAtHome(page);
  await openRoute(page, 'SearchFriend');
  // The spaces around the name must not spoil the search: one friend is still found.
  await page.getByLabel('내 친구 이름 또는 아이디, 대화방 검색').fill(' 가온 ');
  await page.getByText('친구 1', { exact: true }).waitFor();
});

test('the address book is compared only with consent, and who was accepted can be talked to at once', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.getByRole('tab', { name: '채팅', exact: true }).click();
  await button(page, '추천 허용하기').click();
  // Opening the question alone sends no numbers; they go out after the two presses that follow.
  assert.equal((await world.calls('syncFriend')).length, 0);
  await button(page, '허용하고 추천받기').click();
  await button(page, '허용하고 추천받기').last().click();
  await page.getByText('✦ 찾은 친구 3명').last().waitFor();
  const [sync] = await world.calls('syncFriend');
  // Numbers go out as bare digits, and `deepEqual` also holds their order. Of these five, three
  // turn out to be members.
  assert.deepEqual(sync?.body.numbers, ['01010001204', '01010001207', '01010001208', '01010000002', '01099990000']);

  // The failed acceptance must leave 도현 among the suggestions: three were found, two are accepted
  // next, and one remains.
  await world.answer('friends/connect', { status: 500 });
  await button(page, '도현 친구 수락').last().click();
  await page.getByText('✦ 잠시 연결을 기다려요').last().waitFor();
  for (const name of ['가온', '은솔']) await friend(page, `${name} 함께 선택`).last().click();
  await button(page, '선택한 2명 수락').click();
  await page.getByText('✦ 찾은 친구 1명').last().waitFor();
  // The lists of rooms and of friends show the same.
  await page.goBack();
  await button(page, '도현 친구 수락').waitFor();
  await button(page, /^친구\(\d+\)$/).click();
  await friend(page, '도현 함께 선택').waitFor();
  // Adding 도현 by number, not from the suggestions, must take the suggestion away as well.
  await openRoute(page, 'AddFriend');
  await page.getByLabel('친구 휴대전화 번호').fill('010-1000-1204');
  await button(page, '친구 찾기').click();
  await button(page, '친구 추가').click();
  await isAtHome(page);
  await page.getByRole('tab', { name: '채팅', exact: true }).click();
  await button(page, /^친구\(\d+\)$/).click();
  await friend(page, '도현 함께 선택').waitFor({ state: 'detached' });

  await openRoute(page, 'AddChatRoom');
  await page.getByPlaceholder('친구 이름 검색').fill('은');
  await friend(page, '은솔').click();
  // 가온 doesn't contain the 은 typed above, so this click needs the list to be whole again once 은솔
  // is chosen, with that choice kept.
  await friend(page, '가온').click();
  await button(page, '2 시작').click();
  await composer(page).waitFor();
});

test('the same friends share one room, which opens at the first press also where only the server knows it', async () => {
  const page = await world.phone();
  await logIn(page);
  const talk = async () => {
    await openRoute(page, 'AddChatRoom');
    for (const name of ['다온', '세린']) await friend(page, name).click();
    // Listening starts before the press, or a quick answer could pass unnoticed.
    const answer = page.waitForResponse(/createChatRoom$/);
    await button(page, '2 시작').click();
    await composer(page).waitFor();
    const response = await answer;
    await button(page, '뒤로 가기').last().click();
    await isAtHome(page);
    return { status: response.status(), topic: (await response.json()).topic };
  };
  const first = await talk();
  const again = await talk();
  // The second request gets status 404 together with the topic of the first room, and the app has
  // to open that room instead of reporting an error.
  assert.deepEqual([first.status, again], [200, { ...first, status: 404 }]);

  // Another phone of the same member, which had no answer when it asked for the rooms.
  const other = await world.phone();
  // Set before the login, so that the phone starts without its rooms and can't find the shared one
  // by itself.
  await world.answer('loadChatRoom', { status: 500 });
  await logIn(other);
  await openRoute(other, 'AddChatRoom');
  for (const name of ['다온', '세린']) await friend(other, name).click();
  await button(other, '2 시작').click();
  await composer(other).waitFor();
});

test('a friend who has left the service is no friend any more, and nobody is asked to try again', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'AddChatRoom');
  await friend(page, '다온').click();
  await world.answer('createChatRoom', { status: 400 });
  // Prepared after the login, so 다온 can still be chosen; the emptied list is there for when the
  // room is refused.
  await world.answer('loadFriendList', { body: { friendList: [], favorFriendList: [], blockFriendList: [] } });
  await button(page, '1 시작').click();
  await page.getByText('다온님은 퀼로라를 떠났거나 목록에서 빠졌어요.').waitFor();
});
