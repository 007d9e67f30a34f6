import { BEGINS, NUMERAL, readNumeral } from '../src/core/values/numerals.ts';
import type { ApprovedItem } from './records/approvedMenus.ts';
import { dayFromNow } from './records/events.ts';

type Dish = Pick<ApprovedItem, 'name' | 'price'>;

/** "펌 12만원 염색 8만원": what stands right before a price, without the days before it. */
const PRICED = new RegExp(
  String.raw`(?:(?:이번|다음|주말|평일|오늘|내일|하루|봄맞이) )*(?<![가-힣A-Za-z\d])([가-힣A-Za-z]+(?: [가-힣A-Za-z\d]+)?)\s+(${BEGINS}${NUMERAL})\s*원(?!\s*할인)`,
  'g',
);
const NO_DISH = /할인|정가|가격|특가|단돈|최대|이벤트|쿠폰|이상|배송|[시일월]급|일당|연봉|회비|참가비|어치|면$/;

const wonText = (won: number) => `${won.toLocaleString('ko-KR')}원`;

/** "배터리 교체 5만원에서 4만원": one thing, before its discount and after. */
const REDUCED = new RegExp(String.raw`(${BEGINS}${NUMERAL})\s*원\s*(?:에서|→|->)\s*(${BEGINS}${NUMERAL})\s*원`);

/** What an idea offers: dishes of the shop at their price there, and others at the one that it names. */
function dishesIn(idea: string, menu: readonly Dish[]): Dish[] {
  const known = menu.filter(({ name }) => idea.includes(name));
  const whole = known.filter(({ name }) => !known.some((other) => other.name !== name && other.name.includes(name)));
  if (whole.length > 0) return whole;
  return [...idea.matchAll(PRICED)].flatMap(([, name = '', price = '']) =>
    NO_DISH.test(name) ? [] : [{ name, price: readNumeral(price) ?? 0 }],
  );
}

const IS_OFFER = /모집|채용|구인|구직|구해|구합|연봉|월급|시급|팝니다|팔아|매매|전세|월세|임대/;
const IS_CLOSED = /휴무|휴업|쉽니다|쉬어요|닫습니다|닫아요/;
const ANSWER_OFFER = '관심 있는 분의 연락을 기다립니다.';

function invitationTo(idea: string): string {
  if (IS_OFFER.test(idea)) return ANSWER_OFFER;
  return IS_CLOSED.test(idea) ? '불편을 드려 죄송합니다.' : '가까이 계신다면 가볍게 들러 주세요.';
}

/** An event out of a few words: "30%" in them is its discount. */
export function eventOfIdea(idea: string, menu: readonly Dish[]) {
  const reduced = REDUCED.exec(idea);
  const dishes = dishesIn(reduced ? idea.replace(REDUCED, '$1원') : idea, menu);
  const percent = Number(/(\d{1,2})\s*%/.exec(idea)?.[1] ?? 0);
  const [first, ...others] = dishes;
  const names = dishes.map(({ name }) => name).join('·');
  const paid = (price: number) => Math.round(price * (1 - percent / 100));
  // Several dishes have no common price: each of them is a benefit of its own.
  const salePrice = readNumeral(reduced?.[2] ?? '') ?? paid(first?.price ?? 0);
  const prices = first && others.length === 0 ? { originPrice: first.price, salePrice } : {};
  const offers = others.length > 0 ? dishes : [];
  const offer = `${names} ${percent}% 할인`.trim();
  const title = offers.length > 0 && percent ? offer : (idea.split(/,\s|\n/)[0]?.trim() ?? '');
  return {
    ...{ title, productName: names, ...prices },
    copywrite: `${title}, 이웃에게 먼저 알려 드려요`,
    introduce: `${idea}. ${percent ? `${percent}% 할인된 가격으로 만나 보세요. ` : ''}${invitationTo(idea)}`,
    ...{ startDate: dayFromNow(1), endDate: dayFromNow(30), openHour: '10:00', closeHour: '21:00' },
    ...{ isExceptProduct: false, name: title, host: '', organizer: '' },
    ...(IS_CLOSED.test(idea) ? { target: '', method: '' } : { target: '동네 주민', method: '매장 방문' }),
    benefit: [
      ...offers.map(({ name, price }) => `${name} ${wonText(price)}${percent ? ` → ${wonText(paid(price))}` : ''}`),
      ...(percent && offers.length === 0 ? [offer] : []),
    ].slice(0, 5),
    rmType: 'commercial',
  };
}

/** "…로 써 줘", "… 소개글 만들어 주세요": what follows is for the writer. */
const REQUEST =
  /\s*(?:으?로)?\s*(?:[가-힣]+게\s+)?(?:(?:소개|홍보|안내)?(?:글|문구|문)[을를]?\s*)?(?:써|적어|만들어|작성해|소개해|홍보해|알려)\s?(?:줘|주세요|주실래요|줄래)\S*[\s.!]*$/;
const STYLE = /^(?:(?:좀|더|아주|너무)\s*)*(?:짧|길|친근|다정|따뜻|재미|정중|간단|자세|밝|귀엽)[가-힣]*$/;

/** What an advertiser tells of their event while they ask for its texts. */
const factsIn = (instruction: string): string[] =>
  instruction
    .split(/[.!?](?:\s+|$)|,\s+|\n+/)
    .map((part) => part.replace(REQUEST, '').trim())
    .filter((part) => part !== '' && !STYLE.test(part));

const NAMES_TIME =
  /\d\s*(?:월|일|시)|요일|오늘|내일|모레|주말|오전|오후|저녁|(?:한|두|세|네|섯|곱|덟|홉|열)\s*시(?!간)|부터|까지/;
const IS_LIMITED = /(?:\d|[한두세네섯열무백])\s?명|선착순|한정|정원|이상|이하|대상|만\s|만$|회원|주민|신청/;

/** The texts of a notice, a gathering or news, out of what its advertiser has said. */
export function textsOfInstruction(instruction: string, title: string) {
  const facts = factsIn(instruction);
  const subject = title || facts[0] || '이웃과 함께하는 자리';
  const details = facts.filter((fact) => fact !== subject);
  const told = `${title} ${instruction}`;
  const isOffer = IS_OFFER.test(told);
  const isClosed = !isOffer && IS_CLOSED.test(told);
  const about = [subject, ...details].join(', ');
  const welcome = NAMES_TIME.test(told) ? '함께해 주세요.' : '편한 시간에 들러 주세요.';
  const question = '궁금한 점은 미리 물어보실 수 있어요.';
  return {
    copy: details[0] ? `${subject}, ${details[0]}` : `${subject}, 이웃에게 먼저 알려 드려요`,
    introduction: `${about}. ${isOffer || isClosed ? invitationTo(told) : welcome}`,
    features: isOffer
      ? '자세한 조건은 문의하시면 알려 드려요.'
      : `${isClosed || IS_LIMITED.test(told) ? '' : '누구나 참여할 수 있고, '}${question}`,
    kioskSuggestions: [{ name: isOffer ? '문의 상담' : '참가 안내 상담', sourceProductId: 'guide_1' }],
  };
}
