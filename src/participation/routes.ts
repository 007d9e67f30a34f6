import type { EventId } from '@/core/records/event';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { EventLearnRouteParams, EventPageRouteParams } from './eventPage/pageParams';

const picturePages = () => import('./campaign/PicturePages');

export const EventPage = lazy(() => import('./eventPage/EventPageScreen'));

/** What each of them is opened with. */
interface ParticipationRoutes {
  EventPage: EventPageRouteParams;
  EventLearn: EventLearnRouteParams;
  EventShare: undefined;
  EventPagePreview: undefined;
  EventIntro: { rmId?: EventId } | undefined;
  EventFeature: { step?: number; rmId?: EventId } | undefined;
  EventQuiz:
    | {
        rmId?: EventId;
        variant?: number;
        electionMode?: boolean;
        /** "fixed" asks the question that comes along instead of one from the server. */
        quizMode?: 'fixed';
        fixedQuiz?: object;
        /** What the opener knows of the reward, in the server's words; the usual points are promised without it. */
        rewardPolicy?: string;
      }
    | undefined;
  EventQuizResult: { rmId?: EventId } | undefined;
  EventRewardPopup: { rmId?: EventId } | undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ParticipationRoutes {}
}

export const routes: FeatureRoutes<ParticipationRoutes> = {
  // An event has its number in the address, and the preview of a registration none.
  EventPage: { screen: EventPage, address: 'beneath' },
  EventLearn: { screen: lazy(() => import('./screens/EventLearnScreen')), presentation: 'slide' },
  EventShare: { screen: lazy(() => import('./screens/EventShareScreen')) },
  EventPagePreview: { screen: lazy(() => import('./eventPage/EventPagePreviewScreen')) },
  EventIntro: {
    screen: lazy(async () => ({ default: (await picturePages()).EventIntroScreen })),
    presentation: 'slide',
  },
  EventFeature: {
    screen: lazy(async () => ({ default: (await picturePages()).EventFeatureScreen })),
    presentation: 'slide',
  },
  EventQuiz: { screen: lazy(() => import('./campaign/EventQuizScreen')), presentation: 'slide' },
  EventQuizResult: { screen: lazy(() => import('./campaign/EventQuizResultScreen')), presentation: 'slide' },
  EventRewardPopup: { screen: lazy(() => import('./campaign/EventRewardPopupScreen')), presentation: 'slide' },
};
