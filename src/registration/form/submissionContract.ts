import type { Row } from '@/core/values/read';
import type { CanonicalSubject } from './eventSubject';
import type { OwnerConfirmedFields } from './submissionMeta';

/**
 * What a registration says about its one subject and its price, as it goes to the server.
 * The client only proposes prices: the server decides, and every registration waits for its review.
 * An event without a product has no menu and no price; those fields are null.
 */
export interface EventAddSubmissionContract extends Omit<CanonicalSubject, 'normalizedMenuIds'> {
  canonicalSubject: CanonicalSubject;
  menuId: string | null;
  menuIds: string[];
  selectedMenuIds: string[];
  kioskId: string | null;
  regularPrice: number | null;
  clientKioskDisplayedPrice: number | null;
  discountRate: number | null;
  discountPrice: number | null;
  pricingSource: string | null;
  pricingValidationStatus: string | null;
  authoritativePriceConfirmed: false;
  originPriceConflict: boolean;
  fieldSources: Record<string, string>;
  ownerConfirmedFields: OwnerConfirmedFields;
  owner_confirmed: OwnerConfirmedFields;
  submissionStatus: string;
  requestedStatus: string;
  originPrice: number | null;
  salePrice: number | null;
  benefit: string[];
  purchaseVerificationPolicy: Row | null;
}
