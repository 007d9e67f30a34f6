/*
 * Checks the order in which `findLeftBehind` returns events, and that a failed request gives null
 * while an unmoved shop gives an empty list.
 */
import { APIfetch } from '@/core/http/calls';
import { findLeftBehind } from './movedEvents';
import type { Shop } from './shopInformation';

const OLD = '정자일로 140';
/**
 * The cast is enough because only these two addresses are read.
 */
const moved = { saved: { adress: OLD }, current: { adress: '정자로 5' } } as Shop;

// Jest lifts this call above the imports, so the code under test gets the mock too.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
const answerWith = (answer: object) => (APIfetch as jest.Mock).mockResolvedValue(answer);
const list = (myEventList: object[]) => ({ ok: true, status: 200, data: { myEventList } });
const event = (title: string, rm_state: string, adress = OLD) => ({ rm_id: title, title, rm_state, adress });

test('of the events at the old door those come first that pay for visits now', async () => {
  // Both precede the running event in the reply, so only sorting can put that one first.
  const waiting = [event('반려', 'judge'), event('심사 중', 'pending')];
  answerWith(list([...waiting, event('진행 중', 'run'), event('새 매장', 'run', '정자로 5')]));
  const left = await findLeftBehind(moved);
  expect(left?.map(({ title }) => title)).toEqual(['진행 중', '반려', '심사 중']);
});

test('without a list nobody knows that there are none', async () => {
  answerWith({ ok: false, status: 500, data: null });
  await expect(findLeftBehind(moved)).resolves.toBeNull();
  await expect(findLeftBehind({ ...moved, current: moved.saved })).resolves.toEqual([]);
});
