/*
 * Checks the rules of `operations` on small records built by `record`, which is a pending order
 * unless told otherwise. The first tests cover sorting, filtering, the steps of each type and the
 * text of due times. The last one feeds `readOperations` and `changeStatus` answers that lack a
 * piece of proof and expects them to be rejected.
 */
import {
  changeStatus,
  dueText,
  filterOperations,
  type MerchantOperationRecord,
  nextOperationAction,
  readOperations,
} from './operations';

const record = (id: string, more: Partial<MerchantOperationRecord> = {}): MerchantOperationRecord => ({
  id,
  type: 'order',
  status: 'pending',
  ...more,
});

const ids = (records: MerchantOperationRecord[]) => records.map(({ id }) => id);

test('what is due first stands first, and what has no readable time last', () => {
  const records = [
    record('lost'),
    record('b', { scheduledAt: '2027-03-01T12:00:00+09:00' }),
    record('broken', { scheduledAt: 'soon', createdAt: 0 }),
    record('a', { scheduledAt: Date.parse('2027-03-01T03:00:00Z') }),
    record('first', { createdAt: '2027-03-01T09:00:00+09:00' }),
  ];
  // `first` is due at 00:00 UTC. `a` and `b` are both due at 03:00 UTC, so their ids decide, as
  // they do for the two without a readable time. `broken` doesn't fall back on `createdAt`,
  // because the text `soon` is present, though unreadable.
  expect(ids(filterOperations(records, { type: 'order' }))).toEqual(['first', 'a', 'b', 'broken', 'lost']);
  // Sorting works on the filtered copy, so the caller's array keeps its order.
  expect(records[0]?.id).toBe('lost');
});

test('the list holds the chosen type, the chosen statuses and the numbers searched for', () => {
  const records = [
    record('ab7'),
    record('2', { reference: 'XAB-12', status: 'ready' }),
    record('3', { reference: 'C', status: 'completed' }),
    record('4', { status: 'cancelled' }),
    record('5', { type: 'delivery' }),
  ];
  const list = (filter?: string, query?: string) => ids(filterOperations(records, { type: 'order', filter, query }));
  // Without a filter only records under way are listed. None has a time, so they stand by id, not
  // by reference.
  expect(list()).toEqual(['2', 'ab7']);
  expect(list('pending')).toEqual(['ab7']);
  // A blank query is trimmed to an empty text, which every number contains.
  expect(list('all', '  ')).toEqual(['2', '3', '4', 'ab7']);
  // `ab` is found in the reference XAB-12 and, where there is no reference, in the id `ab7`.
  expect(list('all', ' aB')).toEqual(['2', 'ab7']);
});

test.each([
  ['order', '접수 확인 준비 시작 준비 완료 수령 완료'],
  ['reservation', '예약 확정 방문 준비 방문 대기 방문 완료'],
  ['delivery', '접수 확인 준비 시작 준비 완료 배달 출발 배달 완료'],
] as const)('a merchant takes every %s step by step to its end', (type, labels) => {
  const steps: string[] = [];
  let status = 'pending';
  // Follows each action's status into the next lookup until there is no action left.
  for (let next = nextOperationAction(record('1', { type, status })); next; ) {
    steps.push(next.label);
    status = next.status;
    next = nextOperationAction(record('1', { type, status }));
  }
  expect(steps.join(' ')).toBe(labels);
  expect(status).toBe('completed');
});

test('an order is never on its way, and what was cancelled stays cancelled', () => {
  // Only the delivery table has a step from `dispatched`.
  expect(nextOperationAction(record('1', { status: 'dispatched' }))).toBeNull();
  expect(nextOperationAction(record('1', { type: 'delivery', status: 'cancelled' }))).toBeNull();
});

test('times are told in Korea, wherever the phone is', () => {
  // Seoul is nine hours ahead of UTC, so 15:05 falls on the next day at 00:05.
  expect(dueText(record('1', { scheduledAt: '2027-03-01T15:05:00Z' }))).toBe('03. 02. 00:05');
  expect(dueText(record('1', { scheduledAt: 'soon' }))).toBe('시각 확인 필요');
});

test('an answer counts only when the server vouches for it', async () => {
  const records = [record('1')];
  await expect(readOperations(() => ({ ownerVerified: true, records }))).resolves.toBe(records);
  await expect(readOperations(() => ({ records }))).rejects.toThrow('OWNER_READ_REQUIRED');
  // A verified answer without records is rejected too, not read as an empty list.
  await expect(readOperations(async () => ({ ownerVerified: true }))).rejects.toThrow('OWNER_READ_REQUIRED');

  const before = record('1', { version: 3 });
  const update = jest.fn();
  const change = (answer: object) => changeStatus(update.mockResolvedValueOnce(answer), before, 'accepted');
  const proof = { ownerVerified: true, readbackVerified: true };
  const after = record('1', { status: 'accepted' });
  await expect(change({ ...proof, record: after })).resolves.toBe(after);
  expect(update).toHaveBeenCalledWith({ id: '1', expectedVersion: 3, nextStatus: 'accepted' });
  // In turn: the status hasn't changed, the readback isn't confirmed, the record is missing.
  for (const answer of [{ ...proof, record: before }, { ownerVerified: true, record: after }, proof]) {
    await expect(change(answer)).rejects.toThrow('READBACK_REQUIRED');
  }
});
