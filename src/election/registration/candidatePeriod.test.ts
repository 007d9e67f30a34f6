/*
 * Checks the messages for both dates against a fixed today, whatever day the tests run.
 */
import { endFault, startFault } from './candidatePeriod';

const TODAY = '2026-10-02';

// An unreadable start leaves the end unfaulted; 2026-02-30 fails as a date before order is
// compared.
test.each([
  ['2026-1', '2026-10-05', 'YYYY-MM-DD 형식의 실제 날짜를 입력해 주세요.', ''],
  ['2026-10-01', '2026-10-05', '오늘 이후 날짜를 선택해 주세요.', ''],
  ['2026-10-10', '2026-10-05', '', '종료일은 시작일 이후여야 합니다.'],
  ['2026-10-10', '2026-02-30', '', 'YYYY-MM-DD 형식의 실제 날짜를 입력해 주세요.'],
  [TODAY, TODAY, '', ''],
])('from %s to %s: "%s", "%s"', (start, end, atStart, atEnd) =>
  expect([startFault(start, TODAY), endFault(start, end)]).toEqual([atStart, atEnd]),
);
