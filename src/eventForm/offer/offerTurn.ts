import { industryCalled, industrySelling } from '@/core/industries/findIndustry';
import { amountsIn, type SaidAmount } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { RegistrationForm } from '../formFields';
import { announcedIn } from '../prefill/announcement';
import { AGREES, ANY_THING, choicesOf, FOR_SOME, OTHER_DISH } from './offerChoices';
import { nameOf, offerOf } from './offerOf';
import { type Reading, readOffer } from './readOffer';
import {
  forSome,
  giftIn,
  isCondition,
  type Menus,
  readAbout,
  readWords,
  type SaidOffer,
  soldIn,
  unsure,
} from './saidOffer';

const ENDING =
  /(?:\s*(?:(?<![볶구])이요|요|이에요|예요|입니다|이?라고요|으?로\s*(?:할게요|해\s?주세요|바꿀게요|바꿔\s?주세요)))?[\s.!]*$/;
/** "아 염색이요", "아니요, 8만원이요" */
const REFUSES = /^(?:아(?=\s)|아니\S*|아뇨)[\s,.]*/;
/** "네, 점심에만요" */
const BEGINS_WITH_YES = /^(?:(?:네+에?|예+|응+|넵|맞[아다습]\S*|그래요?|근데|그런데|참|음+)[\s,.!]+)+/;
const withoutEnding = (text: string): string => text.replace(ENDING, '');
/** A condition as customers read it: "맞아요 예약한 사람만요" is said to the agent. */
const forGuests = (text: string): string => withoutEnding(text.replace(REFUSES, '').replace(BEGINS_WITH_YES, ''));
/** What an answer names and nothing else: "소금빵이요", "손만두". A trade is no thing. */
function thingNamed(text: string, menus: Menus): KioskMenu | null {
  const name = withoutEnding(text);
  const [named] = dishesIn(name, menus);
  const [dish, ...sizes] = named?.dishes ?? [];
  if (dish && sizes.length === 0 && named?.length === name.length) return dish;
  const [first = '', last = first, ...more] = name.split(' ');
  // "소금빵은 공짜예요" says something of it, "라떼도요" adds one, and "삶은 달걀이요" names one.
  const isTopic = /[은는이가도]$/.test(first) && industrySelling(first.slice(0, -1)) !== null;
  const isThing = name !== text && more.length === 0 && !isTopic && industrySelling(last) !== null;
  return isThing && industryCalled(name) === null ? { id: '', name, unitPrice: null } : null;
}

/** "아 염색이요" behind "파마 8만원이요": whether the price is that of both, only their owner knows. */
function aboutOther(last: SaidOffer, dish: KioskMenu, menus: Menus): SaidOffer {
  const { offer, fitting } = last.reading;
  const name = nameOf(offer);
  // Of several things that the words name, none gives way to the one that is sold.
  const words =
    fitting.length > 0 || !dish.name ? last.words : last.words.replace(name, name ? dish.name : `${dish.name} `);
  const said = readAbout(dish, words, last.former, menus);
  const isMeant = name === '' || fitting.some(({ id }) => id === dish.id);
  return said.offer && !isMeant ? unsure(said, said.offer) : said;
}

/** "아니 20%요": the words with this figure in the place of the last one of its kind. */
function withFigure(words: string, text: string): string | null {
  const [figure, ...others] = amountsIn(text);
  if (!figure || others.length > 0) return null;
  const end = figure.index + figure.length;
  if (!/^(?:할인|세일)?$/.test(withoutEnding(text.slice(0, figure.index) + text.slice(end)).trim())) return null;
  // "500원 할인이요" puts no price right, and "2천원이요" whatever was named in won.
  const isAlike = ({ role }: SaidAmount) =>
    figure.role === 'takenOff'
      ? role === 'takenOff'
      : role !== 'beside' && (role === 'rate') === (figure.role === 'rate');
  const former = amountsIn(words).findLast(isAlike);
  const said = text.slice(figure.index, end);
  return former ? words.slice(0, former.index) + said + words.slice(former.index + former.length) : '';
}

const ANY_DISH = /^(?:전부|모두|다|전체|(?:전|모든)\s?(?:메뉴|상품|품목))$/;

