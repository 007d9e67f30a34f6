import { wonText } from '@/core/values/money';
import { uniqueBy } from '@/core/values/uniqueBy';
import type { KioskMenu } from '@/menu/miniHome';
import type { CommunityTypeId } from '../communityTypes';
import { announcedIn } from '../prefill/announcement';
import type { Offer } from './offer';
import { nameOf, priceUnder } from './offerOf';
import { forSome, type Menus, readWords, type SaidOffer, settled, soldIn, tellForAll } from './saidOffer';

export const OTHER_DISH = '다른 메뉴';
export const ANY_THING = '메뉴·상품';
const NEWS: [label: string, said: RegExp, type: CommunityTypeId][] = [
  ['가게 소식', /^(?:가게\s?)?(?:소식|공지|안내)/, 'notice'],
  ['구인', /^(?:구인|채용|(?:직원|알바|아르바이트)\S*\s?(?:구|채용|모집))/, 'hiring'],
  ['모임', /^(?:모임|수업)/, 'meeting'],
];
const FOR_ALL = '네, 모든 손님';
export const FOR_SOME = '일부 손님만';

const TAKES_NOTHING_OFF = /^(?:할인|세일)[은도을]?\s*(?:없|안\s?[하할해])|^(?:그냥\s*)?정가(?:로|대로|에)/;
/** "네" and no word more: "네, 점심에만요" and "네일 손님이요" agree to no price for all. */
export const AGREES =
  /^(?:(?:네+에?|예+|응+|넵|맞[아습]\S*|그래\S*|좋아\S*|(?:모든|전체)\s?(?:손님|고객)\S*|그렇게|해\s?주세요|할게요)(?:[\s,.!]+|$))+$/;
/** "할인 안 할래요" agrees to a price at which nothing is taken off. */
const AGREES_AT_REGULAR = new RegExp(`${AGREES.source}|${TAKES_NOTHING_OFF.source}`);

const labelOf = ({ name, unitPrice }: KioskMenu): string =>
  [name, unitPrice && wonText(unitPrice)].filter(Boolean).join(' · ');

interface Choice {
  label: string;
  /** By which the same is known aloud. */
  said?: RegExp;
  take: (menus: Menus) => SaidOffer;
}

export function choicesOf(said: SaidOffer): Choice[] {
  const { reading, open } = said;
  const { offer, others, fitting } = reading;
  const dishes = fitting
    .filter(({ name }) => name)
    .map((dish) => ({
      label: labelOf(dish),
      take: (menus: Menus) => readWords({ ...said, picked: dish }, menus),
    }));
  if (open === 'name') return dishes;
  if (open === 'about') {
    const named = 'item' in offer.about && announcedIn(said.words) === '' ? offer.about.item : '';
    const item = fitting.some(({ name }) => name === named) ? '' : named;
    return [
      ...dishes,
      ...(item
        ? [
            {
              label: `새 메뉴 「${item}」`,
              said: /^새/,
              take: (menus: Menus) => readWords({ ...said, picked: { id: '', name: item, unitPrice: null } }, menus),
            },
          ]
        : []),
      {
        label: fitting.length + item.length > 0 ? OTHER_DISH : ANY_THING,
        said: /^(?:다른|메뉴|상품|할인)/,
        take: (menus) => {
          const rest = menus.filter(({ id }) => !fitting.some((dish) => dish.id === id));
          return { ...said, open: 'name', reading: { ...reading, fitting: rest } };
        },
      },
      ...NEWS.map(([label, shape, communityType]) => ({
        label,
        said: shape,
        take: () => ({
          ...settled(said, reading, { ...offer, about: { news: said.words }, words: '' }),
          communityType,
        }),
      })),
    ];
  }
  if (open !== 'price') return [];
  const regular = soldIn(offer)?.unitPrice ?? 0;
  const isReduced = (priceUnder(offer.off, regular)?.paid ?? regular) < regular;
  const atRegular: Choice = {
    label: `할인 없음 · ${wonText(regular)}`,
    said: TAKES_NOTHING_OFF,
    take: () => settled(said, reading, { ...offer, off: null, words: '' }),
  };
  return [
    { label: FOR_ALL, said: isReduced ? AGREES : AGREES_AT_REGULAR, take: () => settled(said, reading, offer) },
    {
      label: FOR_SOME,
      said: /^일부(?:\s?\S+){0,2}$/,
      take: () => (offer.words ? forSome(said, offer.words) : { ...said, open: 'who' }),
    },
    ...uniqueBy([offer, ...others], tellForAll)
      .slice(1)
      .map((other) => ({ label: tellForAll(other), take: () => settled(said, reading, other) })),
    ...(isReduced ? [atRegular] : []),
  ];
}

export interface Question {
  text: string;
  /** What its buttons say; each is an answer. */
  answers: string[];
  /** What its owner may answer in words of their own, such as a dish that the kiosk doesn't sell yet; else empty. */
  example: string;
}

const TYPED: Partial<Record<SaidOffer['open'], { ask: (offer: Offer) => string; example: string }>> = {
  name: { ask: () => '어떤 메뉴인가요? 메뉴 이름을 말씀해 주세요.', example: '딸기 케이크' },
  who: { ask: () => '어떤 손님께 드리나요? 「첫 방문 손님」처럼 말씀해 주세요.', example: '첫 방문 손님' },
  regular: { ask: (offer) => `${nameOf(offer)}의 정가가 얼마인가요?`, example: '12,000원' },
  anew: { ask: () => '그러면 누구에게 얼마에 드리는지 다시 말씀해 주세요.', example: '학생만 2,000원' },
};

/** What is still to be asked; null where nothing is open. */
export function questionOf(said: SaidOffer): Question | null {
  const { open, reading } = said;
  if (open === '') return null;
  const answers = choicesOf(said).map(({ label }) => label);
  const typed = TYPED[open];
  const chosen = open === 'about' ? '무엇을 알리나요?' : `${tellForAll(reading.offer)}, 모든 손님께 맞나요?`;
  return { text: typed?.ask(reading.offer) ?? chosen, answers, example: typed?.example ?? '' };
}
