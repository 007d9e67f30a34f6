import { ownNameOfNews } from '@/eventForm/copy/featureCopy';
import { withdrawMenuTexts } from '@/eventForm/copy/menuTexts';
import { markAutofill } from '@/eventForm/flowContext';
import { type FormPart, readForm, writeForm } from '@/eventForm/formFields';
import { withdrawMenuPictures } from '@/eventForm/media/menuPicture';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';

/** Makes news of what was for sale. `told` is what their owner has said of them before. */
export function sellNothing(told: FormPart = {}): void {
  // The title has a step of its own, which lies behind: without one the event would have no draft.
  withdrawMenuTexts(['copywrite', 'introduce', 'benefit']);
  withdrawMenuPictures();
  // While something was for sale, nobody could name them.
  const name = ownNameOfNews(readForm());
  writeForm({ name, ...told, ...fieldsOfKind('general') });
  if (!told.name) markAutofill('name', { text: name });
}
