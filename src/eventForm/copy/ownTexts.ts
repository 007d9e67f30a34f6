import { getAutofillLog, markAutofill } from '../flowContext';
import { type RegistrationForm, readForm, writeForm } from '../formFields';
import { introducesCompany } from '../introducesCompany';
import { readEventAddParams } from '../routeParams';
import { writeFeatureCopy } from './featureCopy';
import { writeIntroduction } from './introduction';

/** How many texts there are for one offer, at most. */
export const VARIANTS = 3;

type OwnText = 'copywrite' | 'introduce';

const WRITERS: Record<OwnText, (form: RegistrationForm, variant: number) => string> = {
  copywrite: writeFeatureCopy,
  introduce: writeIntroduction,
};
const FIELDS = Object.keys(WRITERS) as OwnText[];

/** What the service wrote follows the offer, wherever that is changed, for as long as nobody has edited the text. */
export function followOffer(): void {
  // A company's texts come from its own pages.
  if (introducesCompany(readEventAddParams())) return;
  const form = readForm();
  for (const field of FIELDS) {
    const { text: own, variant = 0 } = getAutofillLog()[field] ?? {};
    if (!own || own !== form[field]) continue;
    const text = WRITERS[field](form, variant);
    if (!text || text === own) continue;
    writeForm({ [field]: text });
    markAutofill(field, { text, variant });
  }
}

/** A draft doesn't say who wrote its texts: one that the service would write for its offer is the service's own. */
export function recogniseOwnTexts(): void {
  const form = readForm();
  for (const field of FIELDS) {
    const variant = [...Array(VARIANTS).keys()].find((one) => WRITERS[field](form, one) === form[field]);
    if (form[field] && variant !== undefined) markAutofill(field, { text: form[field], variant });
  }
}
