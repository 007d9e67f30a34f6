import type { CommonRegionItem, RegionFeedType } from './commonRegionItem';

const KINDS: Record<RegionFeedType, string> = {
  public_representative: '당선자',
  public_policy: '공약',
  notice: '공지',
  local_event: '지역행사',
  local_news: '지역소통',
  incentive_event: '지역소통',
};

/** "도보 350m", "도보 2.0km"; nothing for a distance that isn't known. */
export function formatWalkDistance(kilometres: number | null): string {
  if (kilometres === null || kilometres < 0) return '';
  const metres = Math.round(kilometres * 1000);
  return metres < 1000 ? `도보 ${metres}m` : `도보 ${(metres / 1000).toFixed(1)}km`;
}

export const metaLine = ({ type, distance, sourceLabel, event }: CommonRegionItem): string =>
  // The round picture has no room to say it.
  [formatWalkDistance(distance), KINDS[type], event?.cover.note && '사진은 예시', sourceLabel]
    .filter(Boolean)
    .join(' · ');

/** The first two that say something new. */
export const detailLines = ({ subtitle, summary, region }: CommonRegionItem): string[] =>
  [...new Set([subtitle, summary, region])].filter(Boolean).slice(0, 2);
