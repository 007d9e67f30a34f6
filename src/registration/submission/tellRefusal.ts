import { confirm, tell } from '@/core/notice';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { registrationKindOf } from '../funnel/routeParams';
import { registrationNameOf } from '../funnel/stepTexts';
import { getPreviewEditFields, navigatePreviewToEditStep } from '../preview/previewTrips';
import type { RegistrationRefusal } from './refusal';

/** Says why the event didn't go out and, where a step can mend it, leads there; that step leads back to this one. */
export async function tellRefusal(
  navigation: Navigation,
  { title: ownTitle, message, field }: RegistrationRefusal,
  params: EventAddRouteParams,
): Promise<void> {
  const kind = registrationKindOf(params);
  const title = ownTitle ?? `${registrationNameOf(kind)} 등록`;
  const part = getPreviewEditFields(kind === 'election').find(({ id }) => id === field);
  if (!part) return tell(title, message);
  if (!(await confirm(title, message, { yes: `${part.label} 고치기`, no: '닫기' }))) return;
  navigation.setParams({ isBeingCorrected: true });
  await navigatePreviewToEditStep(navigation, part.id, params);
}
