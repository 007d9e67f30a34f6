import { returnMenuTexts, withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { type RegistrationForm, resetForm, writeForm } from '@/eventForm/formFields';

/** What an event is about, which no other kind can be about. */
const SUBJECT = [
  'isExceptProduct',
  'productName',
  'canonicalSubject',
  'kioskConfirmedRegularPrice',
  'submissionMeta',
] as const;

/** Makes it an event of the other kind, without what only the former kind can use. */
export function changeEventKind(eventKind: RegistrationForm['eventKind']): void {
  if (eventKind === 'community') {
    withdrawMenuTexts();
    resetForm(...SUBJECT, 'originPrice', 'salePrice', 'salePercent');
  } else {
    returnMenuTexts();
    resetForm(...SUBJECT, 'host', 'organizer', 'communityType', 'rewardType');
  }
  writeForm({ eventKind });
}
