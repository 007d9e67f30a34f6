import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** From the first step back to the approved menu, on which it follows again. */
export const returnToKiosk = (navigation: Navigation, params: EventAddRouteParams): void =>
  navigation.popTo('EventAdd0_5Analyze', { ...params, from: 'kiosk_approved' });
