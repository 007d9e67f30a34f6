import type { CommonRegionItem } from './commonRegionItem';

/** By what members narrow the feed down, in the order of the chips. */
export const REGION_UI_CATEGORY_ITEMS = [
  { name: '전체', tag: 'all' },
  { name: '공지·알림', tag: 'notice' },
  { name: '지역소식', tag: 'local_news' },
  { name: '행사', tag: 'local_event' },
  { name: '혜택·이벤트', tag: 'incentive_event' },
  { name: '지자체장', tag: 'metropolitanMayor' },
  { name: '국회의원', tag: 'nationalAssembly' },
  { name: '시장', tag: 'cityMayor' },
  { name: '구청장', tag: 'districtMayor' },
  { name: '교육감', tag: 'education' },
] as const;

export type FeedCategory = (typeof REGION_UI_CATEGORY_ITEMS)[number]['tag'];

const REGION_FEED_DISPLAY_PRIORITY: readonly string[] = [
  'incentive_event',
  'notice',
  'local_news',
  'local_event',
  'nationalAssembly',
  'metropolitanMayor',
  'cityMayor',
  'districtMayor',
  'education',
];

/** The chip under which an entry is found, besides the first one. */
const resolveRegionFeedCategoryKey = ({ type, office }: CommonRegionItem): string => office ?? type;

function placeOf(item: CommonRegionItem): number {
  const place = REGION_FEED_DISPLAY_PRIORITY.indexOf(resolveRegionFeedCategoryKey(item));
  return place < 0 ? REGION_FEED_DISPLAY_PRIORITY.length : place;
}

/** What members can take part in comes first, official information last; the newest of each leads. */
export const sortRegionFeedRows = (items: readonly CommonRegionItem[]): CommonRegionItem[] =>
  [...items].sort((one, other) => placeOf(one) - placeOf(other) || (other.createdAt ?? 0) - (one.createdAt ?? 0));

const matchesRegionFeedCategory = (item: CommonRegionItem, category: FeedCategory): boolean =>
  category === 'all' || resolveRegionFeedCategoryKey(item) === category;

const searchedText = ({ title, subtitle, summary, sourceLabel, region, partyName }: CommonRegionItem): string =>
  [title, subtitle, summary, sourceLabel, region, partyName].join(' ').toLowerCase();

/** What a chip and a search leave of the feed. */
export function filterDisplayRows(
  feed: readonly CommonRegionItem[],
  { category, search }: { category: FeedCategory; search: string },
): readonly CommonRegionItem[] {
  const wanted = search.trim().toLowerCase();
  return feed.filter((item) => matchesRegionFeedCategory(item, category) && searchedText(item).includes(wanted));
}
