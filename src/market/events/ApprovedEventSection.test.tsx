import { fireEvent, render, screen } from '@testing-library/react';
import { forgetMember, writeAtom } from '@/core/atoms/store';
import { rewardMarketEventListState } from '@/event/eventLists';
import { readEvent } from '@/event/eventRecord';
import { loadLiveEvents } from '@/event/liveEvents';
import { ApprovedEventSection } from './ApprovedEventSection';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.mock('@/event/liveEvents', () => ({ loadLiveEvents: jest.fn() }));

test('who logs in after another member sees none of their hearts, also when the own list fails', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const marked = readEvent({ rm_id: 7, rm_title: '소금빵 반값', isFavor: true });
  writeAtom(rewardMarketEventListState, [marked]);
  jest.mocked(loadLiveEvents).mockRejectedValueOnce(new Error('offline'));
  forgetMember();
  render(<ApprovedEventSection />);
  await screen.findByLabelText('이벤트 다시 불러오기');
  expect(screen.queryByLabelText('관심 이벤트 해제')).toBeNull();
});

test('a failed load is no empty town: it can be tried again', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const elsewhere = readEvent({ rm_id: 7, rm_title: '소금빵 반값', ad_adress: '부산' });
  writeAtom(rewardMarketEventListState, [elsewhere]);
  jest.mocked(loadLiveEvents).mockRejectedValueOnce(new Error('offline')).mockResolvedValue([elsewhere]);
  render(<ApprovedEventSection filterRows={({ adress }) => adress !== '부산'} />);
  fireEvent.click(await screen.findByLabelText('이벤트 다시 불러오기'));
  await screen.findByText('선택한 지역에서 확인된 이벤트가 없습니다');
});
