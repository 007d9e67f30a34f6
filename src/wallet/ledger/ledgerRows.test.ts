import {
  markFirstOfDay,
  newestFirst,
  paymentEntry,
  pointEntry,
  setLogPoint,
  setLogTitle,
  withdrawalEntry,
} from './ledgerRows';

const at = (rdatetime: string) => pointEntry({ rdatetime });

test('days are those of Korea: nine hours after midnight in London a day has long begun there', () => {
  const entries = ['2025-03-07T16:00:00Z', '2025-03-07T14:59:00Z', '2025-03-06T15:00:00Z', '2025-03-07T15:00:00Z'];
  expect(markFirstOfDay(entries.map(at)).map(({ firstDay }) => firstDay)).toEqual([true, true, false, true]);
});

test('credits stand newest first, whatever zone their times are written in, and undated ones last', () => {
  const times = ['?', '2025-03-07T10:00:00+09:00', '2025-03-07T02:00:00Z', '2025-03-06T23:00:00Z'];
  const order = newestFirst(times.map(at)).map((entry) => entry.at?.toISOString().slice(11, 13));
  expect(order).toEqual(['02', '01', '23', undefined]);
});

test.each([
  [{ ad_title: '떡볶이', camp_title: '캠페인', u_point: 12000, camp_point: 5 }, '떡볶이', 12000],
  [{ ad_title: null, rm: { title: '커피' }, u_point: null, camp_point: 5 }, '커피', 5],
  [{ rm: null, camp_title: '캠페인', camp_point: 0 }, '캠페인', 0],
  [{ ad_title: '' }, '', 40],
  [{}, '제목이 존재하지 않는 광고', 40],
])('a credit %j is called "%s" and brings %i', (row, title, points) => {
  expect([setLogTitle(row), setLogPoint(row)]).toEqual([title, points]);
});

test.each([
  [{ ad_title: '가입 축하', rm: null }, '적립'],
  [{ rm: { title: '소금빵 반값' } }, '이벤트 참여'],
  [{ camp_title: '커피 캠페인' }, '이벤트 참여'],
  [{ ad_title: '선물 이모티콘', ad_gb: 'CPS' }, '미르보 발신'],
])('the credit %j is told as "%s"', (row, note) => expect(pointEntry(row).note).toBe(note));

test('only a payment that waits for its deposit leads to the account', () => {
  const payment = { updatedAt: '2025-03-07T00:05:00Z', money: 50000, pay_method: '카드', imp_uid: 'imp_1' };
  const told = ['paid', 'ready', 'cancelled', 'failed'].map((status) => {
    const { amount, note, awaitedPayment } = paymentEntry({ ...payment, status });
    return [amount, note, awaitedPayment];
  });
  expect(told).toEqual([
    ['50,000원', '카드', undefined],
    ['50,000원', '카드 (입금 정보 확인)', 'imp_1'],
    ['50,000원', '카드 (취소)', undefined],
    ['50,000원', '카드 (실패)', undefined],
  ]);
});

test('a withdrawal names its account, its amount and how far it is', () => {
  const row = { acct_bank: '토스', acct_number: '1000-2000-3000', point: 1000, state: 'ok', datetime: '2025-03-07' };
  expect(withdrawalEntry(row)).toMatchObject({ title: '토스 1000-2000-3000', amount: '- 1,000P', note: '완료' });
  expect(withdrawalEntry({ ...row, state: 'constructor' }).note).toBe('');
});
