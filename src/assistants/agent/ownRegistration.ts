import { idState } from '@/core/atoms/member';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import { readRecord, readText } from '@/core/values/read';
import { formOf, proposeForm, type RegistrationForm, readForm, restoreForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { readShopForm } from '@/eventForm/shopForm';
import { isWorthKeeping, nameOfDraft } from '@/registration/drafts/draftRecord';
import { loadOwnDraft, type ResumableDraft } from '@/registration/drafts/ownedDraft';
import { restoreDraft } from '@/registration/drafts/resumeDraft';
import { beginRegistration } from '@/registration/funnel/beginRegistration';
import { prefillStepOne } from '@/registration/steps/reach/stepOnePrefill';
import type { RegistrationStart } from '@/ui/navigation/eventAddRouteParams';

const agentDraftState = atom({ key: 'agentDraftIdState', lasts: 'session', default: '' });

/** By this a draft is known as the agent's after a reload. */
const SOURCE = 'advertiser_agent';

const start = (): RegistrationStart => ({ registrationKind: 'shop', myId: readAtom(idState), source: SOURCE });

/** Whether the form holds what was agreed with the agent. */
export function isAgentsRegistration(): boolean {
  const { draftId } = readForm();
  return draftId !== '' && draftId === readAtom(agentDraftState);
}

/** Whether the form holds an event that the agent was told. */
export const hasAgentsEvent = (): boolean => isAgentsRegistration() && isWorthKeeping(readForm());

/** An event of another registration says nothing of the one that the agent is told; the shop is the same. */
export function readAgentsForm(): RegistrationForm {
  if (isAgentsRegistration()) return readForm();
  const form = readShopForm();
  const { businessName, adress, detailAdress, coordinate, logo, homepageUrl, youtubeUrl } = form;
  return { ...formOf(null), businessName, adress, detailAdress, coordinate, logo, homepageUrl, youtubeUrl };
}

/** What the agent is told becomes a registration of its own: the draft of another one stays as it was left. */
export function beginAgentsRegistration(): void {
  if (isAgentsRegistration()) return;
  const form = readAgentsForm();
  beginRegistration(() => restoreForm(form));
  writeEventAddParams(start());
  writeAtom(agentDraftState, readForm().draftId);
}

/**
 * The registration goes on with what the kiosk knows of the shop. What the event leaves open isn't to be filled with the
 * first dish there: its advertiser may be looking for staff.
 */
export function fillFromKiosk(): void {
  if (!isAgentsRegistration()) return;
  const { businessName } = readForm();
  proposeForm({ host: businessName, organizer: businessName });
  void prefillStepOne({ restoredEventDraft: true });
}

/** What is said from now on is another event. */
export const leaveAgentsRegistration = (): void => resetAtom(agentDraftState);

/** The event that the agent was told at the last visit, and how to go on with it; null where there is none. */
export async function findFormerEvent(): Promise<{ name: string; resume: () => void } | null> {
  if (hasAgentsEvent()) return { name: nameOfDraft({ ...readForm() }), resume: () => {} };
  const draft = await loadOwnDraft().catch(() => null);
  if (!draft || readText(readRecord(draft.draft, 'flowParams'), 'source') !== SOURCE) return null;
  return { name: nameOfDraft(draft.draft), resume: () => resume(draft) };
}

function resume(draft: ResumableDraft): void {
  restoreDraft(draft);
  writeEventAddParams(start());
  writeAtom(agentDraftState, readForm().draftId);
}
