import { useEffect, useState } from 'react';
import {
  extractConfirmedAdvertiserProfile,
  resolveAdvertiserProfileFromSources,
} from '@/advertiser/profile/mergeProfiles';
import { type AdvertiserProfile, readAdvertiserProfile } from '@/advertiser/profile/profileFields';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { rehydrateStoredAdvertiserProfile } from '@/advertiser/profile/recoverFromText';
import type { EventAddDraftAdvertiser } from '@/advertiser/shopSignup/shopHandover';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { messageOf } from '@/core/values/messageOf';

/** What the screen around it knows of the advertiser. */
export interface KnownAdvertiser {
  businessName?: string;
  ownerName?: string;
  phone?: string;
  email?: string;
  homepage?: string;
  address?: string;
  /** Found on their card, with its whole text. */
  addresses?: unknown[];
  rawText?: string;
  draftAdvertiser?: Partial<EventAddDraftAdvertiser>;
}

export const buildPropFallbackProfile = (known: KnownAdvertiser): AdvertiserProfile =>
  readAdvertiserProfile({ ...known, roadAddress: known.address });

/** The advertiser by everything that knows them: what this phone keeps counts most. */
async function recall({ draftAdvertiser, ...known }: KnownAdvertiser): Promise<AdvertiserProfile> {
  const stored = await loadAdvertiserProfile(readAtom(idState));
  const { addresses = [] } = known;
  const merged = resolveAdvertiserProfileFromSources({
    asyncStorageAdvertiserProfile: stored,
    confirmedAdvertiserProfile: extractConfirmedAdvertiserProfile(stored),
    eventAddDraftAdvertiser: draftAdvertiser,
    server: {
      ...buildPropFallbackProfile(known),
      rawText: known.rawText,
      addresses: addresses.length > 0 ? addresses : stored?.addresses,
    },
  });
  return rehydrateStoredAdvertiserProfile(merged);
}

/** `isKept`: the phone is asked as well, until it has answered once. Null while it hasn't. */
export function useReturningAdvertiser(known: KnownAdvertiser, isKept: boolean) {
  const [recalled, setRecalled] = useState<AdvertiserProfile | null>(null);
  const [hasFailed, setHasFailed] = useState(false);
  const question = isKept && !recalled ? JSON.stringify(known) : null;
  useEffect(() => {
    if (question === null) return;
    let isWanted = true;
    setHasFailed(false);
    const fail = (error: unknown) => {
      console.log('[RETURNING_ADVERTISER_PROFILE_LOAD_FAIL]', messageOf(error));
      if (isWanted) setHasFailed(true);
    };
    recall(JSON.parse(question)).then((profile) => isWanted && setRecalled(profile), fail);
    return () => {
      isWanted = false;
    };
  }, [question]);
  return { profile: isKept ? recalled : buildPropFallbackProfile(known), hasFailed };
}

/** The shop's name, or else its owner's. */
export const storeNameOf = ({ businessName, ownerName }: AdvertiserProfile): string =>
  businessName.trim() || ownerName.trim();

/** Without the postcode, which customers don't need. */
export const shownAddressOf = ({ roadAddress, address }: AdvertiserProfile): string =>
  (roadAddress || address).trim().replace(/^\d{5}(?!\d)\s*/, '');
