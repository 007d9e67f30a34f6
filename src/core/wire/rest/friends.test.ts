import { BY_STATUS, exampleAnswers } from '../exampleAnswers';

const BADA = { mb_id: 2, mb_nick: '바다' };
const NO_LISTS = { friends: null, favourites: null, blocked: null, candidates: null, areSaved: false };

exampleAnswers({
  loadFriendList: [
    [200, '{"friendList":[]}', { ...NO_LISTS, friends: [] }],
    [200, '{"friendList":[{"mb_id":2,"mb_nick":"바다"},null],"saved":true}', { ...NO_LISTS, friends: [BADA] }],
    [200, '{"saved":true,"revision":"3"}', { ...NO_LISTS, areSaved: true }],
    [500, '{}', 'unknown'],
  ],
  syncFriend: [
    [
      200,
      '{"friendList":[],"candidateList":[{"mb_id":2}]}',
      { ...NO_LISTS, friends: [], candidates: [{ mb_id: 2, mb_nick: '' }] },
    ],
    [403, '{}', 'refused'],
  ],
  'friends/connect': BY_STATUS,
  searchFriendPhone: [
    [200, '{"friendDatum":{"mb_id":2,"mb_nick":"바다"}}', BADA],
    [200, '{"message":"없는 회원입니다."}', 'done'],
    [404, '{"message":"없는 회원입니다."}', 'refused'],
  ],
  searchFriendEmail: [[200, '{"friendDatum":null}', 'done']],
  addFriend: [
    [200, '', 'done'],
    [200, '{"addedFriend":{"mb_id":2,"mb_nick":"바다"}}', BADA],
    [409, '{}', 'refused'],
  ],
  makeBan: BY_STATUS,
  cancelBan: BY_STATUS,
  deleteBan: BY_STATUS,
  favoriteFriend: BY_STATUS,
  cancelFavoriteFriend: BY_STATUS,
});
