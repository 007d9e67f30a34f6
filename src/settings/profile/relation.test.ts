import type { ChatRoomInfo } from '@/core/records/chat';
import { privateRoomWith, relationTo } from './relation';

const BADA = { mb_id: 2, mb_nick: '바다', mb_background_photo: '2' };
const DAON = { mb_id: 3, mb_nick: '다온' };

test.each([
  ['a friend, also when blocked', [BADA], [BADA], 'friend'],
  ['blocked', [DAON], [BADA], 'blocked'],
  ['a stranger', [], [DAON], 'stranger'],
])('%s', (_, friends, blocked, kind) => {
  const found = relationTo({ mb_id: '2', mb_nick: '바다 (방)' }, { friends, blocked });
  expect([found.kind, found.member.mb_background_photo]).toEqual([kind, kind === 'stranger' ? undefined : '2']);
});

test('who writes under the name of a post is looked up in no list', () => {
  const teller = { mb_id: 2, mb_nick: '정자동 이웃', namedByPost: true };
  expect(relationTo(teller, { friends: [BADA], blocked: [] })).toEqual({ kind: 'teller', member: teller });
  expect(relationTo(teller, { friends: [], blocked: [BADA] })).toEqual({ kind: 'blocked', member: teller });
});

test('a room of three, or one that a third has left, is not the room of the two', () => {
  const room = (roomType: string, ...ids: number[]) =>
    ({ roomType, memberListObj: Object.fromEntries(ids.map((id) => [id, DAON])) }) as unknown as ChatRoomInfo;
  const rooms = { walkers: room('group', 2, 3), left: room('group', 2), daon: room('private', 3) };
  expect(privateRoomWith(BADA, rooms)).toBeUndefined();
  const asShop = { ...room('private', 2), answersAs: '새롬제과' };
  const teller = { ...room('private', 2), memberListObj: { 2: { ...BADA, namedByPost: true } } };
  expect(privateRoomWith(BADA, { asShop, teller })).toBeUndefined();
  expect(privateRoomWith(BADA, { ...rooms, bada: room('private', 2) })).toBe('bada');
});
