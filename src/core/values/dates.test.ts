import { formatCreatedRecordTime, newestCreatedRecords } from './createdTime';
import {
  formatCurrentDate,
  formatCurrentDateTime,
  formatEventDate,
  getCurrentDateFormatted,
  getCurrentTimeFormatted,
  getMaxDaysInMonth,
  isoToAppUseDate,
  isoToAppUseTime,
  isValidDateTime,
  parseDateTime,
  toValidDate,
  unixTimeToAppUseTime,
} from './dates';

test.each([
  ['2024-03-05', '2024-03-05T00:00:00.000Z'],
  ['2024.03.05', '2024-03-05T00:00:00.000Z'],
  ['2024. 3. 5. 09:07', '2024-03-05T00:07:00.000Z'],
  ['2024-03-05 09:07:30', '2024-03-05T00:07:30.000Z'],
  ['2024-03-05T23:30:00Z', '2024-03-05T23:30:00.000Z'],
  ['2024-03-05T09:07:00+09:00', '2024-03-05T00:07:00.000Z'],
  [1709596800, '2024-03-05T00:00:00.000Z'],
  ['1709596800000', '2024-03-05T00:00:00.000Z'],
  ['2025-02-30', undefined],
  ['2025-02-30T10:00:00Z', undefined],
  ['2025-13-01', undefined],
  ['곧 공개', undefined],
  ['', undefined],
  [null, undefined],
  [8.7e15, undefined],
])('%j is read as %s', (value, iso) => expect(toValidDate(value)?.toISOString()).toBe(iso));

test('moments are shown on a Korean clock, event days stay the same day everywhere', () => {
  expect(isoToAppUseDate('2024-03-05T23:30:00Z')).toBe('2024. 3. 6');
  expect(isoToAppUseTime('2024-03-05T23:30:00Z')).toBe('2024. 3. 6. 08:30');
  expect(isoToAppUseTime('2024-03-04T15:00:00Z')).toBe('2024. 3. 5. 00:00');
  expect(unixTimeToAppUseTime(0)).toBe('1970. 1. 1. 09:00');
  expect(formatEventDate('2025-03-01T23:30:00Z')).toBe('2025.03.01');
  const midnights = ['2025-03-01', '2025-03-01 00:00:00', '2025-02-28T15:00:00.000Z', 1740754800];
  expect(new Set(midnights.map(formatEventDate))).toEqual(new Set(['2025.03.01']));
  expect([isoToAppUseDate('?'), isoToAppUseTime(undefined), formatEventDate('')]).toEqual(['', '', '']);
});

test('today is the local day, also before nine in the morning', () => {
  jest.useFakeTimers({ now: new Date('2024-03-05T00:07:03+09:00') });
  expect(formatCurrentDate()).toBe('2024-03-05');
  expect(formatCurrentDateTime()).toBe('2024-03-05 00:07');
  expect(getCurrentDateFormatted()).toBe('20240305');
  expect(getCurrentTimeFormatted()).toBe('000703');
  jest.useRealTimers();
});

test.each([
  ['2024-02-29 10:00', true],
  ['2023-02-29 10:00', false],
  ['2024-13-01 10:00', false],
  ['2024-01-01 24:00', false],
  ['2024-01-01 10:60', false],
  ['2024-1-01 10:00', false],
  ['2024-01-01T10:00', false],
])('typed "%s": %s', (text, valid) => expect(isValidDateTime(text)).toBe(valid));

test('a typed moment is local, and fields beyond their range carry over', () => {
  expect(isoToAppUseTime(parseDateTime('2024-02-30 24:00'))).toBe('2024. 3. 2. 00:00');
  expect(parseDateTime('2024-02-30 10:00:00')).toBeNull();
});

test('leap years', () => {
  expect([2024, 2023, 1900, 2000].map((year) => getMaxDaysInMonth(year, 2))).toEqual([29, 28, 28, 29]);
});

test('records are dated on a Korean clock and come newest first', () => {
  expect(formatCreatedRecordTime({ created_at: '2025-03-07T00:05:00Z' })).toBe('2025. 03. 07. 09:05:00');
  expect(formatCreatedRecordTime({ createdAt: '' })).toBe('생성 시각 기록 없음');
  const day = '2025-03-07T00:05:00Z';
  const rows = [{ rm_id: 1 }, { rm_id: 9, createdAt: day }, { rm_id: 10, createdAt: day }, { rm_id: 2, timestamp: 1 }];
  expect(newestCreatedRecords(rows).map((row) => row.rm_id)).toEqual([10, 9, 2, 1]);
});
