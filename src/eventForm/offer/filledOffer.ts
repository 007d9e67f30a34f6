import { industrySelling } from '@/core/industries/findIndustry';
import { amountAlone, amountsIn } from '@/core/values/amountsIn';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import { type Answer, kindsIn, regularIn, thingIn, withFigure } from './answer';
import { isPriceOpen, withoutLimit } from './limitedOffer';
import { AGREES, isForEverybody, sayAnew } from './offerChoices';
import { nameOf } from './offerOf';
import { readOffer, saysNothingBeside } from './readOffer';
import {
  besideOthers,
  formerOf,
  forSome,
  isCondition,
  joinWords,
  limits,
  type Menus,
  namesDish,
  readAbout,
  readWords,
  repeats,
  type SaidOffer,
  settled,
  soldIn,
  standingOf,
  unsure,
  wordsAbout,
} from './saidOffer';

const isDishOpen = ({ open }: SaidOffer): boolean => open === 'about' || open === 'name';

/** "소금빵부터 할게요", "소금빵만요", but not "소금빵도요" or "비 오는 날 소금빵이요". */
function dishChosen(fitting: readonly KioskMenu[], { told }: Answer): KioskMenu | null {
  const [named, ...others] = dishesIn(told, fitting);
  const [dish, ...sizes] = named?.dishes ?? [];
  if (!named || !dish || others.length + sizes.length > 0 || named.isPart) return null;
  const rest = told.slice(0, named.index) + told.slice(named.index + named.length).replace(/^(?:부터|만)/, '');
  return amountsIn(rest).length === 0 && !/^도|말고|빼/.test(rest) && saysNothingBeside(rest) ? dish : null;
}

/** Which dish an answer to that question means: "네" the only one that fits, "대자요" the "보쌈 (대)". */
function dishMeant({ open, reading: { fitting } }: SaidOffer, answer: Answer, menus: Menus): KioskMenu | null {
  const [only, ...others] = fitting;
  if (only && others.length === 0 && (AGREES.test(answer.told) || /^[그이]거/.test(answer.told))) return only;
  const chosen = dishChosen(fitting, answer);
  if (chosen) return chosen;
  // "1호만요" is no condition here.
  const name = answer.name.replace(/(?<=..)만$/, '');
  const part = name.replace(/^([대중소특])[자짜](?:리)?$/, '$1');
  const [partly, ...more] = part ? fitting.filter((dish) => dish.name.includes(part)) : [];
  const thing = partly && more.length === 0 ? partly : thingIn(answer, menus);
  // "시계 배터리요": asked what an offer is about, that needn't be the kind of thing which is known by its last word.
  const isNamed = fitting.length === 0 && industrySelling(name) !== null && !isCondition(name);
  if (!thing && isNamed && amountsIn(name).length === 0) return { id: '', name, unitPrice: null };
  if (thing || open !== 'name' || amountsIn(name).length > 0) return thing;
  // "전부 다" names none.
  return { id: '', name: saysNothingBeside(name) ? '' : name, unitPrice: null };
}

/** The same words about this dish. "아 염색이요" behind "파마 8만원이요": whether that is the price of both, only their owner knows. */
function fillDish(last: SaidOffer, dish: KioskMenu, { isCorrected }: Answer, menus: Menus): SaidOffer {
  const { offer, fitting } = last.reading;
  const name = nameOf(offer);
  // Of several things that the words name, none gives way to the one that is sold.
  // "한 달 12만원" may have been taken for one.
  const isThing = isCorrected || industrySelling(name) !== null;
  const isKept =
    last.isGift || fitting.length > 0 || !dish.name || !name || !isThing || namesDish(dish, last.words, menus);
  const words = isKept ? last.words : last.words.replace(name, dish.name);
  // "어르신 커트요" names who gets the same dish.
  const same = dish.id === '' && name !== '' && dish.name.includes(name) ? readWords({ ...last, words }, menus) : null;
  if (same?.offer?.who === 'some' && nameOf(same.offer) === name) return same;
  const said = readAbout(dish, wordsAbout(dish, words, menus), formerOf(last, dish.name), menus);
  const isMeant = name === '' || fitting.some(({ id }) => id === dish.id);
  return said.offer && !isMeant ? unsure(said, said.offer) : said;
}

function fillRegular(last: SaidOffer, sold: KioskMenu, answer: Answer, menus: Menus): SaidOffer | null {
  const named = regularIn(answer, sold);
  if (!named) return null;
  const { regular, isSure } = named;
  const about = { item: sold.name, regular };
  if (last.offer?.who === 'some') return { ...last, open: '', offer: { ...last.offer, about } };
  const said = readWords({ ...last, picked: { ...sold, unitPrice: regular } }, menus);
  if (isSure || !said.offer) return said;
  // Behind "반값이요", "아니 2천원이요" may as well say what is paid.
  const { offer, others } = said.reading;
  const asPaid = unsure(said, { ...offer, about, off: null });
  return { ...asPaid, reading: { ...asPaid.reading, others: [offer, ...others] } };
}

/** "원래 9천원이에요" behind "칼국수 8천원" says from which price that is reduced: it ends no discount. */
function fillFormer(last: SaidOffer, answer: Answer): SaidOffer | null {
  const { offer, reading, open } = last;
  const standing = standingOf(last);
  const kept = standing && fillFormer(standing.kept, answer);
  const told = offer ?? (open === 'price' || open === 'limit' ? reading.offer : null);
  const sold = told && soldIn(told);
  const named = sold && amountsIn(answer.told)[0]?.role === 'former' ? regularIn(answer, sold) : null;
  if (!told || !sold?.name || !named) return null;
  // The kiosk tells its price itself.
  if (sold.id) return last;
  const { regular } = named;
  const { unitPrice: paid } = sold;
  if (!told.off && paid !== null && paid > regular) return null;
  const isReduced = told.who === 'all' && !told.off && paid !== null && paid < regular;
  const terms = { about: { item: sold.name, regular }, ...(isReduced && { off: { paid } }) };
  return {
    ...last,
    reading: { ...reading, offer: { ...reading.offer, ...terms } },
    ...(offer && { open: '', offer: { ...offer, ...terms } }),
    ...(kept && { standing: { words: standing.words, kept } }),
  };
}

