import { textOf } from '@/core/values/read';
import type { Office } from '@/election/official/offices';
import type { OfficialItem } from '@/election/official/officialInformation';
import type { EventPageModel } from '@/event/eventRecord';
import { isUnderReview } from '@/event/reviewStatus';
import { haversineMeters } from '@/location/coordinate';
import type { RegionScope } from '@/location/regionScope';

export type RegionFeedType =
  'incentive_event' | 'notice' | 'local_news' | 'local_event' | 'public_representative' | 'public_policy';

/** One entry of the neighbourhood's feed, whoever it comes from. A text that isn't known is empty. */
export interface CommonRegionItem {
  id: string;
  type: RegionFeedType;
  /** Whose information it is, where the election commission tells of an office. */
  office: Office | null;
  title: string;
  subtitle: string;
  summary: string;
  /** Who says it. */
  sourceLabel: string;
  region: string;
  address: string;
  partyName: string;
  /** Kilometres from where the member browses; null where nobody knows. */
  distance: number | null;
  imageUrl: string;
  createdAt: number | null;
  /** What the entry opens. */
  event: EventPageModel | null;
}

/** What members arrange with each other is an event; everything else that they tell is news. */
const ARRANGED = ['', 'meeting', 'festival'];

function typeOf({ reward, communityType }: EventPageModel): RegionFeedType {
  if (reward.reward_point > 0) return 'incentive_event';
  return ARRANGED.includes(communityType) ? 'local_event' : 'local_news';
}

export function itemOfEvent(event: EventPageModel, scope: RegionScope): CommonRegionItem {
  const metres = haversineMeters(scope.coordinate, event.coordinate);
  const author = event.host || event.businessName;
  return {
    id: textOf(event.rmId),
    type: typeOf(event),
    office: null,
    title: event.title || '지역 소식',
    subtitle: event.copywrite,
    summary: event.introduce,
    sourceLabel: isUnderReview(event.review) ? '심사중' : author,
    region: event.adress,
    address: event.adress,
    partyName: '',
    distance: Number.isFinite(metres) ? metres / 1000 : null,
    imageUrl: event.cover.address ?? '',
    createdAt: event.createdAt ?? event.listedAt,
    event,
  };
}

export function itemOfOfficial(official: OfficialItem): CommonRegionItem {
  const { kind, title, positionName, districtName, partyName, summary, region } = official;
  const isPledge = kind === 'pledge';
  return {
    id: `${kind} ${official.id || [title, positionName, region].join(' ')}`,
    type: isPledge ? 'public_policy' : 'public_representative',
    office: official.office,
    title: isPledge ? title : [title, positionName].filter(Boolean).join(' / '),
    subtitle: isPledge ? partyName : districtName,
    summary,
    sourceLabel: '중앙선거관리위원회',
    region,
    address: region,
    partyName,
    distance: null,
    imageUrl: official.imageUrl,
    createdAt: official.createdAt,
    event: null,
  };
}
