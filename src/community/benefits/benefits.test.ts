import { readAtom } from '@/core/atoms/store';
import { toApiResult } from '@/core/http/answer';
import { APIfetchAbort } from '@/core/http/calls';
import { readBenefitCampaign, rewardPoints } from './benefitCampaign';
import { loadViewBenefitList, participationBenefitListState, saleBenefitListState } from './benefitLists';

jest.mock('@/core/http/calls');

const answer = (pageList: unknown, status = 200) =>
  jest.mocked(APIfetchAbort).mockResolvedValueOnce(toApiResult({ status, data: { pageList } }) as never);
const load = () => loadViewBenefitList(new AbortController().signal);
const idsOf = (list: { campid: number }[]) => list.map(({ campid }) => campid);

test('the member gets four fifths of the price, rounded up', () => {
  expect([50, 63, 13].map((price) => rewardPoints(readBenefitCampaign({ price })))).toEqual([40, 51, 11]);
});

test('campaigns to buy from stand apart, the others by their price; a broken answer changes neither', async () => {
  answer([
    { campid: 1, bm: 4, price: 9 },
    { campid: 2, bm: 11, price: 5 },
    { campid: 3, bm: 1, price: 2 },
    { campid: 4, bm: 4, price: 1 },
  ]);
  await load();
  const shown = () => [participationBenefitListState, saleBenefitListState].map((list) => idsOf(readAtom(list)));
  expect(shown()).toEqual([
    [3, 2],
    [1, 4],
  ]);
  answer([{ campid: 5 }, null]);
  await expect(load()).rejects.toThrow('benefit_request_failed');
  answer([], 500);
  await expect(load()).rejects.toThrow('benefit_request_failed');
  expect(shown()[0]).toEqual([3, 2]);
});
