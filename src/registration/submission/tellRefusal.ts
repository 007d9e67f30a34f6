import { confirm, tell } from '@/core/notice';
import { getIsElectionModeFromParams, registrationKindOf } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { LAST_STEP, navigatePreviewToEditStep } from '../funnel/previewTrips';
import type { RegistrationRefusal } from '../parts/refusal';
import { findRefusal, getPreviewEditFields } from '../parts/registrationParts';
import { registrationNameOf } from '../parts/stepTexts';

/** Says why the event didn't go out and, where another step can mend it, leads there; that step leads back to this one. */
export async function tellRefusal(
  navigation: Navigation,
  { title: ownTitle, message, field }: RegistrationRefusal,
  params: EventAddRouteParams,
): Promise<void> {
  const kind = registrationKindOf(params);
  const title = ownTitle ?? `${registrationNameOf(kind)} 등록`;
  const part = getPreviewEditFields(kind === 'election').find(({ id }) => id === field);
  if (!part || part.screen === LAST_STEP) return tell(title, message);
  if (!(await confirm(title, message, { yes: `${part.label} 고치기`, no: '닫기' }))) return;
  navigation.setParams({ isBeingCorrected: true });
  await navigatePreviewToEditStep(navigation, part.id, params);
}

/** Goes on with a registration that can be sent. What is missing of any other is said first, and can be mended. */
export function ifComplete(navigation: Navigation, params: EventAddRouteParams, goOn: () => void): void {
  const refusal = findRefusal(getIsElectionModeFromParams(params));
  if (refusal) void tellRefusal(navigation, refusal, params);
  else goOn();
}
