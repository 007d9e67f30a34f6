/*
 * Gathers the answers of a signup over several screens into one JSON record of the member. A save
 * lays a patch over the stored record; outside the native app it then also writes a second copy
 * and two marker entries. A load takes the main entry first and otherwise the copy, which it
 * writes back to the main entry on the way. Both log a storage failure and answer null instead of
 * throwing. The account picture is kept apart, in an entry of its own.
 */
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { runtime } from '@/platform/runtime';
import { ownKey } from './entryKey';
import { changeJson, loadText, saveJson, saveText } from './keyValueStore';

/** What is known of the member and the business, gathered over several screens. */
export interface SignupProfile {
  ownerName?: string;
  phone?: string;
  email?: string;
  landlinePhone?: string;
  birthDate?: string;
  gender?: string;
  carrier?: string;
  businessName?: string;
  representativeName?: string;
  address?: string;
  advertiserProfileStatus?: string;
  /** Once the business card has been read, it stays read. */
  businessCardOcrCompleted?: boolean;
  source?: string;
  lastSource?: string;
  updatedAt?: string;
  [field: string]: unknown;
}

const CARD = 'business_card_ocr';

/**
 * Zero and `false` aren't blank, so they survive the filter in `merge`; a text of nothing but
 * spaces is.
 */
const isBlank = (value: unknown) => value == null || String(value).trim() === '';

/**
 * A stored `{phone: '1', email: 'a'}` with the patch `{email: ' '}` becomes `{phone: '1'}` plus
 * the card flag and the time. A field that the patch holds as undefined deletes in the same way;
 * one that it leaves out stays.
 */
function merge(stored: SignupProfile, patch: SignupProfile): SignupProfile {
  // The flag or the source on either side is enough, so a later patch with `false` or another
  // source can't undo it.
  const cardRead = [patch, stored].some((one) => one.businessCardOcrCompleted === true || one.source === CARD);
  const merged = { ...stored, ...patch, businessCardOcrCompleted: cardRead };
  return {
    ...Object.fromEntries(Object.entries(merged).filter(([, value]) => !isBlank(value))),
    ...(cardRead && { source: CARD }),
    updatedAt: new Date().toISOString(),
  };
}

/**
 * Worked out once per call, before the first await, so that one save or load keeps to the same
 * entries until its end.
 */
const entriesOfMember = () => ({
  profile: ownKey('quillora_signup_profile_v1'),
  /** The web build keeps these as well. */
  webCopy: ownKey('quillora_signup_profile_web_v1'),
  cardRead: ownKey('business_card_ocr_completed'),
  status: ownKey('advertiser_profile_status'),
});
type Entries = ReturnType<typeof entriesOfMember>;

async function saveWebCopies({ webCopy, cardRead, status }: Entries, profile: SignupProfile): Promise<void> {
  await saveJson(webCopy, profile);
  if (!profile.businessCardOcrCompleted) return;
  await saveText(cardRead, 'true');
  // Only fills a gap: a status that is stored already is never set back.
  if ((await loadText(status)) === null) await saveText(status, 'unregistered');
}

/** Lays the fields over the stored profile; a blank one deletes what was stored. */
export async function saveSignupProfile(patch: SignupProfile = {}): Promise<SignupProfile | null> {
  const entries = entriesOfMember();
  try {
    const saved = await changeJson(entries.profile, (stored) => merge(isRow(stored) ? stored : {}, patch));
    // The main record is saved by now, so a copy that fails doesn't turn the save into a failure.
    if (!runtime.native) await saveWebCopies(entries, saved).catch(() => {});
    return saved;
  } catch (error) {
    console.warn('[Storage] saveSignupProfile failed', messageOf(error));
    return null;
  }
}

async function restoreWebCopy({ profile, webCopy }: Entries): Promise<string | null> {
  const copy = await loadText(webCopy);
  if (copy) await saveText(profile, copy);
  return copy;
}

export async function loadSignupProfile(): Promise<SignupProfile | null> {
  const entries = entriesOfMember();
  try {
    // Only null leads to the copy. An empty text counts as stored, and `||` turns it into JSON
    // that parses to null.
    const text = (await loadText(entries.profile)) ?? (await restoreWebCopy(entries).catch(() => null));
    const profile: unknown = JSON.parse(text || 'null');
    return isRow(profile) ? profile : null;
  } catch (error) {
    console.warn('[Storage] loadSignupProfile failed', messageOf(error));
    return null;
  }
}

const accountImage = () => ownKey('quillora_account_profile_image_v1');

/** The picture that the member chose for the account page; it stays on this phone. */
export async function saveAccountProfileImage(address: string | null | undefined): Promise<string | null> {
  // Without an address nothing is written, and an earlier picture stays.
  if (!address) return null;
  await saveText(accountImage(), address);
  return address;
}

export const loadAccountProfileImage = () => loadText(accountImage()).catch(() => null);
