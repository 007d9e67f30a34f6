import { findAddresses } from '@/core/text/koreanAddress';
import { firstLetters } from '@/core/text/letters';
import { splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { wonOf } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import type { AgentCampaignContext, AgentCampaignEvent } from '@/core/wire/rest/advertiserAgent';
import { inquiriesBy } from '@/registration/form/applyEventAddEngine';
import { locationShowRange } from '@/registration/form/categories';
import { LONGEST_TITLE } from '@/registration/form/compactTitle';
import type { RegistrationForm } from '@/registration/form/formFields';
import { NO_SUBMISSION_META } from '@/registration/form/submissionMeta';
import { salePriceAt } from '@/registration/offer/discount';
import { typedEventDay } from '@/registration/period/eventDays';
import { findCategory } from './category';
import { type AgentFieldExtraction, isBareDistrict } from './extractAgentFields';
import { type Fact, readFacts } from './facts';
import { discountIn, priceIn } from './offer';

/** What a sentence changes: in the registration's form, and in what the server knows of the campaign. */
export interface Capture {
  form: Partial<RegistrationForm>;
  context: AgentCampaignContext;
}

export const isEmptyCapture = ({ form, context }: Capture): boolean =>
  Object.keys(form).length === 0 && Object.keys(context).length === 0;

/** A new address has no point on the map yet, and none of the old one's rooms. */
const movedTo = (adress: string) => ({ adress, detailAdress: '', coordinate: '' }) as const;

/**
 * What was said in passing. A shop's name and address are guessed from it: they fill what is empty, and never replace
 * what its owner has registered.
 */
export function captureFields(found: AgentFieldExtraction, known: RegistrationForm): Capture {
  const { businessName, location, category, contact, packageType, paymentMethod, budget } = found;
  const filedUnder = category ? findCategory(category) : undefined;
  // Who says where the house stands means it.
  const [address] = findAddresses(normalizeText(found.rawText));
  const isGuess = !known.adress || isBareDistrict(known.adress);
  const isAboutAdvertising = packageType !== null || paymentMethod !== null || budget !== null;
  return {
    form: {
      ...(businessName && !known.businessName && { businessName }),
      ...(address ? movedTo(address.road) : location && isGuess && movedTo(location)),
      ...(filedUnder && { category: filedUnder }),
      ...(contact && inquiriesBy(contact)),
    },
    context: {
      ...(businessName && { companyName: known.businessName || businessName }),
      ...((address || location) && { location: address?.road ?? location }),
      ...(category && { category }),
      ...(contact && { contact }),
      ...(isAboutAdvertising && { packageType, paymentMethod, budget }),
    },
  };
}

function captureFacts(facts: Partial<Record<Fact, string>>, known: RegistrationForm): Capture {
  const { businessName, adress, detailAdress, category, title, ...others } = facts;
  const { productName, name, host, organizer, ...texts } = others;
  const filedUnder = category ? findCategory(category) : undefined;
  // Another product isn't the menu that was chosen before.
  const isOther = productName !== undefined && productName !== known.productName && known.canonicalSubject !== null;
  const noMenu = { canonicalSubject: null, kioskConfirmedRegularPrice: null, submissionMeta: NO_SUBMISSION_META };
  const event: AgentCampaignEvent = {
    ...texts,
    ...(title && { title }),
    ...(productName && { productName }),
    ...((organizer || host) && { organizer: organizer || host }),
    ...(detailAdress && { locationDetail: detailAdress }),
  };
  return {
    form: {
      ...texts,
      ...(businessName && { businessName }),
      ...(adress && movedTo(adress)),
      ...(detailAdress && { detailAdress }),
      ...(filedUnder && { category: filedUnder }),
      ...(title && { title: firstLetters(title, LONGEST_TITLE) }),
      ...(isOther && noMenu),
      ...(productName && { productName }),
      ...(name && { name }),
      ...(host && { host }),
      ...(organizer && { organizer }),
    },
    context: {
      ...(businessName && { companyName: businessName }),
      ...(adress && { location: adress }),
      ...(category && { category }),
      ...(Object.keys(event).length > 0 && { event }),
    },
  };
}

/** Price and discount are often said one after the other: the form holds the one that came first. */
function captureOffer(text: string, known: RegistrationForm): Partial<RegistrationForm> {
  const price = priceIn(text);
  const discount = discountIn(text);
  if (price === null && discount === null) return {};
  // What the kiosk shows is the only price that is ever accepted.
  const origin = known.kioskConfirmedRegularPrice ?? price ?? wonOf(known.originPrice);
  const salePercent = discount === null ? known.salePercent : String(discount);
  return {
    ...(discount !== null && { salePercent }),
    ...(origin !== null && { originPrice: String(origin), salePrice: salePriceAt(origin, salePercent) }),
  };
}

const DAY = /\d{4}[.-]\d{2}[.-]\d{2}/g;

function capturePeriod(text: string): { startDate: string; endDate: string } | null {
  const days = text.match(DAY) ?? [];
  const [startDate, endDate] = [days[0], days.at(-1)];
  return startDate && endDate && days.length > 1 ? { startDate, endDate } : null;
}

const LINK = /https?:\/\/\S+/g;
const VIDEO = /^https?:\/\/(?:(?:www\.|m\.)?youtube\.com|youtu\.be)\//i;

function captureLinks(text: string): Partial<RegistrationForm> {
  const links = text.match(LINK) ?? [];
  const video = links.find((link) => VIDEO.test(link));
  const page = links.find((link) => !VIDEO.test(link));
  return { ...(page && { homepageUrl: page }), ...(video && { youtubeUrl: [video] }) };
}

function captureReach(text: string): Partial<RegistrationForm> {
  const tag = text.includes('동네') ? 'town' : text.includes('전국') ? 'nationwide' : null;
  const range = locationShowRange.find((row) => row.tag === tag);
  return range ? { locationShowRange: range } : {};
}

/** What a sentence says of the event, by its labels and by the shape of prices, days and links. */
export function extractEntities(sentence: string, known: RegistrationForm, asked?: Fact): Capture {
  const text = normalizeText(sentence);
  const links = captureLinks(text);
  const plain = text.replace(LINK, ' ');
  const facts = readFacts(plain, asked);
  const { form, context } = captureFacts(facts, known);
  const offer = captureOffer(plain, known);
  const period = capturePeriod(plain);
  const { mobile, landline } = splitPhoneNumbers(plain);
  const event = { ...context.event, ...offer, ...period };
  return {
    form: {
      ...form,
      // "소개글 우리 동네 빵집" says nothing of who sees the event.
      ...(Object.keys(facts).length === 0 && captureReach(plain)),
      ...offer,
      ...(period && { startDate: typedEventDay(period.startDate), endDate: typedEventDay(period.endDate) }),
      ...(plain.includes('채팅') && { isInquireChat: true }),
      ...(plain.includes('전화') && !mobile && !landline && known.phoneNumber && { isInquirePhone: true }),
      ...links,
    },
    context: { ...context, ...(Object.keys(event).length > 0 && { event }) },
  };
}
