/*
 * Builds the ready-made package draft once, when the module loads, from the names listed here and
 * the prices and limits of the advertiser cards.
 */
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  ADVERTISER_PACKAGE_CARDS,
  type AdvertiserPackageCard,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import type { ConfirmedPackageDraft } from './confirmedPackages';

/**
 * The order here is the order in the draft. `type` only finds the card and isn't passed on.
 */
const OFFERS: { type: AdvertiserPackageCard['type']; name: string; badge?: string; conditionalMax?: number }[] = [
  { type: 'basic', name: '베이직', badge: '추천' },
  { type: 'standard', name: '스탠다드', badge: 'BEST' },
  { type: 'pro', name: '프리미엄' },
  { type: 'starter', name: '스타터', badge: '신규', conditionalMax: 3 },
];

/** The packages that Quillora itself offers to advertisers. */
const DEFAULT_INCENTIVE_PACKAGE_DRAFT: ConfirmedPackageDraft = {
  draftType: 'incentive_package',
  title: '퀼로라 인센티브 패키지',
  rewardPerParticipation: POINT_PER_PARTICIPANT,
  advertiserChargePerParticipation: ADVERTISER_COST_PER_PARTICIPANT,
  packages: OFFERS.map(({ type, ...offer }) => {
    // A type without a card leaves price and maximum `undefined` instead of failing here.
    const card = ADVERTISER_PACKAGE_CARDS.find((known) => known.type === type);
    return { ...offer, price: card?.priceKrw, maxParticipations: card?.maxParticipants };
  }),
};

export default DEFAULT_INCENTIVE_PACKAGE_DRAFT;
