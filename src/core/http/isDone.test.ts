import { parseBody } from './answer';
import { isDone, isRefused } from './isDone';

test.each([
  ['a record', '{"ok":true}', true],
  ['a record without a word on it', '{}', true],
  ['the status alone', '', true],
  ['the status in words', 'OK', true],
  ['a record that says no', '{"ok":false,"message":"잔액이 부족합니다."}', false],
  ['a Wi-Fi that wants a login', '<html>Wi-Fi</html>', false],
  ['half a record', '{"messa', false],
  ['nothing in so many words', 'null', false],
  ['a list', '[]', false],
])('%s under status 200', (_, body, isYes) => {
  expect(isDone({ status: 200, data: parseBody(body) })).toBe(isYes);
});

test.each([
  [200, '{"ok":false}', true],
  [400, '', true],
  [200, '{}', false],
  [200, '[]', false],
  [500, '{"message":"Internal Server Error"}', false],
])('%i with %s refuses what was asked: %s', (status, body, isNo) => {
  expect(isRefused({ status, data: parseBody(body) })).toBe(isNo);
});
