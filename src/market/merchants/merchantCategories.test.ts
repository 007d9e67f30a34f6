import { readEvent } from '@/event/eventRecord';
import { categoryInfo } from '@/eventForm/categories';
import {
  filterEventsByRewardChip,
  normalizeRewardChipTag,
  REWARD_MARKET_CATEGORY_CHIPS,
  resolveRewardChipKeyFromIndustry,
} from './merchantCategories';

test.each([
  [' food ', 'food'],
  ['estate', 'real_estate'],
  ['realEstate', 'real_estate'],
  ['travel_leisure', 'leisure_culture'],
  ['all', null],
  ['', null],
  ['unknown', null],
])('the key "%s" stands for %s', (key, category) => expect(normalizeRewardChipTag(key)).toBe(category));

test('every key under which an event can be filed has a chip', () => {
  const chips = REWARD_MARKET_CATEGORY_CHIPS.map(({ tag }) => tag);
  for (const { tag } of categoryInfo) expect(chips).toContain(normalizeRewardChipTag(tag));
});

test.each([
  ['정자동물병원', 'pet'],
  ['애견미용', 'pet'],
  ['스터디카페', 'education'],
  ['음악학원', 'education'],
  ['웹  개발', 'it_telecom'],
  ['it 소식', 'other'],
  ['자동차 정비', 'mobility'],
  ['', 'other'],
])('"%s" is a matter of %s', (text, category) => expect(resolveRewardChipKeyFromIndustry(text)).toBe(category));

test('an event belongs where it was filed, whatever its title says', () => {
  const filed = readEvent({ rm_tag: 'food', rm_title: '헬스 식단' });
  const unfiled = readEvent({ ad_business_name: '튼튼헬스' });
  expect(filterEventsByRewardChip([filed, unfiled], 'health')).toEqual([unfiled]);
  expect(filterEventsByRewardChip([filed, unfiled], 'all')).toEqual([filed, unfiled]);
});
