import { withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { returnMenuTexts } from '@/eventForm/copy/ownTexts';
import { type RegistrationForm, readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { returnMenuPictures, withdrawMenuPictures } from '@/eventForm/media/menuPicture';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf, offerOf } from '@/eventForm/offer/offerOf';
import { offerKindOf } from '@/eventForm/offer/offerSubject';
import { writeOffer } from '@/eventForm/offer/writeOffer';

/** What an event is about, which no other kind can be about. */
const SUBJECT = [
  'isExceptProduct',
  'productName',
  'canonicalSubject',
  'kioskConfirmedRegularPrice',
  'submissionMeta',
] as const;

/** What was for sale, for who has only looked at the other kind. */
export interface FormerSale extends Pick<RegistrationForm, 'title' | 'copywrite'> {
  offer: Offer;
}

/** Null while nobody has said what is sold. */
export function saleInForm(): FormerSale | null {
  const form = readForm();
  const { title, copywrite } = form;
  const offer = offerOf(form);
  return offerKindOf(form) === 'menu' && nameOf(offer) !== '' ? { title, copywrite, offer } : null;
}

/** Makes it an event of the other kind, without what only the former kind can use. */
export function changeEventKind(eventKind: RegistrationForm['eventKind'], former: FormerSale | null = null): void {
  if (eventKind === 'community') {
    withdrawMenuTexts();
    withdrawMenuPictures();
    resetForm(...SUBJECT, 'originPrice', 'salePrice', 'salePercent');
  } else {
    returnMenuTexts();
    returnMenuPictures();
    resetForm(...SUBJECT, 'host', 'organizer', 'communityType', 'rewardType');
  }
  writeForm({ eventKind });
  if (eventKind === 'community' || !former) return;
  const { offer, ...texts } = former;
  writeOffer(offer);
  writeForm(texts);
}
