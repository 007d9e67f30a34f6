import { withoutSaying } from '@/core/text/withoutEnding';
import { amountAlone, amountsIn } from '@/core/values/amountsIn';
import { withLastingDays } from '../period/saidDays';
import { giftIn } from './giftIn';
import type { Offer } from './offer';
import { besidePrice, lacksPrice, nameOf, priceOf, priceUnder, regularOf, soldIn } from './offerOf';
import { conditionSaidIn, readOffer } from './readOffer';

/** What customers read beside the price: each line as its owner said it, or the price that a condition is for. */
export const linesOf = ({ words }: Pick<Offer, 'words'>): string[] => words.split('\n').filter(Boolean);

/** Each line as it was said, but for what only tells it to the agent, and for days that are counted from today. */
export const withLines = (offer: Offer, lines: readonly string[]): Offer => ({
  ...offer,
  words: [...new Set(lines.filter(Boolean).map((line) => withLastingDays(withoutSaying(line))))].join('\n'),
});

const figuresIn = (line: string) => amountsIn(line).filter(({ role }) => role !== 'beside' && role !== 'former');

/** "앙버터 4,000원" */
export const priceLine = (offer: Offer): string =>
  [nameOf(offer), priceOf(offer).split(' → ').at(-1)].filter(Boolean).join(' ');

export const withNote = (offer: Offer, line: string): Offer => withLines(offer, [...linesOf(offer), line]);

/** Whether anybody has said what it costs, or what comes with it. */
export const isPriced = (offer: Offer): boolean =>
  !('news' in offer.about) &&
  (Boolean(offer.off) || offer.words !== '' || ('item' in offer.about && regularOf(offer) !== null));

/** "학생은 10% 더": it comes on top of what everybody gets. */
const ON_TOP = /^\s*(?:더(?!\s?이상)|추가)|추가(?:로)?\s*$/;

/** Whether some words name the discount that is known already, or the price that comes of it. */
export function repeats(words: string, offer: Offer): boolean {
  const { off } = offer;
  const regular = regularOf(offer);
  const { rate, paid } = (regular && priceUnder(off, regular)) || {
    rate: off && 'percent' in off ? off.percent : null,
    paid: null,
  };
  return amountsIn(words).some(
    ({ role, figure, index, length }) =>
      figure === (role === 'rate' ? rate : paid) &&
      ![words.slice(index + length), words.slice(0, index)].some((beside) => ON_TOP.test(beside)),
  );
}

/** The same price on this condition: who doesn't fit it pays the regular one. */
export function onCondition(offer: Offer, condition: string): Offer {
  const { about, off, who } = offer;
  // Without a kiosk, the only price that was told is that of those who fit.
  const isTheirs = 'item' in about && off === undefined && who === 'all' && !lacksPrice(offer);
  const limited = withNote(offer, condition);
  // A line with a price of its own changes nobody else's.
  if (figuresIn(condition).length > 0)
    return { ...limited, off: off && !repeats(condition, offer) ? off : null, who: 'some' };
  if (!off && !isTheirs) return limited;
  return {
    ...withNote(limited, priceLine(offer)),
    about: isTheirs && 'item' in about ? { ...about, regular: null } : about,
    off: null,
    who: 'some',
  };
}

/** What some pay by a line; null where it names no price or several. */
function pricedIn(line: string, offer: Offer): Offer | null {
  const [said, ...others] = figuresIn(line);
  if (!said || others.length > 0) return null;
  const { index, length, role } = said;
  const figure = `${line.slice(index, index + length)}${role === 'takenOff' ? ' 할인' : ''}`;
  return readOffer(figure, [], soldIn(offer), true).offer;
}

function priceIn(line: string, offer: Offer): string | null {
  const priced = pricedIn(line, offer);
  if (priced) return priceLine(priced);
  return figuresIn(line).length > 0 || readOffer(line, [], soldIn(offer), true).offer.off ? null : '';
}

/** What still holds at another price: gifts, and whatever no price was said with. A condition has nothing to hold for then. */
const besideIt = (offer: Offer): string =>
  offer.who === 'all'
    ? besidePrice(offer)
    : linesOf(offer)
        .filter((line) => giftIn(line) !== '')
        .join('\n');

/** The same for whoever comes: the price of those who paid less, or another one. */
export function forEverybody(offer: Offer, priced: Offer | null = null): Offer | null {
  const [line, ...others] = linesOf(offer).filter((one) => figuresIn(one).length > 0);
  const meant = priced ?? (line && others.length === 0 ? pricedIn(line, offer) : null);
  return meant && { ...meant, who: 'all', words: besideIt(offer) };
}

/** Nothing is taken off for anybody. */
export const atRegularPrice = (offer: Offer): Offer => ({
  ...offer,
  off: null,
  who: 'all',
  words: besideIt(offer),
  by: 'said',
});

/** These words in the place of a line, at the same price unless they name one; null where that can't be told. */
export function insteadOf(offer: Offer, line: string, condition: string): Offer | null {
  const price = figuresIn(condition).length > 0 ? '' : priceIn(line, offer);
  if (price === null) return null;
  return withLines(
    offer,
    linesOf(offer).flatMap((one) => (one === line ? [condition, price] : [one])),
  );
}

export const saysPriceAlone = (line: string, offer: Offer): boolean =>
  amountAlone(line.replace(nameOf(offer), '').trim()) !== null;

/** Another price for those who pay less; null where it isn't plain who they are. */
export function atPriceForSome(offer: Offer, priced: Offer): Offer | null {
  const lines = linesOf(offer);
  const [line, ...others] = lines.filter((one) => figuresIn(one).length > 0);
  if (!line || others.length > 0) return null;
  const sold = soldIn(offer);
  const condition = saysPriceAlone(line, offer) ? '' : conditionSaidIn(line, sold ? [sold] : []);
  if (!condition && !saysPriceAlone(line, offer)) return null;
  return withLines(
    offer,
    lines.flatMap((one) => (one === line ? [condition, priceLine(priced)] : [one])),
  );
}
