import { render, screen } from '@testing-library/react';
import { readEvent } from '@/event/eventRecord';
import { TitleSection } from './EventSections';

const NEWS = {
  rm_state: 'run',
  title: '자전거 팝니다',
  businessName: '최노을',
  rm_type: 'public',
  isExceptProduct: true,
};
const SHOP = { ...NEWS, rm_type: 'commercial', isExceptProduct: false };

test.each([
  ['a neighbour who sells a bicycle', { ...NEWS, communityType: 'trade' }, []],
  ['a neighbour who looks for work', { ...NEWS, communityType: 'seeking' }, []],
  ['news for everybody', { ...NEWS, communityType: 'notice' }, ['공익']],
  ['a company', { ...NEWS, communityType: 'company' }, ['심사 완료']],
  ['a shop', SHOP, ['상업', '심사 완료']],
  ['a shop that nobody has checked yet', { ...SHOP, rm_state: 'judge' }, ['상업']],
  ['a candidate', { ...NEWS, rm_type: 'campaign', election_mode: true }, ['캠페인']],
])('the page of %s claims only what is true of them', (_who, event, marks) => {
  render(<TitleSection event={readEvent(event)} rmId={7} />);
  expect(screen.queryAllByText(/^(공익|상업|캠페인|심사 완료)$/).map((mark) => mark.textContent)).toEqual(marks);
});