/** Another dish or price is still for those alone for whom the one before it was. */
export function stillFor({ condition }: SaidOffer, said: SaidOffer): SaidOffer {
  if (condition === undefined || said.offer?.who === 'some') return said;
  const words = joinWords(condition, said.words);
  return said.open === 'about' ? { ...said, words } : forSome(said, words);
}

/** The same words at another price. */
function fillPrice(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { open, reading, words, offer } = last;
  const isAlone = amountAlone(answer.name) !== null;
  // "2만원이라고 했는데요" may say once more what all others pay.
  if (offer?.who === 'some' && isAlone && repeats(answer.told, offer)) return last;
  // "커트 10% 할인이요" tells all of it anew.
  if (open === 'anew' && !isAlone) return null;
  const isOpen = answer.isCorrected || !offer;
  const isTold = reading.offer.words !== '';
  const isMeant = isOpen || (offer.who === 'all' && isTold);
  const corrected = isMeant ? withFigure(words, answer, soldIn(reading.offer)) : null;
  if (corrected) return stillFor(last, readWords({ ...last, words: corrected }, menus));
  // "20% 할인, 첫 방문이시면" can't be mended by "8만원이요", but "10% 할인할게요" may stand beside "국수 5천원".
  const isLost = corrected === '' && isOpen && isTold && open !== 'anew' && (isAlone || Boolean(reading.offer.off));
  return isLost ? sayAnew(last) : null;
}

/** "할인해 드려요", but not "할인 쿠폰" or "할인은 안 돼요". */
export const REDUCES = /(?:할인|세일)(?!\s?(?:쿠폰|권|카드)|\S*\s(?:안|못|없))|깎아|싸게/;
const IS_REDUCED = new RegExp(`(?:더\\s?)?(?:${REDUCES.source})\\S*(?:\\s?(?:드[려리]|주세|해|합니|행사|중)\\S*)*`);

/** "20%요" stands where the words promise a discount: "학생만 커트 20% 할인해요". Who tells the price says what is paid. */
function fillRate(last: SaidOffer, { told, words: said }: Answer, menus: Menus): SaidOffer | null {
  const { reading, words } = last;
  const [figure, ...others] = amountsIn(told);
  if (!figure) return limits(said) ? { ...last, words: joinWords(said, words) } : null;
  const sold = soldIn(reading.offer);
  if (others.length > 0 || readOffer(told, [], sold, true).offer.words !== '') return null;
  const amount = told.slice(figure.index, figure.index + figure.length);
  const isPaid = figure.role === 'open' || figure.role === 'former';
  const whole = isPaid
    ? words.replace(IS_REDUCED, () => `${amount}에 드려요`)
    : words.replace(REDUCES, (discount) => `${amount} ${discount}`);
  return readWords({ ...last, words: whole, picked: sold }, menus);
}

/** What an answer fills that names one thing and nothing besides: what was asked, or what it puts right. */
export function filled(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer | null {
  const { open, reading, words, offer } = last;
  const { name } = answer;
  const sold = soldIn(reading.offer);
  if (open === 'who') return forSome(last, joinWords(name, words));
  const reduced = open === 'rate' && fillRate(last, answer, menus);
  if (reduced) return reduced;
  if (open === 'others') {
    const { off, words } = readOffer(answer.told, [], sold, true).offer;
    return off !== undefined && words === '' ? besideOthers(last, reading.offer.words, off) : null;
  }
  const lacksPrice = open === 'regular' || ((open === 'price' || open === 'limit') && sold?.unitPrice === null);
  const priced = sold && lacksPrice && fillRegular(last, sold, answer, menus);
  if (priced) return priced;
  const former = fillFormer(last, answer);
  if (former) return former;
  if (isForEverybody(answer.told) && (offer || isPriceOpen(last))) {
    const { condition: _former, ...unlimited } = last;
    // "그냥 누구나 만오천원으로 할게요"
    if (amountsIn(answer.told).length > 0) return readWords({ ...unlimited, words: answer.words, picked: sold }, menus);
    if (!offer) return null;
    if (offer.who === 'all') return last;
    const forAll = { ...reading.offer, who: 'all' as const, words: '' };
    return forAll.off ? settled(unlimited, reading, forAll) : (withoutLimit(last, menus) ?? sayAnew(last));
  }
  const typed = open === 'name' ? dishesIn(name, menus)[0] : undefined;
  if (typed?.isPart) {
    // Who types "딸기 케이크" beside the "딸기 생크림 케이크" of the kiosk may sell another one.
    const other = { ...reading.offer, about: { item: name, regular: null } };
    return { ...last, open: 'about', reading: { ...reading, offer: other, fitting: typed.dishes } };
  }
  const kinds = kindsIn(answer, menus);
  if (kinds.length > 0) return { ...last, open: 'about', reading: { ...reading, fitting: kinds }, offer: null };
  const dish = isDishOpen(last) ? dishMeant(last, answer, menus) : thingIn(answer, menus);
  if (dish) return stillFor(last, fillDish(last, dish, answer, menus));
  return fillPrice(last, answer, menus);
}
