import { advertiserRewardStatusTickState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { loadRecentRewardStatus, loadRewardStatus } from './loadRewardStatus';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
const ask = APIfetch as jest.Mock;

test('the market takes what the start was told; after a failure, a purchase and for another member it asks', async () => {
  writeAtom(tokenState, 'token');
  writeAtom(idState, 7);
  const calls = async () => {
    ask.mockResolvedValue({ status: 200, data: { ok: true, registered: true, adBalance: 400 } });
    await loadRecentRewardStatus();
    return ask.mock.calls.length;
  };
  ask.mockResolvedValue({ status: 500, data: null });
  await loadRewardStatus();
  expect([await calls(), await calls()]).toEqual([2, 2]);
  writeAtom(advertiserRewardStatusTickState, (tick) => tick + 1);
  expect(await calls()).toBe(3);
  writeAtom(idState, 8);
  expect(await calls()).toBe(4);
});
