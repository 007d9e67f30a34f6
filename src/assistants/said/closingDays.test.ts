/*
 * Checks that recurring closing days get one fixed wording and a single week's closing gives an
 * empty string.
 */
import { closingDaysIn } from './closingDays';

test.each([
  ['매주 월요일은 쉬어요', '매주 월요일 휴무'],
  ['11시부터 8시까지 하고 월요일은 쉬어요', '매주 월요일 휴무'],
  ['둘째 주 화요일 휴무입니다', '둘째 주 화요일 휴무'],
  ['매달 첫째, 셋째 주 화요일은 정기휴무예요', '매달 첫째, 셋째 주 화요일 휴무'],
  ['격주 월요일에 쉬어요', '격주 월요일 휴무'],
  ['다음 주 화요일은 쉽니다', ''],
])('"%s" closes the shop: "%s"', (sentence, days) => expect(closingDaysIn(sentence)).toBe(days));
