/*
 * Flattens a stored event into one row of the reward market's lists, working only from the record
 * and the origin it is given, without touching the database. A candidate's own source decides how
 * the event counts as submitted; failing that, it depends on whether there is a community type.
 */
import type { RewardMarketEventRow } from '../../src/core/wire/rest/eventRow.ts';
import { pictureUrls, type StoredEvent } from './events.ts';

/** How an event was registered: by this its readers know news for the neighbourhood. */
export const submitSourceOf = ({ communityType, candidate }: StoredEvent): string =>
  candidate?.source ?? (communityType ? 'region_communication_fab' : 'reward_market');

/** An event as the lists of the reward market show it. */
export function listRow(event: StoredEvent, origin: string): RewardMarketEventRow {
  // Built once because the thumbnail is the first of these addresses. With an imageNum of 0 the
  // list is empty and thumbnailUrl is undefined, so JSON drops that field.
  const imageUrls = pictureUrls(event, origin);
  // A number whose owner takes no calls must not leave the server, so it becomes null here. The
  // election fields are absent, not null, for events without a candidate.
  return {
    rm_id: event.rmId,
    rm_state: event.state,
    rm_title: event.title,
    rm_copywrite: event.copywrite,
    rm_product_name: event.productName,
    rm_name: event.name,
    rm_is_except_product: event.isExceptProduct,
    rm_event_kind: event.communityType ? 'community' : 'commerce',
    communityType: event.communityType,
    rm_origin_price: event.originPrice,
    rm_sale_price: event.salePrice,
    rm_promotion_label: event.promotionLabel,
    benefitAudienceLimit: event.audienceLimit,
    rm_tag: event.category,
    rm_sdate: event.startDate,
    rm_edate: event.endDate,
    rm_reg_date: event.registeredAt,
    approvedAt: event.approvedAt,
    rm_images: event.images,
    rm_image_num: event.imageNum,
    imageUrls,
    imageDisclosures: event.imageDisclosures,
    thumbnailUrl: imageUrls[0],
    rm_location_show_range: event.locationShowRange,
    rm_radius_km: event.radiusKm,
    rm_phonenumber: event.isInquirePhone ? event.phoneNumber : null,
    rm_is_inquire_phone: event.isInquirePhone,
    rm_submit_source: submitSourceOf(event),
    ad_business_name: event.businessName,
    ad_adress: event.adress,
    ad_latitude: event.latitude,
    ad_longitude: event.longitude,
    reward_point: event.rewardPoint,
    ...(event.candidate && {
      election_mode: 1,
      election_meta: event.candidate.meta,
    }),
  };
}
