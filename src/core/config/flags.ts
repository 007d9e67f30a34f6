import { installedConfig } from '@/platform/installedConfig';
import { buildVariables } from './services';

/** Cards are photographed with the phone's document scanner, where it has one. */
export const ENABLE_BUSINESS_CARD_AUTO_CAMERA = true;
/** Whether the real service may read cards; a build can turn it off. */
export const isProductionBusinessCardOcrExplicitlyAllowed = process.env.EXPO_PUBLIC_PRODUCTION_CARD_READING !== 'false';
export const ENABLE_ADVERTISER_CENTER_BIZ_REG_P0 = true;
export const ENABLE_ADVERTISER_CENTER_TAX_OFFER_P1 = false;

/** A build for trying the map alone: it stays on one test town and loads no markers. */
export const FORCE_MAP_ONLY_TEST = process.env.EXPO_PUBLIC_FORCE_MAP_ONLY_TEST === 'true';

function isOn(name: string): boolean {
  const value = installedConfig.extra?.[name];
  return value === true || value === 'true';
}

export const isUiRenewalV1Enabled = () => isOn('UI_RENEWAL_V1');

export const isInformationHubTabEnabled = () => isOn('INFO_HUB_ENABLED') || isOn('ELECTION_TAB_ENABLED');

export const isRuntimeSafeMode = () => buildVariables.ENV_RUNTIME_SAFE_MODE === 'true';

export const isElectionPromoDisabled = () => isRuntimeSafeMode();

/** The business whose posts lead the community's discoveries; nobody's do where a build names none. */
export const FEATURED_BRAND = (process.env.EXPO_PUBLIC_FEATURED_BRAND ?? '').trim();

/** On unless a build turns it off. */
export const isUsageLoggingEnabled = () => buildVariables.FEATURE_F1_F5_LOGGING !== 'false';

const list = (text: string | undefined) =>
  (text ?? '')
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean);

/** Members without a mail address were given one here; nobody reads it. */
export const PLACEHOLDER_MAIL_DOMAINS = list(
  process.env.EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAINS ?? 'quillora.local,guest.quillora.local,quick.quillora.local',
);

/** Events of the real service that everybody may try. */
export const PUBLIC_TRIAL_EVENTS = list(process.env.EXPO_PUBLIC_TRIAL_EVENTS);

/** The event whose firm introduces itself in a short story of its own; empty for none. */
export const INTRODUCED_EVENT = (process.env.EXPO_PUBLIC_INTRODUCED_EVENT ?? '').trim();

/**
 * The candidate with whom election promotions are tried, and the address of their picture; nobody by default. What is
 * fixed of their promotion is a JSON record: `election/identity/pilot.ts` reads it.
 */
export const PILOT_CANDIDATE = {
  name: (process.env.EXPO_PUBLIC_PILOT_CANDIDATE ?? '').trim(),
  picture: (process.env.EXPO_PUBLIC_PILOT_CANDIDATE_PICTURE ?? '').trim(),
  promotion: process.env.EXPO_PUBLIC_PILOT_CANDIDATE_PROMOTION ?? '',
};

/**
 * What a build tells of the election's winners while the commission can't be asked: a JSON record of `winners` and
 * `policies`, in the form of the commission's catalogue. `election/official/buildRecords.ts` reads it.
 */
export const OFFICIAL_RECORDS = process.env.EXPO_PUBLIC_OFFICIAL_RECORDS ?? '';

/** Where the public can read what the election commission publishes of its winners. */
export const OFFICIAL_WINNERS_PAGE = process.env.EXPO_PUBLIC_OFFICIAL_WINNERS_PAGE || 'https://www.data.go.kr/';

/** The web host of the computer firm that sells by consultation, for which its promotion has texts of its own. */
export const QZ_COMPANY_WEB_HOST = (process.env.EXPO_PUBLIC_QZ_COMPANY_WEB_HOST ?? '').trim().toLowerCase();

/** Where the catalogue of public procurement keeps the photos of a company's products; empty for nowhere. */
export const PROCUREMENT_PHOTO_HOST = (process.env.EXPO_PUBLIC_PROCUREMENT_PHOTO_HOST ?? '').trim().toLowerCase();

/** The order board from which that firm's promotion can be written anew: "source_" and 40 hexadecimal digits. */
export const QZ_OWNED_SOURCE_DRAFT_ID = (process.env.EXPO_PUBLIC_QZ_OWNED_SOURCE_DRAFT_ID ?? '').trim();
