import { API_URL } from '@/core/config/services';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { selectOnboardingApprovedMedia } from './approvedMedia';

jest.mock('@/core/config/services', () => ({ API_URL: 'http://own.example' }));

const event = (rmId: number, change: object = {}) =>
  readEvent({
    rmId,
    approvedAt: '2027-03-01T09:00:00Z',
    imageUrls: [`https://pictures.example/${rmId}.jpg`],
    ...change,
  });
const chosen = (...events: EventPageModel[]) => selectOnboardingApprovedMedia(events)?.eventId;

test('the newest approved event with a secure picture is shown, the first of equals', () => {
  expect(
    chosen(event(1), event(2), event(3, { updatedAt: '2027-04-01', imageUrls: ['http://plain.example/3.jpg'] })),
  ).toBe(1);
  // A time that can't be read makes an event old, whatever its other times say.
  expect(chosen(event(1, { mediaUpdatedAt: 'soon' }), event(2))).toBe(2);
  expect(chosen(event(0, { rmId: null }))).toBeUndefined();
});

test.each([{ election_mode: 1 }, { rm_event_kind: 'community' }, { reward_point: 0 }])(
  'who is promised points is led to no event that pays none: %j',
  (unpaid) => expect(chosen(event(1, { approvedAt: '2027-05-01', ...unpaid }), event(2))).toBe(2),
);

test('each picture is shown once, those of our own server too', () => {
  const [first, own] = ['HTTPS://pictures.example/a.jpg', `${API_URL}/uploads/b.jpg`];
  const pictures = event(1, { imageUrls: [first, 7, own], mainImageUrl: first, thumbnailUrl: '', approvedAt: '' });
  expect(selectOnboardingApprovedMedia([pictures])).toEqual({
    eventId: 1,
    title: '승인 이벤트',
    urls: [first, own],
    hasVerifiedTimestamp: false,
  });
});
