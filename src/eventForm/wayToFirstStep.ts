import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { AppRoutes } from '@/ui/navigation/route';

type Door = 'OneClickOnboarding';

/**
 * Leads to the first step of an event that is ready to begin. The door before it asks whether its advertiser can pay for
 * one: nobody would see an event without points.
 */
export const wayToFirstStep = (eventAdd1Params: EventAddRouteParams): [Door, NonNullable<AppRoutes[Door]>] => [
  'OneClickOnboarding',
  { from: eventAdd1Params.from, mode: 'existing_advertiser_ai', skipToEventAdd1: true, eventAdd1Params },
];
