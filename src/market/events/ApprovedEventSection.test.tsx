/*
 * Covers what the event section shows when loading fails: no hearts of an earlier member, a retry
 * instead of an empty result, and a reload of its own once the network is back. Each test prepares
 * the shared store and scripts the answers of the mocked loader before it renders, since the
 * section asks for events as soon as it is mounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { refreshMarketLists } from '@/core/atoms/browsing';
import { forgetMember, writeAtom } from '@/core/atoms/store';
import { rewardMarketEventListState } from '@/event/eventLists';
import { readEvent } from '@/event/eventRecord';
import { loadLiveEvents } from '@/event/liveEvents';
import { moveOutOfReach } from '@/platform/network.memory';
import { ApprovedEventSection } from './ApprovedEventSection';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// An empty object will do, since the navigation is used only when a card is pressed, and no test
// here presses one.
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));
jest.mock('@/event/liveEvents', () => ({ loadLiveEvents: jest.fn() }));

test('who logs in after another member sees none of their hearts, also when the own list fails', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const marked = readEvent({ rm_id: 7, rm_title: '소금빵 반값', isFavor: true });
  writeAtom(rewardMarketEventListState, [marked]);
  // Forgetting must clear the marked event itself, because the failed load brings no list to
  // replace it.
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
  // The seeded event is filtered out, so the failure shows. The second call brings the same event,
  // and only then is the region reported as empty.
  jest.mocked(loadLiveEvents).mockRejectedValueOnce(new Error('offline')).mockResolvedValue([elsewhere]);
  render(<ApprovedEventSection filterRows={({ adress }) => adress !== '부산'} />);
  fireEvent.click(await screen.findByLabelText('이벤트 다시 불러오기'));
  await screen.findByText('선택한 지역에서 확인된 이벤트가 없습니다');
});

test('what could not be loaded offline comes by itself once the connection is back', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Events left in the store would be shown as cards and hide the error message that this test
  // waits for.
  forgetMember();
  refreshMarketLists();
  moveOutOfReach(true);
  jest
    .mocked(loadLiveEvents)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue([readEvent({ rm_id: 7, rm_title: '소금빵 반값' })]);
  render(<ApprovedEventSection />);
  await screen.findByText('연결이 복구되면 참여 가능한 이벤트를 다시 보여드릴게요.');
  act(() => moveOutOfReach(false));
  await screen.findByText('소금빵 반값');
});
