import { getIsElectionModeFromParams, readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { flushRegistrationDraftBeforeNav } from '../funnel/stepMoves';
import { getPreviewEditFields } from '../parts/registrationParts';

/** The step that the preview belongs to, from wherever it was opened. */
export const LAST_STEP = 'EventAdd9';

/** Takes out the part at which the preview was opened, or the last step would open it again. */
const SEEN = { eventAddStage: undefined };

/** Opens the step that changes the field; from there every way leads back to the preview. */
export async function navigatePreviewToEditStep(
  navigation: Navigation,
  fieldId: string,
  params: EventAddRouteParams,
): Promise<void> {
  const isElectionMode = getIsElectionModeFromParams(readEventAddParams(params));
  const field = getPreviewEditFields(isElectionMode).find(({ id }) => id === fieldId);
  const kept = field && (await flushRegistrationDraftBeforeNav(params, `preview_edit_${fieldId}`));
  // A second tap came while the first one was saving: its step is open already.
  if (!kept || !navigation.isFocused()) return;
  const edit = { ...kept, ...SEEN };
  // The step from which the preview was opened lies beneath it already.
  if (field.screen === LAST_STEP) navigation.popTo(field.screen, edit);
  else navigation.push(field.screen, edit);
}

export async function navigatePreviewBackToRegistration(
  navigation: Navigation,
  params: EventAddRouteParams,
): Promise<void> {
  const kept = await flushRegistrationDraftBeforeNav(params, 'preview_back_step9');
  if (kept) navigation.popTo(LAST_STEP, { ...kept, ...SEEN, isGoback: false });
}

/** Back to the registration with the word that the advertiser has seen, or tried, the preview. */
export function returnFromPreview(navigation: Navigation, params: EventAddRouteParams): void {
  const merged = readEventAddParams(params);
  navigation.popTo(LAST_STEP, { ...merged, ...SEEN, isGoback: true, eventAdd9PreviewCompleted: true });
}
