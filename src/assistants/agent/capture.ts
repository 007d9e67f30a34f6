import { withWholeCity } from '@/core/regions/districts';
import { isAddressInTown, isInOneTown, namesHouse } from '@/core/text/koreanAddress';
import { splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { IS, POLITE } from '@/core/text/polite';
import { amountsIn } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import type { AgentCampaignContext, AgentCampaignEvent } from '@/core/wire/rest/advertiserAgent';
import { isYouTube } from '@/event/promotionLinks';
import { locationShowRange } from '@/eventForm/categories';
import { ensureBenefitFive, type FormPart, type RegistrationForm } from '@/eventForm/formFields';
import { weekendAsTold } from '@/eventForm/hours/eventHours';
import type { Offer } from '@/eventForm/offer/offer';
import { termsOf } from '@/eventForm/offer/offerOf';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { daysOfNews } from '@/eventForm/period/saidDays';
import { periodIn, withoutDays } from '@/eventForm/period/saidPeriod';
import { inFull } from '@/eventForm/period/spokenDays';
import { announcementIn } from '@/eventForm/prefill/announcement';
import { kindCalled } from '@/eventForm/prefill/detectEventKind';
import { shortDaysIn } from '../generation/saidTime';
import { findCategory, findKind } from '../said/category';
import { clausesOf } from '../said/clauses';
import { hoursIn, mayEndBeforeNoon, withHoursInFigures } from '../said/hours';
import { houseIn, namesPlace, townIn } from '../said/places';
import { ABOUT_ADVERTISING, districtIn, extractAgentFields, isBareDistrict } from './extractAgentFields';
import type { Fact } from './factNames';
import { readFacts } from './facts';
import { isGathering, tellGuests, withoutFee } from './promises';

/** What a sentence changes: in the registration's form, and in what the server knows of the campaign. */
export interface Capture {
  form: FormPart;
  context: AgentCampaignContext;
  offer?: Offer;
}

export const isEmptyCapture = ({ form, context, offer }: Capture): boolean =>
  !offer && Object.keys(form).length === 0 && Object.keys(context).length === 0;

/** Puts the known town before an address that leaves it out, as people do once they have named it. */
function inKnownTown(adress: string, { adress: known }: RegistrationForm): string {
  const words = known.split(' ');
  const town = isBareDistrict(known)
    ? words
    : words.slice(0, words.findLastIndex((word) => /[시군구읍면]$/.test(word)) + 1);
  // "남구 포스코대로 10" lies in the city that was named before it, but in no other district.
  const isWithin = !isAddressInTown(adress) || (!isInOneTown(adress) && !/구$/.test(town.at(-1) ?? ''));
  // "성남시 분당구 정자동" was no whole address yet: the street that follows lies in that town.
  const isBegun = isBareDistrict(known) || (!namesHouse(known) && namesHouse(adress));
  if (isBegun && isWithin) return [...town, adress].join(' ');
  return [...words.slice(0, Math.max(0, words.indexOf(adress.split(' ')[0] ?? ''))), adress].join(' ');
}

/** A town may follow its street and house: "정자일로 95요", "성남시 분당구요". */
function withTown(sentence: string, { adress }: RegistrationForm): string {
  const isTownless = namesHouse(adress) && !isInOneTown(adress) && namesPlace(sentence);
  const town = isTownless && townIn(sentence);
  if (!town) return '';
  // "서울 중구요" repeats the district of "중구 세종대로 110".
  const above = town.split(/\s+/).filter((place) => !adress.startsWith(`${place} `));
  return [...above, adress].join(' ');
}

/**
 * A new address has no point on the map yet, and none of the old one's rooms. Who repeats their address hasn't moved,
 * unless to another floor, nor has who calls it "near the station". A street without its town may be anywhere.
 */
function movedTo(place: string, known: RegistrationForm): FormPart {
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
function captureNumbers(text: string): FormPart {
  const { mobile, landline } = splitPhoneNumbers(text);
  return {
    ...(mobile && { phoneNumber: mobile, isInquirePhone: true }),
    ...(landline && { landlinePhoneNumber: landline, isLandlineSelected: true }),
  };
}

const IS_TRADE = new RegExp(
  String.raw`^(?:아니\S*[\s,]+)?(?:(?:저희|우리|여기|저)(?:는|은)?\s+)?(?:[가-힣]+\s)?([가-힣]+?)(?:이?라고요|이?라니까요|${IS}|입니다|이요)[\s.!]*$`,
);

/**
 * What was said in passing. A shop's name, address and kind are guessed from it: they fill what is empty, and never
 * replace what its owner has registered.
 */
export function captureFields(sentence: string, known: RegistrationForm, asked?: Fact): Capture {
  const { rest } = readFacts(sentence, asked);
  const found = extractAgentFields(rest);
  const { businessName, category, contact, packageType, paymentMethod, budget } = found;
  // "빵집이라고요" puts right what was guessed from other words.
  const filedUnder = findKind(known.category ? (IS_TRADE.exec(rest)?.[1] ?? '') : rest);
  // An address with a house replaces the known one. A district alone may only be named in passing.
  const isGuess = !known.adress || isBareDistrict(known.adress);
  const adress = houseIn(rest) ? rest : withTown(rest, known) || (isGuess && districtIn(rest));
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

function kindOfEvent(words: string): FormPart | null {
  const kind = kindCalled(words);
  return kind && fieldsOfKind(kind === 'commerce' ? 'menu' : 'general');
}

const OWN_SHOP = /^(?:저희|우리|제)\s*(?:가게|매장|회사|식당|카페)?요?$/;

function captureFacts(facts: Partial<Record<Exclude<Fact, 'productName'>, string>>, known: RegistrationForm): Capture {
  const { businessName, adress, detailAdress, category, eventKind, title, ...others } = facts;
  const { name, benefit, host = '', organizer = '', ...texts } = others;
  const nameOf = (who: string) => (OWN_SHOP.test(who) && known.businessName) || who;
  const place = adress ? movedTo(adress, known) : {};
  const ownName = known.category ? undefined : businessName;
  const filedUnder = category ? findCategory(category) : ownName && findKind(ownName);
  const event: AgentCampaignEvent = {
    ...texts,
    ...(title && { title }),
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
      ...(title && { title }),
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

/** "아 염색이요", "음, 맞다, 20%요" */
const HESITATES = /^(?:아|어|앗|음)[\s,.]+(?:맞다[\s,.]+)?(?!아니|아뇨)/;

const LINK = /https?:\/\/\S+/g;
/**
 * "https://bread.example입니다", "…/menu, 유튜브는". A path may be Korean: there only whole endings of a sentence are none of it.
 */
const BEHIND_LINK = new RegExp(
  String.raw`(?:입니다|${IS}|이고요?|이며|(?<=[\w/])(?:으?로|에서|하고)|(?<=\w)(?:에|[와과을를은는이가도요고]|이?랑|이?요)\S{0,3}|(?<=/)[을를은는이가도])?[.,!?'"’”)]*$`,
);

function captureLinks(text: string): FormPart {
  const links = (text.match(LINK) ?? []).map((link) => link.replace(BEHIND_LINK, ''));
  const video = links.find(isYouTube);
  const page = links.find((link) => !isYouTube(link));
  return { ...(page && { homepageUrl: page }), ...(video && { youtubeUrl: [video] }) };
}

/** "전국 배송해요" says nothing of who sees the event. */
const SEEN_BY = [
  /(?:^|\s)(동네|전국)(?=.*(?:보여|보이|공개|노출))/,
  new RegExp(String.raw`^(동네|전국)(?:에만|만|까지)?(?:으?로)?\s*(?:해\s?주세요|할게요|해요|${POLITE})?[\s.!]*$`),
];

function captureReach(text: string): FormPart {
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

function captureChannels(text: string, known: RegistrationForm): FormPart {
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
  /** What its owner calls what is sold. */
  named: string;
  /** What tells neither a fact nor a time: it may speak of the offer. */
  rest: string;
}

/** Who takes orders until a day may sell much longer: "예약은 1월 10일까지 받아요". */
const ORDERS_END = /(?<![가-힣])(?:예약|주문|접수|신청)[은는]\s[^,.!]*까지/;

/** The words that no label, day, hour or fee has taken. */
function restOf(said: string, known: RegistrationForm, hasHours: boolean): string {
  const isTold = (clause: string) =>
    (hasHours && Object.keys(hoursIn(clause, known)).length > 0) ||
    houseIn(clause) !== null ||
    findKind(IS_TRADE.exec(clause.replace(/,$/, ''))?.[1] ?? '') !== undefined;
  const clauses = clausesOf(said).filter((clause) => amountsIn(clause).length > 0 || !isTold(clause));
  return clauses.join(' ');
}

/** What a sentence says of the event, by its labels and by the shape of days, hours and links. */
export function extractEntities(sentence: string, known: RegistrationForm, asked?: Fact): Entities {
  const { facts: all, rest: passing } = readFacts(normalizeText(sentence).replace(LINK, ' '), asked);
  const { productName = '', ...facts } = all;
  const { form, context } = captureFacts(facts, known);
  const rest = passing.replace(HESITATES, '');
  const heading = withoutFee(form.title ?? (asked && asked !== 'category' ? '' : rest));
  // Who names a sum may as well sell something: its owner is asked.
  const news = productName || amountsIn(heading).length > 0 ? {} : announcementIn(heading, known);
  const now = { ...known, ...form, ...news };
  const ofEvent = isGathering(now) ? rest : inFull(rest).replace(ORDERS_END, '');
  const short = shortDaysIn(ofEvent, known.startDate);
  const said = { ...short.days, ...periodIn(ofEvent, undefined, known.startDate) };
  const period = news.title ? daysOfNews(said) : said;
  // Behind an offer, "아침 8시부터 10시까지만요" says when that holds.
  const isOfOffer = Boolean(termsOf(known).off) && mayEndBeforeNoon(withHoursInFigures(rest));
  const hours = isOfOffer ? {} : hoursIn(rest, known);
  const untimed = Object.keys(period).length > 0 ? withoutDays(passing) : passing;
  const written = Object.entries(period).map(([name, day]) => [name, day.replaceAll('-', '.')]);
  const event = { ...context.event, ...Object.fromEntries(written) };
  return {
    form: {
      ...form,
      ...captureReach(rest),
      ...news,
      ...(isGathering(now) && tellGuests(facts.benefit ?? rest, now)),
      ...period,
      ...hours,
      ...(hours.openHour && weekendAsTold({ ...known, ...period, ...hours })),
      ...captureChannels(rest, known),
      ...captureLinks(sentence),
    },
    context: { ...context, ...(Object.keys(event).length > 0 && { event }) },
    named: productName,
    rest:
      isGathering(now) || ABOUT_ADVERTISING.test(passing)
        ? ''
        : restOf(Object.keys(short.days).length > 0 ? short.rest : untimed, known, Object.keys(hours).length > 0),
  };
}
