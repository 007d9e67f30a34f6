import { isAddressLikeText } from '@/core/text/koreanAddress';
import { isPlaceholderMail } from '@/core/text/mailAndWeb';
import { isRow, readText } from '@/core/values/read';
import { logPrivateFieldDiagnostic } from './logPrivateFieldDiagnostic';
import { USER_CONFIRMED } from './normalizeProfile';
import {
  ADVERTISER_DISPLAY_FIELD_KEYS,
  type AdvertiserDisplayFields,
  type AdvertiserProfile,
  readAdvertiserProfile,
} from './profileFields';

/** Fields that were filled by signing up as a member: nobody confirmed a business with them. */
const MEMBER_SIGNUP =
  /business_card_ocr|phone_verification|phone_signup|signup_login_sync|identity_verification_login_recovery|account_screen_recovery|member_signup/i;

export const isMemberOnlySignupSource = (source: string): boolean => MEMBER_SIGNUP.test(source);

/** Whether the advertiser has confirmed the fields of a record, whoever wrote it. */
export function isConfirmedAdvertiserProfile(record: unknown): boolean {
  const profile = readAdvertiserProfile(record);
  const isApproved = isRow(record) ? record.advertiserApproved : undefined;
  if (isApproved === false || readText(record, 'registrationStatus') === 'member_only') return false;
  if (profile.lastSource === USER_CONFIRMED || profile.confirmedAt > 0 || isApproved === true) return true;
  if (isMemberOnlySignupSource(profile.lastSource) || profile.savedAt === 0) return false;
  const { ownerName, businessName, phone, email, homepage } = profile;
  return Boolean(ownerName && businessName && (phone || email || homepage));
}

export const extractConfirmedAdvertiserProfile = (record: unknown): AdvertiserProfile | null =>
  isConfirmedAdvertiserProfile(record) ? readAdvertiserProfile(record) : null;

/** What is known stays. Another value only fills a gap, or takes the place of a mail address that nobody reads. */
export function mergeAdvertiserFieldKeepExisting(existing: string, incoming: string, field: string): string {
  if (field === 'businessName' && isAddressLikeText(incoming)) return existing;
  const isBetterMail = field === 'email' && incoming && isPlaceholderMail(existing) && !isPlaceholderMail(incoming);
  return isBetterMail ? incoming : existing || incoming;
}

/** Everything that may know the member's business while they register. */
export interface AdvertiserProfileSources {
  asyncStorageAdvertiserProfile?: unknown;
  confirmedAdvertiserProfile?: unknown;
  eventAddDraftAdvertiser?: unknown;
  /** What the screen holds or was opened with. */
  currentSeed?: unknown;
  server?: unknown;
}

interface Entry {
  source: keyof AdvertiserProfileSources;
  profile: AdvertiserProfile;
  known: number;
  tier: number;
}

const countKnown = (profile: AdvertiserDisplayFields) =>
  ADVERTISER_DISPLAY_FIELD_KEYS.filter((field) => profile[field] !== '').length;

function tierOf(source: Entry['source'], profile: AdvertiserProfile, record: unknown): number {
  const isKnown = countKnown(profile) > 0;
  if (isConfirmedAdvertiserProfile(record)) return 50;
  if (source === 'server') {
    const isNamed = profile.businessName !== '' && !isAddressLikeText(profile.businessName);
    return isNamed || profile.savedAt > 0 ? 20 : 0;
  }
  if (!isKnown) return -1;
  const tiers = {
    confirmedAdvertiserProfile: 50,
    asyncStorageAdvertiserProfile: profile.savedAt > 0 ? 40 : 35,
    eventAddDraftAdvertiser: 30,
    currentSeed: 25,
  };
  return tiers[source];
}

const ORDER = [
  'asyncStorageAdvertiserProfile',
  'confirmedAdvertiserProfile',
  'eventAddDraftAdvertiser',
  'currentSeed',
  'server',
] as const;

function rank(sources: AdvertiserProfileSources): Entry[] {
  const entries = ORDER.map((source) => {
    const profile = readAdvertiserProfile(sources[source]);
    return { source, profile, known: countKnown(profile), tier: tierOf(source, profile, sources[source]) };
  });
  const usable = entries.filter(({ tier }) => tier >= 0);
  return usable.sort((a, b) => b.tier - a.tier || b.profile.savedAt - a.profile.savedAt || b.known - a.known);
}

const CONTACTS = ['phone', 'email', 'homepage'] as const;
const FIELDS = ['ownerName', 'businessName', ...CONTACTS] as const;

/**
 * One profile out of all that is known: the strongest source keeps every value, weaker ones fill its gaps. Where this
 * phone knows the business already, the screen may only add contacts, and the server no address to a confirmed one.
 */
export function resolveAdvertiserProfileFromSources(sources: AdvertiserProfileSources): AdvertiserProfile {
  const ranked = rank(sources);
  const hasOwn = ranked.some(
    ({ source, known }) => known > 0 && /^(asyncStorage|confirmed)AdvertiserProfile$/.test(source),
  );
  const merged = { ...(ranked[0]?.profile ?? readAdvertiserProfile(null)) };
  const isConfirmed = ranked[0]?.tier === 50;
  for (const { source, profile } of ranked) {
    const isGuest = hasOwn && (source === 'server' || source === 'currentSeed');
    for (const field of isGuest && source === 'currentSeed' ? CONTACTS : FIELDS) {
      merged[field] = mergeAdvertiserFieldKeepExisting(merged[field], profile[field], field);
    }
    const mayPlace = !isGuest || (source === 'server' && !isConfirmed);
    if (mayPlace && !merged.address) {
      const { address, roadAddress, detailAddress } = profile;
      Object.assign(merged, { address, roadAddress, detailAddress });
    }
    if (isGuest) continue;
    merged.rawText ||= profile.rawText;
    merged.lastSource ||= profile.lastSource;
    merged.confirmedAt ||= profile.confirmedAt;
    merged.savedAt = Math.max(merged.savedAt, profile.savedAt);
  }
  if (merged.ownerName === merged.businessName) merged.ownerName = '';
  logAdvertiserProfileFinalRender(merged);
  return merged;
}

export function logAdvertiserProfileFinalRender(profile: AdvertiserDisplayFields): void {
  const shown = ADVERTISER_DISPLAY_FIELD_KEYS.map((field) => [field, profile[field]]);
  logPrivateFieldDiagnostic('[ADVERTISER_PROFILE_FINAL_RENDER]', Object.fromEntries(shown));
}
