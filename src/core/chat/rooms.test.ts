/*
 * Checks how rooms are named and pictured, and how the server's records are joined with what the
 * phone has kept. Member 1 is the one looking on throughout, so the others have ids from 2. The
 * long test passes the result of changeChatRoomInfo on to assignLocalChatRoom, so its second half
 * builds on the first.
 */
import type { ChatRoomInfo } from '@/core/records/chat';
import { assignLocalChatRoom, changeChatRoomInfo, generateRoomName, readChatRooms } from './rooms';

const member = (mb_id: number, mb_nick: string, mb_photo: string | null = null) => ({ mb_id, mb_nick, mb_photo });
const membersOf = (...members: ReturnType<typeof member>[]) =>
  Object.fromEntries(members.map((one) => [one.mb_id, one]));

// Each nickname brings a space along: 29 characters make 30 and still fit, while 30 make 31 and
// are cut to 25 and dots. In the last row the third name is cut already, and the fourth leads to
// the same 25 characters again.
test.each([
  [[], '대화 상대 없음'],
  [['바다'], '바다 '],
  [['가'.repeat(29)], `${'가'.repeat(29)} `],
  [['가'.repeat(30)], `${'가'.repeat(25)}...`],
  [['가'.repeat(10), '나'.repeat(10), '다'.repeat(10), '라라'], `${'가'.repeat(10)} ${'나'.repeat(10)} 다다다...`],
])('a room of %j is called "%s"', (nicknames, name) => {
  expect(generateRoomName(membersOf(...nicknames.map((nickname, id) => member(id + 2, nickname))), 1)).toBe(name);
});

test("the server's rooms are named and pictured, and keep what only this phone knows", () => {
  const served = {
    pair: { memberListObj: membersOf(member(2, '바다', 'bada.jpg')), roomType: 'private' },
    neighbour: { memberListObj: { 2: { ...member(2, '정자동 이웃'), namedByPost: true } }, roomType: 'private' },
    asShop: { memberListObj: membersOf(member(2, '바다')), roomType: 'private', answersAs: '새롬제과' },
    own: { memberListObj: {}, roomType: 'own' },
    left: { memberListObj: {}, roomType: 'private' },
  } as unknown as Record<string, ChatRoomInfo>;
  const rooms = changeChatRoomInfo(served, [{ mb_id: 2, mb_nick: '우리 바다' }], 1);
  // Member 2 is among the friends given, but namedByPost keeps that nickname out.
  expect(rooms.neighbour?.roomName).toBe('정자동 이웃 ');
  expect(rooms.asShop?.roomName).toBe('우리 바다 · 새롬제과');
  expect(rooms.pair).toMatchObject({ roomName: '우리 바다 ', roomPhoto: 'bada.jpg', roomNoty: true });
  expect(rooms.own).toMatchObject({ roomName: '나와 채팅', roomPhoto: 1 });
  expect(rooms.left?.roomName).toBe('대화 상대 없음');

  const stored = { pair: { ...rooms.pair, roomName: '옛 이름', roomNoty: false } as ChatRoomInfo };
  // Only topics that the server lists survive, so `gone` is dropped.
  const merged = assignLocalChatRoom({ ...stored, gone: stored.pair }, rooms);
  expect(Object.keys(merged)).toEqual(['pair', 'neighbour', 'asShop', 'own', 'left']);
  expect(merged.pair).toMatchObject({ roomName: '우리 바다 ', roomNoty: false });
});

test('a room names those who have no nickname yet, and knows who is in it by their ids', () => {
  // Member 2 lacks an id, which is filled in from its key; the null entry is left out.
  const served = { group: { memberListObj: { 2: { mb_nick: null }, 3: { mb_id: 3, mb_nick: '노을' }, 4: null } } };
  const rooms = readChatRooms(served) ?? {};
  expect(Object.keys(rooms.group?.memberListObj ?? {})).toEqual(['2', '3']);
  expect(changeChatRoomInfo(rooms, [], 1).group?.roomName).toBe('퀼로라 친구 노을 ');
});
