import { addInviteList, cancelInviteList, searchFriends, startPicking } from './invitePicks';

const [ann, bob, cho] = ['Ann', 'Bob', '초롱'].map((mb_nick, index) => ({ mb_id: index + 1, mb_nick })) as [
  { mb_id: number; mb_nick: string },
  { mb_id: number; mb_nick: string },
  { mb_id: number; mb_nick: string },
];
const member = { mb_id: 9, mb_nick: '이미' };
const picks = startPicking([ann, bob, member, cho], {
  memberListObj: { 9: member },
  roomName: '',
  roomType: 'private',
});

test('friends are picked in order, each once, and whoever is in the room already is no choice', () => {
  expect(picks.friends).toEqual([ann, bob, cho]);
  const all = [cho, ann, bob].reduce(addInviteList, picks);
  expect(all.picked).toEqual([cho, ann, bob]);
  expect(addInviteList(all, ann).picked).toEqual([cho, bob]);
});

test('a pick among the results ends the search, and so does taking out somebody who is not among them', () => {
  const found = searchFriends(addInviteList(picks, cho), 'B');
  expect(found.results).toEqual([bob]);
  expect(searchFriends(picks, 'bo').results).toEqual([]);
  expect(addInviteList(found, bob)).toMatchObject({ picked: [cho, bob], query: '', results: [] });
  expect(cancelInviteList(found, cho)).toMatchObject({ picked: [], query: 'B', results: [] });
});
