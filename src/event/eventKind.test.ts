/*
 * Runs two tables of rows through the checks that sort events: which belong to the community tab,
 * and which members may see at all.
 */
import { isOperationalInventoryRow } from './eventInventory';
import { isCommunityConsumerEvent } from './eventKind';

test.each([
  [{ rm_event_kind: 'GENERAL' }, true],
  [{ eventKind: 'community' }, true],
  [{ rm_is_except_product: '1' }, true],
  [{ eventKind: 'reward', rm_is_except_product: 0 }, false],
  [{}, false],
])('%j belongs to the community: %s', (row, community) => expect(isCommunityConsumerEvent(row)).toBe(community));

// Titles and brands must match whole, so "온드레비아 카페" stays visible, while "internal_test" hides a
// row from anywhere in its submit source. What isn't a row is hidden too.
test.each([
  [{ rm_title: '소금빵 맛보기' }, true],
  [{ rm_title: '무료 레벨테스트' }, true],
  [{ rm_title: '웹 에이전시 상담' }, true],
  [{ rm_title: '온 동네 빵 축제', ad_business_name: '온드레비아 카페', is_demo: 'no' }, true],
  [{ title: '인센티브 패키지 세일 ' }, false],
  [{ businessName: '온드레비아' }, false],
  [{ is_demo: 'Y' }, false],
  [{ rmId: 'core_demo_ondrevia' }, false],
  [{ submitSource: 'Demo_Import' }, false],
  [{ rm_submit_source: 'qa_internal_test_run' }, false],
  [{ sales_channel: 'DEV' }, false],
  [null, false],
])('members see %j: %s', (row, shown) => expect(isOperationalInventoryRow(row)).toBe(shown));
