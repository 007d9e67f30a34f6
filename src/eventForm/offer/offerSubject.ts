import { wonOf } from '@/core/values/money';
import { tellsClosedDay } from '@/event/closedDay';
import type { CanonicalSubject } from '../eventSubject';
import type { RegistrationForm } from '../formFields';
import { saysTerms } from '../submissionMeta';

/** A menu item of the kiosk at a price, or something that is described in words. */
export type OfferKind = 'menu' | 'general';

type KindFields = Pick<RegistrationForm, 'eventKind' | 'isExceptProduct'>;

/** What the advertiser said of the offer itself counts before the kind of event that they began with. */
export function offerKindOf({ isExceptProduct, eventKind }: KindFields): OfferKind {
  if (isExceptProduct !== '') return isExceptProduct ? 'general' : 'menu';
  return eventKind === 'community' ? 'general' : 'menu';
}

/**
 * The two fields that say whether a shop's event sells something, to be written together: the steps go by one of them
 * and the price by the other. Only a candidate's `isExceptProduct` means something else, a rally.
 */
export function fieldsOfKind(kind: OfferKind): KindFields {
  const isGeneral = kind === 'general';
  return { eventKind: isGeneral ? 'community' : 'commerce', isExceptProduct: isGeneral };
}

/** News of a closed day have no hours, and nobody who takes part. */
export const announcesClosedDay = (form: RegistrationForm): boolean =>
  offerKindOf(form) === 'general' && tellsClosedDay(form.title);

/** Something new, which needs no menu of the kiosk: its owner names the price. */
export const sellsNewProduct = (form: RegistrationForm): boolean =>
  offerKindOf(form) === 'menu' && form.submissionMeta.isNewProduct === true;

/** What is said of all dishes, or of some customers, belongs to none until its owner has chosen one. */
export const isAboutAnyDish = ({ productName, submissionMeta }: RegistrationForm): boolean =>
  productName === '' && saysTerms(submissionMeta);

/** The price from which something can be taken off; null while there is none. */
export const regularPriceOf = (form: RegistrationForm): number | null =>
  sellsNewProduct(form) ? wonOf(form.originPrice) : form.kioskConfirmedRegularPrice;

/** The menu item that was chosen last, also while the event is about something else. */
export function chosenMenuOf({ canonicalSubject, submissionMeta }: RegistrationForm): CanonicalSubject | null {
  const { ownerConfirmedFields, subjectDrafts } = submissionMeta;
  const subjects = [canonicalSubject, ownerConfirmedFields.canonicalSubject, subjectDrafts.product];
  return subjects.find((subject) => subject?.subjectType === 'menu') ?? null;
}
