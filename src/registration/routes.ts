/*
 * Declares the screens of the registration: the parameters they open with, how they are presented
 * and which of them can be reached by an address. Importing the module also has effects, as it
 * hands the draft panel and the kiosk's event part to the places that show them. Screens and parts
 * are imported lazily, so that registering a route doesn't load its code. The steps share one
 * screen component and differ in what lies beneath them when they are opened by address, which
 * chains each numbered step from the second on to the one before it.
 */
import { joinDraftPanel } from '@/advertiser/draftPanel';
import { contents } from '@/core/constants/tabs';
import type { EventId } from '@/core/records/event';
import { joinEventPart } from '@/kiosk/eventPart';
import { lazy } from '@/ui/lazy';
import { type EventAddRouteParams, ORIGIN_QUERY } from '@/ui/navigation/eventAddRouteParams';
import type { Address, FeatureRoutes, RouteName } from '@/ui/navigation/route';
import type { OnboardingParams } from './entry/onboarding';
import type { RegistrationStep } from './parts/stepOrder';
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
  /**
   * Unlike the other screens, this one can't be opened without parameters: `undefined` is not
   * allowed here.
   */
  EventAddComplete: RegisteredEvent;
  OnePageCampaignConfirm: EventAddRouteParams | undefined;
}

/**
 * Merging into the app's own route table lets navigation elsewhere check these names and their
 * parameters.
 */
declare module '@/ui/navigation/route' {
  interface AppRoutes extends RegistrationRoutes {}
}

// The panel is a named export, while `lazy` takes a module with a default one, so it is wrapped on
// arrival.
joinDraftPanel(
  lazy(async () => ({ default: (await import('./drafts/OwnedEventDraftRestore')).OwnedEventDraftRestore })),
);

// The import sits inside the function, so the kiosk's part is loaded when that function is called
// and not at registration.
joinEventPart(async () => (await import('./entry/fromKiosk')).eventPart);

const ReopenableStep = lazy(() => import('./entry/ReopenableStep'));

/** A step goes on with the member's draft: after a reload nothing else is left of what they filled in. */
const STEP_ADDRESS: Address<'EventAdd1'> = {
  query: { mode: ORIGIN_QUERY.mode },
  params: { resumeEventAddParams: true },
  // Opened by address, a first step has no history of its own. An election goes back to its list,
  // anything else to the reward market on the home screen; the default covers a call without
  // parameters.
  beneath: ({ mode } = {}) =>
    mode === 'election' ? ['ElectionList'] : ['Home', { initialTab: contents.rewardMarket }],
};

/** Back leads to the step before, in a browser's history as everywhere. A candidate's steps bring back drafts of their own. */
const behind = (former: RegistrationStep & RouteName): Address<'EventAdd1'> => ({
  ...STEP_ADDRESS,
  // For `EventAdd3` this puts `EventAdd2` beneath, which resumes the draft as well. An election
  // skips the chain and has its list directly beneath.
  beneath: ({ mode } = {}) => (mode === 'election' ? ['ElectionList'] : [former, { resumeEventAddParams: true }]),
});

/**
 * `as const` keeps the presentation a literal, as a plain string would be too wide for the route
 * type.
 */
const STEP = { screen: ReopenableStep, presentation: 'funnel' } as const;

/**
 * The type demands an entry for each name in `RegistrationRoutes`, so a screen added there must be
 * added here too. The last numbered step replaces the narrow query of the others with the whole
 * `ORIGIN_QUERY`, while what lies beneath it stays the same.
 */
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
  EventAdd1: { ...STEP, address: STEP_ADDRESS },
  EventAdd2: { ...STEP, address: behind('EventAdd1') },
  EventAdd3: { ...STEP, address: behind('EventAdd2') },
  EventAdd4: { ...STEP, address: behind('EventAdd3') },
  EventAdd5: { ...STEP, address: behind('EventAdd4') },
  EventAdd6: { ...STEP, address: behind('EventAdd5') },
  EventAdd7: { ...STEP, address: behind('EventAdd6') },
  EventAdd8: { ...STEP, address: behind('EventAdd7') },
  EventAdd9: { ...STEP, address: { ...behind('EventAdd8'), query: ORIGIN_QUERY } },
  EventAddComplete: { screen: lazy(() => import('./submission/EventAddCompleteScreen')), presentation: 'slideLocked' },
  OnePageCampaignConfirm: {
    screen: lazy(() => import('./confirmation/OnePageCampaignConfirmScreen')),
    presentation: 'slide',
  },
};
