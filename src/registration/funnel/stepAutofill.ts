import { readAtom, writeAtom } from '@/core/atoms/store';
import { lettersIn } from '@/core/text/letters';
import { wonOf } from '@/core/values/money';
import { isMissing, textOf } from '@/core/values/read';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';
import { ownNameOfNews } from '@/eventForm/copy/featureCopy';
import { noteMenuTexts } from '@/eventForm/copy/menuTexts';
import { COMPANY_READERS, followOffer } from '@/eventForm/copy/ownTexts';
import { markAutofill, suggestionState } from '@/eventForm/flowContext';
import { type FormPart, proposeForm, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { offerOf, priceOf, termsOf } from '@/eventForm/offer/offerOf';
import { isAboutAnyDish, offerKindOf } from '@/eventForm/offer/offerSubject';
import { proposeProduct } from '@/eventForm/offer/writeOffer';
import { proposedPeriod } from '@/eventForm/period/proposedPeriod';
import { leavesDaysOpen } from '@/eventForm/period/saidDays';
import { aiGenerateEvent } from '@/eventForm/prefill/aiGenerateEvent';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { isCompanyNews } from '@/eventForm/rewardType';
import { readEventAddParams, registrationKindOf } from '@/eventForm/routeParams';
import { fittingTitle, LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { titleForCard } from '@/eventForm/title/offerTitle';

type Proposal = Omit<FormPart, 'productName'> & { productName?: string };
type Proposer = (event: Partial<AIEventResult>, form: RegistrationForm) => Proposal;

/** Its prices are invented: the real ones come with a menu of the kiosk. */
const offer: Proposer = ({ productName }) => ({ productName: textOf(productName) });

/** A title that is too long would end in the middle of a sentence: the offer takes its place, or else the shop. */
const title: Proposer = (event, form) => {
  const isOfAnyDish = isAboutAnyDish(form);
  const written = isOfAnyDish ? termsOf(form).words || priceOf(offerOf(form)) : textOf(event.title);
  const about = { item: form.productName || textOf(event.productName), regular: wonOf(form.originPrice) };
  const shown = written && !isOfAnyDish ? titleForCard(written, { about, ...termsOf(form), by: 'proposed' }) : written;
  const hasRoom = lettersIn(shown) <= LONGEST_TITLE;
  return { title: hasRoom ? shown : form.businessName && fittingTitle(`${form.businessName} 이벤트`) };
};

/** Texts about what the shop sells don't suit a notice, a gathering or news. */
const ofSale =
  (propose: Proposer): Proposer =>
  (event, form) =>
    registrationKindOf(readEventAddParams(), form.eventKind) === 'reward' && offerKindOf(form) !== 'general'
      ? propose(event, form)
      : {};

/** Whether its owner has named days that nobody could read. An idea brings its period along but for those. */
const isPeriodAsked = ({ title }: RegistrationForm): boolean =>
  readEventAddParams().source === 'ai_event_generate' || leavesDaysOpen(title);

/** What each step takes from the event that was written for the shop. When customers can come only its owner knows. */
const PROPOSERS: Partial<Record<string, Proposer>> = {
  EventAdd2: ofSale(title),
  EventAdd3: (event, form) => ({ ...ofSale(offer)(event, form), name: form.businessName }),
  EventAdd5: (event, form) => (isPeriodAsked(form) ? {} : proposedPeriod(event, form.startDate)),
  EventAdd7: ofSale(({ copywrite }) => ({ copywrite: textOf(copywrite) })),
  EventAdd8: ofSale(({ introduce }) => ({ introduce: textOf(introduce) })),
};

/** Some servers write the whole event at once, and others what the step has asked for. */
const FIELDS: Partial<Record<string, (keyof AIEventResult)[]>> = {
  EventAdd2: ['title'],
  EventAdd3: ['productName'],
  EventAdd5: ['startDate', 'endDate'],
  EventAdd7: ['copywrite'],
  EventAdd8: ['introduce'],
};

const shopOf = ({ businessName, adress }: RegistrationForm) =>
  `상호/브랜드: ${businessName || '미입력'}\n주소/위치: ${adress || '미입력'}`;

function suggestionsFor(shop: string) {
  const known = readAtom(suggestionState);
  if (known?.about === shop) return known;
  const begun = { about: shop, answers: [] };
  writeAtom(suggestionState, begun);
  return begun;
}

/** The event in which this step finds its part. */
async function eventFor(screen: string, { about, answers }: ReturnType<typeof suggestionsFor>) {
  for (const answer of answers) {
    const event = await answer;
    if (event && FIELDS[screen]?.some((field) => !isMissing(event[field]))) return event;
  }
  const prompt = `${about}\n등록 단계: ${screen}\n보상마켓 이벤트 등록용 초안을 JSON 필드로 제안해 주세요.`;
  const answer = aiGenerateEvent(prompt).then((reply) => (reply.is === 'done' ? reply.said : null));
  answers.push(answer);
  return answer;
}

/** What the earlier steps have told already of an event without a product. */
const factsOfNews = (form: RegistrationForm): FormPart => ({
  name: ownNameOfNews(form),
  ...(isCompanyNews(form) && { ...COMPANY_READERS, host: form.businessName }),
});

/** Proposes a text for what the step finds empty, once the shop is known. */
export async function fillStep(screen: string): Promise<void> {
  const propose = PROPOSERS[screen];
  if (!propose) return;
  // The first step has asked for it, and its answer may still be on its way.
  await loadShopDetails();
  if (screen === 'EventAdd3' && offerKindOf(readForm()) === 'general') {
    const { name } = proposeForm(factsOfNews(readForm()));
    if (name) markAutofill('name', { text: name });
  }
  const form = readForm();
  if (isMissing(form.businessName) && isMissing(form.adress)) return;
  const suggestions = suggestionsFor(shopOf(form));
  const event = await eventFor(screen, suggestions);
  // By now it may be another registration, or another member's.
  if (!event || readAtom(suggestionState) !== suggestions) return;
  const { productName = '', ...texts } = propose(event, readForm());
  const isUnnamed = readForm().productName === '';
  if (productName) proposeProduct(productName);
  const proposed = proposeForm(texts);
  const filled = Object.keys(proposed).length + Number(isUnnamed && readForm().productName !== '');
  if (filled === 0) return;
  noteMenuTexts(proposed);
  // It was written before anybody knew of the offer.
  followOffer();
  markAutofill(screen, { filled, source: 'aiGenerateEvent' });
  console.log('[EVENTADD_STEP_AUTOFILL]', { screenName: screen, filled });
}
