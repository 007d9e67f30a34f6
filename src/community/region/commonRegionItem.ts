import { textOf } from '@/core/values/read';
import type { Office } from '@/election/official/offices';
import type { OfficialItem } from '@/election/official/officialInformation';
import type { EventPageModel } from '@/event/eventRecord';
import { isUnderReview } from '@/event/reviewStatus';
import { findCommunityType } from '@/eventForm/communityTypes';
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
  /** Of a representative. */
  partyColor: string;
  /** Kilometres from where the member browses; null where nobody knows. */
  distance: number | null;
  imageUrl: string;
  createdAt: number | null;
  /** What the entry opens. */
  event: EventPageModel | null;
}

/** Nobody can choose these where they register something, but there are such events. */
const ARRANGED = ['', 'festival'];

function typeOf({ reward, communityType }: EventPageModel): RegionFeedType {
  if (reward.reward_point > 0) return 'incentive_event';
  const known = findCommunityType(communityType)?.feed;
  return known ?? (ARRANGED.includes(communityType) ? 'local_event' : 'local_news');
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
    sourceLabel: isUnderReview(event.review) ? '심사 중' : author,
    region: event.adress,
    address: event.adress,
    partyName: '',
    partyColor: '',
    distance: Number.isFinite(metres) ? metres / 1000 : null,
    imageUrl: event.cover.address ?? '',
    createdAt: event.createdAt ?? event.listedAt,
    event,
  };
}

export function itemOfOfficial(official: OfficialItem): CommonRegionItem {
  const { type, office, partyName, region, createdAt } = official;
  const isPledge = type === 'public_policy';
  const title = isPledge ? official.policyTitle : `${official.name} / ${official.positionName}`;
  const source = isPledge ? [official.pledgedBy, partyName, official.electionName].filter(Boolean).join(' · ') : '';
  return {
    id: `${type} ${official.id || [title, region].join(' ')}`,
    type,
    office,
    title,
    subtitle: isPledge ? source : official.districtName,
    summary: official.summary || source || partyName,
    sourceLabel: isPledge ? '중앙선거관리위원회 자료' : '중앙선거관리위원회',
    region,
    address: region,
    partyName,
    partyColor: isPledge ? '' : official.partyColor,
    distance: null,
    imageUrl: isPledge ? '' : official.imageUrl,
    createdAt,
    event: null,
  };
}
