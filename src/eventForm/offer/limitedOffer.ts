import { isRemark } from '@/core/text/remark';
import { amountsIn } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { type Answer, ENDS_IN_DEED, readAnswer } from './answer';
import type { Offer } from './offer';
import { sayAnew } from './offerChoices';
import { conditionSaidIn, namesGroup, saysNothingBeside } from './readOffer';
import {
  joinWords,
  limits,
  type Menus,
  mayBeNote,
  namesCondition,
  readWords,
  type SaidOffer,
  soldIn,
  standingOf,
  withLine,
} from './saidOffer';

/** What is said to the agent, and limits nobody: "잠깐만요", "질문 하나만요", "감사합니다", "언제 올라가나요?" */
export const isAside = (words: string): boolean =>
  saysNothingBeside(words) || isRemark(`${words} 해요`) || /(?:(?<![끝만어])나요|까요|[?？])$/.test(words);

/** Whether there is something to limit: a figure, "공짜", "1+1" or a gift. */
export const isPriced = ({ words, reading, isGift }: SaidOffer): boolean =>
  amountsIn(words).length > 0 || Boolean(reading.offer.off) || isGift === true;

/** What an answer says of who pays, beside what was said of it before. */
export function conditionIn({ condition = '' }: SaidOffer, { words, isCorrected }: Answer): string {
  // "알바가 6시에 퇴근해요" was a reason, and "6시까지만요" is what follows from it.
  const isReason = ENDS_IN_DEED.test(condition);
  if (!condition || isCorrected || isReason || namesCondition(words, condition)) return words;
  return namesCondition(condition, words) ? condition : `${condition}, ${words}`;
}

export const isPriceOpen = ({ open }: SaidOffer): boolean => open === 'price' || open === 'limit';

/** The line that tells for whom a price is, with its condition. */
function limitOf({ offer, condition: told }: SaidOffer, menus: Menus): { line: string; condition: string } | undefined {
  if (offer?.who !== 'some') return undefined;
  const sold = soldIn(offer);
  const known = sold ? [...menus, sold] : menus;
  return offer.words
    .split('\n')
    .map((line) => ({ line, condition: told && line.includes(told) ? told : conditionSaidIn(line, known) }))
    .findLast(({ condition }) => condition !== '');
}

/** The same price for others than before. All who don't get it go on paying what they did. */
function withLimit({ condition: _former, ...last }: SaidOffer, line: string, words: string): SaidOffer {
  const reading = { ...last.reading, offer: { ...last.reading.offer, words } };
  const offer = last.offer && { ...last.offer, words: last.offer.words.replace(line, () => words) };
  return { ...last, words, reading, offer };
}

const notedBeside = (kept: SaidOffer, words: string) => (mayBeNote(words) ? { noted: withLine(kept, words) } : {});

export const askWhether = (kept: SaidOffer, agreed: SaidOffer, condition: string): SaidOffer => ({
  ...agreed,
  condition,
  open: 'limit',
  offer: null,
  standing: { words: agreed.reading.offer.words, kept, agreed, ...notedBeside(kept, condition) },
});

/** Asks whether the price is only for whom an answer may have named: "평일만요", "비 오는 날이요". */
export function askLimit(last: SaidOffer, answer: Answer, menus: Menus): SaidOffer {
  const { reading, offer } = last;
  const standing = standingOf(last);
  const kept = offer ? last : standing?.kept;
  const limited = offer || answer.isCorrected ? kept : standing?.agreed;
  const limit = limited && limitOf(limited, menus);
  if (kept && limited && limit) {
    const { words, isCorrected } = answer;
    // "아니 매일이요" behind "평일만 커트 만원"
    const isOther = offer !== null && isCorrected;
    const line = isOther ? limit.line.replace(limit.condition, () => words) : joinWords(words, limit.line);
    return askWhether(kept, withLimit(limited, limit.line, line), words);
  }
  const condition = conditionIn(last, answer);
  const words = joinWords(condition, last.words);
  const priced = { ...(reading.offer.off ? reading.offer : (offer ?? reading.offer)), words };
  const asked: SaidOffer = { ...last, condition, reading: { ...reading, offer: priced }, open: 'limit', offer: null };
  return kept ? { ...asked, standing: { words, kept, ...notedBeside(kept, condition) } } : asked;
}

/** "그냥 다 드릴게요" behind "학생만 커트 만원": the same price, and whoever comes pays it. */
export function withoutLimit(last: SaidOffer, menus: Menus): SaidOffer | null {
  const limit = limitOf(last, menus);
  if (!limit || !last.offer) return null;
  const words = normalizeText(limit.line.replace(limit.condition, ''));
  const former: Offer = { ...last.offer, who: 'all', words: '' };
  return readWords({ words, former, picked: null }, menus);
}

/** Whether words say once more on what a price depends: "목요일에" behind "목요일마다". */
export const repeatsLimit = ({ condition = '' }: SaidOffer, words: string): boolean =>
  condition.split(' ').length === words.split(' ').length && namesCondition(condition, words);

/** "아니 어르신만요" behind "학생만 커트 만원" takes the place of that condition; null where an answer takes none. */
export function limitedAnew(last: SaidOffer, { words, isCorrected }: Answer, menus: Menus): SaidOffer | null {
  if (last.offer?.who !== 'some' || amountsIn(words).length > 0 || !limits(words)) return null;
  const limit = limitOf(last, menus);
  // Of several conditions, only their owner knows which one was wrong.
  if (!limit) return isCorrected ? sayAnew(last) : null;
  if (limit.condition === words) return last;
  const line = limit.line.replace(limit.condition, () => words);
  // "비 오는 날 학생만" says more than was corrected.
  const isWhole = limit.condition.split(' ').length <= words.split(' ').length;
  if (isCorrected && isWhole) return withLimit(last, limit.line, line);
  // "화요일만" behind "화요일이랑 목요일만" may leave out Thursday, or only say once more what holds; and nobody is "학생" and "어르신".
  const isOther =
    isCorrected || namesCondition(limit.condition, words) || (namesGroup(limit.condition) && namesGroup(words));
  return isOther ? askWhether(last, withLimit(last, limit.line, line), words) : null;
}

/** "둘 다요", "라떼도요" */
const NAMES_SEVERAL = /^(?:둘|셋|전부|모두|다|전체)(?:\s|$)|(?<!별)도$/;

/** "비 오는 날이요": where nothing else explains such words beside a price, they may limit it. */
export function limited(last: SaidOffer, text: string, menus: Menus): SaidOffer | null {
  const { open, offer, wasAsked } = last;
  const answer = readAnswer(text);
  const { words } = answer;
  const isOpen = offer !== null || open === 'about' || isPriceOpen(last);
  if (!isOpen || !isPriced(last) || !words || isAside(words) || (offer?.who !== 'some' && NAMES_SEVERAL.test(words)))
    return null;
  if (open !== 'about') return askLimit(last, answer, menus);
  return wasAsked ? null : { ...last, words: joinWords(conditionIn(last, answer), last.words), wasAsked: true };
}
