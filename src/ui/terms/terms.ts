import { advertiserTerms } from './advertiserTerms';
import { locationAcceptTerms } from './locationAcceptTerms';
import { privacyTerms } from './privacyTerms';
import { teenageProtectionPolicy } from './teenageProtectionPolicy';
import { termsOfService } from './termsOfService';

/**
 * Titles, headings, amounts and dates are final. The wording of the bodies stands in for the operator's own legal text,
 * which replaces it paragraph by paragraph before the app is published; names and numbers are in core/config/company.ts.
 */
export const Terms = Object.freeze({
  TermsOfService: termsOfService,
  PrivacyTerms: privacyTerms,
  AdvertiserTerms: advertiserTerms,
  LocationAcceptTerms: locationAcceptTerms,
  TeenageProtectionPolicy: teenageProtectionPolicy,
});
