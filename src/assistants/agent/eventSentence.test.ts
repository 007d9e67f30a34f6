/*
 * Tables of Korean sentences pin down how a wish to go on, a yes or no, and a whole event told in
 * one sentence are read. Each row runs as a test of its own, straight on the readers, with no
 * conversation around them.
 */
import { readEventSentence, replyOf } from './eventSentence';
import { shouldAdvanceOnConfirm } from './intent';

test.each([
  [' 응 ', true],
  ['OK', true],
  ['네네', true],
  ['다음으로 가자', true],
  ['가격은 다음 주부터 1,500원이에요', false],
  ['', false],
])('"%s" asks to go on: %s', (sentence, isSo) => expect(shouldAdvanceOnConfirm(sentence)).toBe(isSo));

test.each([
  ['네네', 'yes'],
  ['맞습니다', 'yes'],
  ['아니 좋아', 'no'],
  ['아닙니다', 'no'],
  ['예약 가능해요', 'other'],
])('"%s" answers %s', (sentence, reply) => expect(replyOf(sentence)).toBe(reply));

// Object.values compares by position, so the draft's keys must keep their order: shop, title,
// price, quiz.
test.each([
  ['수원카페에서 이벤트 라떼 1+1', '', ['수원카페', '라떼 1+1', '', '']],
  ['소금빵 2,000원 퀴즈 빵의 이름은?', '정자동빵집', ['정자동빵집', '소금빵 2,000원', '2000', '빵의 이름은?']],
  ['정자동빵집에서 소금빵 반값 이벤트 등록해 줘', '', ['정자동빵집', '소금빵 반값', '', '']],
  ['소금빵 하나 사면 하나 더 이벤트 열어 줘', '정자동빵집', ['정자동빵집', '소금빵 하나 사면 하나 더', '', '']],
  ['정자동빵집에서 라떼 반값 이벤트 하고 싶어요', '', ['정자동빵집', '라떼 반값', '', '']],
  ['느티식당 점심 할인', '', ['느티식당', '점심 할인', '', '']],
])('"%s" describes an event', (sentence, knownName, expected) =>
  expect(Object.values(readEventSentence(sentence, knownName))).toEqual(expected),
);
