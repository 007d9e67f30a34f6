import { earliestEnd, editedPeriodRefusal, startOn } from './periodRules';

test('a period never ends before it begins', () => {
  expect(startOn('2027-03-05', { start: '2027-03-01', end: '2027-03-04' }).end).toBe('');
  expect(startOn('2027-03-04', { start: '2027-03-01', end: '2027-03-04' }).end).toBe('2027-03-04');
  expect(editedPeriodRefusal({ start: '2027-03-04', end: '' })).toBe('이벤트 종료일시를 입력해주세요.');
  expect(editedPeriodRefusal({ start: '2027-03-05', end: '2027-03-04' })).toBe(
    '종료일시는 시작일시 이후로 입력해주세요.',
  );
  expect(editedPeriodRefusal({ start: '2027-03-04', end: '2027-03-04' })).toBe('');
  expect(earliestEnd('2027-01-01', '2027-03-01')).toBe('2027-03-01');
});
