/*
 * Checks that clock times count as naming an hour, while durations and words merely containing 시
 * don't.
 */
import { namesHour } from './namesHour';

test.each([
  ['칼국수 1000원 할인 평일 2시~5시', true],
  ['크루아상 다섯 시부터 반값', true],
  ['저녁 일곱시 이후 단팥빵 반값', true],
  ['14:00부터 라떼 반값', true],
  ['24시간 영업해요', false],
  ['한 시간 체험 만원', false],
  ['다시 찾아온 봄, 역시 소금빵', false],
])('"%s" names an hour: %s', (words, isNamed) => expect(namesHour(words)).toBe(isNamed));
