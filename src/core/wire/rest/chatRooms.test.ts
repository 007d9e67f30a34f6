/*
 * Pairs statuses and raw bodies of the chat room calls with the outcome that each should lead to.
 * Many rows vary one body's shape, since rooms, topics and members may come in different places or
 * not at all.
 */
import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

/**
 * What ROOM must read as when it is listed under the topic "pair"; a change to one needs the same
 * change to the other.
 */
const PAIR = { pair: { memberListObj: {}, roomType: 'private' } };
/**
 * Kept as JSON text because it is spliced into the bodies below.
 */
const ROOM = '{"memberListObj":{},"roomType":"private"}';

// An empty body for loadChatRoom must stay 'unknown': read as no rooms, it would make kept ones be
// forgotten. Where a 404 names no topic, the first key of its rooms serves, here "pair".
exampleAnswers({
  loadChatRoom: [
    [200, '{}', {}],
    [200, '{"chatRoomInfoObj":[]}', {}],
    [200, `{"chatRoomInfoObj":{"pair":${ROOM}}}`, PAIR],
    [200, '', 'unknown'],
    [404, '', 'refused'],
  ],
  createChatRoom: [
    [
      200,
      '{"topic":"new","chatRoomInfo":[{"mb_id":1},{"mb_id":2}]}',
      { topic: 'new', members: [{ mb_id: 1 }, { mb_id: 2 }], rooms: {} },
    ],
    [200, '{}', 'unknown'],
    // The room that these members share already.
    [404, '{"topic":"pair","chatRoomInfo":{}}', { topic: 'pair', members: [], rooms: {} }],
    [404, `{"topic":"pair","chatRoomInfo":{"pair":${ROOM}}}`, { topic: 'pair', members: [], rooms: PAIR }],
    [404, `{"chatRoomInfo":{"pair":${ROOM}}}`, { topic: 'pair', members: [], rooms: PAIR }],
    [404, '{"ok":false,"topic":"pair"}', { topic: 'pair', members: [], rooms: {} }],
    [404, '{"ok":false,"message":"친구를 찾을 수 없습니다."}', 'refused'],
    [404, 'Cannot POST /createChatRoom', 'unknown'],
    [400, '{"message":"친구와만 대화할 수 있습니다."}', 'refused'],
  ],
  createOwnChatRoom: [
    [200, '{"chatRoomInfo":{"topic":"own"}}', { topic: 'own', createdAt: '' }],
    [200, '{"chatRoomInfo":[{"topic":"own","createdAt":"2027-01-01"}]}', { topic: 'own', createdAt: '2027-01-01' }],
    [200, '{"topic":"own"}', { topic: 'own', createdAt: '' }],
    [200, '{}', 'unknown'],
  ],
  exitChatRoom: BY_STATUS,
  inviteFriend: [
    [200, '{"invitedUserInfoList":[{"mb_id":2},{"mb_id":"3"}]}', ['2', '3']],
    [200, '{}', []],
    [403, '{}', 'refused'],
  ],
  uploadInChatImage: [
    [200, '{"key":"a1"}', 'a1'],
    [200, '{}', 'unknown'],
    [413, '', 'refused'],
  ],
  uploadInChatVideo: [[200, '{"key":"a1"}', 'a1']],
  loadNonefriend: [
    [200, '{"nonefriendInfo":{"mb_id":2}}', { mb_id: 2, mb_nick: '' }],
    [200, '{}', 'unknown'],
  ],
});
