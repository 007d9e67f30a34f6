import type { EventId } from '@/core/records/event';
import type { RewardConfig } from '@/event/rewardConfig';
import type { FeedFacts } from '../feedFacts';
import type { MerchantCategory } from './merchantCategories';

export const MERCHANT_DISCOVERY_KIND = 'merchant_discovery';

/** One shop of the public register of stores. Texts that the register doesn't have are empty. */
export interface MerchantDiscoveryRow extends RewardConfig {
  kind: typeof MERCHANT_DISCOVERY_KIND;
  shopId: string;
  businessName: string;
  canonicalCategory: MerchantCategory;
  /** The narrower trade, such as "분식". */
  businessCategoryLabel: string;

  industryMajorCode: string;
  industryMiddleCode: string;
  industryMinorCode: string;
  industryMajorName: string;
  industryMiddleName: string;
  industryMinorName: string;

  address: string;
  jibunAddress: string;
  cityName: string;
  districtName: string;
  legalDongName: string;
  latitude: number;
  longitude: number;
  /** Through the air from where the member browses; null where nobody knows the place, like the two below. */
  airDistanceMeters: number | null;
  /** Along the streets, where the source knows the way. */
  routeDistanceM: number | null;
  routeDurationSec: number | null;

  phone: string;
  openHour: string;
  closeHour: string;
  menus: string[];
  benefitText: string;
  hasLocalCurrency: boolean;
  /** An emoji of the shop's own. */
  categoryIcon: string;
  imageUrl: string;

  facts: FeedFacts;

  source: string;
  sourceName: string;
  sourceUpdatedAt: string;
  createdAt: string;

  /** Whether the owner runs events here; only then do the fields below and those of the reward say something. */
  isRegistered: boolean;
  registeredRmId: EventId | null;
  rm_state: string;
  isRecvPoint: boolean;
  isOwn: boolean;
  /** Whether this member can write to the owner: nobody writes to themselves. */
  takesChat: boolean;
}

export const isMerchantDiscoveryRow = (row: object): row is MerchantDiscoveryRow =>
  'kind' in row && row.kind === MERCHANT_DISCOVERY_KIND;
