/*
 * Runs the whole of loadUserInfo on a fake clock, with a table of answers for the server and
 * memory for the phone's storage, its position and the socket. Tests set what fails, what is
 * stored and where the phone is, let load() run until Home may open, and then read the atoms, the
 * storage and the notices. These are shared, so beforeEach brings them back to a logged-in member
 * at a known place. What goes on behind Home is reached by moving the clock further.
 */
import { loadOutdatedLists } from '@/chat/serverLists';
import { isAdvertiserState, isChargeAlramState } from '@/core/atoms/advertiser';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import {
  chatRoomListState,
  isChatRoomListOutdatedState,
  isLoadCompleteState,
  unconfirmChatIdsState,
} from '@/core/atoms/chat';
import { friendListState, idState, isFriendListOutdatedState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, resetAtom, resetSessionAtoms, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { ownKey } from '@/core/storage/entryKey';
import { loadBrowsedRegion, readBrowsedRegion, syncRewardMarketRegionMode } from '@/location/browsedRegion';
import { rewardMarketChoiceState } from '@/market/marketChoice';
import { entries } from '@/platform/keyValue.memory';
import { phone } from '@/platform/location.memory';
import { openedSockets } from '@/platform/socketClient.memory';
import { loadUserInfo } from './loadUserInfo';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
/**
 * The id is the first character's code, so the same nickname gives an equal friend wherever it is
 * built: 'Zoe' has 90.
 */
const friend = (mb_nick: string) => ({ mb_id: mb_nick.charCodeAt(0), mb_nick });
const room = (createdAt: string) => ({ memberListObj: {}, roomType: 'own', createdAt });

const ANSWERS: Record<string, object> = {
  isSignAdvertiser: { isAdvertiser: true, advertiserApproved: true },
  'advertiser/reward-status': { ok: true, remainingReward: 0 },
  loadFriendList: { friendList: ['하늘', '가람', 'Zoe'].map(friend), blockFriendList: [] },
  loadChatRoom: { chatRoomInfoObj: { young: room('2027-01-02'), old: room('2027-01-01'), busy: room('2027-01-03') } },
  reverseGeocodingNaver: { adress: '경기도 성남시 분당구 정자동' },
};

/** Paths that fail: with this status, or by never answering. A late answer comes after seven seconds. */
let trouble: Record<string, number | 'never' | 'late'>;
// Answers by the end of the address, so the host doesn't matter. An address that ends in no known
// key gets the path '', for which no trouble is set.
globalThis.fetch = (async (url: string, { signal }: RequestInit) => {
  const path = Object.keys(ANSWERS).find((known) => url.endsWith(known)) ?? '';
  const problem = trouble[path];
  // `problem` doesn't change, so only the throw ends this loop. The signal is checked before the
  // wait because one that is already aborted sends no further event; after the event, the next
  // round throws.
  while (problem === 'never') {
    signal?.throwIfAborted();
    await new Promise((resolve) => signal?.addEventListener('abort', resolve));
  }
  if (problem === 'late') await new Promise((resolve) => setTimeout(resolve, 7000));
  return {
    status: typeof problem === 'number' ? problem : 200,
    headers: new Headers(),
    text: async () => JSON.stringify(ANSWERS[path]),
  };
}) as unknown as typeof fetch;

/**
 * Some notices have an empty title, and are known here by their message.
 */
const told = () => readAtom(noticesState).map(({ title, message }) => title || message);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  resetSessionAtoms();
  resetAtom(noticesState);
  entries.clear();
  trouble = {};
  // Tests change this shared phone, so each begins with permission and a position that comes.
  // `asked` isn't emptied here: a test that reads it does that itself.
  Object.assign(phone, { permission: 'granted', reply: 'granted', lastFix: null, fixes: { Balanced: JEONGJA } });
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
});
afterEach(() => jest.useRealTimers());

/** Lets time pass until Home may open; says how many seconds that took. */
async function load(): Promise<number> {
  const started = Date.now();
  let seconds: number | undefined;
  void loadUserInfo().then(() => {
    // Taken when the promise ends and not after the step, so that steps of 500 ms don't round the
    // result up.
    seconds = (Date.now() - started) / 1000;
  });
  while (seconds === undefined) await jest.advanceTimersByTimeAsync(500);
  return seconds;
}

