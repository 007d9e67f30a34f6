/*
 * Checks what a shop pays and under which key its visits are kept, by laying a few fields over an
 * example shop and passing it to the functions under test. The table compares points alone, so
 * null there stands for no reward at all.
 */
import { exampleShop } from './exampleShop';
import type { MerchantDiscoveryRow } from './merchantRow';
import { rewardOf, visitKeyOf } from './merchantVisit';

const partner = { isRegistered: true, registeredRmId: 5002, reward_enabled: true, reward_type: 'visit' };

test.each<[Partial<MerchantDiscoveryRow>, number | null]>([
  [{}, null],
  [{ ...partner, rm_state: 'run', reward_point: 80 }, 80],
  [{ ...partner, rm_state: 'RUN', reward_point: 40 }, 40],
  [{ ...partner, rm_state: 'stop', reward_point: 80 }, null],
  [{ ...partner, rm_state: 'run', reward_type: 'quiz', reward_point: 80 }, 80],
  // Nobody could take part in it.
  [{ ...partner, registeredRmId: null, rm_state: 'run', reward_type: 'quiz', reward_point: 80 }, null],
  [{ ...partner, rm_state: 'run', reward_point: 0 }, null],
])('a shop with %j pays %s', (record, points) =>
  expect(rewardOf(exampleShop(record))?.reward_point ?? null).toBe(points),
);

test('shops of one chain keep their visits apart, and a shop shares them with its event', () => {
  expect(visitKeyOf(exampleShop(partner))).toBe('5002');
  // Without a registered id the shop's own id comes before its name, so two shops of the same name
  // still get different keys.
  expect(visitKeyOf(exampleShop({ shopId: 'MA-7', businessName: '커피하는집' }))).toBe('MA-7');
});
