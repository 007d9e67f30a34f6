import { noteBroughtTexts } from '@/eventForm/copy/ownTexts';
import { endRegistration } from '@/eventForm/flowContext';
import { type RegistrationForm, readForm, resetForm, restoreForm, writeForm } from '@/eventForm/formFields';
import { joinForms } from '@/eventForm/joinForms';
import { leaveOwnDraft, nameRegistration } from '../drafts/ownedDraft';

interface Former {
  /** What this answered when the same page began a registration before. */
  form: RegistrationForm;
  /** Whether the new one is about the same thing: what was corrected there is still true then. */
  isAlike: boolean;
}

/**
 * Makes what `fill` writes the registration under way, and answers it as it was before anybody corrected it. With
 * `former` it goes on with that one while it is under way. A registration that its member has put aside, or that came
 * from elsewhere, stays as a draft.
 */
export function beginRegistration(fill: () => void, former: Former | null = null): RegistrationForm {
  const here = readForm();
  const known = former && former.form.draftId === here.draftId ? former : null;
  if (known?.isAlike) resetForm();
  else endRegistration();
  fill();
  noteBroughtTexts();
  const form = readForm();
  if (known?.isAlike) restoreForm(joinForms(form, known.form, here));
  leaveOwnDraft();
  if (known && !here.isPutAside) writeForm({ draftId: here.draftId, traceId: here.traceId });
  nameRegistration();
  return { ...form, draftId: readForm().draftId };
}
