import { render, screen } from '@testing-library/react';
import { readEvent } from '@/event/eventRecord';
import { HoursSection } from './VisitSections';

jest.mock('@/location/map/StaticMap', () => ({ StaticMap: () => null }));

test.each([
  ['nobody has said a word of', {}, []],
  ['is closed', { isHolidayWeekend: false }, ['휴무']],
  ['is open', { isHolidayWeekend: true }, ['24시간 영업']],
])('customers of a shop that is open all day read nothing untrue of a weekend that %s', (_what, weekend, told) => {
  render(<HoursSection event={readEvent({ isAllday: true, openHour: '00:00', closeHour: '00:00', ...weekend })} />);
  expect(screen.getByText('평일').nextSibling?.textContent).toBe('24시간 영업');
  expect(screen.queryAllByText('주말/공휴일').map((day) => day.nextSibling?.textContent)).toEqual(told);
});

test('a neighbour says when they meet, and is no business that is open or closed', () => {
  const neighbour = { businessName: '정자동 이웃', adress: '경기 성남시 분당구 정자동' };
  const weekend = { isHolidayWeekend: true, weekendOpenHour: '10:00', weekendCloseHour: '12:00' };
  const { container, rerender } = render(<HoursSection event={readEvent({ ...neighbour, ...weekend })} />);
  expect(container.textContent).toMatch(/시간주말\/공휴일10:00 ~ 12:00$/);
  expect(container.textContent).not.toMatch(/영업|휴무/);
  rerender(<HoursSection event={readEvent(neighbour)} />);
  expect(container.textContent).toBe('');
});
