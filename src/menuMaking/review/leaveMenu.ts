import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';

/** Back to where the menu was wanted. After a reload nothing lies beneath, and the step is opened anew. */
export function leaveMenu(navigation: Navigation, { returnTo }: EventAddRouteParams): void {
  const isStepGone = !navigation.canGoBack() && returnTo && returnTo !== 'Home';
  if (isStepGone) navigation.replace(returnTo, { resumeEventAddParams: true });
  else navigation.leave();
}
