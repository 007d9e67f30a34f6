import { industryCalled, industrySelling, isOnlyTrade } from '@/core/industries/findIndustry';
import { IS, POLITE } from '@/core/text/polite';
import { isRemark } from '@/core/text/remark';
import { AS_TOLD, withoutEnding, withoutSaying } from '@/core/text/withoutEnding';
import { AMOUNT, DISCOUNT, REDUCTION } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { endOfPlace, houseIn, namesPlace } from '../said/places';
import { judge, mayLimit } from './answers';
import type { Fact } from './factNames';

/** "상품 가격은 5,000원" speaks of the price. */
const PROPERTIES =
  '가격|정가|정상|할인|판매|소비자|사진|이미지|설명|소개|수량|재고|종류|개수|후기|정보|문의|배송|구성|구매|등록|추천';

/** What an advertiser names in so many words: "상호명은 온드레비아, 주소는 정자로 5". */
const LABELS = {
  businessName: '상호명?|회사명|가게명|(?:가게|매장|회사)\\s*이름',
  detailAdress: '상세\\s*주소',
  adress: '주소',
  category: '카테고리|업종',
  eventKind: '이벤트\\s*종류',
  title: '이벤트\\s*제목|제목',
  name: '이벤트\\s*명',
  productName: `(?:상품|메뉴)\\s*(?:명|이름)|상품(?!\\s*(?:${PROPERTIES}))`,
  copywrite: '특전|문구|키워드',
  introduce: '소개글|소개',
  target: '참여\\s*조건',
  method: '참여\\s*방법',
  host: '주최',
  organizer: '주관',
  benefit: '이벤트\\s*혜택|혜택(?=은\\s|\\s*[:：])',
} satisfies Record<Fact, string>;

const isProse = (fact?: Fact) => fact === 'copywrite' || fact === 'introduce';
/** Whether its value is a text for customers. */
export const isWording = (fact?: Fact) =>
  isProse(fact) || fact === 'title' || /^(?:target|method|benefit)$/.test(fact ?? '');

/** Known by their shape wherever they stand; here they only end the value before them. */
const FIGURES =
  '(?:소비자\\s*|이벤트\\s*)?(?:가격|정가|정상가격?|판매가격?|할인가격?|할인율|전화번호|전화|연락처|기간|홈페이지|유튜브|링크)';

const ANY_LABEL = new RegExp(
  `(?<![가-힣a-z\\d])(?:(?:${Object.entries(LABELS)
    .map(([fact, words]) => `(?<${fact}>${words})`)
    .join(
      '|',
    )})(?:(?<by>은|는|이|가|을|를)?(?:\\s+|$)|\\s*[:：]\\s*)|(?:${FIGURES}(?:은|는|이|가)?|할인은)\\s*[:：]?\\s*(?=\\d|https?:))`,
  'gi',
);

const IS_THERE = /\s*(?:에서|에\s*(?:있|위치)\S*(?:\s+있\S*)?)$/;
/** "라떼고 가격은 …", but not "창고", "최고", "광고". */
const AND = /(?<![창최광중보냉재이\s])고[\s,]*$/;
const HESITATION = /^(?:(?:음+|어+|아+|그+)[\s.,…]+|(?:네|예|아니요?|아뇨)[.,!…]\s*)+/;
/** Where a name ends and another sentence begins. */
const NEXT_SENTENCE = new RegExp(String.raw`(?<=입니다|${IS}|[가-힣]이요|이[고구]요?|이며|인데요)[\s,.!]+(?=\S)`);
/** The same behind a shop's, which is no sentence of its own: "번개모터스고 정자동에 있어요", but not "놀고 먹고". */
const BEHIND_NAME = /(?<=[가-힣](?:인데|[고구]요|(?<![창최광중보냉재먹놀쉬보타라하다])고))\s+(?=\S)/;
/** "저희 가게는 정자동이에요" */
const SUBJECT = /^(?:저희|우리|저|제)?\s*(?:가게|매장|식당|카페|회사|이벤트)?\s*(?:이름|위치)?(?:은|는)\s+/;
/** "제목이 소금빵 잔치예요" says what it is, "제목이 별로 안 어울려요" says something about it. */
const IS_SAID = new RegExp(String.raw`(?:입니다|${IS}|이고요?|고|이며|이요)[\s,.!]*$`);
const VERB_AT_END = /[요다죠줘][\s.!?]*$/;

