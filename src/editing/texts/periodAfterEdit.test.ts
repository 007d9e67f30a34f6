/*
 * Checks that shortening an event reports only texts whose promised days no longer fit.
 */
import { findFormerDays } from './periodAfterEdit';

/**
 * Six months is the length of a free repair service, not of the offer, so it must never be
 * reported.
 */
const MONTH = {
  ...{ title: '소금빵 10% 할인', copywrite: '6개월 동안 무료로 고쳐 드려요.', introduce: '한 달 동안 10% 할인합니다.' },
  ...{ startDate: '2027-01-06', endDate: '2027-02-05' },
};

test('a text that promises a month is read again once the event ends after a week', () => {
  const week = { ...MONTH, endDate: '2027-01-12' };
  expect(findFormerDays(MONTH, week)).toEqual([{ field: 'introduce', words: '한 달 동안' }]);
  expect(findFormerDays(MONTH, { ...week, introduce: '7일 동안 10% 할인합니다.' })).toEqual([]);
  expect(findFormerDays(week, { ...week, title: '소금빵' })).toEqual([]);
});
