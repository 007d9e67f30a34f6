import type { CanonicalSubject } from './eventSubject';
import type { PromotionType, Terms } from './offer/offer';
import type { PurchaseVerificationPolicy } from './purchasePolicy';
import type { EventText } from './textLimits';

export type BenefitAudience = 'unlimited' | 'limited';

/** What the advertiser has said yes to; the server compares it with what it knows itself. */
export interface OwnerConfirmedFields {
  canonicalSubject?: CanonicalSubject;
  menuId?: string;
  kioskId?: string | null;
  productName?: string;
  clientKioskDisplayedPrice?: number;
  discountRate?: number;
  noticeTopic?: string;
  promotionType?: PromotionType;
  benefitAudienceMode?: BenefitAudience;
  /** How many customers come first; null for all. */
  benefitAudienceLimit?: number | null;
  originPrice?: number | string;
  salePrice?: number | string;
}

/** A text to which the advertiser has said yes, and what it was about then. */
export interface AgreedText {
  text: string;
  productName: string;
  /** As customers read it. */
  offer: string;
  /** The first and the last day of the event. */
  days?: string;
}

/** Where the values of a registration came from, kept beside its fields. */
export interface EventSubmissionMeta {
  pricingSource: string | null;
  originPriceConflict: boolean;
  /** By field: "owner_confirmed", "calculated" or where its value was read. */
  fieldSources: Record<string, string>;
  ownerConfirmedFields: OwnerConfirmedFields;
  /** The last menu item, so that changing the kind of offer and back loses nothing. */
  subjectDrafts: { product: CanonicalSubject | null };
  /** What the fields of the offer can't hold: how it was said, and for whom. It stays on the device. */
  terms?: Terms;
  /** What the service has proposed to take off, and the title that came with it. Nobody has agreed to it yet. */
  proposed?: { off: Terms['off']; title: string };
  /** These stay on the device, too. */
  agreed?: Partial<Record<EventText, AgreedText>>;
  /** The words of news that name a price, and yet sell nothing, as their advertiser has said, each on a line. */
  soldNothing?: string;
  /** Its owner sells what the kiosk doesn't know, at a price of their own word. */
  isNewProduct?: boolean;
  /** How a reward for buying the menu item is proven. */
  purchaseVerificationPolicy?: PurchaseVerificationPolicy;
}

/** Whether its advertiser has said how it is sold or for whom, of whatever dish. */
export const saysTerms = ({ terms }: EventSubmissionMeta): boolean =>
  terms !== undefined && (terms.off !== undefined || terms.words !== '');

export const NO_SUBMISSION_META: EventSubmissionMeta = {
  pricingSource: null,
  originPriceConflict: false,
  fieldSources: {},
  ownerConfirmedFields: {},
  subjectDrafts: { product: null },
};
