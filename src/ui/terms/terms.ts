import { advertiserTerms } from './advertiserTerms';
import { locationAcceptTerms } from './locationAcceptTerms';
import { privacyTerms } from './privacyTerms';
import { teenageProtectionPolicy } from './teenageProtectionPolicy';
import { termsOfService } from './termsOfService';

/**
 * They say what the app does, and change with it. Before it is published the operator's lawyer goes through them: what is
 * left for that stands in docs/settings.md. Names and numbers are in core/config/company.ts.
 */
export const Terms = Object.freeze({
  TermsOfService: termsOfService,
  PrivacyTerms: privacyTerms,
  AdvertiserTerms: advertiserTerms,
  LocationAcceptTerms: locationAcceptTerms,
  TeenageProtectionPolicy: teenageProtectionPolicy,
});