/** What an answer to the first question chooses: "네" the only dish that fits, "대자요" the "보쌈 (대)". */
function dishChosen({ open, reading: { fitting } }: SaidOffer, text: string, menus: Menus): KioskMenu | null {
  const [only, ...others] = fitting;
  if (only && others.length === 0 && AGREES.test(text)) return only;
  const said = withoutEnding(text);
  const part = said.replace(/^([대중소특])[자짜](?:리)?$/, '$1');
  const [partly, ...more] = part ? fitting.filter(({ name }) => name.includes(part)) : [];
  const thing = partly && more.length === 0 ? partly : thingNamed(text, menus);
  if (thing || open !== 'name' || amountsIn(text).length > 0 || [OTHER_DISH, ANY_THING].includes(text)) return thing;
  return { id: '', name: ANY_DISH.test(said) ? '' : said, unitPrice: null };
}

/** Around the price that was asked for: "원래 3천원이에요". */
const IS_REGULAR = /^(?:(?:원래|정가|정상가|기존|보통|가격)[은는이가]?\s*)*(?:인데요?|이고요?)?$/;

/** The price that an answer names, and nothing besides: not "학생은 30%요". "4천원에 드려요" may as well say what is paid. */
function regularIn(text: string, sold: KioskMenu): { regular: number; isSure: boolean } | null {
  const [said, ...others] = amountsIn(text);
  const isPrice = said !== undefined && others.length === 0 && ['open', 'former', 'either'].includes(said.role);
  if (!isPrice || /할인|세일/.test(text) || readOffer(text, [], sold, true).offer.words !== '') return null;
  const around = text.slice(0, said.index) + text.slice(said.index + said.length);
  const rest = withoutEnding(around.replace(sold.name, '').replace(/^[은는이가\s]+/, '')).trim();
  return { regular: said.figure, isSure: IS_REGULAR.test(rest) };
}

function withRegular(said: SaidOffer, sold: KioskMenu, text: string, menus: Menus): SaidOffer | null {
  const named = regularIn(text.replace(REFUSES, '').replace(BEGINS_WITH_YES, ''), sold);
  if (!named) return null;
  const { regular, isSure } = named;
  const about = { item: sold.name, regular };
  if (said.offer?.who === 'some') return { ...said, open: '', offer: { ...said.offer, about } };
  const read = readWords({ ...said, picked: { ...sold, unitPrice: regular } }, menus);
  if ((isSure && !REFUSES.test(text)) || !read.offer) return read;
  // Behind "반값이요", "아니 2천원이요" may as well say what is paid.
  const { offer, others } = read.reading;
  const asPaid = unsure(read, { ...offer, about, off: null });
  return { ...asPaid, reading: { ...asPaid.reading, others: [offer, ...others] } };
}

/** What an answer makes of the open offer; null where it says nothing of it. */
function answerTo(said: SaidOffer, text: string, menus: Menus): SaidOffer | null {
  const choices = choicesOf(said);
  const figures = amountsIn(text).map(({ figure }) => figure);
  // "네, 소금빵 2천원이요" says the same once more.
  const again = text.replace(BEGINS_WITH_YES, '');
  const isRepeated =
    again !== text &&
    figures.length > 0 &&
    figures.every((won) => amountsIn(said.words).some(({ figure }) => figure === won)) &&
    readOffer(again, menus).offer.words === '';
  const answer = isRepeated ? '네' : text;
  const choice =
    choices.find(({ label }) => label === text) ??
    choices.find((one) => (isRepeated || figures.length === 0) && one.said?.test(answer));
  if (choice) return choice.take(menus);
  const { open, reading, words } = said;
  const [figure] = figures;
  const sold = soldIn(reading.offer);
  const named = open === 'name' ? dishesIn(withoutEnding(text), menus)[0] : undefined;
  if (named?.isPart) {
    // Who types "딸기 케이크" beside the "딸기 생크림 케이크" of the kiosk may sell another one.
    const offer = { ...reading.offer, about: { item: withoutEnding(text), regular: null } };
    return { ...said, open: 'about', reading: { ...reading, offer, fitting: named.dishes } };
  }
  if (open === 'about' || open === 'name') {
    const dish = dishChosen(said, text, menus);
    return dish && aboutOther(said, dish, menus);
  }
  if (open === 'regular' && sold) return withRegular(said, sold, text, menus);
  if (open === 'who') {
    return forSome(said, `${forGuests(text)} ${words}`);
  }
  if (open === 'anew' && figure) return readWords({ ...said, words: text, picked: sold }, menus);
  return open === 'price' && REFUSES.test(text) && !figure ? { ...said, open: 'anew' } : null;
}

