import type { EventId } from '@/core/records/event';

/** Numbers reach the lists as numbers or as text, with or without commas; read them, never compute with them. */
type Amount = number | string | null;

/**
 * One event as the server lists it. Lists, previews and older answers name some fields differently, and rows travel
 * whole to the event page: `readEvent` reads all of it. Read a single field with the readers of `core/values/read.ts`,
 * which refuse a name that isn't here.
 */
export interface RewardMarketEventRow {
  rm_id?: EventId;
  /** "run" is live; others are "stop", "end", "pending" and "judge". */
  rm_state?: string;
  review_status?: string;
  advertiser_status?: string;
  reject_reason?: string | null;
  revision_note?: string | null;

  rm_title?: string;
  rm_copywrite?: string | null;
  rm_product_name?: string | null;
  /** What is sold out of its menu. */
  menuItems?: { name: string; qtyAvailable?: number }[];
  /** The event's own name where it sells no product. */
  rm_name?: string | null;
  rm_is_except_product?: boolean | Amount;
  /** "community" and "general" events belong to the community tab. */
  rm_event_kind?: string | null;
  /** "company" introduces a company or a product. */
  communityType?: string | null;
  rm_origin_price?: Amount;
  /** 0 is free; a missing price is no price. */
  rm_sale_price?: Amount;
  /** Stands in for the discount, such as "1+1". */
  rm_promotion_label?: string | null;
  /** How many customers the offer is for; missing where it is for all. */
  benefitAudienceLimit?: Amount;
  rm_category?: string | null;
  /** The key of the category under which the event was filed. */
  rm_tag?: string | null;
  rm_method?: string | null;
  rm_benefit1?: string | null;
  rm_benefit2?: string | null;
  rm_benefit3?: string | null;
  rm_host?: string | null;
  rm_organizer?: string | null;
  reward_point?: Amount;

  rm_sdate?: string | number | null;
  rm_edate?: string | number | null;
  rm_reg_date?: string | number | null;
  createdAt?: string | number | null;
  approvedAt?: string | number | null;

  ad_business_name?: string;
  ad_latitude?: Amount;
  ad_longitude?: Amount;
  ad_adress?: string | null;
  rm_phonenumber?: string | null;
  /** Whether customers may call it. */
  rm_is_inquire_phone?: boolean;
  is_nationwide?: boolean;
  /** "nationwide" or "town". */
  rm_location_show_range?: string | null;
  /** How far around the shop an event of its town is shown, if its advertiser has decided on that. */
  rm_radius_km?: Amount;

  /** The key of the pictures; picture n is the key, "_" and n. */
  rm_images?: string | null;
  rm_image_num?: Amount;
  imageUrls?: unknown[];
  /** By its place, what customers are told of a picture that is no photo of the offer. */
  imageDisclosures?: string[];
  eventImages?: unknown[];
  thumbnailUrl?: string | null;

  rm_view_count?: Amount;
  participantCount?: Amount;
  clickCount?: Amount;
  favoriteCount?: Amount;
  favorCount?: Amount;
  localCurrencyRate?: Amount;

  election_mode?: boolean | Amount;
  /** A record, or the same as JSON text. */
  election_meta?: unknown;
  rm_submit_source?: string | null;
  sales_channel?: string | null;
  /** Whether the member marked the event; absent where the list didn't say, and then no heart is drawn. */
  isFavor?: boolean;
}

/** What older servers, stored drafts and other clients call some of these, and what only an event's own page says. */
type OtherEventField =
  | 'rm_type'
  | 'rm_introduce'
  | 'rm_subtitle'
  | 'rm_goods_name'
  | 'rm_target'
  | 'rm_community_type'
  | 'rm_img'
  | 'rm_is_test'
  | 'rm_created_at'
  | 'rm_start_date'
  | 'rm_end_date'
  | 'rm_is_allday'
  | 'rm_open_hour'
  | 'rm_close_hour'
  | 'rm_is_holiday_weekend'
  | 'rm_weekend_open_hour'
  | 'rm_weekend_close_hour'
  | 'rm_is_inquire_chat'
  | 'rm_phone'
  | 'ad_phone'
  | 'rm_reward_point'
  | 'ad_address'
  | 'ad_detail_address'
  | 'ad_adress_detail'
  | 'ad_logo'
  | 'ad_youtube_url1'
  | 'ad_auth_notes';

export type EventFieldName = keyof RewardMarketEventRow | OtherEventField;

/** The same event in its advertiser's own list. */
export interface OwnEventRow extends RewardMarketEventRow {
  /** "pending", "approved" or "rejected". */
  status?: string;
  /** Members don't see the event until its shop has bought more. */
  isRewardUsedUp?: boolean;
}

/** The same event in the list that everybody may read, which names most fields differently. */
export interface LiveEventRow
  extends Pick<
    RewardMarketEventRow,
    | 'menuItems'
    | 'rm_promotion_label'
    | 'benefitAudienceLimit'
    | 'communityType'
    | 'imageUrls'
    | 'imageDisclosures'
    | 'thumbnailUrl'
  > {
  rmId?: EventId;
  title?: string;
  /** The shop's name. */
  brand?: string;
  productName?: string | null;
  originPrice?: Amount;
  salePrice?: Amount;
  isExceptProduct?: boolean;
  /** The first day and the last: "2027-03-01 ~ 2027-03-31". */
  period?: string;
  /** What taking part pays, such as "+40P". */
  incentive?: string;
  eventKind?: string;
  address?: string | null;
  latitude?: Amount;
  longitude?: Amount;
  locationShowRange?: string;
  radiusKm?: Amount;
  /** Only events that all three of these call open are for members. */
  isDbApproved?: boolean;
  isLive?: boolean;
  approvalStatus?: string;
  approvedAt?: string | null;
  createdAt?: string | null;
}
