import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { runtime } from '@/platform/runtime';
import { KEYS } from './keys';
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

const isBlank = (value: unknown) => value == null || String(value).trim() === '';

function merge(stored: SignupProfile, patch: SignupProfile): SignupProfile {
  const cardRead = [patch, stored].some((one) => one.businessCardOcrCompleted === true || one.source === CARD);
  const merged = { ...stored, ...patch, businessCardOcrCompleted: cardRead };
  return {
    ...Object.fromEntries(Object.entries(merged).filter(([, value]) => !isBlank(value))),
    ...(cardRead && { source: CARD }),
    updatedAt: new Date().toISOString(),
  };
}

/** The web build keeps these under names of its own as well. */
async function saveWebCopies(profile: SignupProfile): Promise<void> {
  await saveJson(KEYS.signupProfileWeb, profile);
  if (!profile.businessCardOcrCompleted) return;
  await saveText(KEYS.businessCardRead, 'true');
  if ((await loadText(KEYS.advertiserStatus)) === null) await saveText(KEYS.advertiserStatus, 'unregistered');
}

/** Lays the fields over the stored profile; a blank one deletes what was stored. */
export async function saveSignupProfile(patch: SignupProfile = {}): Promise<SignupProfile | null> {
  try {
    const saved = await changeJson<SignupProfile>(KEYS.signupProfile, (stored) => merge(stored ?? {}, patch));
    if (!runtime.native) await saveWebCopies(saved).catch(() => {});
    return saved;
  } catch (error) {
    console.warn('[Storage] saveSignupProfile failed', messageOf(error));
    return null;
  }
}

async function restoreWebCopy(): Promise<string | null> {
  const copy = await loadText(KEYS.signupProfileWeb);
  if (copy) await saveText(KEYS.signupProfile, copy);
  return copy;
}

export async function loadSignupProfile(): Promise<SignupProfile | null> {
  try {
    const text = (await loadText(KEYS.signupProfile)) ?? (await restoreWebCopy().catch(() => null));
    const profile: unknown = JSON.parse(text || 'null');
    return isRow(profile) ? profile : null;
  } catch (error) {
    console.warn('[Storage] loadSignupProfile failed', messageOf(error));
    return null;
  }
}

/** The picture that the member chose for the account page; it stays on this phone. */
export async function saveAccountProfileImage(address: string | null | undefined): Promise<string | null> {
  if (!address) return null;
  await saveText(KEYS.accountImage, address);
  return address;
}

export const loadAccountProfileImage = () => loadText(KEYS.accountImage).catch(() => null);
