import type { EventId } from '@/core/records/event';
import type { Row } from '@/core/values/read';
import type { EventAddRouteParams, MenuStep } from '@/ui/navigation/eventAddRouteParams';

/** The menu of a shop, as the event that led there knows it. */
export type CustomerKioskParams = {
  rmId?: EventId | null;
  catalogType: 'inquiry' | 'menu' | 'incentive_package';
  /** The member comes from an event that they took part in. */
  showRewardCompletion?: boolean;
  mediaImages?: unknown[];
  /** What customers are told of those that are no photos of the offer, by their address. */
  mediaNotes?: Readonly<Record<string, string>>;
  storeName?: string;
  intro?: string;
  address?: string;
  phone?: string;
  menuItems?: object[];
  /** Photos by the ids of the items, where they aren't the items' own. */
  itemImages?: Record<string, string>;
  /** The shop's own pictures, and those that stand in for them. */
  heroImages?: string[];
  promoImages?: string[];
  logoUri?: string;
  previewMode?: boolean;
  fromOwnerReview?: boolean;
  category?: string;
  /** What the event is filed under, by its key. */
  eventCategory?: string;
  /** What the event says of itself; no board shows it yet. */
  eventDiscountPct?: number | null;
  eventPointReward?: number | null;
  eventTitle?: string;
  /** "company" where the event introduces one. */
  communityType?: string;
  representativeMenuName?: string;
  /** Shows the owner their finished board, to approve it before an event begins. */
  approvalMode?: boolean;
  kioskAlreadyApproved?: boolean;
  /** The review that the board comes from. */
  analysisRunKey?: string;
  /** The registration that goes on with the board. */
  eventAddRouteParams?: EventAddRouteParams;
  /** Korean and won without them. */
  locale?: string;
  currency?: string;
};

export interface MerchantKioskParams {
  /** For the log. */
  source?: string;
  /** What an assistant has found out about a shop that has just been registered. */
  analysisPayload?: Row;
  draftId?: string | number;
  /** Begins with the merchant's web site, whatever board they were busy with. */
  startNewDomainSample?: boolean;
  /** Shows what the merchant has made so far, or begins a new board; else the last one goes on. */
  view?: 'history' | 'new';
}

/** The registration step that wants the shop's menu, and what it goes on with. */
export type WayBack = {
  returnTo?: MenuStep;
  returnParams?: EventAddRouteParams;
};

/** What a shop's page shows: a record of it, one of the sample boards, or else the page of this event. */
export type MiniHomepageRouteParams = {
  previewData?: object;
  previewSource?: 'local-menu' | 'local-menu-list';
  previewIndex?: number;
  rmId?: EventId | null;
};
