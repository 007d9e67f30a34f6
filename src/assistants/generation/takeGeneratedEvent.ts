import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { Picture } from '@/platform/pictures';
import { nameRegistration } from '@/registration/drafts/ownedDraft';
import { readForm, writeForm } from '@/registration/form/formFields';
import { loadShopDetails } from '@/registration/form/loadShopDetails';
import { endRegistration } from '@/registration/funnel/flowContext';
import { writeEventAddParams } from '@/registration/funnel/routeParams';
import { addToRegistration } from '@/registration/media/addPictures';
import { prefillStepOne } from '@/registration/reach/stepOnePrefill';
import type { GeneratedEvent } from './mapAIResultToEventStore';

/**
 * Makes the generated event the registration under way, and answers the id of its draft: given back, the same
 * registration is filled anew. Another one that was under way stays as a draft.
 */
export async function takeGeneratedEvent(event: GeneratedEvent, photo: Picture | null, id = ''): Promise<string> {
  endRegistration();
  writeForm({ ...event, draftId: id, traceId: id });
  nameRegistration();
  writeEventAddParams({ myId: readAtom(idState), source: 'ai_event_generate' });
  await loadShopDetails();
  // What the event leaves open isn't to be filled with the texts and the price of the shop's first menu.
  await prefillStepOne({ restoredEventDraft: true });
  if (photo) await addToRegistration([photo]);
  return readForm().draftId;
}
