import { AMOUNT, DISCOUNT } from '@/core/values/money';
import { NATIVE_COUNT } from '@/core/values/numerals';
import { BEFORE_IF } from '@/eventForm/offer/offerConditions';

const PRICE = new RegExp(`${AMOUNT}|${DISCOUNT}|절반`);
const COUNT = new RegExp(
  `\\s*(?:\\d+|${NATIVE_COUNT}|[일이삼사])\\s?(?:개|잔|장|마리|그릇|병|줄|판|접시|인분|인|조각|그램|모|벌|팩|근|개월|시간|회)에?$|\\s+(?:하나|둘|셋)(?:에|당)?$`,
);
/** What stands beside a name and is no part of it. */
const IS_BESIDE =
  /^(?:우리|저희|집|가게|매장|이벤트|상품|메뉴|원래|정가|가격|할인|모든|전체|전부|전|지금|특별히|짜리|동안|누구나|한정|내내|이상|분|분들|손님|고객|선착순|월|단돈)$/;
const ENDS_OTHERS = new RegExp(
  `(?:[은는을를에로서고며도의만요다데던엔께]|기념|까지|부터|한테|[${BEFORE_IF}]면|\\d[월일]|\\d\\+\\d|[,.!?])$`,
);
const isOther = (word: string) => IS_BESIDE.test(word) || ENDS_OTHERS.test(word);
/** "떡볶이랑 순대" */
const JOINS = /(?:이?랑|하고|[와과])$/;
/** "소금빵 두 개 사면" */
const DEED = /\s[가-힣]*[시으하사오]면$/;
/** "소금빵 오늘부터 일요일까지 20% 할인" */
const IS_DAY =
  /(?:부터|까지만?|일간)$|^(?:이번|다음|다다음|주|달|(?:오늘|내일|모레|하루|이틀|사흘|일주일|주말|평일|[월화수목금토일]요일)(?:에?만|에|은|엔)?)$/;
const isBeside = (word: string) => IS_BESIDE.test(word) || IS_DAY.test(word);
const LONGEST = 4;

/** "칼국수가" without its particle; a "떡볶이" has none. */
function withoutParticle(word: string): string {
  const [, stem = '', last = '', particle = ''] = /^(.*([가-힣]))([이가은는을를])$/.exec(word) ?? [];
  const endsInConsonant = (last.charCodeAt(0) - 0xac00) % 28 > 0;
  const fits = /[이은을]/.test(particle) === endsInConsonant;
  return stem.length > 1 && fits && !word.endsWith('볶이') ? stem : word;
}

function nameBefore(price: string): string {
  const words = price
    .replace(/[\s,]+$/, '')
    .replace(DEED, '')
    .replace(COUNT, '')
    .split(' ');
  while (words.length > 0 && isBeside(words.at(-1) ?? '')) words.pop();
  // "첫 돌 기념 30% 할인"
  if (words.at(-1) === '기념') return '';
  const name = [withoutParticle(words.pop() ?? '')];
  for (let word = words.pop(); word && !isOther(word) && name.length < LONGEST; word = words.pop()) {
    if (JOINS.test(word)) return '';
    name.unshift(word);
  }
  return name.join(' ');
}

/** Whether the first price of a sentence is this item's: in "라떼 샷 추가 500원" it isn't that of 라떼. */
export function isPriceOf(item: string, sentence: string): boolean {
  const name = nameBefore(sentence.split(PRICE)[0] ?? '');
  return name.endsWith(item) || item.endsWith(name);
}
