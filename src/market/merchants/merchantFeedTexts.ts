import { thousandsSeparator } from '@/core/values/money';
import { withParticle } from '@/core/values/withParticle';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { categoryName, normalizeRewardChipTag } from './merchantCategories';
import type { MerchantChoice, MerchantFeed } from './merchantFeed';
import { MERCHANT_DISCOVERY_FETCH_LIMIT } from './nearbyMerchants';

export interface ShownMerchants {
  /** The shops that the member asked for. */
  found: number;
  /** Those of them that are on the page. */
  shown: number;
}

interface ShownPlace extends Pick<BrowsedPlace, 'isNationwide' | 'address'> {
  /** How many events the place has; they count where the shops can't be had. */
  events: number;
}

const shops = (count: number) => `${thousandsSeparator(count)}곳`;

/** Only the nearest shops come to the phone. A few fewer than were counted are records that it left out. */
const isCut = ({ total }: MerchantFeed) => total > MERCHANT_DISCOVERY_FETCH_LIMIT;

/** A search must not speak for the shops that didn't come. */
const searchedPart = (feed: MerchantFeed) =>
  isCut(feed) ? ` (전체 ${shops(feed.total)} 중 가까운 ${shops(feed.shops.length)}에서 찾음)` : '';

/** What stands below the last shop that can be seen here, where there are more; else empty. */
export function lastMerchantText(feed: MerchantFeed, { chip, search, shop }: MerchantChoice, found: number): string {
  if (feed.status !== 'success' || !isCut(feed) || search.trim() || shop || found === 0) return '';
  const category = normalizeRewardChipTag(chip);
  const total = category ? (feed.categoryCounts[category] ?? 0) : feed.total;
  return total > found ? `전체 ${shops(total)} 중 가까운 ${shops(found)}까지 볼 수 있어요.` : '';
}

/** How much there is and how much of it is shown; empty where no shops could be counted yet. */
export function merchantCountLabel(
  feed: MerchantFeed,
  { chip, search, shop }: MerchantChoice,
  { found, shown }: ShownMerchants,
  { isNationwide, address, events }: ShownPlace,
): string {
  if (feed.status !== 'success' && feed.shops.length === 0) return '';
  if (shop) return `이벤트 ${events}개${found > 0 ? ` · 매장 ${shops(found)}` : ''}`;
  if (feed.status === 'error') {
    const total = Math.max(feed.total, found, events);
    return events > 0 ? `총 ${shops(total)} 중 ${shops(shown)} 표시` : `${shown}건의 검색결과`;
  }
  if (search.trim() && found === 0 && events > 0) return `‘${search.trim()}’ 검색 결과 이벤트 ${events}개`;
  if (search.trim()) return `‘${search.trim()}’ 검색 결과 ${shops(found)} 중 ${shops(shown)} 표시${searchedPart(feed)}`;
  const category = normalizeRewardChipTag(chip);
  // The server counts apart from its list, and may be behind it.
  const total = category ? Math.max(feed.categoryCounts[category] ?? 0, found) : feed.total;
  const where = isNationwide ? `${address || '전국'} 매장` : `반경 ${feed.radiusKm}km · 매장`;
  return `${where} ${shops(total)}${!category && feed.totalIsCapped ? ' 이상' : ''} · ${shops(shown)} 보기`;
}

export interface EmptyMerchants {
  text: string;
  /** What the button below the text does. */
  action?: 'reload' | 'clearSearch' | 'searchAll' | 'showAll';
}

/** What stands in place of the shops; null while there are some, or while they are still being looked for. */
export function emptyMerchantText(
  feed: MerchantFeed,
  { chip, search, shop }: MerchantChoice,
  { shown }: ShownMerchants,
  { isNationwide }: Pick<BrowsedPlace, 'isNationwide'>,
): EmptyMerchants | null {
  if (shown > 0 || (feed.status === 'loading' && feed.shops.length === 0)) return null;
  if (feed.status === 'error' && feed.shops.length === 0) {
    return { text: '실제 소상공인 상권정보를 연결할 수 없습니다.', action: 'reload' };
  }
  if (shop) return { text: `‘${shop}’의 이벤트와 매장 정보를 찾지 못했습니다.`, action: 'showAll' };
  if (search.trim()) {
    const searched = withParticle(`‘${search.trim()}’`, '과/와');
    const nothing = `${searched} 일치하는 상점이 없습니다${searchedPart(feed)}`;
    const category = normalizeRewardChipTag(chip);
    // Shops of other kinds may well match.
    if (category) return { text: `${categoryName(category)}에는 ${nothing}`, action: 'searchAll' };
    return { text: nothing, action: 'clearSearch' };
  }
  if (normalizeRewardChipTag(chip) && feed.shops.length > 0) {
    const text = `선택한 카테고리의 주변 매장을 찾지 못했습니다.${searchedPart(feed)}`;
    return { text: `${text}\n전체 또는 다른 카테고리를 확인해 보세요.` };
  }
  const where = isNationwide ? '' : `반경 ${feed.radiusKm}km 안에 `;
  return { text: `${where}조건에 맞는 상점이 없습니다.` };
}
