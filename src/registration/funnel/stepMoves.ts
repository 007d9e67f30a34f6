import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { followOffer } from '@/eventForm/copy/ownTexts';
import {
  buildEventAddNextNavParams,
  getIsElectionModeFromParams,
  isFromKiosk,
  readEventAddParams,
  registrationKindOf,
  writeEventAddParams,
} from '@/eventForm/routeParams';
import { returnToKiosk } from '@/menuMaking/review/openApproval';
import { t } from '@/ui/copy/t';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { persistOwnedEventDraftNow } from '../drafts/ownedDraft';
import { keepRegistration } from '../drafts/registrationDraft';
import { NOT_SAVED, saveBeforeMove } from '../drafts/saveBeforeMove';
import { electionPart } from '../parts/electionPart';
import { settleCandidacy } from '../parts/settleCandidacy';
import {
  getEventAddNextRoute,
  getEventAddPrevRoute,
  previewStageOf,
  type RegistrationStep,
  type StepRoute,
} from '../parts/stepOrder';
import { openPreview } from '../preview/openPreview';

/** Whether the move may go on. A step back always may, also where the draft can't be saved. */
async function isKept(params: EventAddRouteParams, reason: string): Promise<boolean> {
  const keep = getIsElectionModeFromParams(params) ? keepRegistration : persistOwnedEventDraftNow;
  const save = async () => keep(params, reason);
  if (!reason.startsWith('back_')) return saveBeforeMove(save, ...NOT_SAVED);
  await save().catch((error) => console.warn('[EVENT_DRAFT]', messageOf(error)));
  return true;
}

/** Keeps the registration before a move and answers its parameters. Null when the advertiser stays. */
export async function flushRegistrationDraftBeforeNav(
  params: EventAddRouteParams,
  reason: string,
): Promise<EventAddRouteParams | null> {
  const merged = readEventAddParams(params);
  writeEventAddParams(merged);
  if (getIsElectionModeFromParams(merged)) electionPart()?.followCandidate();
  else followOffer();
  return (await isKept(merged, reason)) ? merged : null;
}

/** Where the screen was opened to change a part of the registration; null on the plain way through the steps. */
export function correctionOf(navigation: Navigation): 'preview' | 'application' | null {
  if (navigation.beneath('EventPage')?.preview) return 'preview';
  const application = navigation.beneath('EventAdd9') ?? navigation.beneath('OnePageCampaignConfirm');
  return application?.isBeingCorrected ? 'application' : null;
}

/**
 * Ends a trip from the preview, or from a refused application, to a screen that changes a part of it: every way on from
 * there leads back. False on no such trip. When nothing could be kept, the advertiser has been told, and stays.
 */
export async function returnToPreview(navigation: Navigation, params: EventAddRouteParams): Promise<boolean> {
  if (!correctionOf(navigation)) return false;
  const kept = await flushRegistrationDraftBeforeNav(params, 'preview_return');
  // A second press must not leave the preview as well.
  if (kept && navigation.isFocused()) navigation.goBack();
  return true;
}

/** Opens the next step with what this one adds. False when the advertiser stays. */
export async function goNextRegistrationStep(
  navigation: Navigation,
  screen: string,
  params: EventAddRouteParams,
  additions: EventAddRouteParams = {},
): Promise<boolean> {
  const next = buildEventAddNextNavParams(params, { ...additions, eventAddNavDirection: 'forward' });
  if (!(await settleCandidacy(navigation, next))) return false;
  if (await returnToPreview(navigation, next)) return true;
  const route = getEventAddNextRoute(screen, registrationKindOf(next));
  if (!route) {
    void tell('', t('COMMON_NEXT_STEP_NOT_FOUND'));
    return false;
  }
  const kept = await flushRegistrationDraftBeforeNav(next, `next_${screen}`);
  if (kept) navigation.navigate(route, kept);
  return kept !== null;
}

/** Opens the step before; from a screen outside of the order, the one beneath. */
export async function goPrevRegistrationStep(
  navigation: Navigation,
  screen: string,
  params: EventAddRouteParams,
): Promise<void> {
  if (await returnToPreview(navigation, params)) return;
  const route = getEventAddPrevRoute(screen, registrationKindOf(params));
  if (!route) return navigation.leave();
  const kept = await flushRegistrationDraftBeforeNav({ ...params, eventAddNavDirection: 'back' }, `back_${screen}`);
  if (!kept) return;
  if (route === 'EventAdd0' && isFromKiosk(screen, kept)) returnToKiosk(navigation, kept);
  // An advertiser who didn't come by the start screen leaves the registration here.
  else if (route === 'EventAdd0' && !navigation.beneath(route)) navigation.leave();
  else navigation.popTo(route, kept);
}

/** Opens any step; the last ones are parts of the event page's preview. */
export async function jumpToRegistrationStep(
  navigation: Navigation,
  screen: string,
  step: RegistrationStep,
  params: EventAddRouteParams,
): Promise<void> {
  if (step === screen) return;
  const jump = { ...params, eventAddNavDirection: 'jump' as const };
  const kept = await flushRegistrationDraftBeforeNav(jump, `jump_${screen}_${step}`);
  if (!kept) return;
  const eventAddStage = previewStageOf(step);
  if (eventAddStage) openPreview(navigation, { ...kept, eventAddStage });
  else navigation.navigate(step as StepRoute, kept);
}
