import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { readText } from '@/core/values/read';
import { recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { formOf, readForm, restoreForm, writeForm } from '@/eventForm/formFields';
import { recogniseMenuPictures } from '@/eventForm/media/menuPicture';
import { checkMenu } from '@/eventForm/offer/checkMenu';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { registrationKindOf, withStatedKind, writeEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { StepRoute } from '../parts/stepOrder';
import { readDraftParams } from './draftRecord';
import { noteKeptForm, type ResumableDraft } from './ownedDraft';

/** Fills the form from the draft and answers the screen on which it goes on. */
export function restoreDraft(
  { draft, step }: ResumableDraft,
  origin: EventAddRouteParams = {},
): [route: StepRoute, params: RegistrationStart] {
  endRegistration();
  restoreForm(formOf(draft));
  noteKeptForm(readForm(), readText(draft, 'savedAt'));
  recogniseOwnTexts();
  recogniseMenuPictures();
  const params: RegistrationStart = {
    ...withStatedKind(readDraftParams(draft)),
    source: 'saved_event_draft',
    restoredEventDraft: true,
    resumeEventAddParams: true,
    workflowIntent: 'event',
    manageKiosk: false,
    forceAdvertiserRegistration: false,
    resetEventAddFlow: false,
    autoSubmit: false,
    // A prepared event is only rehearsed until it is put aside. Taken up again, its application is sent.
    hybridApprovalDryRun: false,
    myId: readAtom(idState),
    ...origin,
    // The last two steps are parts of the preview, which opens from the ninth.
    ...(step > 9 && { eventAddStage: step }),
  };
  writeEventAddParams(params);
  // Older versions let news for the neighbourhood sell something, which nobody could buy.
  if (registrationKindOf(params) === 'region') writeForm(fieldsOfKind('general'));
  void checkMenu();
  return [`EventAdd${Math.min(step, 9)}` as StepRoute, params];
}

/** Opens the draft at the step where it was left. That of a shop goes through the door: it has to be paid for. */
export function resumeDraft(navigation: Navigation, draft: ResumableDraft, origin: EventAddRouteParams): void {
  const { registrationKind } = withStatedKind(readDraftParams(draft.draft));
  const door = { from: origin.source, mode: 'existing_advertiser_ai', draft, eventAdd1Params: origin } as const;
  if (registrationKind === 'shop') navigation.push('OneClickOnboarding', door);
  else navigation.navigate(...restoreDraft(draft, origin));
}
