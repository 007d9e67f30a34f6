/*
 * Measures how long it takes to filter, search, sort and page 500 made-up shops, and reports the
 * median of 60 rounds against a fixed limit.
 */
import '../journeys/clientCore.ts';
import type { Figure } from './run.ts';

const SHOPS = 500;
const ROUNDS = 60;

/** What one choice of chip, order and search costs in a full list that nobody has searched yet. */
export default async function measure(): Promise<Figure[]> {
  const { REWARD_MARKET_SORT_OPTIONS } = await import('@/market/feedOrder');
  const { exampleShop } = await import('@/market/merchants/exampleShop');
  const { selectMerchantInventoryPage, selectMerchants } = await import('@/market/merchants/merchantFeed');

  const times = Array.from({ length: ROUNDS }, (_, round) => {
    // Built anew in each round and before the clock starts. Four of five are food, which leaves
    // 400 for the chip, and the distances are scattered: 0, 1919, 838 and so on.
    const shops = Array.from({ length: SHOPS }, (_, index) =>
      exampleShop({
        shopId: `MA-${index}`,
        businessName: `정자 가게 ${index}`,
        canonicalCategory: index % 5 === 0 ? 'pet' : 'food',
        airDistanceMeters: (index * 7919) % 3000,
        createdAt: `2026-0${1 + (index % 9)}-15`,
      }),
    );
    const sortKey = REWARD_MARKET_SORT_OPTIONS[round % REWARD_MARKET_SORT_OPTIONS.length]?.key ?? 'distance';
    const start = performance.now();
    const page = selectMerchantInventoryPage(
      selectMerchants(shops, { chip: 'food', search: '정자 1', shop: '', sortKey }),
      1,
    );
    const time = performance.now() - start;
    // A full page proves that the search left enough shops to make the time mean something.
    if (page.items.length !== 50) throw new Error(`a page of ${page.items.length} shops`);
    return time;
  });
  // Ascending, so that index 30 of the 60 is the upper of the two middle times.
  times.sort((a, b) => a - b);
  return [
    {
      name: `filter, order and page of ${SHOPS} shops`,
      value: times[ROUNDS / 2] ?? Number.POSITIVE_INFINITY,
      unit: 'ms',
      limit: { amount: 8, about: 'half a frame' },
    },
  ];
}
