import type { Row } from '../values/read';

/**
 * One item of a shop's kiosk while its owner looks it through, and as the server keeps it. Change it by spreading it:
 * fields that only the server knows have to go back to it.
 */
export interface KioskMenuItem {
  /** Unique in its menu. */
  id: string;
  /** The server's id; absent until the kiosk has the item. */
  menuId?: string;
  name: string;
  /** Whole won. Null while nobody knows it; 0 is for what its owner gives away. */
  unitPrice: number | null;
  /** "advertiser_confirmed" once the server holds this price for the owner's. */
  priceSource?: string;
  /** What the reading of a photo took for the price. */
  proposedPrice?: number;
  proposedPriceText?: string;
  serverDraftId?: string;

  /** One line under the name. */
  introLine?: string;
  /** What lists say of it; of a package, its condition. */
  description?: string;
  detailDescription?: string;
  features?: string[];
  tags?: string[];
  category?: string;
  options?: unknown[];
  /** Stands for the shop on its kiosk, since the last approval. */
  isRepresentative?: boolean;
  /** How many participations a package buys. */
  participationLimit?: number | null;
  /** Where it comes from, as customers have to be told. */
  origin?: string;
  /** What else its owner has written of it on the shop's page, by the names of the page's fields. */
  extra?: Row;
  /** How many there are; 0 once it is sold out. Only the server counts. */
  qtyAvailable?: number | null;

  storeEnabled?: boolean;
  pickupEnabled?: boolean;
  deliveryEnabled?: boolean;
  reserveEnabled?: boolean;
  /** Customers may write a memo for the delivery. */
  deliveryRequestEnabled?: boolean;
  /** Says "테이크아웃" in place of "포장". */
  pickupLabelAsTakeout?: boolean;

  imageUri?: string | null;
  /** "ai_generated" for a picture that stands in for a missing photo. */
  imageSource?: unknown;
  imageDisclosure?: string;
  imageReviewStatus?: string;

  /** The photo that it was read from. */
  sourceImageId?: string;
  /** What was read where nobody can make out its name or its price. */
  rawOcrName?: string;
  /** It stood apart from the dishes of a board, without a price. */
  isNote?: boolean;
  /** The name has to be looked at by its owner. */
  requiresReview?: boolean;
}

/** By which the kiosk knows it, whatever menu it stands in. */
export const menuIdOf = ({ menuId, id }: Pick<KioskMenuItem, 'menuId' | 'id'>): string => menuId || id;
