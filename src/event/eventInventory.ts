import { isRow, readFlag, readText } from '@/core/values/read';
import { eventIdOf } from './eventKind';

/** Whole titles only: a shop that offers a taste, a level test or its web agency uses the same words. */
export const BLOCKED_INVENTORY_TITLES = [
  '온드레비아 테스트 이벤트',
  '인센티브 패키지 세일',
  '에이젠틱 AI 맛보기 세일',
  '에이전틱 AI 맛보기 세일',
];
export const BLOCKED_INVENTORY_BRANDS = ['온드레비아'];
export const BLOCKED_INVENTORY_SUBMIT_SOURCES =
  /^(core_restoration|test|demo)$|^(test|demo|agentic)_|internal_test|dev_seed/i;
export const BLOCKED_INVENTORY_SALES_CHANNELS = /^(internal_test|test|dev)$/i;
const DEMONSTRATION_EVENT = 'core_demo_ondrevia';

export const isBlockedTestBrand = (row: unknown): boolean =>
  BLOCKED_INVENTORY_BRANDS.includes(
    readText(row, 'ad_business_name', 'businessName', 'adv.name', 'rm_host', 'rm_organizer'),
  );

/** Test, demonstration and seed events share the lists with real ones; members must never meet them. */
export function isOperationalInventoryRow(row: unknown): boolean {
  if (!isRow(row)) return false;
  const marked =
    row.coreRestoration === true ||
    row.__demoRow === true ||
    ['rm_is_test', 'isDemo', 'is_demo', 'isDemoManualCandidate'].some((flag) => readFlag(row, flag));
  return !(
    marked ||
    eventIdOf(row) === DEMONSTRATION_EVENT ||
    BLOCKED_INVENTORY_TITLES.includes(readText(row, 'rm_title', 'title')) ||
    isBlockedTestBrand(row) ||
    BLOCKED_INVENTORY_SUBMIT_SOURCES.test(readText(row, 'rm_submit_source', 'submitSource')) ||
    BLOCKED_INVENTORY_SALES_CHANNELS.test(readText(row, 'sales_channel', 'advertiser_sales_channel'))
  );
}

export const filterOperationalInventoryRows = <Event>(rows: readonly Event[]): Event[] =>
  rows.filter(isOperationalInventoryRow);
