import { confirmsCompanyMedia } from '@/core/config/abilities';
import { readForm } from '@/eventForm/formFields';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { RegistrationRefusal } from '@/registration/parts/refusal';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { companySubmissionMedia } from '../media/companyMedia';
import { loadCompanyMedia } from '../media/loadCompanyMedia';
import { correctCompanyTexts, TEXTS_CORRECTED } from '../texts/companyCopy';

/** What the server keeps of the pictures that were made for the company's product. */
export async function picturesToSend({ sourceDraftId }: EventAddRouteParams): Promise<readonly EventImageEntry[]> {
  const { images, title } = readForm();
  if (!confirmsCompanyMedia) return images;
  const made = await loadCompanyMedia(images, sourceDraftId);
  // A jump past the steps of its texts has left them unchecked.
  if (correctCompanyTexts(made.subject, readForm()) === 'corrected') {
    throw new RegistrationRefusal(TEXTS_CORRECTED, { field: 'copywrite' });
  }
  return companySubmissionMedia(images, { ...made, title });
}
