import type { EventId } from '@/core/records/event';
import type { Coordinate } from '@/core/records/place';

/** One shop as the public register has it, measured from where the member asks. Other sources name some fields differently. */
export interface NearbyShopRow extends Coordinate {
  shopId: string;
  source: string;
  sourceBusinessId: string;
  sourceName: string;
  sourceUpdatedAt: string;
  businessName: string;
  canonicalCategory: string;
  industryMajorCode: string;
  industryMajorName: string;
  industryMiddleCode: string;
  industryMiddleName: string;
  industryMinorCode: string;
  industryMinorName: string;
  roadAddress: string;
  cityName: string;
  districtName: string;
  legalDongName: string;
  phone: string;
  createdAt: string;
  viewCount: number;
  localCurrencyRate: number;
  hasLocalCurrency: boolean;
  openHour?: string;
  closeHour?: string;

  /** Through the air; the two below go along the streets. */
  airDistanceMeters?: number;
  routeDistanceM?: number;
  routeDurationSec?: number;

  /** What the shop offers at the moment. */
  originPrice?: number | null;
  salePrice?: number | null;
  endDate?: string;

  /** Whether the owner runs events here; only then do the fields below say something. */
  isRegistered?: boolean;
  registeredRmId?: EventId;
  menus?: string[];
  rm_state?: string;
  reward_enabled?: boolean;
  reward_type?: string;
  reward_point?: number;
  isRecvPoint?: boolean;
  /** Whether it is this member's own. */
  isMyAd?: boolean;
  /** Whether this member can write to the owner. */
  takesChat?: boolean;
}
