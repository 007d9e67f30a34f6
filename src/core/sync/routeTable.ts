/** One step of the registration as the app and the web pages address it. */
export interface CrossPlatformRoute {
  tab: 'election' | 'reward';
  appPath: string;
  webPath: string;
}

const step = (tab: CrossPlatformRoute['tab'], appPath: string, webStep: string): CrossPlatformRoute => ({
  tab,
  appPath,
  webPath: `/advertiser/event/?mode=${tab}&step=${webStep}`,
});

/** By route name; `EventAdd0Reward` is the route `EventAdd0` entered for a reward event. */
export const CROSS_PLATFORM_ROUTE_MAP = {
  ElectionCandidateUpdate1: step('election', '/election/candidate/register/1', 'candidate1'),
  ElectionCandidateUpdate2: step('election', '/election/candidate/register/2', 'candidate2'),
  EventAdd0: step('election', '/election/promo/register/0', '0'),
  EventAdd0Reward: step('reward', '/reward/event/register/0', '0'),
  EventAdd1: step('election', '/election/promo/register/1', '1'),
  EventAdd2: step('election', '/election/promo/register/2', '2'),
  EventAdvertiserUpdate1: step('reward', '/reward/event/register/advertiser/1', 'advertiser1'),
  EventAdvertiserUpdate2: step('reward', '/reward/event/register/advertiser/2', 'advertiser2'),
} as const;

/** Where the floating registration button of each tab leads. */
export const FAB_ENTRY_ROUTES = {
  election: { nativeScreen: 'ElectionCandidateUpdate1', ...CROSS_PLATFORM_ROUTE_MAP.ElectionCandidateUpdate1 },
  reward: { nativeScreen: 'EventAdd0', ...CROSS_PLATFORM_ROUTE_MAP.EventAdd0Reward },
} as const;
