import { AMOUNT, DISCOUNT, RATE } from '@/core/values/money';
import { NATIVE_COUNT } from '@/core/values/numerals';
import { givesAway } from './freeProduct';

/** What stands before the "면" of a condition: "사면", "손님이면". Noodles and townships end alike. */
export const BEFORE_IF = '시으하사오키쓰주되내르리기이개명분';
const DEED = String.raw`(?<!(?:할인|세일|인하)\s?|깎|원)[${BEFORE_IF}]면(?=[\s,.]|요|$)`;
/** "예약하시는 분께", "앱 깔고 오신 분", "처음인 손님만" */
const WHO = String.raw`[가-힣][는신한인은운]\s(?:분|손님|고객님?)(?=들|[은는이만께]|에게|한테|[\s,.]|이?요|$)`;
const GROUPS =
  '[초중고대등]{0,2}학생|청소년|군인|회원|단체|임직원|통신사|단골|경로|어르신|어린이|아이|임산부|커플|가족|여성|남성|직장인|주민|외국인|생일|수험생|형제|자매|부부|친구|부모님';
const TIMES = '날|평일|주말|공휴일|점심|저녁|아침|오전|오후|낮|밤|[월화수목금토일]요일';
const WAYS = '포장|배달|매장|현금|카드|예약';
const PIECES = '개|잔|장|마리|그릇|병|줄|판|봉지|봉|팩|알|세트';
/** "계좌이체 시", "구매시": an hour has a number there, and a city a name. */
const ON_DEED = String.raw`[가-힣]{2}(?<!${NATIVE_COUNT})\s시(?=[\s,])|(?:구매|주문|예약|방문|결제|이체|이용|가입|포장|지참|제시|등록|추천|작성|참여)시(?=[\s,])`;
/** More than one. */
const SEVERAL = `(?:[2-9]|\\d{2,}|(?!한)${NATIVE_COUNT})`;
const OFF = `${DISCOUNT}|${AMOUNT}|절반`;

const CONDITIONS = [
  String.raw`${AMOUNT}\s*(?:어치|이상|넘게)`,
  '이상(?![한하해])',
  DEED,
  WHO,
  String.raw`[가-힣]분들(?=[\s,.은께만]|$)|(?:\d+|${NATIVE_COUNT})\s*(?:팀|테이블)|한정(?!식|판)|정오\s*(?:전|이전)`,
  ON_DEED,
  String.raw`첫\s*(?:방문|구매|주문|손님|고객|회원|이용|잔)|(?<![가-힣])첫\s(?!\S+\s기념|출시|오픈|공개|행사|이벤트|할인)`,
  String.raw`신규\s*(?:손님|고객|회원|가입|등록|방문)|선착순|추첨|당첨|재방문|[가-힣\d]째(?=부터|[는만에\s,.]|$)`,
  String.raw`(?:\d+|${NATIVE_COUNT}|스무|[이삼사오]?십|백)\s*명`,
  String.raw`(?<![가-힣])(?:${GROUPS})(?:들|분|손님|고객|우대)*(?:(?:[은는만께]|끼리|에게|한테)(?=[\s,.]|이?요|$)|(?=\s*(?:할인|무료|${OFF})))`,
  String.raw`(?:한테|에게|께)(?:는|만)(?=\s)`,
  String.raw`(?:손님|고객|분|${WAYS})(?:들)?만(?=[\s,.]|이?요|$)|(?:${WAYS})\s?(?:손님|고객)`,
  String.raw`(?:포장|배달|현금|카드|예약|이체)(?:\s*결제)?(?=\s*(?:할인|${DISCOUNT}|절반))`,
  String.raw`(?<![가-힣]|(?:이번|다음)\s?주?\s?|오늘\s?|내일\s?)(?!아침마다)(?:${TIMES})\s?(?:시간|때)?(?:에만|에는|마다|[만엔에은는])(?=\s|$)`,
  String.raw`(?<![가-힣]|(?:이번|다음)\s?주?\s?|오늘\s?|내일\s?)(?:${TIMES})(?=\s*(?:${DISCOUNT}|절반))`,
  // Behind an offer, "10시부터 8시까지" may as well be when the shop is open.
  String.raw`(?:\d{1,2}|(?<![가-힣])${NATIVE_COUNT})\s*시(?=\s*(?:반\s*)?(?:이후|전|까지만|에만)|\s*(?:부터|까지|에|반|~|-).*(?:${OFF}|명))`,
  String.raw`${SEVERAL}\s*(?:${PIECES})(?:에|씩)?\s+(?=${AMOUNT})`,
  String.raw`${SEVERAL}\s*(?:${PIECES}|인분|인|명)부터`,
  String.raw`최대|${RATE}\s*까지`,
].join('|');

