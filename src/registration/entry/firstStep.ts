import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { readForm } from '@/eventForm/formFields';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { FROM_MARKET, writeEventAddParams } from '@/eventForm/routeParams';
import { readKioskItems } from '@/kiosk/readKioskItem';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import { isWorthKeeping } from '../drafts/draftRecord';
import { startFromKiosk } from '../steps/final/kioskEvent';

/** The start for a member without a shop. */
export const REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS: RegistrationStart = {
  ...FROM_MARKET,
  source: 'rewardMarketFab',
  eventAddNavDirection: 'start',
  forceAdvertiserRegistration: true,
  resetEventAddFlow: true,
};

/** Whether the server knows a shop of the member, who may have been approved since the login; null when it doesn't say. */
async function isAdvertiser(): Promise<boolean | null> {
  if (readAtom(isAdvertiserState) === true) return true;
  const isAnswered = await checkAdvertiser({ timeoutMs: 8000 });
  return isAnswered ? readAtom(isAdvertiserState) === true : null;
}

/**
 * Where a new registration starts: with the shop or, when there is one, with the event. Null while the server doesn't
 * say: a member who has a shop would write over it. What its owner `isAgreed` on already, no proposal replaces.
 */
export async function findFirstStep(
  returnTab: string,
  isAgreed = false,
): Promise<[route: 'EventAdd0' | 'EventAdd1', params: RegistrationStart] | null> {
  const myId = readAtom(idState);
  const [profile, kioskDraft, hasShop] = await Promise.all([
    loadAdvertiserProfile(myId),
    findOwnedKioskMenu().catch(() => undefined),
    isAdvertiser(),
    loadShopDetails(),
  ]);
  const isKnownHere = profile?.kioskApproved || profile?.kioskDeferred || profile?.isOnlyHere;
  const isNew = !hasShop && !isKnownHere;
  if (isNew && hasShop === null) return null;
  const params: RegistrationStart = isNew
    ? { ...REWARD_MARKET_EVENT_ADD0_ENTRY_PARAMS, returnTab, myId }
    : {
        ...FROM_MARKET,
        returnTab,
        myId,
        workflowIntent: 'event',
        manageKiosk: false,
        autoSubmit: false,
        resumeEventAddParams: true,
        eventAddNavDirection: 'start',
        from: profile?.kioskApproved ? 'kiosk_approved' : 'orderboard_pending',
        ...(profile?.advertiserId && { advertiserId: profile.advertiserId }),
        ...(profile?.kioskAnalysisRunKey && { analysisRunKey: profile.kioskAnalysisRunKey }),
        kioskDraft,
        ...(kioskDraft && { menus: readKioskItems(kioskDraft) }),
      };
  // The kiosk may propose a whole event. What its owner has left in the first step counts before it.
  const isProposed = !isNew && !isAgreed && kioskDraft?.eventAddEngine !== undefined && !isWorthKeeping(readForm());
  const restored = { ...params, source: 'server_event_draft_restore', restoredEventDraft: true };
  const isRestored = isProposed && (await startFromKiosk(restored));
  const start = isRestored ? { ...restored, restoredDraftSource: 'server' } : params;
  writeEventAddParams(start);
  return [isNew ? 'EventAdd0' : 'EventAdd1', start];
}
