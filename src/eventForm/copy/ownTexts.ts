import { getAutofillLog, markAutofill } from '../flowContext';
import { readForm, writeForm } from '../formFields';
import { introducesCompany } from '../introducesCompany';
import { shownRate } from '../offer/discountRate';
import { readEventAddParams } from '../routeParams';
import type { EventText } from '../textLimits';
import { buildCompactEventTitle } from '../title/compactTitle';
import { writeFeatureCopy } from './featureCopy';
import { writeIntroduction } from './introduction';

/** How many texts there are for one offer, at most. */
export const VARIANTS = 3;

const WRITERS = { copywrite: writeFeatureCopy, introduce: writeIntroduction };
const WRITTEN = ['copywrite', 'introduce'] as const;
/** The kiosk and the assistants write them: nothing but the discount that they name can follow the offer. */
const BROUGHT = ['title', 'introduce'] as const;

const nameRate = (text: string, former: number, rate: number): string =>
  text.replace(new RegExp(`(?<![\\d.])${String(former).replace('.', '\\.')}%`, 'g'), `${rate}%`);

/** What the service wrote follows the offer, wherever that is changed, for as long as nobody has edited the text. */
export function followOffer(): void {
  // A company's texts come from its own pages.
  if (introducesCompany(readEventAddParams())) return;
  const form = readForm();
  const rate = shownRate(form.salePercent);
  const follow = (field: EventText, text: string, mark: { variant?: number; rate?: number }) => {
    if (!text || text === form[field]) return;
    writeForm({ [field]: text });
    markAutofill(field, { text, ...mark });
  };
  for (const field of BROUGHT) {
    const { text: own, rate: former } = getAutofillLog()[field] ?? {};
    if (former && rate && own === form[field]) follow(field, nameRate(own, former, rate), { rate });
  }
  for (const field of WRITTEN) {
    const { text: own, variant = 0, rate: former } = getAutofillLog()[field] ?? {};
    if (own && !former && own === form[field]) follow(field, WRITERS[field](form, variant), { variant });
  }
}

/** Notes the texts that came along with the offer and name its discount: nobody has edited them yet. */
export function noteBroughtTexts(fields: readonly (typeof BROUGHT)[number][] = BROUGHT): void {
  const form = readForm();
  const rate = shownRate(form.salePercent);
  const naming = fields.filter((field) => rate && form[field].includes(`${rate}%`));
  for (const field of naming) markAutofill(field, { text: form[field], rate: rate ?? undefined });
}

/** A draft doesn't say who wrote its texts: one that the service would write for its offer is the service's own. */
export function recogniseOwnTexts(): void {
  const form = readForm();
  const { title, productName, salePercent } = form;
  if (title === buildCompactEventTitle({ productName, salePercent })) noteBroughtTexts(['title']);
  for (const field of WRITTEN) {
    const variant = [...Array(VARIANTS).keys()].find((one) => WRITERS[field](form, one) === form[field]);
    if (form[field] && variant !== undefined) markAutofill(field, { text: form[field], variant });
  }
}