const NOUNS: readonly Fact[] = ['businessName', 'adress', 'productName', 'host', 'organizer'];

/** A value without the words that only make a sentence of it. */
export function valueSaid(fact: Fact, told: string): string {
  const said = told.replace(SUBJECT, '').replace(/[\s,.!]+$/, '');
  const place = said.replace(IS_THERE, '');
  if (place !== said) return place;
  return NOUNS.includes(fact) ? withoutEnding(said) : withoutSaying(said);
}

/** Whether a sentence that speaks of a fact also says what it is, by the particle behind its label. */
function saysWhat(by: string | undefined, written: string): boolean {
  if (by === '이' || by === '가') return IS_SAID.test(written);
  return !/[을를]/.test(by ?? '') || AS_TOLD.test(written) || !VERB_AT_END.test(written);
}

/** "소금빵을 팔아요", "라떼 할인할게요" */
const SELLS = new RegExp(
  `[을를]?\\s+(?:팔아요|팔\\s?거예요|팝니다|(?:판매|${REDUCTION})(?:해요|할게요|합니다))[\\s.!]*$`,
);

function withoutDeed(fact: Fact, told: string): string {
  const item = fact === 'productName' ? told.replace(SELLS, '') : told;
  return industrySelling(item) === null ? told : item;
}

interface Behind {
  by?: string;
  isLast: boolean;
  /** It was asked for: then nothing names it. */
  isAsked?: boolean;
}