test('a login fetches what the screens share, and opens the chat connection', async () => {
  entries.set(ownKey('chatRoomList'), JSON.stringify({ busy: { updatedAt: '2027-02-01', roomNoty: false } }));
  entries.set(ownKey('unconfirmChatIds'), JSON.stringify({ busy: ['a', 'b'] }));
  await expect(load()).resolves.toBeLessThan(1);

  // The server tells these names in the opposite order, so the list must have been sorted on the
  // way.
  expect(readAtom(friendListState).map(({ mb_nick }) => mb_nick)).toEqual(['Zoe', '가람', '하늘']);
  expect(Object.keys(readAtom(chatRoomListState) ?? {})).toEqual(['busy', 'old', 'young']);
  // The server's rooms say nothing of roomNoty; the false was stored, and a fetched list must not
  // drop it.
  expect(readAtom(chatRoomListState)?.busy?.roomNoty).toBe(false);
  expect(readAtom(unconfirmChatIdsState)).toEqual({ busy: ['a', 'b'] });
  // The second value needs the first: only an advertiser's reward status is asked for. With 0
  // remaining, and neither a wish for silence nor today's reminder in the storage, the reminder is
  // due.
  expect([readAtom(isAdvertiserState), readAtom(isChargeAlramState)]).toEqual([true, true]);
  expect(readBrowsedRegion()).toEqual({
    area: null,
    town: { address: '경기도 성남시 분당구 정자동', coordinate: JEONGJA },
  });
  // The sockets aren't emptied between tests, so only the last one belongs to this login.
  expect(openedSockets.at(-1)?.headers?.authorization).toBe('bearer token');
  expect(readAtom(isLoadCompleteState)).toBe(true);
  expect(told()).toEqual([]);
});

test.each([
  ['refuses', 500],
  ['never answers', 'never'],
] as const)('a server that %s keeps nobody from Home, and what this phone remembers stays', async (_name, problem) => {
  trouble = Object.fromEntries(Object.keys(ANSWERS).map((path) => [path, problem]));
  entries.set(ownKey('friendList'), JSON.stringify([friend('하늘')]));
  entries.set(ownKey('chatRoomList'), JSON.stringify({ old: room('2027-01-01') }));
  // Friends and rooms hold Home for three seconds at most, but loadUserInfo sets no limit of its
  // own on the advertiser check, which lasts as long as its request does. Hence the wide bound.
  await expect(load()).resolves.toBeLessThan(11);
  // Two more minutes let late work end, so that the checks below also cover what it might have
  // overwritten.
  await jest.advanceTimersByTimeAsync(120_000);

  expect(readAtom(friendListState)).toEqual([friend('하늘')]);
  expect(Object.keys(readAtom(chatRoomListState) ?? {})).toEqual(['old']);
  expect([readAtom(isFriendListOutdatedState), readAtom(isChatRoomListOutdatedState)]).toEqual([true, true]);
  expect([readAtom(isAdvertiserState), readAtom(isLoadCompleteState)]).toEqual([false, true]);
  // The position comes from the phone and not from the server, so the town is there, only without
  // a name.
  expect(readBrowsedRegion().town).toEqual({ address: '', coordinate: JEONGJA });
});

test('slow friends hold up no other question, and Home for three seconds at most', async () => {
  trouble = { loadFriendList: 'never' };
  const asked = jest.spyOn(globalThis, 'fetch');
  await expect(load()).resolves.toBeLessThan(4);
  const paths = asked.mock.calls.map(([address]) => String(address).split('/').at(-1));
  // The rooms are asked for while the friends are still unanswered: loadChatRoomsFromServer is
  // handed the friends' promise, not their result.
  expect(paths).toEqual(expect.arrayContaining(['loadFriendList', 'loadChatRoom']));
  asked.mockRestore();
  await jest.advanceTimersByTimeAsync(120_000);
});

test('friends and rooms that the server did not tell come with the next question, whole but for what is unreadable', async () => {
  trouble = { loadFriendList: 500, loadChatRoom: 500 };
  await load();
  expect([readAtom(friendListState), readAtom(chatRoomListState)]).toEqual([[], {}]);
  trouble = {};
  const { friendList } = ANSWERS.loadFriendList as { friendList: unknown[] };
  // Nothing can be read from null, so it is dropped. A friend without a nickname stays, with an
  // empty one that sorts first.
  friendList.push(null, { mb_id: 5, mb_nick: null });
  try {
    await loadOutdatedLists();
  } finally {
    // The list belongs to the shared ANSWERS, so the two additions have to go even when loading
    // throws, or later tests would get them.
    friendList.splice(3);
  }
  expect(readAtom(friendListState).map(({ mb_nick }) => mb_nick)).toEqual(['', 'Zoe', '가람', '하늘']);
  expect(Object.keys(readAtom(chatRoomListState) ?? {})).toHaveLength(3);
  expect([readAtom(isFriendListOutdatedState), readAtom(isChatRoomListOutdatedState)]).toEqual([false, false]);
});

test('the room in which somebody wrote last stands first', async () => {
  const last = (time: string) => ({
    type: 'friChat',
    chatting: '',
    time: { time, date: { year: 2027, month: 1, day: 4 } },
  });
  // By creation the newest room is busy, but the last words count: 12:05 in young, 9:43 in old,
  // 6:47 in busy, all on the same day.
  entries.set(
    ownKey('lastChat'),
    JSON.stringify({ old: last('오전 9:43'), young: last('오후 12:05'), busy: last('오전 6:47') }),
  );
  await load();
  expect(Object.keys(readAtom(chatRoomListState) ?? {})).toEqual(['young', 'old', 'busy']);
});

