import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** The registration step that asks for the menu and goes on with it, and what it works on. */
export interface WayBack {
  returnTo: EventAddRouteParams['returnTo'];
  returnParams: EventAddRouteParams;
}

/** What an earlier menu was made from is no part of this one. */
const asked = ({ returnTo, returnParams }: WayBack): EventAddRouteParams => {
  const { imageUri, imageUris, manualMenuText, analysisRunKey, ...others } = returnParams;
  return { ...others, returnTo };
};

/** Makes the shop's menu from photos. */
export const openKioskMenuCreate = (navigation: Navigation, back: WayBack): void =>
  navigation.push('EventAdd0_5', asked(back));

/** Opens the shop's menu for changes, or an empty one to write. */
export const openKioskMenuEditor = (navigation: Navigation, back: WayBack): void =>
  navigation.push('EventAdd0_5Analyze', asked(back));