/** What a short word behind an offer changes of it: its figure, its dish, or whom it is for. */
function amended(last: SaidOffer, text: string, isCorrected: boolean, menus: Menus): SaidOffer | null {
  const words = isCorrected || last.offer === null ? withFigure(last.words, text) : null;
  if (words) return readWords({ ...last, words }, menus);
  // "20% 할인, 첫 방문이시면" can't be mended by "8만원이요".
  if (words === '' && last.reading.offer.words !== '') return { ...last, open: 'anew', offer: null };
  if (amountsIn(text).length > 0) return null;
  const dish = thingNamed(text, menus);
  if (dish) return aboutOther(last, dish, menus);
  const who = withoutEnding(text).replace(/\s*(?:해당|적용|가능)\S*$/, '');
  if (
    who === FOR_SOME ||
    giftIn(who) !== '' ||
    !isCondition(who) ||
    who.split(' ').length > 3 ||
    amountsIn(last.words).length === 0
  )
    return null;
  return forSome(last, `${who} ${last.words}`);
}

/** "비 오는 날만요" behind an offer, or behind the question whether it is for all: where nothing else explains such words, they may limit it. */
export function limited(last: SaidOffer, text: string, menus: Menus): SaidOffer | null {
  const isPriced = (last.offer !== null || last.open === 'price') && amountsIn(last.words).length > 0;
  if (!isPriced) return null;
  const words = `${forGuests(normalizeText(text))} ${last.words}`;
  const said = readWords({ ...last, words, picked: last.picked ?? soldIn(last.offer ?? last.reading.offer) }, menus);
  return said.reading.offer.words === '' ? null : said;
}

const saysOffer = (text: string, { offer }: Reading, menus: Menus): boolean => {
  const figures = amountsIn(text);
  // "소금빵 최대 50% 할인" names no price, and has to be asked about all the same.
  const isPriced =
    figures.some(({ role }) => role !== 'beside') ||
    (figures.length > 0 ? nameOf(readOffer(text, menus).offer) !== '' : offer.off !== undefined);
  return isPriced || giftIn(text) !== '' || (figures.length > 0 && announcedIn(text) !== '');
};

interface Known {
  form: RegistrationForm;
  menus: Menus;
  /** What its owner has called what is sold, in a field or by a label. */
  named?: string;
  /** What was said last, open or not. */
  last: SaidOffer | null;
}

/** What a sentence says of the offer, beside what was said before; null where it says nothing of it. */
export function hearOffer(sentence: string, { form, menus, named, last }: Known): SaidOffer | null {
  const text = normalizeText(sentence);
  if (named) {
    const words = normalizeText(`${named} ${text}`);
    const [first] = dishesIn(named, menus);
    const dish = thingNamed(named, menus) ?? { id: '', name: named, unitPrice: null };
    // Of two sizes its owner chooses.
    return first && !dish.id
      ? readWords({ words, former: offerOf(form), picked: null }, menus)
      : readAbout(dish, words, offerOf(form), menus);
  }
  const answer = last?.open ? answerTo(last, text, menus) : null;
  if (answer) return answer;
  const told = text.replace(REFUSES, '').replace(BEGINS_WITH_YES, '');
  const isCorrected = REFUSES.test(text);
  const changed = last && told ? amended(last, told, isCorrected, menus) : null;
  if (changed) return changed;
  const former = last && isCorrected ? last.former : offerOf(form);
  const fresh = readWords({ words: told, former, picked: null }, menus);
  if (!saysOffer(told, fresh.reading, menus)) return null;
  if (!last || !(isCorrected || last.open === 'price')) return fresh;
  // Who corrects a price, or is asked for it, speaks of the same dish until they name another.
  const { offer, fitting } = readOffer(told, menus);
  const known = last.offer ?? last.reading.offer;
  const isOther =
    fitting.length > 0 || (nameOf(offer) !== '' && nameOf(known) !== '' && nameOf(offer) !== nameOf(known));
  // "출장은 5만원이요" beside the open price of a cleaning: an event sells one of them.
  if (isOther && !isCorrected && fresh.offer) return unsure(fresh, fresh.offer);
  if (isOther) return fresh;
  const picked = soldIn(nameOf(offer) ? offer : known);
  const words = isCorrected ? told : `${last.words}, ${told}`;
  return readWords({ ...last, words, picked: picked?.name ? picked : last.picked }, menus);
}
