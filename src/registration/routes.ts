import { joinDraftPanel } from '@/advertiser/draftPanel';
import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { OnboardingParams } from './entry/onboarding';
import type { RegisteredEvent } from './submission/registrationOutcome';

/** What each of them is opened with. */
interface RegistrationRoutes {
  EventAdvertiserUpdate1: (EventAddRouteParams & { fromPaymentComplete?: boolean; paidAmount?: number }) | undefined;
  EventAdvertiserUpdate2: EventAddRouteParams | undefined;
  AiOnboardingComplete: { eventId?: EventId; draftEventId?: EventId } | undefined;
  OneClickOnboarding: OnboardingParams | undefined;
  EventAdd0: EventAddRouteParams | undefined;
  EventAdd0Complete: EventAddRouteParams | undefined;
  EventAdd0_5: EventAddRouteParams | undefined;
  EventAdd0_5Analyze: EventAddRouteParams | undefined;
  MerchantKioskPreview: EventAddRouteParams | undefined;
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
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends RegistrationRoutes {}
}

joinDraftPanel(
  lazy(async () => ({ default: (await import('./drafts/OwnedEventDraftRestore')).OwnedEventDraftRestore })),
);

const StepScreen = lazy(() => import('./funnel/StepScreen'));
const ReopenableStep = lazy(() => import('./entry/ReopenableStep'));

export const routes: FeatureRoutes<RegistrationRoutes> = {
  EventAdvertiserUpdate1: { screen: StepScreen, presentation: 'slideLocked' },
  EventAdvertiserUpdate2: { screen: StepScreen, presentation: 'slide' },
  AiOnboardingComplete: {
    screen: lazy(() => import('./submission/AiOnboardingCompleteScreen')),
    presentation: 'slide',
  },
  OneClickOnboarding: { screen: lazy(() => import('./entry/OneClickOnboardingScreen')), presentation: 'overlay' },
  EventAdd0: { screen: lazy(() => import('./entry/StartScreen')), presentation: 'funnel' },
  EventAdd0Complete: {
    screen: lazy(() => import('./kioskStart/EventAdd0CompleteScreen')),
    presentation: 'slideLocked',
  },
  EventAdd0_5: { screen: lazy(() => import('./intake/PhotoIntakeScreen')), presentation: 'funnel' },
  EventAdd0_5Analyze: { screen: lazy(() => import('./menuReview/MenuReviewScreen')), presentation: 'funnel' },
  MerchantKioskPreview: { screen: lazy(() => import('./menuReview/OwnMenuScreen')), presentation: 'slide' },
  EventAdd1: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd2: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd3: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd4: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd5: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd6: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd7: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd8: { screen: ReopenableStep, presentation: 'funnel' },
  EventAdd9: { screen: ReopenableStep, presentation: 'funnel' },
  EventAddComplete: { screen: lazy(() => import('./submission/EventAddCompleteScreen')), presentation: 'slideLocked' },
};