const CONDITION = new RegExp(CONDITIONS);

/** Whether an offer isn't for everybody: "두 개 사면 30%", "학생만 반값", "최대 50%". */
export const isConditional = (offer: string): boolean => CONDITION.test(offer);

const ONE_MORE = String.raw`(?:하나|한\s*(?:${PIECES}))\s*(?:더|공짜|무료|덤)`;
/** What is given beside what is sold. */
const GIFT = String.raw`(?<!\d)\d\s*\+\s*\d(?!\d)|${ONE_MORE}|공짜|무료|덤으로|서비스(?:로|예요|입니다|\s*(?:드|줘|줍|해\s?드)|$)|증정|사은품|쿠폰|적립|배[달송]비[는도를]?\s*(?:${AMOUNT}[을를]?\s*)?(?:할인|빼|깎)`;
/** "쿠키 드려요", "한 잔 끼워드려요", "마사지까지 해 드려요", but not "답해 드려요". */
const GIVEN = String.raw`(?:끼워|얹어|챙겨|(?:${PIECES}|접시|인분)\s*(?:더|그냥)?|[가-힣](?<![시일월날])까지(?:\s?[가-힣]*해)?)\s?드[려립릴]|[가-힣](?<!연락|연락처|번호|불편|심려|전화|답장|답변|말씀|설명|인사|문자|안내|부탁|감사|소식|할인|그냥|모두|[해아어여려워와내빼면에로게서만씩다잘])[을를도]?\s+드[려립릴]`;
const OFFERS = new RegExp(`${OFF}|${GIFT}|${GIVEN}`);
const GIVES = new RegExp(`${GIFT}|${GIVEN}`);
/** "20명만 받아요" is worth telling without any discount. */
const LIMITS = /선착순|명(?:만|까지)/;

/** "학생만요" speaks of the offer before it. */
const ONLY_CONDITION =
  /^(?:\S+\s){0,3}\S*(?:만|까지|한정|대상|면)(?:\s*(?:돼요|됩니다|가능\S*|해당\S*|드려요|받아요))?(?:이?요|이에요|입니다)?[\s.!]*$/;
const CLAUSE_ENDS = /(?<=(?<!단|다만)[,.!?]|이고|이며|까지고|[없되]고|니다|[예에이해려아어]요)\s+/;
/** Who asks has decided nothing. */
const ASKS = /(?:나요|까요?|[은는인한]가요|얼마\S*|\?)[\s?.!]*$/;
const REFUSES = /(?:^|\s)[안못]\s|않|없[어는습]|아니|죄송|미안/;

interface SaidOffer {
  /** What is true for every customer. */
  forAll: string[];
  /** What a price alone can't say: gifts, and discounts that depend on something. */
  promises: string[];
}

function readOffer(sentence: string, productName = ''): SaidOffer {
  const forAll: string[] = [];
  const promises: string[] = [];
  if (ASKS.test(sentence)) return { forAll, promises };
  for (const clause of sentence.split(CLAUSE_ENDS)) {
    const condition = CONDITION.exec(clause);
    const before = clause.slice(0, condition?.index);
    const behind = condition ? clause.slice(before.length + condition[0].length) : '';
    const former = forAll.at(-1) ?? '';
    if (!condition) {
      forAll.push(clause);
      if (GIVES.test(givesAway(clause, productName) ? clause.replace(/무료|공짜/, '') : clause)) promises.push(clause);
    } else if (OFFERS.test(behind)) {
      forAll.push(`${before.trim()},`);
      promises.push(clause);
    } else if (OFFERS.test(before) || LIMITS.test(clause)) promises.push(clause);
    else if (ONLY_CONDITION.test(clause) && OFFERS.test(former)) {
      forAll.pop();
      promises.push(`${former} ${clause}`);
    } else forAll.push(clause);
  }
  return { forAll, promises: promises.filter((promise) => !REFUSES.test(promise)) };
}

/** The part of a sentence that names a price or a discount for every customer. */
export const offerForAll = (sentence: string): string =>
  readOffer(sentence)
    .forAll.join(' ')
    .replace(/^[\s,]+|[\s,]+$/g, '');

/**
 * What a sentence offers beside a price for everybody, in its own words; empty where it offers no such thing. The product
 * itself for nothing is a price.
 */
export const promiseIn = (sentence: string, productName?: string): string =>
  readOffer(sentence, productName)
    .promises.join(' ')
    .replace(/[\s,.!]+$/, '')
    .replace(/(?<=%|원|프로)요$/, '');