/** The value of a fact in the words behind its label; empty where they are a remark about it. */
function meantBy(fact: Fact, written: string, { by, isLast, isAsked }: Behind): string {
  const told = written
    .replace(HESITATION, '')
    .replace(AS_TOLD, '')
    .replace(/[\s,]+$/, '')
    .replace(/^["'“‘](.*)["'”’]$/, '$1');
  const value = withoutDeed(fact, told);
  if ((!isAsked && isRemark(written)) || !saysWhat(by, written) || judge(fact, value) === 'remark') return '';
  return isProse(fact) ? value : valueSaid(fact, isLast ? value : value.replace(AND, ''));
}

/** "라떼 5,000원", "식혜, 공짜예요" */
const BEFORE_OFFER = new RegExp(
  String.raw`(?<=\S)(?:\s+${AMOUNT}|[\s,]+(?:${DISCOUNT}|(?:공짜|무료|\d\s*\+\s*\d)(?:로|${POLITE}|$)))`,
);

/** "정자일로 95, 3층" goes on behind the comma. */
const BEHIND_ADDRESS = /,(?!\s*(?:지하|\S+\s?[층호]|\S+(?:빌딩|타워|센터|플라자|상가|아파트|몰)))/;

/** How much of the words behind a label belongs to it. */
function lengthOf(fact: Fact, words: string): number {
  if (isProse(fact)) return words.length;
  const ends = [words.search(NEXT_SENTENCE)];
  if (fact === 'businessName') ends.push(words.indexOf(','), words.search(BEHIND_NAME));
  if (fact === 'adress') ends.push(houseIn(words) ? words.search(BEHIND_ADDRESS) : endOfPlace(words));
  if (fact === 'productName') ends.push(words.search(BEFORE_OFFER));
  return Math.min(...ends.filter((end) => end > 0), words.length);
}

/** Where a sentence says what the shop is called: "미용실이고 이름은 헤어봄이에요". A dish or a child has a name, too. */
const CALLED =
  /(?:(?<=^|[고데며요다,.]\s+|(?:가게|매장|회사|저희|우리)\s*)이름은\s+|(?=(?:주식회사|㈜|\(주\))\s*[가-힣A-Za-z\d]))(.+)/;

/** The name that a sentence gives the shop in so many words; empty where it gives none. */
export function shopNameIn(sentence: string): string {
  const words = CALLED.exec(sentence)?.[1] ?? '';
  const length = lengthOf('businessName', words);
  return meantBy('businessName', words.slice(0, length), { isLast: length === words.length });
}

const FIRST_CLAUSE = new RegExp(
  String.raw`^(?:(?:저희|우리|여기|저)(?:는|은)?\s+)?(\S{3,}?)(?:이[고구]요?|[고구]요|고|이며|인데요?|${IS}|입니다|이요)(?:[\s,.]+|$)`,
);

/** What may be the shop's name, and as well its kind: "하늘분식이고 주소는 …". Only its owner knows. */
export function likelyShopNameIn(sentence: string, tradeOf = industryCalled): string {
  const name = FIRST_CLAUSE.exec(sentence)?.[1] ?? '';
  return tradeOf(name) !== null && !isOnlyTrade(name) ? name : '';
}

export interface Reading {
  facts: Partial<Record<Fact, string>>;
  /** What the sentence speaks of without saying what it is: "제목이 마음에 안 들어요". */
  open?: Fact;
  /** The words that belong to no label. Only they say something in passing: a title may speak of anything. */
  rest: string;
}

/**
 * What a sentence names. A value ends where the next one begins. `asked` is what the advertiser was asked for: who
 * answers a question needn't name it again.
 */
export function readFacts(sentence: string, asked?: Fact): Reading {
  const text = normalizeText(sentence);
  const labels: { fact?: Fact; by?: string; start: number; from: number }[] = [];
  for (const { index, 0: label, groups = {} } of text.matchAll(ANY_LABEL)) {
    const fact = (Object.keys(LABELS) as Fact[]).find((one) => groups[one]);
    const last = labels.at(-1);
    // "제목은 정가 5,000원의 행복" goes on; "제목은 빵 잔치이고 정가 5,000원" doesn't.
    const goesOn = !fact && isWording(last?.fact) && !/(?:[,.!]|고|며|요|니다)\s*$/.test(text.slice(0, index));
    // "제목 상품 할인": a label without a value was one, and what follows is its value.
    if (last?.from !== index && !goesOn) {
      labels.push({ fact, by: groups.by, start: index, from: fact ? index + label.length : index });
    }
  }
  const isPlain = labels.every(({ fact }) => !fact) && labels[0]?.start !== 0;
  const called = isPlain && (asked === 'businessName' || asked === 'category') ? CALLED.exec(text) : null;
  if (called)
    labels.unshift({ fact: 'businessName', start: called.index, from: text.length - (called[1] ?? '').length });
  const isAnswer = called
    ? asked === 'category' && called.index > 0
    : !(asked === 'businessName' && isOnlyTrade(valueSaid('businessName', text))) && !(asked && mayLimit(asked, text));
  // "행복떡집이고 정자동에 있어요"
  const clause = asked === 'adress' ? (FIRST_CLAUSE.exec(text)?.[0].length ?? 0) : 0;
  const from = namesPlace(text.slice(clause)) ? clause : 0;
  if (isPlain && asked && isAnswer) labels.unshift({ fact: asked, start: from, from });

  const rest = [text.slice(0, labels[0]?.start)];
  const facts: Reading['facts'] = {};
  let open: Fact | undefined;
  labels.forEach(({ fact, by, start, from }, place) => {
    const next = labels[place + 1];
    const words = text.slice(from, next?.start);
    const length = fact ? lengthOf(fact, words) : 0;
    const value =
      fact &&
      meantBy(fact, words.slice(0, length), {
        by,
        isLast: !next && length === words.length,
        isAsked: from === start,
      });
    if (fact && value) facts[fact] = value;
    else open ??= fact;
    // "상품을 3,000원에 팔아요" names no product, but a price.
    const isOther = fact && !value && !isWording(fact);
    // Asked what kind of shop it is, "소금빵 삼천원인데 이천원에 드릴게요" says more than that.
    const saysMore = fact === 'category' && from === start;
    rest.push(words.slice(isOther || saysMore ? 0 : length).replace(/^[\s,.!]+/, ''));
  });
  return { facts, open, rest: normalizeText(rest.join(' ')) };
}
