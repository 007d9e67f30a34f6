import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { FROM_MARKET } from '@/eventForm/routeParams';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';

const MARKET = ['rewardMarketFab', 'reward_market'];

/**
 * The event's first step, for an advertiser who came for an event and has a kiosk already; null for all others, such as who
 * comes to type what their photos don't say.
 */
export function wayPastKiosk(params: EventAddRouteParams, profile: AdvertiserProfile | null): RegistrationStart | null {
  const { source, submitSource, rm_submit_source, from, allowAdvertiserRescan, manageKiosk, stagedPhotosKey } = params;
  const wantsEvent = [source, submitSource, rm_submit_source].some((origin) => MARKET.includes(origin ?? ''));
  const hasKiosk = profile?.kioskApproved || from === 'kiosk_approved';
  if (allowAdvertiserRescan || manageKiosk || stagedPhotosKey || !wantsEvent || !hasKiosk) return null;
  return firstStepFrom('kiosk_approved', {
    advertiserId: profile?.advertiserId || params.advertiserId,
    analysisRunKey: profile?.kioskAnalysisRunKey || params.analysisRunKey,
    myId: profile?.ownerUserId || params.myId,
  });
}

/** Leaves out what isn't known, so that the step finds it by itself. */
export function firstStepFrom(from: string, known: EventAddRouteParams): RegistrationStart {
  const given = Object.fromEntries(Object.entries(known).filter(([, value]) => value));
  return { ...FROM_MARKET, from, eventAddNavDirection: 'start', resumeEventAddParams: true, ...given };
}
