import { render, screen } from '@testing-library/react';
import { readEvent } from '@/event/eventRecord';
import { HoursSection, TitleSection } from './EventSections';

jest.mock('@/location/map/StaticMap', () => ({ StaticMap: () => null }));

const NEWS = { title: '자전거 팝니다', businessName: '최노을', rm_type: 'public', isExceptProduct: true };

test.each([
  ['a neighbour who sells a bicycle', { ...NEWS, communityType: 'trade' }, []],
  ['a neighbour who looks for work', { ...NEWS, communityType: 'seeking' }, []],
  ['news for everybody', { ...NEWS, communityType: 'notice' }, ['공익']],
  ['a company', { ...NEWS, communityType: 'company' }, ['인증업체']],
  ['a shop', { ...NEWS, rm_type: 'commercial', isExceptProduct: false }, ['상업', '인증업체']],
  ['a candidate', { ...NEWS, rm_type: 'campaign', election_mode: true }, ['캠페인']],
])('the page of %s claims only what is true of them', (_who, event, marks) => {
  render(<TitleSection event={readEvent(event)} rmId={7} />);
  expect(screen.queryAllByText(/^(공익|상업|캠페인|인증업체)$/).map((mark) => mark.textContent)).toEqual(marks);
});

test.each([
  ['nobody has said a word of', {}, []],
  ['is closed', { isHolidayWeekend: false }, ['휴무']],
  ['is open', { isHolidayWeekend: true }, ['24시간 영업']],
])('customers of a shop that is open all day read nothing untrue of a weekend that %s', (_what, weekend, told) => {
  render(<HoursSection event={readEvent({ isAllday: true, openHour: '00:00', closeHour: '00:00', ...weekend })} />);
  expect(screen.getByText('평일').nextSibling?.textContent).toBe('24시간 영업');
  expect(screen.queryAllByText('주말/공휴일').map((day) => day.nextSibling?.textContent)).toEqual(told);
});
