/*
 * Checks what members, shop owners and strangers may see and do by playing their requests against
 * a running sandbox server, over HTTP and over Socket.IO. One world is opened for the whole run
 * and reset before each test, so what a test stores must not be counted on by the next. The usual
 * path is to log in, register an event, let world.approve publish it, and then compare what its
 * owner and another member are shown. Socket tests go through connect, which returns only after
 * the login is answered, and wait for a known message before they look at what else came. Two
 * tests open a Sandbox of their own, to call its endpoints directly and to reopen its database.
 */
import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { DatabaseSync } from 'node:sqlite';
import { afterEach, beforeEach, mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { io, type Socket } from 'socket.io-client';
import { dayFromNow } from '../sandbox/records/events.ts';
import { Sandbox } from '../sandbox/server/sandbox.ts';
import { askingAt, EVENT, formOf } from './asking.ts';
import { ADVERTISER, DEMO_PASSWORD, FRIEND, JEONGJA, MEMBER, openWorld } from './world.ts';

const world = openWorld();
// Silences warnings for the whole run, since many tests send requests that are meant to be
// refused.
mock.method(console, 'warn', () => {});

const ROOM = 'room-haneul-bada';

/**
 * Sockets opened during the current test; whoever opens one outside connect has to push it here as
 * well, or it stays open after the test.
 */
const sockets: Socket[] = [];
beforeEach(() => world.reset());
afterEach(() => {
  // splice(0) hands over the sockets and empties the shared list in one step, so the next test
  // starts with none.
  for (const socket of sockets.splice(0)) socket.disconnect();
});

/**
 * world.url is handed over as a function, not called here, so the address need not be known while
 * this module loads.
 */
const { ask, logIn, register } = askingAt(world.url);

/**
 * Logs in by phone over HTTP, then opens a socket with that token and repeats the login there. The
 * caller gets an empty heard, which the listener goes on filling, and both tokens, so that a test
 * can later ask whether this session still counts.
 */
async function connect(phone: string, device?: string) {
  const { accessToken, refreshToken } = await logIn(phone);
  const heard: { type: string; topic?: string; chatId?: string }[] = [];
  // forceNew gives every call a connection of its own. Otherwise socket.io-client could share one
  // between calls to the same URL, and two devices or members would not be told apart.
  const socket = io(world.url(), {
    forceNew: true,
    auth: { device },
    extraHeaders: { authorization: `Bearer ${accessToken}` },
  });
  // Listed before the first wait, so that afterEach closes the socket even if the login never gets
  // through.
  sockets.push(socket);
  socket.on('RecvData', (record) => heard.push(record));
  await new Promise<void>((resolve) => socket.on('connect', resolve));
  socket.emit('Login', {});
  while (!heard.some(({ type }) => type === 'SuccessLogin')) await wait(10);
  // Emptied in place, because the listener holds this very array; a new array would stay empty for
  // good.
  heard.length = 0;
  return { socket, heard, accessToken, refreshToken };
}

// A verified phone alone must not be enough to give such an account a password. The login is then
// tried with null, a missing value, an empty string and zero, since a loose comparison with a
// password that isn't there could take one of them for a match.
test('an account without a password is opened by nobody', async () => {
  const neighbour = '01010001201';
  const { verificationProof } = await ask('verifyPhoneAuth', { phoneNumber: neighbour, code: '123456' });
  const setup = { phoneNumber: neighbour, password: DEMO_PASSWORD, verificationProof };
  assert.equal((await ask('phonePasswordSetup', setup)).status, 404);
  for (const password of [null, undefined, '', 0, ['x'], DEMO_PASSWORD]) {
    const { status, accessToken } = await ask('login', { phone: neighbour, password });
    assert.deepEqual([status, accessToken], [401, undefined], JSON.stringify(password));
  }
});

// Goes through the four choices twice, so the right one is sure to be sent again after it was
// accepted. If answer 2 is right, solved is 2, and the five answers from index 3 on must be
// refused as duplicates, including the second 2 at index 6.
test('a candidate’s quiz takes one right answer from each member', async () => {
  const member = await logIn(MEMBER);
  const answers = [];
  for (const answer of [0, 1, 2, 3, 0, 1, 2, 3]) {
    answers.push(await member.ask('election/submitQuiz', { rmId: 8001, answer }));
  }
  const solved = answers.findIndex(({ ok }) => ok);
  // Without a right answer findIndex gives -1, and the slice below would start at 0 and blame the
  // duplicates instead.
  assert.notEqual(solved, -1);
  for (const { ok, duplicateBlocked } of answers.slice(solved + 1))
    assert.deepEqual([ok, duplicateBlocked], [false, true]);
});

// The form carries a street, a flat and exact coordinates, as a client might send them. Another
// member may learn the neighbourhood and nothing closer.
test('of a member without a shop the server keeps no home, whatever client tells their news', async () => {
  const member = await logIn(MEMBER);
  const home = { latitude: 37.3671, longitude: 127.1101 };
  const news = { rmType: 'public', adress: '경기도 성남시 분당구 정자로 5', detailAdress: '느티마을 305동 1202호' };
  const { rmId } = await register(member, { ...news, coordinate: home, productName: null, reward_enabled: false });
  await world.approve();
  const told = JSON.stringify(await (await logIn(FRIEND)).ask('loadEvent', { rmId }));
  // The closing quote belongs to the pattern: the address has to end with the neighbourhood, so a
  // street or number behind it would fail.
  assert.match(told, /분당구 정자동"/);
  assert.doesNotMatch(told, /정자로|느티마을|37\.3671|127\.1101/);
});

// Both events ask for the visit reward and differ in their address alone. The one with a street
// number keeps it, while the one that names only a neighbourhood is turned into a quiz.
test('nobody is paid for going to the middle of a town, whatever its event asks for, or is changed to', async () => {
  const owner = await logIn(ADVERTISER);
  const typeOf = async (rmId: number) => (await owner.ask('loadEvent', { rmId })).reward_type;
  const shop = { adress: '경기도 성남시 분당구 정자일로 140', reward_type: 'visit' };
  const town = { adress: '경기도 성남시 분당구 정자동', reward_type: 'visit' };
  const [toShop, toTown] = [await register(owner, shop), await register(owner, town)];
  assert.deepEqual([await typeOf(toShop.rmId), await typeOf(toTown.rmId)], ['visit', 'quiz']);
  // Moves the shop's event to the neighbourhood and asks for the visit reward once more, so the
  // rule has to hold on editing as it does on registering.
  const change = { ...EVENT, ...town, rmId: toShop.rmId, introduce: '집으로 찾아가 고쳐 드려요.', imageNum: 0 };
  await owner.ask('editEvent', formOf('CSEditEvent', change));
  assert.equal(await typeOf(toShop.rmId), 'quiz');
});

// The owner's account has a shop, but this post is written as a neighbour. Its form is filled with
// shop details on purpose, and a reader must find them in none of the three places that show the
// post.
test('a neighbour who runs a shop as well is none to who reads their news', async () => {
  const owner = await logIn(ADVERTISER);
  const reader = await logIn(FRIEND);
  const neighbour = { businessName: '정자동 이웃', adress: '경기도 성남시 분당구 정자동', host: '정자동 이웃' };
  const news = {
    title: '유모차 나눔해요',
    rmType: 'public',
    productName: null,
    reward_enabled: false,
    isInquireChat: true,
  };
  const ofShop = { isSetLogo: true, homepageUrl: 'https://bakery.example', youtubeUrl: ['https://youtu.be/bakery'] };
  const line = { election_meta: { quillora_contact: { landline: '031-555-0101' } } };
  const detailAdress = '정자동 3단지 놀이터';
  const { rmId } = await register(owner, { ...news, ...neighbour, ...ofShop, ...line, detailAdress });
  await world.approve();
  const page = await reader.ask('loadEvent', { rmId });
  // The place the neighbour typed in stays, while the menu and the logo that belong to the shop
  // come back empty.
  assert.deepEqual([page.detailAdress, page.menuItems, page.logo], [detailAdress, [], '']);
  const { eventList } = await reader.ask('loadHomeEventList', { coordinate: JEONGJA });
  const row = eventList.find(({ rm_id }: { rm_id: number }) => rm_id === rmId);
  const inquiry = await reader.ask('createChatInquiry', { rmId });
  // A post missing from the home list fails here too: JSON.stringify gives undefined for it, and
  // doesNotMatch accepts strings only.
  for (const answer of [page, row, inquiry]) {
    assert.doesNotMatch(JSON.stringify(answer), /빵집|소금빵|bakery|555-0101|정자일로|ownerId/);
  }
});

// One account writes under three names. The room depends on the name, not on the post, so the
// first and the last post, both by the shop, must lead to the same room.
test('who answers as a neighbour, as a shop or for a candidate has a room for each, and is known there by that name alone', async () => {
  const [owner, asker] = [await logIn(ADVERTISER), await logIn(FRIEND)];
  const neighbour = {
    rmType: 'public',
    productName: null,
    reward_enabled: false,
    adress: '경기도 성남시 분당구 정자동',
  };
  const posts = [
    { businessName: '새롬제과' },
    { ...neighbour, businessName: '정자동 이웃' },
    { election_mode: 1, election_meta: { candidateName: '김하늘' }, quiz_json: {}, businessName: '김하늘' },
    { businessName: '새롬제과', title: '두 번째 행사' },
  ];
  const ids: number[] = [];
  for (const post of posts) ids.push((await register(owner, { ...post, isInquireChat: true })).rmId);
  await world.approve();
  // Filled in the order of posts, which the destructuring below relies on: shop, neighbour,
  // candidate, and the shop again.
  const rooms: { topic: string; advertiserId: number }[] = [];
  for (const rmId of ids) rooms.push(await asker.ask('createChatInquiry', { rmId }));
  const [shop, asNeighbour, candidate, again] = rooms.map(({ topic }) => topic);
  assert.equal(new Set([shop, asNeighbour, candidate]).size, 3);
  assert.equal(again, shop);

  const addFriendId = rooms[0]?.advertiserId;
  // Loads the rooms anew on each call, so it shows the name as it stands now. The default topic
  // only satisfies the type checker, as an array element may be undefined.
  const nameIn = async (topic = '') =>
    (await asker.ask('loadChatRoom', {})).chatRoomInfoObj[topic].memberListObj[String(addFriendId)].mb_nick;
  assert.deepEqual(
    [await nameIn(shop), await nameIn(asNeighbour), await nameIn(candidate)],
    ['새롬제과', '정자동 이웃', '김하늘'],
  );
  // Else they would answer for one in the other's room.
  const own = (await owner.ask('loadChatRoom', {})).chatRoomInfoObj;
  // The owner's own list must say under which name they answer in each room.
  assert.deepEqual([own[shop ?? '']?.answersAs, own[asNeighbour ?? '']?.answersAs], ['새롬제과', '정자동 이웃']);
  // The profile takes the name that the shop's posts used, so that the broadcast below belongs in
  // the room already opened under it.
  const profile = { businessName: '새롬제과', address: '경기도 성남시 분당구 정자일로 140', coordinate: JEONGJA };
  assert.equal((await owner.ask('advertiser/update-profile', { profile })).ok, true);
  await owner.ask('addFriend', { addFriendId: asker.id });
  const news = { requestId: 'news', recipientIds: [String(asker.id)], body: '새 케이크가 나왔어요.', consent: true };
  await owner.ask('chat/broadcast/send', news);
  // A shop's news come in its own name.
  assert.ok((await asker.ask('loadChatRoom', {})).chatRoomInfoObj[shop ?? ''].updatedAt);
  // What the post says later, or that it is gone, changes nothing of who writes there.
  await owner.ask('deleteEvent', { rmId: ids[1] });
  assert.equal(await nameIn(asNeighbour), '정자동 이웃');

  // Knowing the id from a chat room is not enough to add its owner as a friend, since that would
  // reveal the account behind the name. The refusal therefore must not carry the friend's data
  // either.
  const addFriend = () => asker.ask('addFriend', { addFriendId });
  const refused = await addFriend();
  assert.deepEqual([refused.status, refused.addedFriend], [409, undefined]);
  // Blocking and unblocking must be no way round that refusal: the blocked entry hides the
  // account's name, cancelBan answers 409, and after deleteBan the friend request is refused as
  // before.
  await asker.ask('makeBan', { friendId: addFriendId, friendChatList: rooms.map(({ topic }) => topic) });
  assert.doesNotMatch(JSON.stringify(await asker.ask('loadFriendList', {})), /빵집/);
  assert.equal((await asker.ask('cancelBan', { friendId: addFriendId })).status, 409);
  await asker.ask('deleteBan', { friendId: addFriendId });
  assert.equal((await addFriend()).status, 409);
  // Whoever knows the phone number may add the member, and only now does the account's own name
  // appear.
  await asker.ask('searchFriendPhone', { inputPhoneNumber: ADVERTISER });
  assert.equal((await addFriend()).addedFriend.mb_nick, '정자동빵집');
});

// The stranger copies the name, address and coordinates of an existing shop, both in a profile and
// in an approved event. The shop's entry must still point to the event it had before.
test('a shop’s page stays with its owner, whoever registers under its name', async () => {
  const stranger = await logIn(FRIEND);
  const reader = await logIn(MEMBER);
  const shop = { businessName: '정자동빵집', address: '경기도 성남시 분당구 정자일로 140', coordinate: JEONGJA };
  const pageOf = async () => {
    const { searchItems } = await reader.ask('loadNearbySmallShops', { coordinate: JEONGJA });
    return searchItems.find(({ businessName }: typeof shop) => businessName === shop.businessName);
  };
  // Read before the stranger does anything, as this is the value the last line compares with.
  const { registeredRmId } = await pageOf();
  await stranger.ask('advertiser/save-profile', { profile: shop });
  const { rmId } = await register(stranger, { ...shop, adress: shop.address, reward_type: 'visit' });
  assert.ok(rmId);
  await world.approve();
  assert.equal((await pageOf()).registeredRmId, registeredRmId);
});

// Follows two photos by the URLs the server returned: both load at first, an edit that keeps one
// image removes the second, and deleting the event removes the first.
test('the photos of an event are gone with it', async () => {
  const owner = await logIn(ADVERTISER);
  const form = formOf('CSRegistEvent', { ...EVENT, requestedImageCount: 2 });
  for (const name of ['a.png', 'b.png']) form.append('image', new Blob([name], { type: 'image/png' }), name);
  const { rmId, rm_images: images } = await owner.ask('registEvent', form);
  // Asks for the status of both photos at once; Promise.all keeps their order, so the first number
  // belongs to the first photo.
  const look = () => Promise.all(images.map(async (image: string) => (await fetch(image)).status));
  assert.deepEqual(await look(), [200, 200]);
  // Others may count the events, and find no picture that waits for its review.
  assert.equal((await fetch(`${world.url()}/uploads/eventimg/event${rmId}_1.jpg`)).status, 404);
  assert.equal((await owner.ask('editEvent', formOf('CSEditEvent', { ...EVENT, rmId, imageNum: 1 }))).status, 200);
  assert.deepEqual(await look(), [200, 404]);
  await owner.ask('deleteEvent', { rmId });
  assert.deepEqual(await look(), [404, 404]);
});

test('a profile’s photos are gone with them', async () => {
  const member = await logIn(MEMBER);
  // The first word goes into the names of both endpoints, the second into the path of the stored
  // file. Profile gives changeProfileImage, changeToBasicProfileImage and a file in userimage,
  // named by the member's id.
  for (const [kind, folder] of [
    ['Profile', 'userimage'],
    ['Background', 'userbackgroundimage'],
  ]) {
    const form = new FormData();
    form.append('image', new Blob(['photo'], { type: 'image/png' }), 'a.png');
    const look = async () => (await fetch(`${world.url()}/uploads/${folder}/${member.id}`)).status;
    await member.ask(`change${kind}Image`, form);
    assert.equal(await look(), 200);
    await member.ask(`changeToBasic${kind}Image`, {});
    assert.equal(await look(), 404);
  }
});

// Each event marked on the map has to be in the market's list for the same place. The reverse is
// not asked for: the market may hold more than the map shows.
test('the map of a place promises no event that its market doesn’t have', async () => {
  const member = await logIn(MEMBER);
  const { latitude, longitude } = JEONGJA;
  // 0.025 degrees of latitude are about 2.8 km, so the usual centre lies just within the 3 km of
  // the market. The map is asked for 5 km, which lets events from beyond the market show up if the
  // server does not hold them back.
  const coordinate = { latitude: latitude + 0.025, longitude };
  const query = `lat=${coordinate.latitude}&lng=${longitude}&radiusKm=5&limit=500`;
  const { events } = await (await fetch(`${world.url()}/map/nearby-markers?${query}`)).json();
  const { eventList } = await member.ask('loadHomeEventList', { coordinate, radiusKm: 3 });
  const inMarket = new Set(eventList.map(({ rm_id }: { rm_id: number }) => rm_id));
  const promised = events.map(({ id }: { id: number }) => id);
  // An empty map would make the comparison below pass without having checked anything.
  assert.notEqual(promised.length, 0);
  assert.deepEqual(
    promised.filter((id: number) => !inMarket.has(id)),
    [],
  );
});

// The logo is uploaded once to the shop's own data. A new event then gets it through isSetLogo,
// and the content is compared rather than the status, so another picture at that path would not
// do.
test('a new event wears the logo that its shop has on the server, unless its form has none', async () => {
  const owner = await logIn(ADVERTISER);
  const changes = formOf('CSEditAdvertiserInfo', {});
  changes.append('logo', new Blob(['a logo'], { type: 'image/png' }), 'logo.png');
  await owner.ask('editAdvertiserInfo', changes);
  const logoOf = async (change: object) => {
    const { rmId } = await register(owner, change);
    return (await owner.ask('loadEvent', { rmId })).logo;
  };
  assert.equal(await (await fetch(`${world.url()}/${await logoOf({ isSetLogo: true })}`)).text(), 'a logo');
  assert.equal(await logoOf({ isSetLogo: false }), '');
});

// Extending the period succeeds for the owner but must not count as an approval: others still get
// 404. The new end date is kept, though, and shows once the event is approved. An end that lies in
// the past is refused.
test('a new period opens no event that nobody has approved', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  const { rmId } = await register(owner);
  const period = { rmId, startDate: dayFromNow(0), endDate: dayFromNow(30) };
  assert.equal((await owner.ask('extendEventDate', period)).status, 200);
  assert.equal((await member.ask('loadEvent', { rmId })).status, 404);
  await world.approve();
  assert.equal((await member.ask('loadEvent', { rmId })).endDate, period.endDate);
  assert.equal((await owner.ask('extendEventDate', { ...period, endDate: dayFromNow(-1) })).status, 400);
});

// Sends election_mode without the candidate's data that goes with it, so even the value 1 must
// leave the price checks in force. Each of the five values is tried with three prices: 3001, one
// far beyond exact integers, and one with a fraction.
test('only a candidate has no price to check, and nobody becomes one by a flag alone', async () => {
  const owner = await logIn(ADVERTISER);
  for (const election_mode of [0, '1', true, 2, 1]) {
    for (const salePrice of [3001, 1e30, 2000.5]) {
      assert.equal((await register(owner, { election_mode, salePrice })).status, 400, `${election_mode} ${salePrice}`);
    }
  }
});

// Takes a snapshot of the event, then sends edits that each have one thing wrong. A refused edit
// must leave the stored data identical and must not leave behind the photo that came with it.
test('an event is stored whole or not at all', async () => {
  const owner = await logIn(ADVERTISER);
  const { rmId } = await register(owner);
  const load = async () => JSON.stringify(await owner.ask('loadAdvertiserEditEvent', { rmId }));
  const stored = await load();
  const { images } = JSON.parse(stored);
  // The last case changes no field and spoils only the second photo. The first is fine by itself,
  // so a server that stored files one after the other would be caught with it on disk.
  for (const [change, photo] of [
    [{ salePrice: -1 }, 'image/jpeg'],
    [{ salePrice: 1500.5 }, 'image/jpeg'],
    [{ originPrice: 1e30 }, 'image/jpeg'],
    [{ salePrice: 3001 }, 'image/jpeg'],
    [{ salePrice: 3001, election_mode: true }, 'image/jpeg'],
    [{ endDate: '2000-01-01' }, 'image/jpeg'],
    [{ coordinate: { latitude: '', longitude: '' } }, 'image/jpeg'],
    [{}, 'image/svg+xml'],
  ] as const) {
    // change is spread last, so that it overrides the valid values of EVENT.
    const form = formOf('CSEditEvent', { ...EVENT, rmId, imageNum: 2, ...change });
    form.append('image', new Blob(['x'], { type: 'image/jpeg' }), 'event_1.jpg');
    form.append('image', new Blob(['x'], { type: photo }), 'event_2.jpg');
    assert.equal((await owner.ask('editEvent', form)).status, 400, JSON.stringify(change));
    assert.equal(await load(), stored);
    assert.equal((await fetch(`${world.url()}/uploads/eventimg/${images}_1.jpg`)).status, 404);
  }
});

// Each case breaks one rule of an otherwise valid revision, and the message has to name that rule.
// The lengths are 1 and 45 characters for a title that needs 3 to 30, and a blank introduction
// counts as too short.
test('a revision that no event could become is refused with its reason, and the one before it stays', async () => {
  const owner = await logIn(ADVERTISER);
  const { rmId: eventId } = await register(owner);
  const load = () => owner.ask('events/owned-revision/load', { eventId });
  const { event } = await load();
  const usual = {
    title: '소금빵 둘',
    introduce: '아침에 구운 소금빵을 하나 더 드려요.',
    startDate: dayFromNow(0),
    endDate: dayFromNow(3),
  };
  // expectedRevision stays 0 in every attempt. The last save can succeed with it only because none
  // of the refused ones counted as a revision.
  const save = (change: object) =>
    owner.ask('events/owned-revision/save', {
      ...{ eventId, sourceVersion: event.sourceVersion, expectedRevision: 0 },
      changes: { ...usual, ...change },
    });
  for (const [change, reason] of [
    [{ title: '빵' }, /3글자 이상/],
    [{ title: '빵'.repeat(45) }, /30글자 이내/],
    [{ introduce: ' ' }, /10글자 이상/],
    [{ startDate: dayFromNow(-9), endDate: dayFromNow(-2) }, /이미 끝난 기간/],
    [{ endDate: '2099-02-31' }, /기간을 확인/],
  ] as const) {
    const { status, message } = await save(change);
    assert.equal(status, 400);
    assert.match(message, reason);
  }
  assert.equal((await load()).revision, null);
  assert.equal((await save({})).status, 200);
});

// Joining again is refused, but until the benefit is confirmed the answer still carries the same
// link, so that a member who left can return to it. After the confirmation the link is gone.
test('a benefit is joined once, and a gift that was never sent pays nobody', async () => {
  const member = await logIn(MEMBER);
  const join = async () => (await member.ask('requestParticipationBenefit', { campId: 7001 })).data;
  const { lurl } = await join();
  assert.deepEqual(await join(), { result: 409, errmsg: '중복 참여', lurl });
  await member.ask('confirmParticipationBenefit', { campId: 7001 });
  assert.deepEqual(await join(), { result: 409, errmsg: '중복 참여' });
  // Noted after the benefit is confirmed, so that only the made-up gifts below could change it.
  const paid = await member.points();

  const { socket, heard } = await connect(MEMBER);
  // A chat message can claim a gift in its mirvoInfo without one having been sent. One claim goes
  // into a shared room, the other into the member's own; both must be turned down with 404.
  for (const ad_mirvo of ['made-up', 'heart']) {
    const topic = ad_mirvo === 'heart' ? (await member.ask('createOwnChatRoom', {})).chatRoomInfo.topic : ROOM;
    socket.emit('SendChat', { topic, chatId: ad_mirvo, mirvoInfo: { ad_mirvo } });
    // Waits until the message has come back from the server, so that the claim is made against a
    // message that has already been handled. The chatId doubles as the mark to look for.
    while (!heard.some(({ chatId }) => chatId === ad_mirvo)) await wait(10);
    assert.equal((await member.ask('cpsr', { mirvoInfo: { ad_mirvo }, type: 'CPS' })).status, 404);
  }
  assert.equal(await member.points(), paid);
});

// Calls each endpoint's handler directly with odd values in place of what it expects. A refusal is
// fine as long as it comes back as an answer; an exception is not.
test('nothing that anybody sends breaks the server', async () => {
  const sandbox = await Sandbox.open();
  const member = { mb_id: 1003, mb_phonenumber: ADVERTISER, mb_name: '' };
  const usual = { path: '', files: [], query: {}, params: {}, headers: {}, member, db: sandbox.db, origin: '' };
  const none = () => false;
  for (const odd of [
    null,
    undefined,
    5,
    -1,
    'x',
    '🍜',
    '\ud83c',
    '{"cut',
    '[null]',
    'null',
    [],
    [null],
    [{}],
    {},
    true,
  ]) {
    // Whatever field a handler reads, it gets the odd value, and the in operator finds every field
    // present. No list of field names is needed, so new fields are covered too.
    const body = new Proxy({}, { get: () => odd, has: () => true });
    for (const { path, handle } of sandbox.endpoints) {
      // Afterwards nobody would be there to ask the others.
      if (path === 'withdrawal') continue;
      // The async wrapper turns a direct throw into a rejection, and catch(String) turns either
      // into text. The type check below then fails with the name of the endpoint and the error
      // itself.
      const answer = await (async () => handle({ ...usual, body, deliver: none, hangUp: none }))().catch(String);
      assert.equal(typeof answer, 'object', `${path} ${JSON.stringify(odd)}: ${answer}`);
    }
  }
  // Cut JSON has to go over HTTP, as the direct calls above pass a finished body and never parse
  // one.
  const answer = await fetch(`${world.url()}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: '{"cut',
  });
  assert.deepEqual(await answer.json(), { ok: false, message: '요청을 읽을 수 없습니다.' });
});

// Registers the same contacts twice, with calls allowed and without. The first round proves that
// the numbers do reach a reader; without it the second could pass simply because they are never
// shown.
test('a shop that takes no calls gives its numbers to nobody', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  const contacts = { phoneNumber: ADVERTISER, election_meta: { quillora_contact: { landline: '031-555-0101' } } };
  for (const isInquirePhone of [true, false]) {
    const { rmId } = await register(owner, { ...contacts, isInquirePhone });
    await world.approve();
    const page = JSON.stringify(await member.ask('loadEvent', { rmId }));
    const { eventList } = await member.ask('loadHomeEventList', { isNationwide: true, coordinate: JEONGJA });
    const row = JSON.stringify(eventList.find(({ rm_id }: { rm_id: number }) => rm_id === rmId));
    assert.deepEqual(
      [page.includes(ADVERTISER), page.includes('031-555-0101'), row.includes(ADVERTISER)],
      Array(3).fill(isInquirePhone),
    );
  }
});

// The claims differ from the usual spelling by a leading space or by case, so an exact comparison
// alone would let them through.
test('nobody speaks of a candidate in the name of the election commission', async () => {
  const member = await logIn(FRIEND);
  const claimed = { source: ' NEC_API', necSynced: true, pledgeSource: 'NEC_API' };
  const election_meta = { candidateName: '한누리', candidateId: '100001', ...claimed };
  const promotion = { election_mode: 1, election_meta, quiz_json: {}, rm_submit_source: ' nec_api' };
  const { rmId } = await register(member, promotion);
  await world.approve();
  const { items } = await member.ask('election/listV2', { pageSize: 100 });
  const row = items.find(({ rm_id }: { rm_id: number }) => rm_id === rmId);
  const page = await member.ask('loadEvent', { rmId });
  // The comparison is strict, so necSynced and pledgeSource must be gone altogether, not merely
  // set to false or empty.
  assert.deepEqual(
    [row.rm_submit_source, row.imageUrls, page.election_meta],
    ['election_manual', [], { candidateName: '한누리', candidateId: '100001', source: 'election_manual' }],
  );
});

// Registers a candidate who is already in the lists. The promotion is shown beside the official
// entry, not instead of it, and a second promotion must not add another row.
test('who registers as a candidate takes nobody’s place in a list, and the commission’s own words stay marked as such until one is changed', async () => {
  const member = await logIn(FRIEND);
  const official = '주말 차 없는 거리 확대';
  const who = { candidateName: '도가람', region: '경기도 성남시', sgTypecode: '4', source: 'election_promo_fab' };
  // Sends no pledgeSource of its own. If the approved page has one, the server has set it by
  // looking at the pledge's words.
  const promote = async (pledgeFull: string) => {
    const promotion = { election_mode: 1, election_meta: { ...who, pledgeFull }, quiz_json: {} };
    const { rmId } = await register(member, { ...promotion, rm_submit_source: 'election_promo' });
    await world.approve();
    return (await member.ask('loadEvent', { rmId })).election_meta.pledgeSource;
  };
  // Returns how many rows mention the candidate and how many of them bear the commission's mark.
  // The expected [2, 1] means the official row and the member's promotion. The mark is searched in
  // the JSON text, so it depends on those two keys standing next to each other.
  const officialIn = async (list: string) => {
    const { items } = await member.ask(list, { category: 'election', pageSize: 100 });
    const rows = items.map((row: object) => JSON.stringify(row)).filter((row: string) => row.includes('도가람'));
    return [rows.length, rows.filter((row: string) => row.includes('"NEC_API","necSynced":true')).length];
  };
  const countAll = async () => (await member.ask('election/listV2', { countOnly: true })).totalCount;
  const before = await countAll();
  assert.equal(await promote(official), 'NEC_API');
  for (const list of ['election/list', 'information/list', 'election/listV2']) {
    assert.deepEqual(await officialIn(list), [2, 1], list);
  }
  assert.equal(await countAll(), before, 'it is still the same candidate');
  // One added exclamation mark is enough to make the words the member's own, and the mark is
  // dropped.
  assert.equal(await promote(`${official}!`), undefined);
  for (const list of ['election/list', 'information/list', 'election/listV2']) {
    assert.deepEqual(await officialIn(list), [2, 1], `${list} shows who has a second promotion once`);
  }
});

// After five wrong guesses even the right password gets 429, or the answer would tell a guesser
// that they had found it. Guesses at confirmPassword count against the login of that member as
// well.
test('who guesses a password or pushes requests at somebody has to wait', async () => {
  const member = await logIn(MEMBER);
  const confirm = async (password: string) => (await member.ask('confirmPassword', { password })).status;
  for (let guess = 0; guess < 5; guess += 1) assert.equal(await confirm(`guess ${guess}`), 400);
  assert.equal(await confirm(DEMO_PASSWORD), 429);
  const enter = async (phone: string, password: string) => (await ask('login', { phone, password })).status;
  assert.equal(await enter(MEMBER, DEMO_PASSWORD), 429);
  for (let guess = 0; guess < 5; guess += 1) assert.equal(await enter(FRIEND, `guess ${guess}`), 401);
  assert.equal(await enter(FRIEND, DEMO_PASSWORD), 429);
  const push = async () => (await ask('auth/messenger/requestVerification', { targetUserId: 1002 })).status;
  // Asking again at once is refused, and the next line makes sure that the person was really
  // disturbed only once.
  assert.deepEqual([await push(), await push()], [200, 429]);
  assert.equal((await world.pushes(FRIEND)).length, 1);
  // Kept before the mock replaces it, since the fake clock would otherwise call itself without
  // end. It runs 301 seconds ahead, just over five minutes, after which all three have to work
  // again.
  const now = Date.now;
  const clock = mock.method(Date, 'now', () => now() + 301_000);
  assert.deepEqual([await confirm(DEMO_PASSWORD), await enter(FRIEND, DEMO_PASSWORD), await push()], [200, 200, 200]);
  clock.mock.restore();
});

// The friend has blocked the member, and the shop claims a consent that was never given. Neither a
// group chat nor a broadcast may get round that.
test('a block and a missing consent hold, however a member asks', async () => {
  const [member, friend, owner] = [await logIn(MEMBER), await logIn(FRIEND), await logIn(ADVERTISER)];
  await friend.ask('makeBan', { friendId: 1001, friendChatList: [] });
  const friends = (await member.ask('loadFriendList', {})).friendList.map(({ mb_id }: { mb_id: number }) => mb_id);
  // Makes sure that the room below does invite the friend who blocked the member, along with at
  // least one other.
  assert.ok(friends.includes(1002) && friends.length > 1);
  const { topic } = await member.ask('createChatRoom', { friendIdList: friends });
  assert.equal(topic in (await friend.ask('loadChatRoom', {})).chatRoomInfoObj, false);

  await owner.ask('addFriend', { addFriendId: 1002 });
  // Sends the advertisement once marked as a campaign and once without the mark. Leaving the mark
  // out must not turn it into an ordinary message.
  for (const campaign of [{ type: 'event' }, undefined]) {
    const requestId = campaign ? 'named' : 'unnamed';
    const message = { requestId, recipientIds: ['1002'], body: '(광고) 오늘만 반값!', consent: true, campaign };
    await owner.ask('chat/broadcast/send', message);
    const { results } = await owner.ask('chat/broadcast/status', { requestId });
    assert.deepEqual(results, [{ recipientId: 1002, status: 'blocked' }]);
  }
});

// Saves the product board three times: reviewed, half-edited without review, and reviewed again.
// Readers keep seeing the first name until the third save, although the second went into the same
// draft.
test('members see a company’s products as its owner has looked them through last', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  const save = async (name: string, isReviewed: boolean, serverDraftId?: number) => {
    const menus = [{ id: 'pc', name, price: null }];
    const reviewed = { menuReviewConfirmed: isReviewed, representativeConfirmed: isReviewed };
    const draft = { menus, representativeMenuId: 'pc', serverDraftId, ...reviewed };
    return (await owner.ask('merchant/kiosk-source/draft/save', { draft })).draft.draftId;
  };
  const board = await save('사무용 PC', true);
  const news = { rmType: 'public', community_type: 'company', sourceDraftId: board };
  const { rmId } = await register(owner, news);
  await world.approve();
  const shown = async () =>
    (await member.ask('loadEvent', { rmId })).menuItems.map(({ name }: { name: string }) => name);
  const seen = [await shown()];
  await save('사무용 P', false, board);
  seen.push(await shown());
  await save('사무용 미니 PC', true, board);
  seen.push(await shown());
  assert.deepEqual(seen, [['사무용 PC'], ['사무용 PC'], ['사무용 미니 PC']]);
});

// Looks through the ids 5001 to 5059 for the owner's events in the state judge, and asks for them
// as another member. If there were none, the set would be empty and differ from [404], so the test
// cannot pass on nothing.
test('an event that waits for its approval is shown to its owner alone', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  const seen = [];
  for (let rmId = 5001; rmId < 5060; rmId += 1) {
    const { rm_state, ...event } = await owner.ask('loadEvent', { rmId });
    if (rm_state === 'judge' && event.isMyAd) seen.push((await member.ask('loadEvent', { rmId })).status);
  }
  assert.deepEqual([...new Set(seen)], [404]);
});

// Sends six kinds of message about a room the stranger does not belong to, each also with four
// malformed contents. Only the well-formed SendChat is answered with a refusal; the rest must stay
// silent, change nothing and leave the connection open.
test('a stranger who knows a room can neither write into it nor learn who is there, and nonsense ends nothing', async () => {
  const stranger = await connect(ADVERTISER);
  const kept = await world.waiting(FRIEND);
  const note = { topic: ROOM, chatId: 'x', recvIds: [1001, 1002], invitedIds: [1003] };
  for (const name of ['SendChat', 'ReadChat', 'ExitChatRoom', 'InviteFriend', 'CreateChatRoom', 'Withdrawal']) {
    stranger.socket.emit(name, { ...note, inviteInfoList: [{ mb_id: 1002 }] });
    for (const nonsense of [null, 'x', { topics: 5 }, { inviteInfoList: 'x' }]) stranger.socket.emit(name, nonsense);
  }
  // Serves as an end mark: messages arrive in the order they were sent, so its answer shows that
  // the server has come past those above.
  stranger.socket.emit('isDuplicateLogin', { myId: 1003 });
  while (!stranger.heard.some(({ type }) => type === 'DuplicateCheck')) await wait(10);
  // What waited for the stranger's own rooms may still be coming in.
  const answers = stranger.heard.filter(({ type, topic }) => type !== 'RecvChat' || topic === ROOM);
  assert.deepEqual(
    answers.map(({ type }) => type),
    ['ChatRefused', 'DuplicateCheck'],
  );
  assert.deepEqual(await world.waiting(FRIEND), kept);
});

// The device name given on connecting decides whether a login replaces an earlier session. Two
// connections from the browser live side by side, while one from the phone ends them.
test('a new login ends those on other devices, and none on its own', async () => {
  const tab = await connect(MEMBER, 'browser');
  await connect(MEMBER, 'browser');
  // Had the tab been told anything, it would have come before this answer.
  tab.socket.emit('isDuplicateLogin', { myId: 1001 });
  while (!tab.heard.some(({ type }) => type === 'DuplicateCheck')) await wait(10);
  // What waited for the member may still be coming in.
  assert.deepEqual(
    tab.heard.map(({ type }) => type).filter((type) => type !== 'RecvChat'),
    ['DuplicateCheck'],
  );
  // Switched off, it hears nothing, and must not come back with its old session.
  tab.socket.disconnect();
  const { accessToken } = await connect(MEMBER, 'phone');
  const isOpen = async (token: string) => (await ask('verifyLoginInfo', {}, token)).status === 200;
  assert.deepEqual([await isOpen(tab.accessToken), await isOpen(accessToken)], [false, true]);
  tab.socket.connect();
  while (!tab.heard.some(({ type }) => type === 'DuplicateLogin')) await wait(10);
  const { accessToken: renewed } = await ask('refresh', { refreshToken: tab.refreshToken });
  assert.equal(await isOpen(renewed), false);

  const phone = await connect(MEMBER, 'phone');
  phone.socket.disconnect();
  // Asks without having logged in, as a client does that wants to warn before it takes over. The
  // answer must be true although the phone is offline just then.
  const returning = io(world.url(), { forceNew: true, auth: { device: 'browser' } });
  sockets.push(returning);
  const answer = new Promise((resolve) => returning.on('RecvData', resolve));
  returning.emit('isDuplicateLogin', { myId: 1001 });
  assert.deepEqual(await answer, { type: 'DuplicateCheck', isDuplicate: true });
  // The question alone ended nothing: the phone comes back with its old session, and only a login
  // from a third device puts it out.
  phone.socket.connect();
  phone.socket.emit('Login', {});
  while (!phone.heard.some(({ type }) => type === 'SuccessLogin')) await wait(10);
  await connect(MEMBER, 'other phone');
  while (!phone.heard.some(({ type }) => type === 'DuplicateLogin')) await wait(10);
});

// Two members save the same push token one after the other, as on a shared phone. It moves to the
// second, so the first one's messages no longer reach that device, and the logout removes it.
test('a phone’s pushes are those of whoever is logged in there, and of nobody after a logout', async () => {
  const save = async (phone: string) => {
    const member = await logIn(phone);
    await member.ask('savePushNotiToken', { pushNotiToken: 'this phone' });
    return member;
  };
  await save(MEMBER);
  const friend = await save(FRIEND);
  assert.deepEqual(await world.pushTokens(), [{ mb_id: 1002, token: 'this phone' }]);
  await friend.ask('logout', {});
  assert.deepEqual(await world.pushTokens(), []);
});

// The former phone still tries to clear the push token, first over its socket and then by logging
// out. Both may only touch what belongs to its own session, so the new phone's token has to
// survive.
test('a phone whose session was taken over takes no pushes from the new one when it logs out', async () => {
  const former = await connect(MEMBER, 'former phone');
  const { accessToken } = await connect(MEMBER, 'new phone');
  await ask('savePushNotiToken', { pushNotiToken: 'new phone' }, accessToken);
  const kept = [{ mb_id: 1001, token: 'new phone' }];
  former.heard.length = 0;
  former.socket.emit('DeletePushToken', { myId: 1001 });
  // Sent after the deletion so that its answer proves the deletion has been dealt with before the
  // tokens are compared.
  former.socket.emit('isDuplicateLogin', { myId: 1001 });
  while (!former.heard.some(({ type }) => type === 'DuplicateCheck')) await wait(10);
  assert.deepEqual(await world.pushTokens(), kept);
  assert.equal((await ask('logout', {}, former.accessToken)).status, 200);
  assert.deepEqual(await world.pushTokens(), kept);
});

// Each way of ending a session must also close the member's socket, while the friend's connection
// lives on.
test('a chat connection ends with its session, and no other does', async () => {
  const phoneNumber = MEMBER;
  const newPassword = 'haneul-2028!';
  // The order matters: the reset changes the password, and connect logs in by phone number alone,
  // so a further round after it could not log in as before.
  const ends = {
    logout: ({ accessToken }: { accessToken: string }) => ask('logout', {}, accessToken),
    reset: async () => {
      const { verificationProof } = await ask('verifyResetPasswordPhoneAuth', { phoneNumber, code: '123456' });
      const password = { changedPassword: newPassword, changedPasswordCheck: newPassword };
      return ask('resetPassword', { phoneNumber, verificationProof, ...password });
    },
  };
  const friend = await connect(FRIEND);
  for (const [name, end] of Object.entries(ends)) {
    const line = await connect(MEMBER);
    // Listens before the session ends. The client tries to reconnect by itself with its old token,
    // and the promise resolves with the reason it is turned away.
    const isRefused = new Promise<string>((resolve) => {
      line.socket.on('connect_error', ({ message }) => resolve(message));
    });
    assert.equal((await end(line)).status, 200, name);
    assert.equal(await isRefused, 'UNAUTHORIZED', name);
  }
  assert.equal(friend.socket.connected, true);
});

// Opens the same folder three times: a changed name survives the second opening, while a database
// that lacks a table is replaced by a fresh one at the third.
test('kept data lasts, and that of an older server is put aside', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  const openTown = async () => (await Sandbox.open(folder)).db;
  const nameIn = (db: DatabaseSync) => db.prepare('SELECT mb_name FROM member WHERE mb_id = 1001').get()?.mb_name;
  const first = await openTown();
  first.exec("UPDATE member SET mb_name = '새봄' WHERE mb_id = 1001");
  first.close();
  const kept = await openTown();
  assert.equal(nameIn(kept), '새봄');
  // Dropping a table stands in for a database whose structure differs from what the server
  // expects.
  kept.exec('DROP TABLE payment');
  kept.close();
  const anew = await openTown();
  assert.equal(nameIn(anew), '김하늘');
  anew.close();
  // The exact list shows that the old file was renamed rather than deleted, and that closing left
  // no side files of SQLite behind.
  assert.deepEqual(readdirSync(folder), ['sandbox.sqlite', 'sandbox.sqlite.old']);
  rmSync(folder, { recursive: true });
});
