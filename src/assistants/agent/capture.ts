import { isAddressInTown, namesHouse } from '@/core/text/koreanAddress';
import { splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { wonOf } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import type { AgentCampaignContext, AgentCampaignEvent } from '@/core/wire/rest/advertiserAgent';
import { isYouTube } from '@/event/promotionLinks';
import { locationShowRange } from '@/eventForm/categories';
import { ensureBenefitFive, type RegistrationForm } from '@/eventForm/formFields';
import { weekendAsTold } from '@/eventForm/hours/eventHours';
import { salePriceAt } from '@/eventForm/offer/discount';
import { rateOfSale } from '@/eventForm/offer/eventPricing';
import { promiseIn } from '@/eventForm/offer/offerConditions';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { announcementIn } from '@/eventForm/prefill/announcement';
import { kindCalled } from '@/eventForm/prefill/detectEventKind';
import { NO_SUBMISSION_META } from '@/eventForm/submissionMeta';
import { fittingTitle } from '@/eventForm/title/compactTitle';
import { oneDayIn } from '../generation/saidTime';
import { findCategory, findKind } from '../said/category';
import { hoursIn } from '../said/hours';
import { ABOUT_ADVERTISING, offerIn } from '../said/offer';
import { periodIn } from '../said/period';
import { houseIn, namesPlace, townIn, withWholeCity } from '../said/places';
import { correctedItemIn, soldItemIn } from '../said/soldItem';
import { extractAgentFields, isBareDistrict } from './extractAgentFields';
import type { Fact } from './factNames';
import { AS_TOLD, readFacts, withoutEnding } from './facts';
import {
  feeIn,
  isGathering,
  narrowsOffer,
  offerForSome,
  rectifiedPromise,
  takeBack,
  takeForPrice,
  tellPromise,
  withoutFee,
} from './promises';

/** What a sentence changes: in the registration's form, and in what the server knows of the campaign. */
export interface Capture {
  form: Partial<RegistrationForm>;
  context: AgentCampaignContext;
}

export const isEmptyCapture = ({ form, context }: Capture): boolean =>
  Object.keys(form).length === 0 && Object.keys(context).length === 0;

/** Puts the known town before an address that leaves it out, as people do once they have named it. */
function inKnownTown(adress: string, { adress: known }: RegistrationForm): string {
  if (isBareDistrict(known) && !isAddressInTown(adress)) return `${known} ${adress}`;
  const words = known.split(' ');
  // "성남시 분당구 정자동" was no whole address yet: the street that follows lies in that town.
  const isBegun = !namesHouse(known) && namesHouse(adress) && !isAddressInTown(adress);
  if (isBegun)
    return [...words.slice(0, words.findLastIndex((word) => /[시군구읍면]$/.test(word)) + 1), adress].join(' ');
  return [...words.slice(0, Math.max(0, words.indexOf(adress.split(' ')[0] ?? ''))), adress].join(' ');
}

/** A town may follow its street and house: "정자일로 95요", "성남시 분당구요". */
function withTown(sentence: string, { adress }: RegistrationForm): string {
  const isTownless = namesHouse(adress) && !isAddressInTown(adress) && namesPlace(sentence);
  const town = isTownless && townIn(sentence);
  return town ? `${town} ${adress}` : '';
}

/**
 * A new address has no point on the map yet, and none of the old one's rooms. Who repeats their address hasn't moved,
 * unless to another floor, nor has who calls it "near the station". A street without its town may be anywhere.
 */
function movedTo(place: string, known: RegistrationForm): Partial<RegistrationForm> {
  const { adress: said, detailAdress } = houseIn(place) ?? { adress: place, detailAdress: '' };
  const adress = withWholeCity(inKnownTown(said, known));
  if (isAddressInTown(known.adress) && namesHouse(adress) && !isAddressInTown(adress)) return {};
  // "성남시 분당구요" only completes the street and the building that were told before it.
  if (namesHouse(known.adress) && adress.endsWith(` ${known.adress}`)) return { adress, coordinate: '' };
  const house = adress.split(' ').slice(-3).join('');
  const isSame = !namesHouse(adress) || known.adress.replaceAll(' ', '').endsWith(house);
  if (!namesHouse(known.adress) || !isSame) return { adress, detailAdress, coordinate: '' };
  return detailAdress && !known.detailAdress.includes(detailAdress) ? { detailAdress } : {};
}

/** A second number doesn't replace one of the other kind. */
function captureNumbers(text: string): Partial<RegistrationForm> {
  const { mobile, landline } = splitPhoneNumbers(text);
  return {
    ...(mobile && { phoneNumber: mobile, isInquirePhone: true }),
    ...(landline && { landlinePhoneNumber: landline, isLandlineSelected: true }),
  };
}

const IS_TRADE =
  /^(?:아니\S*[\s,]+)?(?:(?:저희|우리|여기|저)(?:는|은)?\s+)?(?:[가-힣]+\s)?([가-힣]+?)(?:이?라고요|이?라니까요|이에요|예요|입니다|이요)[\s.!]*$/;

/**
 * What was said in passing. A shop's name, address and kind are guessed from it: they fill what is empty, and never
 * replace what its owner has registered.
 */
export function captureFields(sentence: string, known: RegistrationForm, asked?: Fact): Capture {
  const { rest } = readFacts(sentence, asked);
  const found = extractAgentFields(rest);
  const { businessName, location, category, contact, packageType, paymentMethod, budget } = found;
  // "빵집이라고요" puts right what was guessed from other words.
  const filedUnder = findKind(known.category ? (IS_TRADE.exec(rest)?.[1] ?? '') : rest);
  // An address with a house replaces the known one. A district alone may only be named in passing.
  const isGuess = !known.adress || isBareDistrict(known.adress);
  const adress = houseIn(rest) ? rest : withTown(rest, known) || (isGuess && location);
  const place = adress ? movedTo(adress, known) : {};
  const isNamed = businessName && !known.businessName && asked !== 'category';
  return {
    form: {
      ...(isNamed && { businessName }),
      ...place,
      ...(filedUnder && { category: filedUnder }),
      ...captureNumbers(rest),
    },
    context: {
      ...(isNamed && { companyName: businessName }),
      ...(place.adress && { location: place.adress }),
      ...(filedUnder && { category: category ?? filedUnder.name }),
      ...(contact && { contact }),
      ...(ABOUT_ADVERTISING.test(rest) && { packageType, paymentMethod, budget }),
    },
  };
}

function kindOfEvent(words: string): Partial<RegistrationForm> | null {
  const kind = kindCalled(words);
  return kind && fieldsOfKind(kind === 'commerce' ? 'menu' : 'general');
}

const OWN_SHOP = /^(?:저희|우리|제)\s*(?:가게|매장|회사|식당|카페)?요?$/;

function captureFacts(facts: Partial<Record<Fact, string>>, known: RegistrationForm): Capture {
  const { businessName, adress, detailAdress, category, eventKind, title, ...others } = facts;
  const { productName, name, benefit, host = '', organizer = '', ...texts } = others;
  const nameOf = (who: string) => (OWN_SHOP.test(who) && known.businessName) || who;
  const place = adress ? movedTo(adress, known) : {};
  const ownName = known.category ? undefined : businessName;
  const filedUnder = category ? findCategory(category) : ownName && findKind(ownName);
  // Another product isn't the menu that was chosen before.
  const isOther = productName !== undefined && productName !== known.productName && known.canonicalSubject !== null;
  const noMenu = { canonicalSubject: null, kioskConfirmedRegularPrice: null, submissionMeta: NO_SUBMISSION_META };
  const event: AgentCampaignEvent = {
    ...texts,
    ...(title && { title }),
    ...(productName && { productName }),
    ...((organizer || host) && { organizer: nameOf(organizer || host) }),
    ...(detailAdress && { locationDetail: detailAdress }),
  };
  return {
    form: {
      ...texts,
      ...(businessName && { businessName }),
      ...place,
      ...(detailAdress && { detailAdress }),
      ...(filedUnder && { category: filedUnder }),
      ...(eventKind && kindOfEvent(eventKind)),
      ...(title && { title: fittingTitle(title) }),
      ...(isOther && noMenu),
      ...(productName && { productName }),
      ...(name && { name }),
      ...(host && { host: nameOf(host) }),
      ...(organizer && { organizer: nameOf(organizer) }),
      ...(benefit && { benefit: ensureBenefitFive([benefit]) }),
    },
    context: {
      ...(businessName && { companyName: businessName }),
      ...(place.adress && { location: place.adress }),
      ...(filedUnder && { category: filedUnder.name }),
      ...(Object.keys(event).length > 0 && { event }),
    },
  };
}

type Offer = Partial<Pick<RegistrationForm, 'originPrice' | 'salePercent' | 'salePrice'>>;

/**
 * Where a price comes from decides what stays of it once a menu of the kiosk is chosen: the regular price was named here,
 * and so may be what customers pay.
 */
function sourceOf(said: { origin: number | null; paid?: number }, known: RegistrationForm): Partial<RegistrationForm> {
  const { submissionMeta: meta, canonicalSubject } = known;
  const isNamed = said.origin !== null && meta.pricingSource !== null && canonicalSubject === null;
  if (said.paid === undefined && !isNamed) return {};
  const ownerConfirmedFields = {
    ...meta.ownerConfirmedFields,
    ...(said.paid !== undefined && { salePrice: said.paid }),
  };
  return { submissionMeta: { ...meta, ...(isNamed && { pricingSource: null }), ownerConfirmedFields } };
}

interface SaidPrice {
  offer: Offer;
  source?: Partial<RegistrationForm>;
  takenOff?: number;
}

/** Price and discount are often said one after the other: the form holds the one that came first. */
function captureOffer(text: string, known: RegistrationForm, promised?: number): SaidPrice {
  const [named, paid] = [wonOf(known.originPrice), wonOf(known.salePrice)];
  const prices = { shown: known.kioskConfirmedRegularPrice, named, paid, productName: known.productName };
  const said = offerIn(text, prices, promised);
  if (!said) return { offer: {} };
  const { origin, rate, takenOff } = said;
  // What customers pay stays as it was named when only the regular price is put right.
  const isFixed = paid !== null && paid === wonOf(known.submissionMeta.ownerConfirmedFields.salePrice);
  const kept = isFixed && origin !== null && paid < origin ? rateOfSale(origin, paid) : known.salePercent;
  const salePercent = String(rate ?? kept);
  const offer = {
    ...((rate !== null || salePercent !== known.salePercent) && { salePercent }),
    ...(origin !== null && { originPrice: String(origin), salePrice: salePriceAt(origin, salePercent) }),
  };
  return { offer, source: sourceOf(said, known), takenOff };
}

/** What was offered to all is for some of them alone, unless the same sentence names another discount for all. */
const atFullPrice = (offer: Offer, { originPrice }: RegistrationForm): Offer =>
  offer.salePercent === undefined ? { ...offer, salePercent: '0', salePrice: offer.originPrice ?? originPrice } : offer;

const CORRECTS = /^(?:아\s+)?(?:아니(?:야|다|요)?|아뇨)[\s,.]+/;

/** "아 염색이요", "음, 맞다, 20%요" */
const HESITATES = /^(?:아|어|앗|음)[\s,.]+(?:맞다[\s,.]+)?(?!아니|아뇨)/;

const LINK = /https?:\/\/\S+/g;
/**
 * "https://bread.example입니다", "…/menu, 유튜브는". A path may be Korean: there only whole endings of a sentence are none of it.
 */
const BEHIND_LINK =
  /(?:입니다|이에요|예요|에요|이고요?|이며|(?<=[\w/])(?:으?로|에서|하고)|(?<=\w)(?:에|[와과을를은는이가도요고]|이?랑|이?요)\S{0,3}|(?<=\/)[을를은는이가도])?[.,!?'"’”)]*$/;

function captureLinks(text: string): Partial<RegistrationForm> {
  const links = (text.match(LINK) ?? []).map((link) => link.replace(BEHIND_LINK, ''));
  const video = links.find(isYouTube);
  const page = links.find((link) => !isYouTube(link));
  return { ...(page && { homepageUrl: page }), ...(video && { youtubeUrl: [video] }) };
}

/** "전국 배송해요" says nothing of who sees the event. */
const SEEN_BY = [
  /(?:^|\s)(동네|전국)(?=.*(?:보여|보이|공개|노출))/,
  /^(동네|전국)(?:에만|만|까지)?(?:으?로)?\s*(?:해\s?주세요|할게요|해요|이요|요|이에요|예요|입니다)?[\s.!]*$/,
];

function captureReach(text: string): Partial<RegistrationForm> {
  const [, name] = SEEN_BY.map((shape) => shape.exec(text)).find(Boolean) ?? [];
  const range = locationShowRange.find((row) => row.name === name);
  return range ? { locationShowRange: range } : {};
}

const DECLINES = /(?:^|\s)(?:안|못)\s?(?:받|해|돼|되|하|할|합|써|쓰)|[않싫끄꺼]|말고|말아|빼|불가|금지|없/;

/** Whether customers may ask this way; undefined where the sentence doesn't speak of it. */
function opensChannel(channel: string, text: string): boolean | undefined {
  const said = new RegExp(`${channel}([^,.]*?)(?=채팅|전화|[,.]|$)`).exec(text)?.[1];
  return said === undefined ? undefined : !DECLINES.test(said);
}

function captureChannels(text: string, known: RegistrationForm): Partial<RegistrationForm> {
  const isInquireChat = opensChannel('채팅', text);
  const isInquirePhone = opensChannel('전화', text);
  const { mobile, landline } = splitPhoneNumbers(text);
  return {
    ...(isInquireChat !== undefined && { isInquireChat }),
    ...(isInquirePhone !== undefined && !mobile && !landline && known.phoneNumber && { isInquirePhone }),
  };
}

/** What a sentence speaks of without saying what it is. */
export const findOpenFact = (sentence: string): Fact | undefined =>
  readFacts(normalizeText(sentence).replace(LINK, ' ')).open;

interface Entities extends Capture {
  /** What was written down as it was said, since no price tells it. */
  promise: string;
  /** The line for customers that was taken back. */
  withdrawn?: string;
  /** In won: what is taken off a price that is still to be named. */
  takenOff?: number;
}

/**
 * What a sentence says of the event, by its labels and by the shape of prices, days and links. `promised` was to be
 * taken off before the price was known.
 */
export function extractEntities(sentence: string, known: RegistrationForm, asked?: Fact, promised?: number): Entities {
  const { facts, rest: passing } = readFacts(normalizeText(sentence).replace(LINK, ' '), asked);
  // Asked for the feature, "학생만요" speaks of the discount.
  if (facts.copywrite) facts.copywrite = offerForSome(facts.copywrite, known) || facts.copywrite;
  const rest = passing.replace(HESITATES, '');
  const takenBack = takeBack(sentence, rest, known);
  if (takenBack) return { context: {}, promise: '', ...takenBack };
  const said = rest.replace(CORRECTS, '');
  const corrected = !asked && known.productName ? correctedItemIn(said.replace(AS_TOLD, '요')) : null;
  const { form, context } = captureFacts(corrected ? { ...facts, productName: corrected } : facts, known);
  const free = takeForPrice(form.productName, known);
  const heading = form.title ?? (asked && asked !== 'category' ? '' : rest);
  const besideFee = withoutFee(heading);
  const announced = form.productName ? {} : announcementIn(besideFee ?? heading, known);
  const now = { ...known, ...free.form, ...form, ...(besideFee !== null && announced) };
  const isNews = isGathering(now);
  const isCorrected = CORRECTS.test(rest);
  const rectified = rectifiedPromise(said, now, isCorrected);
  const price: SaidPrice = isNews || rectified ? { offer: {} } : captureOffer(free.said + said, now, promised);
  const { source, takenOff } = price;
  const promise =
    rectified ||
    withoutEnding('benefit', promiseIn(said, now.productName)) ||
    feeIn(said, now) ||
    offerForSome(said, known);
  const forSome = promise || promiseIn(facts.copywrite ?? '', now.productName);
  // Once the kiosk's price is known, nobody asks for a discount beside an offer to some customers.
  const isOnlyForSome = forSome !== '' && !isNews && now.kioskConfirmedRegularPrice !== null && !known.salePercent;
  const isForSome = isOnlyForSome || narrowsOffer(forSome, known);
  const offer = isForSome ? atFullPrice(price.offer, known) : price.offer;
  const told = tellPromise(promise || (facts.benefit ?? ''), now, isCorrected || rectified !== '');
  const isOffer = Object.keys(offer).length > 0 || promise !== '' || takenOff !== undefined;
  const news = (isNews || !isOffer) && announced;
  const sold = isOffer && !isNews && !known.productName && !form.productName && soldItemIn(rest);
  const period = { ...oneDayIn(rest, known.startDate), ...periodIn(rest, undefined, known.startDate) };
  const hours = hoursIn(rest, known);
  const written = Object.entries(period).map(([name, day]) => [name, day.replaceAll('-', '.')]);
  const event = { ...context.event, ...offer, ...Object.fromEntries(written) };
  return {
    form: {
      ...free.form,
      ...form,
      ...captureReach(rest),
      ...offer,
      ...source,
      ...told,
      ...news,
      ...(sold && { productName: sold }),
      ...period,
      ...hours,
      ...(hours.openHour && weekendAsTold({ ...known, ...period, ...hours })),
      ...captureChannels(rest, known),
      ...captureLinks(sentence),
    },
    context: { ...context, ...(Object.keys(event).length > 0 && { event }) },
    promise: Object.keys(told).length > 0 ? promise : '',
    takenOff,
  };
}
