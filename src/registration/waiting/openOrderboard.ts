/*
 * Opens the order board for a signed-in advertiser and sends others to the page they need first.
 * `openOrderboard` settles login and advertiser status from the atoms, and loads the profile only
 * after both; `buildOrderboardEntryParams` then turns it into route params.
 */
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { type MemberId, sameMember } from '@/core/records/member';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS } from '../entry/firstStep';

interface Entry {
  userId?: MemberId | null;
  profile?: Pick<AdvertiserProfile, 'ownerUserId' | 'advertiserId' | 'kioskAnalysisRunKey' | 'kioskApproved'> | null;
  returnTab?: string;
}

type OrderboardEntry = RegistrationStart & {
  forcePhotoUploadStep: true;
  orderboardStatus: 'approved' | 'pending';
};

/** Opens the shop's order board at its photos. A profile that another member left on this phone says nothing. */
export function buildOrderboardEntryParams({ userId, profile, returnTab = 'reward' }: Entry = {}): OrderboardEntry {
  // From here on only `own` is read, so a profile of another owner gives no advertiser id, no run
  // key and the status 'pending', just as no profile does.
  const own = profile && sameMember(profile.ownerUserId, userId) ? profile : null;
  // The conditional spreads leave a key out entirely when its value is empty, instead of passing
  // it as undefined.
  return {
    registrationKind: 'shop',
    source: 'shared_orderboard_management',
    workflowIntent: 'orderboard',
    manageKiosk: true,
    forcePhotoUploadStep: true,
    resumeEventAddParams: true,
    returnTab,
    ...(userId && { myId: userId }),
    ...(own?.advertiserId && { advertiserId: own.advertiserId }),
    ...(own?.kioskAnalysisRunKey && { analysisRunKey: own.kioskAnalysisRunKey }),
    orderboardStatus: own?.kioskApproved ? 'approved' : 'pending',
    autoSubmit: false,
  };
}

/** Leads to the menu of the advertiser's kiosk, or first to the registration of their shop. */
export async function openOrderboard(navigation: Navigation, returnTab = 'reward'): Promise<void> {
  const myId = readAtom(idState);
  // Both the id and the token are needed; either one alone still leads to the login.
  if (!myId || !readAtom(tokenState)) return navigation.push('Login');
  // Compared with true, so a status that isn't settled yet also goes to the registration.
  if (readAtom(isAdvertiserState) !== true) {
    return navigation.push('EventAdd0', {
      ...REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS,
      returnTab,
      myId,
      workflowIntent: 'orderboard',
    });
  }
  const profile = await loadAdvertiserProfile(myId);
  navigation.push('EventAdd0Complete', buildOrderboardEntryParams({ userId: myId, profile, returnTab }));
}
