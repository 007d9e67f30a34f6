/*
 * Runs a choice of region through the real atoms and an in-memory store, with only the network
 * replaced by a stub. The tests compare what was sent, browsed, stored and told, both when a
 * choice succeeds and when it must leave everything as it was. The shared state is put back before
 * each test.
 */
import { advertiserAdressState } from '@/core/atoms/advertiser';
import {
  homeTabSwitchRequestState,
  rewardMarketDiscoveryFilterState,
  rewardMarketListRefreshNonceState,
} from '@/core/atoms/browsing';
import { tokenState } from '@/core/atoms/session';
import { readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { entries } from '@/platform/keyValue.memory';
import { advertiserSidoState, advertiserSigunguState } from './advertiserRegion';
import { applyEventAddRegionSelection, applyRewardMarketRegionSelection } from './applyRegion';
import { browseRegion, loadBrowsedRegion, NOWHERE, readBrowsedRegion } from './browsedRegion';
import { loadRecentRegions, resolveNationwideSelection, resolveTownSelection } from './regionChoice';

const JEONGJA = { latitude: 37.3661, longitude: 127.1086 };
const jeongja = resolveTownSelection({ address: '경기도 성남시 분당구 정자동', coordinate: JEONGJA });
const seoul = resolveNationwideSelection('서울');

/**
 * The stub's next answer; 0 stands for a connection that fails before any answer.
 */
let status = 200;
const sent: unknown[] = [];
// Records the body before it throws, so a lost request counts as sent too. The answer's text is
// the same each time, which leaves the status to decide the outcome.
globalThis.fetch = (async (_url: string, { body }: { body: string }) => {
  sent.push(JSON.parse(body));
  if (status === 0) throw new TypeError('Failed to fetch');
  return { status, headers: new Headers(), text: async () => '{}' };
}) as unknown as typeof fetch;

const town = { address: jeongja.address, coordinate: JEONGJA };
const browsing = () => ({ region: readBrowsedRegion(), reloads: readAtom(rewardMarketListRefreshNonceState) });
const told = () => readAtom(noticesState).map(({ title }) => title);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  status = 200;
  sent.length = 0;
  entries.clear();
  writeAtom(tokenState, 'token');
  browseRegion(NOWHERE);
  resetAtom(homeTabSwitchRequestState);
  resetAtom(advertiserAdressState);
  resetAtom(noticesState);
  // Has to come after browseRegion above, which itself makes the lists reload; reset earlier, the
  // counter wouldn't start at 0 and the expected single reload would fail.
  resetAtom(rewardMarketListRefreshNonceState);
});

test('a chosen town becomes the place that the member browses', async () => {
  await expect(applyRewardMarketRegionSelection({ ...jeongja, recentEntry: jeongja, intent: 'news' })).resolves.toBe(
    true,
  );
  expect(sent).toEqual([JEONGJA]);
  // One choice causes exactly one reload, and a town clears the area.
  expect(browsing()).toEqual({ region: { area: null, town }, reloads: 1 });
  expect(await loadBrowsedRegion()).toEqual({ area: null, town });
  expect(await loadRecentRegions()).toEqual([jeongja]);
  expect(readAtom(rewardMarketDiscoveryFilterState).intent).toBe('news');
  expect(readAtom(homeTabSwitchRequestState)).toBe('선거홍보');
});

test('browsing the whole country keeps the town to come back to', async () => {
  browseRegion({ area: null, town });
  await applyRewardMarketRegionSelection({ ...seoul, intent: 'events' });
  expect(readBrowsedRegion()).toEqual({ area: '서울특별시', town });
  // The record holds both names, 서울특별시 as its address and the town's apart from it, so the way
  // back survives a restart.
  expect(await loadBrowsedRegion()).toEqual({ area: '서울특별시', town });
  // Only the intent 'news' asks for another tab.
  expect(readAtom(homeTabSwitchRequestState)).toBeNull();
});

test('a position without an address is kept as one', async () => {
  await applyRewardMarketRegionSelection({ address: ' ', coordinate: JEONGJA, regionMode: 'town' });
  // The blank is trimmed to an empty address, but the town isn't null: its point is known.
  expect(readBrowsedRegion()).toEqual({ area: null, town: { address: '', coordinate: JEONGJA } });
});

// Status 500 and a lost connection fail at registration, a missing point before any request. All
// three return ahead of the first write.
test.each([
  ['the server refuses it', 500, JEONGJA, '위치 등록 실패'],
  ['no answer comes', 0, JEONGJA, '서버 연결 실패'],
  ['it has no point', 200, null, '안내'],
])('the old place stands when %s', async (_why, answer, coordinate, title) => {
  status = answer;
  const before = browsing();
  const choice = { ...jeongja, coordinate, recentEntry: jeongja, intent: 'events' as const };
  await expect(applyRewardMarketRegionSelection(choice)).resolves.toBe(false);
  // Exactly one notice: a lost connection doesn't also bring the one for a refusal.
  expect(told()).toEqual([title]);
  expect(browsing()).toEqual(before);
  // Neither the region nor the recent entry was stored.
  expect(entries.size).toBe(0);
});

test("a place becomes the shop's address, split as the server wants it", async () => {
  const place = { address: '서울 강남구 역삼동', coordinate: JEONGJA };
  await expect(applyEventAddRegionSelection(place)).resolves.toBe(true);
  expect([advertiserAdressState, advertiserSidoState, advertiserSigunguState].map(readAtom)).toEqual([
    '서울 강남구 역삼동',
    '서울특별시',
    '강남구',
  ]);
  // The empty address is turned down before the shop's fields are written, so the earlier one
  // stands.
  await expect(applyEventAddRegionSelection({ ...place, address: '' })).resolves.toBe(false);
  expect(readAtom(advertiserAdressState)).toBe('서울 강남구 역삼동');
  expect(sent).toEqual([]);
});
