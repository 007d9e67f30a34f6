/*
 * Pins down how picking, searching and taking out work on plain values, without a screen or
 * server.
 */
import { addInviteList, cancelInviteList, NOBODY_PICKED, searchFriends } from './friendPicks';

const [ann, bob, cho] = [
  { mb_id: 1, mb_nick: 'Ann' },
  { mb_id: 2, mb_nick: 'Bob' },
  { mb_id: 3, mb_nick: '초롱' },
];
/**
 * The empty nickname must not turn up in a search for 'B'.
 */
const friends = [ann, bob, cho, { mb_id: 4, mb_nick: '' }];

test('friends are picked in order, each once', () => {
  const all = [cho, ann, bob].reduce(addInviteList, NOBODY_PICKED);
  expect(all.picked).toEqual([cho, ann, bob]);
  // Adding Ann a second time takes her out and keeps the others' order.
  expect(addInviteList(all, ann).picked).toEqual([cho, bob]);
});

test('a pick among the results ends the search, and so does taking out somebody who is not among them', () => {
  const found = searchFriends(addInviteList(NOBODY_PICKED, cho), friends, 'B');
  expect(found.results).toEqual([bob]);
  // Upper and lower case differ, so 'bo' misses 'Bob'.
  expect(searchFriends(NOBODY_PICKED, friends, 'bo').results).toEqual([]);
  expect(addInviteList(found, bob)).toEqual({ picked: [cho, bob], query: '', results: [] });
  expect(cancelInviteList(found, cho)).toEqual({ picked: [], query: 'B', results: [] });
});
