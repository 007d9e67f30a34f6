import { extractEventList, extractFavorEventIdList, extractList } from './lists';

const rows = [{ id: 1 }];
const others = [{ id: 2 }];

test.each<[string, unknown, string[] | undefined, unknown]>([
  ['the body itself', rows, ['pointLog'], rows],
  ['the key that is asked for', { data: others, pointLog: rows }, ['', 'pointLog'], rows],
  ['else the usual keys', { data: rows, pointLog: others }, [], rows],
  ['never a record or a number', { result: { id: 3 }, data: 4, list: rows }, undefined, rows],
  ['an empty list as well', { result: [], list: [] }, undefined, []],
  ['nothing of an error page', '<html>', undefined, null],
  ['nothing of no body', null, undefined, null],
])('the rows are %s', (_rule, body, keys, expected) => expect(extractList(body, keys)).toEqual(expected));

test('events come under their own keys first', () => {
  expect(extractEventList({ eventList: others, items: rows })).toBe(rows);
  expect(extractFavorEventIdList({ favorEventIDList: {}, favorEventIdList: [7] })).toEqual([7]);
  expect([{}, { favorEventIDList: null }, null].map(extractFavorEventIdList)).toEqual([null, null, null]);
});
