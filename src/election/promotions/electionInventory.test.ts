/*
 * Runs the loading of promotions against a mocked HTTP module, with the real filtering, sorting
 * and atoms behind it. Each test queues answers, loads pages and reads the resulting ids from the
 * shared list. The atoms are shared, so each test opens with another race or region than the one
 * before, which empties the list.
 */
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { electionPromoEventListState } from '@/event/eventLists';
import { resolveRegionScope } from '@/location/regionScope';
import { loadCategoryInventory, loadNextInventoryPage } from './electionInventory';

jest.mock('@/core/http/calls');

/**
 * Each answer serves one call, so answers must be queued in the order of the requests.
 */
const answer = (data: object) => jest.mocked(APIfetch).mockResolvedValueOnce({ ok: true, status: 200, data } as never);
const ids = () => readAtom(electionPromoEventListState).map(({ rm_id }) => rm_id);
const here = resolveRegionScope({
  address: '경기도 용인시 수지구 풍덕천동',
  coordinate: { latitude: 37.3, longitude: 127.1 },
});
const country = resolveRegionScope({ mode: 'nationwide', address: '전국' });

const row = (rm_id: number, meta: object = {}) => ({
  rm_id,
  election_meta: JSON.stringify({ sgTypecode: 4, sdName: '경기도', sggName: '용인시', ...meta }),
});

test('around a town stand its candidates, and those who paid for the whole country', async () => {
  const away = { sdName: '부산광역시', sggName: '해운대구' };
  const paid = { ...away, locationShowRange: 'NATIONWIDE', paymentStatus: 'package_purchased' };
  answer({
    items: [
      row(1),
      row(2, away),
      row(3, paid),
      row(4, { ...paid, exposureEnabled: false }),
      row(5, { sgTypecode: 2 }),
      row(6, { candidateStatusName: '등록무효' }),
      row(7, { inventoryHidden: true }),
      row(8, { sdName: undefined, sggName: '', region: '경기도 용인시' }),
      row(9, { sdName: undefined, sggName: '', region: '부산 해운대구' }),
    ],
  });
  await loadCategoryInventory({ category: 'municipalMayor', scope: await here });
  // Newest first gives 8, 3, 1. Then 8 and 1 move ahead because they are in the member's own city,
  // while 3 is there only because it was paid for nationwide.
  expect(ids()).toEqual([8, 1, 3]);
  expect(jest.mocked(APIfetch).mock.calls[0]?.[1]).toMatchObject({
    mode: 'local',
    sgTypecodes: [4],
    sggName: '용인시',
  });
});

test('pages follow each other without doubles, as long as the race has more', async () => {
  const query = { category: 'nationalAssembly', scope: await country };
  const assembly = { sgTypecode: 2 };
  // A nationwide page asks for 50 and this race counts 60, so a second page is due. The 900 covers
  // all races and is ignored here.
  answer({ items: [row(9, assembly), row(8, assembly)], totalCount: 900, categoryCounts: { nationalAssembly: 60 } });
  await loadCategoryInventory(query);
  answer({ items: [row(8, assembly), row(7, assembly)], categoryCounts: { nationalAssembly: 60 } });
  await loadNextInventoryPage(query);
  expect(ids()).toEqual([9, 8, 7]);
  const { length } = jest.mocked(APIfetch).mock.calls;
  // Two pages reach 100, past the 60, so nothing is asked; the next line repeats a known question
  // with the same nonce and returns early too.
  await loadNextInventoryPage(query);
  await loadCategoryInventory(query);
  expect(jest.mocked(APIfetch).mock.calls).toHaveLength(length);

  answer({ items: [row(10, assembly), row(9, assembly)] });
  await loadCategoryInventory({ ...query, nonce: 1 });
  expect(ids()).toEqual([10, 9]);
});

test('a page that fails takes nothing away; another region starts over', async () => {
  const query = { category: 'all', scope: await country };
  answer({ items: [row(1)], hasMore: true });
  await loadCategoryInventory(query);
  jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline'));
  await loadNextInventoryPage(query);
  expect(ids()).toEqual([1]);
  // A new region empties the list before the request, so this failure leaves no rows.
  jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline'));
  await loadCategoryInventory({ category: 'all', scope: await here });
  expect(ids()).toEqual([]);
});
