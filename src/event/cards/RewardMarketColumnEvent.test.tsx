/*
 * Checks what a press on a reward card sets off, and which price texts the card shows. Records go
 * through readEvent, so raw field names are covered too, while navigation and logging are mocked.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { logEvent } from '@/core/analytics/usage';
import { readEvent } from '../eventRecord';
import { RewardMarketColumnEvent } from './RewardMarketColumnEvent';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockPush = jest.fn();
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({ push: mockPush }) }));
jest.mock('@/core/analytics/usage', () => ({ logEvent: jest.fn() }));

const EVENT = { rm_id: 7, rm_title: '소금빵', ad_business_name: '정자동빵집', rm_origin_price: 10_000 };
beforeEach(() => jest.clearAllMocks());

test('a press opens the event and counts, and on a registration on its way it does neither', () => {
  const onPreviewPress = jest.fn();
  const { rerender } = render(<RewardMarketColumnEvent item={readEvent(EVENT)} listIndex={2} />);
  fireEvent.click(screen.getByText('소금빵'));
  expect(mockPush).toHaveBeenCalledWith(
    'EventPage',
    expect.objectContaining({ rmId: 7, rank_index: 2, preview: false }),
  );
  expect(logEvent).toHaveBeenCalledWith('home_card_click', expect.objectContaining({ card_id: 7, card_position: 2 }));

  rerender(<RewardMarketColumnEvent item={readEvent(EVENT)} isPreview onPreviewPress={onPreviewPress} />);
  fireEvent.click(screen.getByText('소금빵'));
  // The first two counts stem from the press before the rerender; the preview press adds only to
  // the third.
  expect([mockPush, jest.mocked(logEvent), onPreviewPress].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1]);
});

test.each([
  [{ rm_sale_price: 7500 }, ['25%', '7,500원', '10,000원']],
  [{ rm_sale_price: 0 }, ['무료']],
  [{ rm_sale_price: 0, rm_promotion_label: '무료' }, ['무료']],
  [{ rm_sale_price: '' }, []],
  [{ rm_sale_price: 7500, rm_is_except_product: 1 }, []],
])('%j costs %j', (fields, prices) => {
  render(<RewardMarketColumnEvent item={readEvent({ ...EVENT, ...fields })} />);
  // queryAllByText returns an empty list where getAllByText would throw, which the cases without a
  // price need. Order counts as well.
  expect(screen.queryAllByText(/원$|%$|^무료$/).map((text) => text.textContent)).toEqual(prices);
});
