import { joinDraftPanel } from '@/advertiser/draftPanel';
import { contents } from '@/core/constants/tabs';
import type { EventId } from '@/core/records/event';
import { joinEventPart } from '@/kiosk/eventPart';
import { lazy } from '@/ui/lazy';
import { type EventAddRouteParams, ORIGIN_QUERY } from '@/ui/navigation/eventAddRouteParams';
import type { Address, FeatureRoutes } from '@/ui/navigation/route';
import type { OnboardingParams } from './entry/onboarding';
import type { RegisteredEvent } from './submission/registrationOutcome';

/** What each of them is opened with. */
interface RegistrationRoutes {
  EventAdvertiserUpdate1: (EventAddRouteParams & { fromPaymentComplete?: boolean; paidAmount?: number }) | undefined;
  EventAdvertiserUpdate2: EventAddRouteParams | undefined;
  AiOnboardingComplete: { eventId?: EventId; draftEventId?: EventId } | undefined;
  OneClickOnboarding: OnboardingParams | undefined;
  EventAdd0: EventAddRouteParams | undefined;
  EventAdd1: EventAddRouteParams | undefined;
  EventAdd2: EventAddRouteParams | undefined;
  EventAdd3: EventAddRouteParams | undefined;
  EventAdd4: EventAddRouteParams | undefined;
  EventAdd5: EventAddRouteParams | undefined;
  EventAdd6: EventAddRouteParams | undefined;
  EventAdd7: EventAddRouteParams | undefined;
  EventAdd8: EventAddRouteParams | undefined;
  EventAdd9: EventAddRouteParams | undefined;
  EventAddComplete: RegisteredEvent;
  OnePageCampaignConfirm: EventAddRouteParams | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends RegistrationRoutes {}
}

joinDraftPanel(
  lazy(async () => ({ default: (await import('./drafts/OwnedEventDraftRestore')).OwnedEventDraftRestore })),
);

joinEventPart(async () => (await import('./entry/fromKiosk')).eventPart);

const ReopenableStep = lazy(() => import('./entry/ReopenableStep'));

/** A step goes on with the member's draft: after a reload nothing else is left of what they filled in. */
const STEP_ADDRESS: Address<'EventAdd1'> = {
  query: { mode: ORIGIN_QUERY.mode },
  params: { resumeEventAddParams: true },
  beneath: ({ mode } = {}) =>
    mode === 'election' ? ['ElectionList'] : ['Home', { initialTab: contents.rewardMarket }],
};
const STEP = { screen: ReopenableStep, presentation: 'funnel', address: STEP_ADDRESS } as const;

export const routes: FeatureRoutes<RegistrationRoutes> = {
  EventAdvertiserUpdate1: { screen: ReopenableStep, presentation: 'slideLocked', address: STEP_ADDRESS },
  EventAdvertiserUpdate2: { screen: ReopenableStep, presentation: 'slide', address: STEP_ADDRESS },
  AiOnboardingComplete: {
    screen: lazy(() => import('./submission/AiOnboardingCompleteScreen')),
    presentation: 'slide',
  },
  OneClickOnboarding: { screen: lazy(() => import('./entry/OneClickOnboardingScreen')), presentation: 'overlay' },
  EventAdd0: {
    screen: lazy(() => import('./entry/StartScreen')),
    presentation: 'funnel',
    address: {
      query: {
        ...ORIGIN_QUERY,
        forceAdvertiserRegistration: ['true'],
        openAdvertiserEdit: ['true'],
        coreRestorationSeed: ['true'],
      },
    },
  },
  EventAdd1: STEP,
  EventAdd2: STEP,
  EventAdd3: STEP,
  EventAdd4: STEP,
  EventAdd5: STEP,
  EventAdd6: STEP,
  EventAdd7: STEP,
  EventAdd8: STEP,
  EventAdd9: { ...STEP, address: { ...STEP_ADDRESS, query: ORIGIN_QUERY } },
  EventAddComplete: { screen: lazy(() => import('./submission/EventAddCompleteScreen')), presentation: 'slideLocked' },
  OnePageCampaignConfirm: {
    screen: lazy(() => import('./confirmation/OnePageCampaignConfirmScreen')),
    presentation: 'slide',
  },
};
