import { arrivalVoiceSummary, createMerchantArrivalInbox, type MerchantArrivalEvent, openInbox } from './arrivalInbox';

const order: MerchantArrivalEvent = {
  ownerVerified: true,
  committed: true,
  ownerId: 42,
  eventId: 'A17',
  type: 'order',
  channel: 'kiosk',
};

test('an arrival is announced once, also after it was read and after a restart', () => {
  const inbox = createMerchantArrivalInbox('42');
  expect(inbox.ingest(order)).toMatchObject({ key: 'order:A17', label: '주문 왔어요' });
  expect(inbox.ingest(order)).toBeNull();
  inbox.acknowledge('order:A17');
  expect(inbox.list()).toEqual([]);

  const stored = JSON.parse(JSON.stringify({ seen: inbox.seen(), unread: inbox.list() }));
  expect(openInbox('42', stored).ingest(order)).toBeNull();
});

test.each([
  [{ replay: true }],
  [{ committed: undefined }],
  [{ ownerVerified: 'true' }],
  [{ ownerId: 7 }],
  [{ type: 'delivery' }],
  [{ channel: 'fax' }],
  [{ channel: 'toString' }],
  [{ eventId: undefined }],
  [{ eventId: 'A 17' }],
  [{ eventId: 'A'.repeat(129) }],
])('an arrival with %j is ignored', (change) => {
  const inbox = createMerchantArrivalInbox('42');
  expect(inbox.ingest({ ...order, ...change } as MerchantArrivalEvent)).toBeNull();
  expect(inbox.seen()).toEqual([]);
});

test('nobody has arrivals while nobody is logged in', () => {
  expect(createMerchantArrivalInbox('').ingest({ ...order, ownerId: '' })).toBeNull();
});

test('of more than a thousand arrivals the oldest is forgotten, and still stands there once', () => {
  const inbox = createMerchantArrivalInbox('42');
  for (let id = 0; id <= 1000; id += 1) inbox.ingest({ ...order, eventId: id });
  expect(inbox.seen()).toHaveLength(1000);
  expect(inbox.ingest({ ...order, eventId: 1 })).toBeNull();
  expect(inbox.ingest({ ...order, eventId: 0 })).not.toBeNull();
  expect(inbox.list()).toHaveLength(1001);
});

test('what is stored is believed only as far as it fits', () => {
  expect(openInbox('42', ['order:A17', 5]).seen()).toEqual(['order:A17']);
  expect(openInbox('42', 'nonsense').list()).toEqual([]);
  const good = { key: 'reservation:9', eventId: '9', type: 'reservation', channel: 'sms', label: '바뀐 글' };
  const unread = [null, good, { ...good, key: 'order:9' }];
  expect(openInbox('42', { seen: [], unread }).list()).toEqual([{ ...good, label: '예약 왔어요' }]);
});

test.each([
  [0, 0, ''],
  [1, 0, '주문 왔어요.'],
  [0, 1, '예약 왔어요.'],
  [3, 1, '새 주문 3건이 왔어요. 예약 왔어요.'],
])('%i orders and %i reservations are announced as "%s"', (orders, reservations, sentence) => {
  const inbox = createMerchantArrivalInbox('42');
  for (let id = 0; id < orders; id += 1) inbox.ingest({ ...order, eventId: id });
  for (let id = 0; id < reservations; id += 1) inbox.ingest({ ...order, eventId: id, type: 'reservation' });
  expect(arrivalVoiceSummary(inbox.list())).toBe(sentence);
});
