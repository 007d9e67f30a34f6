/*
 * Sends a member to the login, to the shop's registration or to the menu step, depending on what
 * the atoms hold. The stored profile is read only for the last of these.
 */
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS } from './firstStep';

/** Leads to the menu of the advertiser's kiosk; who has no shop registers it first. */
export async function openOrderboard(navigation: Navigation, returnTab = 'reward'): Promise<void> {
  const myId = readAtom(idState);
  if (!myId || !readAtom(tokenState)) return navigation.push('Login');
  const common = { returnTab, myId, workflowIntent: 'orderboard' };
  // Anything but true leads to registration, also when it isn't known yet; the server isn't asked
  // here.
  if (readAtom(isAdvertiserState) !== true) {
    // `common` comes last, so its values win over the preset ones.
    return navigation.push('EventAdd0', { ...REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS, ...common });
  }
  // The profile may lack approval or ids: the board then counts as pending and the ids are left
  // out.
  const profile = await loadAdvertiserProfile(myId);
  navigation.push('EventAdd0Complete', {
    ...common,
    source: 'shared_orderboard_management',
    manageKiosk: true,
    forcePhotoUploadStep: true,
    resumeEventAddParams: true,
    autoSubmit: false,
    orderboardStatus: profile?.kioskApproved ? 'approved' : 'pending',
    ...(profile?.advertiserId && { advertiserId: profile.advertiserId }),
    ...(profile?.kioskAnalysisRunKey && { analysisRunKey: profile.kioskAnalysisRunKey }),
  });
}
