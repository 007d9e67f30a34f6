import { withParticle } from '@/core/values/withParticle';
import type { KioskMenu } from '@/menu/miniHome';
import { formOf } from '../formFields';
import { readTitle } from '../title/hearTitle';
import { nameOf, offerOf, priceOf, priceUnder, regularOf, tellOffer } from './offerOf';

/**
 * Every word beside every other: whoever changes one sees here what it does to all sentences. What counts without a question
 * is sold at that price, to those people. A row may join the words that need no question; none may leave them.
 */
const DISHES: [name: string, regular: number][] = [
  ...([
    ['소금빵', 3500],
    ['라떼', 4500],
    ['장어구이', 38_000],
    ['다육이', 4000],
  ] as [string, number][]),
  ...([
    ['수육', 35_000],
    ['헬스 3개월', 180_000],
    ['전체 염색', 80_000],
  ] as [string, number][]),
];
const MENUS: KioskMenu[] = DISHES.map(([name, unitPrice], place) => ({ id: `m${place}`, name, unitPrice }));

const DIGITS = ['', '일', '이', '삼', '사', '오', '육', '칠', '팔', '구'];
/** 18000 as 만팔천. */
const inLetters = (won: number): string =>
  [...String(won)]
    .map((digit, place, { length }) => {
      const unit = ['', '십', '백', '천', '만', '십', '백'][length - place - 1] ?? '';
      if (digit === '0') return unit === '만' ? unit : '';
      return (digit === '1' && unit ? '' : DIGITS[Number(digit)]) + unit;
    })
    .join('');
const WAYS = [(won: number) => `${won.toLocaleString('en-US')}원`, (won: number) => `${inLetters(won)}원`];

interface Said {
  name: string;
  was: string;
  paid: string;
  off: string;
}

const PRICED: ((said: Said) => string)[] = [
  ({ name, paid }) => `${name} ${paid}`,
  ({ name, paid }) => `${name} ${paid.replace(',', '.')}`,
  ({ name, paid }) => `${withParticle(name, '이/가')} ${paid}이에요`,
  ({ name, paid }) => `${withParticle(name, '을/를')} ${paid}에 드려요`,
  ({ name, was, paid }) => `${name} ${was}에서 ${paid}으로 내렸어요`,
  ({ name, was, paid }) => `${was} 하던 ${name} ${paid}`,
  ...['할인', 'DC', 'D.C', '디씨', 'OFF', '에누리', '깎아 드려요', '빼 드려요', '싸게 드려요', '저렴하게 드려요'].map(
    (reduced) =>
      ({ name, off }: Said) =>
        `${name} ${off} ${reduced}`,
  ),
];

const PLAIN = ['요즘', '갓 구운', '새해맞이', '개업 기념으로', '손님들 덕분에', '안녕하세요'];
const BEHIND = ['!!', 'ㅎㅎ', '많이 오세요', '문의 주세요', '잘 부탁드려요'];
const DAYS = [
  ...['오늘만', '사흘만', '일주일 동안', '오늘부터 일주일', '1월 20일까지', '20일 하루'],
  ...['~1.31', '1.11(월)~1.17(일)', '1/11부터 1/17까지', '31일 마감', '27년 2월 말까지'],
];
const FOR_SOME = [
  ...['학생만', '첫 방문이시면', '두 개 사시면', '점심에만', '비 오는 날', '신규 회원', '현금가', '단체'],
  ...[
    '첫 방문',
    '신규',
    '재방문',
    '회원가',
    '임산부',
    '평일 낮',
    '심야',
    '예약',
    '직장인',
    '전화예약',
    '형제',
    '어제 만든',
    '막 들어온',
    '최저',
  ],
];
/** How far a price goes, or what customers are given for it. */
const ABOUT = [
  '까지 해드릴게요',
  '쯤에 해드려요',
  ' 이하로 해드려요',
  ' 정도로 해드려요',
  '부터 드려요',
  '~',
  ' ~ 재고 소진 시',
];

const around = (text: string): string[] => [
  ...[...PLAIN, ...DAYS].map((before) => `${before} ${text}`),
  ...[...BEHIND, ...DAYS].map((behind) => `${text} ${behind}`),
];

/** Each dish in each sentence, with what is paid for it. */
const SENTENCES = DISHES.flatMap(([name, regular]) => {
  const off = regular / 10 > 1000 ? regular / 10 : 500;
  return WAYS.flatMap((won) =>
    PRICED.map((tell) => {
      const text = tell({ name, was: won(regular), paid: won(regular - off), off: won(off) });
      return { name, paid: regular - off, text };
    }),
  );
});

const NO_FORM = formOf(null);

beforeEach(() => jest.useFakeTimers({ now: new Date('2027-01-06T12:00:00+09:00') }));
afterEach(() => jest.useRealTimers());

test('a plain offer is heard without a question, whatever it is called and whenever it is', () => {
  const faults = SENTENCES.flatMap(({ name, paid, text }) =>
    [text, ...around(text)].flatMap((sentence) => {
      const { offer } = readTitle(sentence, offerOf(NO_FORM), MENUS);
      const price = offer && priceUnder(offer.off, regularOf(offer) ?? 0)?.paid;
      const isHeard = offer?.who === 'all' && nameOf(offer) === name && price === paid;
      return isHeard ? [] : [`${sentence} → ${offer ? tellOffer(offer) : '?'}`];
    }),
  );
  expect(faults).toEqual([]);
});

test('what may be for some is promised to nobody else, with a kiosk and without', () => {
  const faults = SENTENCES.flatMap(({ text }) =>
    FOR_SOME.flatMap((condition) =>
      [`${condition} ${text}`, `${text} ${condition}`].flatMap((sentence) =>
        [MENUS, []].flatMap((menus) => {
          const { offer } = readTitle(sentence, offerOf(NO_FORM), menus);
          const isForAll = offer?.who === 'all' && !offer.words && priceOf(offer) !== '';
          return isForAll ? [`${sentence} → ${tellOffer(offer)}`] : [];
        }),
      ),
    ),
  );
  expect(faults).toEqual([]);
});

test('how far a price goes is asked, and never sells at the regular one instead', () => {
  const faults = DISHES.flatMap(([name, regular]) =>
    WAYS.flatMap((won) =>
      ABOUT.flatMap((about) => {
        const sentence = `${name} ${won(regular - 500)}${about}`;
        const { offer, reading } = readTitle(sentence, offerOf(NO_FORM), MENUS);
        const asked = priceUnder(reading.offer.off, regular)?.paid;
        return !offer && asked === regular - 500 ? [] : [`${sentence} → ${tellOffer(offer ?? reading.offer)}`];
      }),
    ),
  );
  expect(faults).toEqual([]);
});
