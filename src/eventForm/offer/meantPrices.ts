import type { AmountRole } from '@/core/values/amountsIn';
import { percentOff } from '@/core/values/money';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { Offer, PromotionType } from './offer';

/** What a text says of a price, and where. An "aside" may be the price of something else. */
export interface Figure {
  role: AmountRole | Exclude<PromotionType, 'percent'> | 'aside';
  /** In won, or in percent for a rate; 0 for a promotion. */
  figure: number;
  index: number;
  length: number;
}

export interface MeantPrices {
  /** The likeliest first. */
  prices: { regular: number | null; off?: Offer['off'] }[];
  /** Whether nothing but the first can be meant. */
  isClear: boolean;
}

const PROMOTIONS = ['one_plus_one', 'two_plus_one', 'free'] as const;

function byRole(figures: readonly Figure[]) {
  const figuresOf = (role: Figure['role']) => [
    ...new Set(figures.filter((one) => one.role === role).map(({ figure }) => figure)),
  ];
  return {
    rates: figuresOf('rate'),
    takenOff: figuresOf('takenOff'),
    raisedBy: figuresOf('raisedBy'),
    loweredBy: figuresOf('loweredBy'),
    former: figuresOf('former'),
    open: figuresOf('open'),
    either: figuresOf('either'),
    aside: figuresOf('aside'),
    beside: figuresOf('beside'),
    promotions: PROMOTIONS.filter((role) => figuresOf(role).length > 0).map((promotion) => ({ promotion })),
  };
}

interface Sum {
  off: Offer['off'];
  paid: number;
}

/** Whether a discount leads to this price, and doesn't begin at it. */
function endsAt(regular: number, figures: readonly Figure[]): boolean {
  const end = figures.findLast(({ role, figure }) => role === 'open' && figure === regular);
  const reduces = ({ role }: Figure) => ['rate', 'takenOff', 'either'].includes(role);
  const first = figures.find(({ role }) => role !== 'beside');
  return end !== undefined && first !== undefined && reduces(first);
}

/** Beside the regular price an equal amount repeats it, and a lower one is paid. All have to lead to the same sum. */
export function pricesAt(regular: number, figures: readonly Figure[]): MeantPrices {
  const { rates, takenOff, raisedBy, loweredBy, either, former, open, aside, beside, promotions } = byRole(figures);
  const asPaid = (paid: number): Sum => ({ off: { paid }, paid });
  const asTakenOff = (won: number): Sum => ({ off: { won }, paid: regular - won });
  const isReduced = ({ paid }: Sum) => paid > 0 && paid < regular;
  // Less than a third is often the price of something else.
  const isLikely = ({ paid }: Sum) => paid < regular && paid * 3 >= regular;
  // "3,000원 할인" of 3,500 won may as well name what is paid.
  const isMost = (won: number) => won > regular / 2;
  // "3,000원, 이제 3,500원" raises it.
  const isRaised = open.indexOf(regular) > 0;
  // "500원 깎아서 3,000원": what the kiosk shows may be reduced already.
  const isReached = endsAt(regular, figures);
  const lower = open.filter((won) => won !== regular).map(asPaid);

  const reduced = [...takenOff.filter((won) => !isMost(won)), ...loweredBy];
  const sums = [...reduced.map(asTakenOff), ...(isRaised ? [] : lower.reverse())];
  // "33% 할인해서 3,000원": who names both has rounded the rate.
  const isRounded = (rate: number) => sums.some(({ paid }) => percentOff(regular, paid) === Math.round(rate));
  const percents = rates.filter((percent) => percent <= 100 && !isRounded(percent)).map((percent) => ({ percent }));
  const likely = [
    ...promotions,
    ...uniqueBy(sums.filter(isReduced), ({ paid }) => String(paid)).map(({ off }) => off),
    ...percents,
  ];
  const unsure = [...either, ...takenOff.filter(isMost)].flatMap((won) => [asPaid(won), asTakenOff(won)]);
  // Of "천원 세일" the smaller discount is likelier.
  const offs = [
    ...(isReached ? [{ paid: regular }] : []),
    ...likely,
    ...unsure
      .filter(isReduced)
      .sort((one, other) => other.paid - one.paid)
      .map(({ off }) => off),
  ];
  if (offs.length === 0) offs.push([...open, ...former].includes(regular) ? { paid: regular } : null);
  const others = [...aside.map(asPaid), ...(isRaised ? lower : [])].filter(isLikely).map(({ off }) => off);
  const isClear =
    likely.length < 2 &&
    unsure.length + raisedBy.length + loweredBy.length + aside.length + beside.length === 0 &&
    !isRaised &&
    !isReached &&
    sums.every(isLikely) &&
    rates.every((rate) => rate <= 70) &&
    former.every((won) => won === regular);
  const raised = raisedBy.map((won) => ({ regular: regular + won, off: null }));
  return { prices: [...raised, ...[...offs, ...others].map((off) => ({ regular, off }))], isClear };
}

/** Where nobody has told the regular price yet. `isReduced`: the words speak of a discount. */
export function pricesIn(figures: readonly Figure[], isReduced: boolean): MeantPrices {
  const { rates, takenOff, raisedBy, loweredBy, either, former, open, aside, beside, promotions } = byRole(figures);
  const offs = [
    ...promotions,
    ...[...takenOff, ...loweredBy].map((won) => ({ won })),
    ...rates.map((percent) => ({ percent })),
  ];
  const [won, ...more] = [...former, ...open];
  const isClear = offs.length < 2 && either.length + aside.length + beside.length === 0;
  if (won === undefined)
    return { prices: (offs.length > 0 ? offs : [null]).map((off) => ({ regular: null, off })), isClear };
  if (more.length > 0) return pricesAt(Math.max(won, ...more), figures);
  if (raisedBy.length + loweredBy.length > 0) return pricesAt(won, figures);
  if (offs.length === 0) {
    const isPaid = isReduced && former.length === 0;
    const asPrice = (price: number) => (isPaid ? { regular: null, off: { paid: price } } : { regular: price });
    // "만원인데 떨이로 7천원"
    const reduced = aside.filter((price) => price < won).map((paid) => ({ regular: won, off: { paid } }));
    return { prices: [asPrice(won), ...reduced, ...aside.map(asPrice)], isClear };
  }
  const isBefore = former.length > 0 || figures.find(({ role }) => role !== 'beside')?.role === 'open';
  if (isBefore) return pricesAt(won, figures);
  // "20% 할인해서 8,000원" may have begun at 10,000.
  const [rate = 0] = rates;
  const before = Math.round((won * 100) / (100 - Math.min(rate, 99)));
  const isRound = rate > 0 && before % 10 === 0;
  // "2만원 할인해서 3만원" began at 50,000.
  const begun = [...(isRound ? [before] : []), ...takenOff.map((less) => won + less)];
  return {
    prices: [
      ...begun.map((regular) => ({ regular, off: { paid: won } })),
      ...offs.map((off) => ({ regular: won, off })),
    ],
    isClear: false,
  };
}
