import { chatRoomListState } from '@/core/atoms/chat';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { reconnectAuthSocket } from '@/core/socket/connection';
import { openedSockets } from '@/platform/socketClient.memory';
import { createChatInquiry } from './createChatInquiry';

let answers: Record<string, { status: number; body: unknown }>;
globalThis.fetch = (async (url: string) => {
  const { status, body } = answers[url.slice(url.lastIndexOf('/') + 1)] ?? { status: 500, body: {} };
  return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
}) as unknown as typeof fetch;

const SHOP = { memberListObj: { 3: { mb_id: 3, mb_nick: '빵집' } }, roomType: 'private' };
const invited = () =>
  openedSockets.at(-1)?.emitted.flatMap(([event, record]) => (event === 'CreateChatRoom' ? [record] : []));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  writeAtom(chatRoomListState, {});
  reconnectAuthSocket('token');
});

test('a new chat stands under the shop’s name, and the advertiser learns of it', async () => {
  const body = {
    topic: 'new',
    advertiserId: 3,
    name: '김하나',
    nick: '빵집',
    chatRoomInfo: [{ createdAt: '2027-01-01' }],
  };
  answers = { createChatInquiry: { status: 200, body } };
  expect(await createChatInquiry(1)).toEqual({ topic: 'new' });
  expect(readAtom(chatRoomListState)?.new).toMatchObject({ roomName: '빵집', createdAt: '2027-01-01' });
  expect(invited()).toEqual([{ topic: 'new', inviteInfoList: [{ mb_id: '3' }] }]);
});

test('a neighbour is known in the chat by their post alone, without a picture', async () => {
  const body = {
    topic: 'new',
    advertiserId: 3,
    name: '정자동 이웃',
    nick: '정자동 이웃',
    namedByPost: 1,
    isNeighbour: 1,
  };
  answers = { createChatInquiry: { status: 200, body } };
  await createChatInquiry(1);
  const room = readAtom(chatRoomListState)?.new;
  expect(room).toMatchObject({ roomPhoto: null, roomName: '정자동 이웃' });
  expect(room?.memberListObj[3]).toMatchObject({ mb_photo: null, namedByPost: true });
});

test('a chat that only the server knows opens with its members, or not at all', async () => {
  answers = { createChatInquiry: { status: 404, body: { topic: 'old' } } };
  expect(await createChatInquiry(1)).toEqual({ refusal: '일시적인 오류가 발생했습니다. 잠시 후 다시 시도해 주세요.' });
  answers.loadChatRoom = { status: 200, body: { chatRoomInfoObj: { old: SHOP } } };
  expect(await createChatInquiry(1)).toEqual({ topic: 'old' });
  expect(readAtom(chatRoomListState)?.old?.memberListObj).toMatchObject(SHOP.memberListObj);

  const known = readAtom(chatRoomListState);
  expect(await createChatInquiry(1)).toEqual({ topic: 'old' });
  expect([readAtom(chatRoomListState), invited()]).toEqual([known, []]);
});
