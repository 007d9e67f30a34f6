import type { CanonicalSubject } from '../eventSubject';
import type { RegistrationForm } from '../formFields';

/** A menu item of the kiosk at a price, or something that is described in words. */
export type OfferKind = 'menu' | 'general';

/** What the advertiser said of the offer itself counts before the kind of event that they began with. */
export function offerKindOf({ isExceptProduct, eventKind }: RegistrationForm): OfferKind {
  if (isExceptProduct !== '') return isExceptProduct ? 'general' : 'menu';
  return eventKind === 'community' ? 'general' : 'menu';
}

/** The menu item that was chosen last, also while the event is about something else. */
export function chosenMenuOf({ canonicalSubject, submissionMeta }: RegistrationForm): CanonicalSubject | null {
  const { ownerConfirmedFields, subjectDrafts } = submissionMeta;
  const subjects = [canonicalSubject, ownerConfirmedFields.canonicalSubject, subjectDrafts.product];
  return subjects.find((subject) => subject?.subjectType === 'menu') ?? null;
}
