import { friendListState, idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { isSetAutoAddFriendState } from '@/core/atoms/settings';
import { forgetMember, readAtom, writeAtom } from '@/core/atoms/store';
import type { FriendRecord } from '@/core/records/member';
import { addressBook } from '@/platform/contacts.memory';
import { contactMobileNumbers } from './contactDiscovery';
import { friendDiscoveryCopy } from './discoveryTexts';
import { acceptCandidates, discoveredFriendCandidatesState, findContactFriends } from './friendDiscovery';
import { visibleMemberFriends } from './visibleFriends';

const BADA = { mb_id: 2, mb_nick: '바다' };
const GAON = { mb_id: 3, mb_nick: '가온' };
const DOHYEON = { mb_id: 4, mb_nick: '도현' };

const server = {
  friends: [] as FriendRecord[],
  candidates: [] as FriendRecord[],
  saved: true,
  /** Happens while the server compares the numbers. */
  meanwhile: () => {},
};
let asked: { path: string; body: { numbers?: string[] } }[] = [];

globalThis.fetch = (async (address: string, { body }: { body: string }) => {
  const path = address.split('/').at(-1) ?? '';
  asked.push({ path, body: JSON.parse(body) });
  if (path === 'syncFriend') server.meanwhile();
  const { friends: friendList, candidates: candidateList, saved } = server;
  const text = async () => JSON.stringify({ friendList, candidateList, saved, revision: 1 });
  return { ok: true, status: 200, headers: { get: () => null }, text };
}) as unknown as typeof fetch;

const shown = () => readAtom(discoveredFriendCandidatesState);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  asked = [];
  Object.assign(server, { friends: [BADA], candidates: [DOHYEON, GAON, BADA], saved: true, meanwhile: () => {} });
  Object.assign(addressBook, { available: true, allowed: true, numbers: ['010-1234-5678'] });
  forgetMember();
  writeAtom(idState, 1);
  writeAtom(tokenState, 'token');
  writeAtom(friendListState, [BADA]);
  writeAtom(isSetAutoAddFriendState, true);
});

test('only Korean mobile numbers are compared, each once, however the address book writes them', () => {
  const written = ['+82 10-1234-5678', '0082-10-1234-5678', '010.1234.5678', '(010) 123 4567', '02-123-4567', null];
  expect(contactMobileNumbers(written)).toEqual(['01012345678', '0101234567']);
});

test('a member never sees themselves, whom they blocked, the banned, or anybody twice', () => {
  const rows = [GAON, { ...GAON, mb_nick: '둘' }, { mb_id: 1 }, BADA, { mb_id: 5, state: 'BAN' }, { mb_id: '07' }].map(
    (row) => ({ mb_nick: '', ...row }),
  );
  expect(visibleMemberFriends(rows, '1', [{ mb_id: '2', mb_nick: '' }])).toEqual([GAON]);
});

test('a large address book goes out in parts, and is not compared again within a minute', async () => {
  addressBook.numbers = Array.from({ length: 201 }, (_, place) => `0101000${1000 + place}`);
  await Promise.all([findContactFriends(), findContactFriends()]);
  await findContactFriends();
  expect(asked.map(({ path, body }) => [path, body.numbers?.length])).toEqual([
    ['loadFriendList', undefined],
    ['syncFriend', 200],
    ['syncFriend', 1],
    ['loadFriendList', undefined],
  ]);
  expect(shown()).toMatchObject({ status: 'ready', candidates: [GAON, DOHYEON] });
});

test('nothing leaves the phone without consent and permission', async () => {
  addressBook.allowed = false;
  await findContactFriends();
  expect(shown().status).toBe('permission');
  writeAtom(isSetAutoAddFriendState, false);
  addressBook.allowed = true;
  await findContactFriends();
  expect(asked).toEqual([]);
});

test('no number goes to a server that hasn’t shown that it can recommend anybody', async () => {
  Object.assign(server, { candidates: undefined });
  await findContactFriends();
  expect([asked.map(({ path }) => path), shown().status]).toEqual([['loadFriendList'], 'error']);
});

test('where there is no address book, nobody is asked to allow anything', () => {
  expect(friendDiscoveryCopy(false, 'web', 0)).toEqual({
    title: '휴대폰에서 친구를 추천해요',
    body: '주소록 추천은 퀼로라 앱에서 이용할 수 있어요.',
  });
});

test('a friend who was added during the search stays a friend, and the search begins again', async () => {
  server.meanwhile = () => {
    writeAtom(friendListState, [BADA, GAON]);
    server.meanwhile = () => {
      server.friends = [BADA, GAON];
    };
  };
  await findContactFriends();
  expect(readAtom(friendListState)).toEqual([GAON, BADA]);
  expect(shown()).toMatchObject({ status: 'ready', candidates: [DOHYEON] });
});

test('who was accepted is a friend only once the server lists them', async () => {
  await findContactFriends();
  await acceptCandidates([4]);
  expect([shown().status, readAtom(friendListState)]).toEqual(['error', [BADA]]);
  Object.assign(server, { friends: [BADA, DOHYEON], saved: false });
  await acceptCandidates([4]);
  expect(shown().status).toBe('error');
  server.saved = true;
  await acceptCandidates([4, 99]);
  expect([shown().status, shown().candidates]).toEqual(['ready', [GAON]]);
  expect(readAtom(friendListState)).toEqual([DOHYEON, BADA]);
});
