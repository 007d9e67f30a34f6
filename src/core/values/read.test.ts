import { numberOf, readFlag, readNumber, readRows, readText } from './read';

test('the first field that holds something counts, and 0 is something', () => {
  const row = {
    rm_title: '  ',
    title: ' 봄맞이 ',
    participants: 0,
    views: 7,
    isFavor: 'Y',
    eventList: [{ id: 1 }, null, 3],
  };
  expect(readText(row, 'rm_title', 'title')).toBe('봄맞이');
  expect(readNumber(row, 'participantCount', 'participants', 'views')).toBe(0);
  expect(readFlag(row, 'isFavor')).toBe(true);
  expect(readRows(row, 'items', 'eventList')).toEqual([{ id: 1 }]);
});

test('a field by which no event is told doesn’t compile, also among others', () => {
  // @ts-expect-error
  expect(readText({ rm_title: '봄맞이' }, 'rm_titel', 'title')).toBe('');
});

test.each([null, undefined, 'Bad Gateway', [], 502])('an answer that is no record (%j) holds nothing', (answer) => {
  expect([readText(answer, 'a'), readNumber(answer, 'a'), readFlag(answer, 'a'), readRows(answer, 'a')]).toEqual([
    '',
    null,
    false,
    [],
  ]);
});

test.each([
  ['1,234', 1234],
  [' -3.5 ', -3.5],
  ['1,2345', null],
  ['N/A', null],
  ['', null],
  [Number.NaN, null],
  [true, null],
])('%j as a number is %j', (value, number) => expect(numberOf(value)).toBe(number));