test('a position that never comes keeps nobody from Home, and ends at the default point', async () => {
  phone.fixes = { Balanced: 'never' };
  await expect(load()).resolves.toBeLessThan(2);
  // Home waited one second for the position. The search itself ends after eight, and only then
  // does the whole country give way to no region, with a notice.
  await jest.advanceTimersByTimeAsync(8000);
  expect(readBrowsedRegion()).toEqual({ area: null, town: null });
  expect(told()).toEqual(['현재 위치를 가져오지 못했습니다.']);
});

test('a town whose name comes late gets it after all, also where the member looks at the whole country by then', async () => {
  const { adress } = ANSWERS.reverseGeocodingNaver as { adress: string };
  trouble = { reverseGeocodingNaver: 'late' };
  await load();
  // The name takes seven seconds. Loading takes about one at most, so it is still missing after
  // these five and has come after three more.
  await jest.advanceTimersByTimeAsync(5000);
  expect(readBrowsedRegion().town).toEqual({ address: '', coordinate: JEONGJA });
  await syncRewardMarketRegionMode('nationwide');
  await jest.advanceTimersByTimeAsync(3000);
  // The late name goes to the same town while the area chosen meanwhile stays, both on show and in
  // the storage.
  const region = { area: '전국', town: { address: adress, coordinate: JEONGJA } };
  expect([readBrowsedRegion(), await loadBrowsedRegion()]).toEqual([region, region]);
});

test('the next start begins where the member was found, waits for no position, and follows them', async () => {
  await load();
  const town = { address: '경기도 성남시 분당구 정자동', coordinate: JEONGJA };
  const restart = async (fix: typeof JEONGJA | 'never') => {
    // A restart empties the session but leaves the storage, where the town found last is kept.
    resetSessionAtoms();
    writeAtom(idState, 7);
    phone.fixes = { Balanced: fix };
    await expect(load()).resolves.toBeLessThan(1);
    await jest.advanceTimersByTimeAsync(9000);
    return readBrowsedRegion();
  };
  expect(await restart('never')).toEqual({ area: null, town });
  // 0.0001 degrees of latitude are about 11 metres, less than the 100 that count as a move, so the
  // old coordinate stays. The next position is kilometres away and replaces it.
  expect(await restart({ ...JEONGJA, latitude: 37.3662 })).toEqual({ area: null, town });
  const elsewhere = { latitude: 37.5, longitude: 127 };
  expect((await restart(elsewhere)).town?.coordinate).toEqual(elsewhere);
});

test('who refuses to be located browses the whole country', async () => {
  Object.assign(phone, { permission: 'undetermined', reply: 'denied' });
  await load();
  expect(readBrowsedRegion()).toEqual({ area: '전국', town: null });
  await load();
  // One notice after two logins: the first stores the refusal, and the second finds it and stays
  // silent.
  expect(told()).toEqual(['위치 정보를 동의해주세요.']);
});

const nameless = { address: '', coordinate: JEONGJA };
// The first two texts stand where a name should be but name no town, so they are read as an empty
// address. In the third, the name is the area that is browsed, not the town's.
test.each([
  [
    { adress: '주소를 불러오지 못했습니다', coordinate: JEONGJA },
    { area: null, town: nameless },
  ],
  [
    { adress: '현재 위치', coordinate: JEONGJA },
    { area: null, town: nameless },
  ],
  [
    { adress: '부산광역시', coordinate: JEONGJA, regionMode: 'nationwide' },
    { area: '부산광역시', town: nameless },
  ],
])('the place kept as %j is browsed again, and the phone is asked nothing', async (stored, region) => {
  entries.set(ownKey('eventLocation'), JSON.stringify(stored));
  // With the permission still undetermined, a search for the position would have to ask, and
  // `asked` would show it.
  phone.permission = 'undetermined';
  phone.asked = [];
  await load();
  expect(readBrowsedRegion()).toEqual(region);
  expect(phone.asked).toEqual([]);
});

// Neither record holds a usable place. If one were taken for a kept region, settleBrowsingLocation
// would end before it looked for the member.
test.each([{ room: null }, { adress: ' ', coordinate: null }])(
  'who kept %j has kept no place, and browses where they are',
  async (stored) => {
    entries.set(ownKey('eventLocation'), JSON.stringify(stored));
    await load();
    expect(readBrowsedRegion().town).toEqual({ address: '경기도 성남시 분당구 정자동', coordinate: JEONGJA });
  },
);

test('an app that the phone ended behind a map opens the market where the member left it', async () => {
  const view = { regionMode: 'town', regionHint: '정자동', coordinate: JEONGJA, selectedCategory: 'food' };
  entries.set(ownKey('QUILLORA_RETURN_AFTER_NAVIGATION'), JSON.stringify({ ...view, timestamp: Date.now() }));
  await load();
  expect(readBrowsedRegion()).toEqual({ area: null, town: { address: '정자동', coordinate: JEONGJA } });
  expect([readAtom(rewardMarketChoiceState).chip, readAtom(homeTabSwitchRequestState)]).toEqual(['food', '보상마켓']);
  // The view is used up once it is restored, so a later start doesn't lead back to the market
  // again.
  expect(entries.has(ownKey('QUILLORA_RETURN_AFTER_NAVIGATION'))).toBe(false);
});
