import { DEPOSIT, REDUCTION } from '@/core/values/money';
import { BRACKETS } from '../pictures/dishName';
import { isHeading, SECTION_LABEL_RE } from './boardLines';
import { normalizeLookupToken } from './boardNames';
import { isMarked, withoutMarks } from './marks';

/** Each also names a dish on some board. */
const GROUP =
  '커피|논\\s*커피|디카페인|티|차|전통차|허브티|에이드|스무디|프라페|음료수?|탄산음료|주류|와인|칵테일|디저트|베이커리|브런치|후식|간식|곁들임|국|국물|반찬|추가\\s*(?:요금|토핑|메뉴)|토핑\\s*추가|매점|' +
  '식사|단품|세트|면|밥|탕|찌개|전골|찜|구이|볶음|안주|마른안주|피자|파스타|버거|치킨|사이드|토핑|사리|추가|시그니처|런치|디너|점심|저녁|' +
  'non[\\s-]?coffee|beverages?|drinks?|smoothie|bakery|bread|brunch|signature|pasta|pizza|salad|burger|wine|beer|set';
const GROUPS = new RegExp(`^(?:${GROUP})(?:\\s*[&＆/·,+]\\s*(?:${GROUP}))*$`, 'i');

/** "COLD BREW" in a list of priced dishes stands over some of them. */
export const IN_CAPITALS = /^[A-Z &/+-]+$/;

/** Whether a line can stand over a group of dishes. It may be a dish as well: only what is around it tells. */
export const mayBeHeading = (line: string): boolean =>
  [GROUPS, SECTION_LABEL_RE, IN_CAPITALS, /^\S+류$/].some((rule) => rule.test(line)) || isHeading(line);

/** What boards call a group of dishes or services by, and others sell under just this name. */
const KIND =
  '튀김|떡볶이|순대|김밥|주먹밥|덮밥|볶음밥|비빔밥|돈[까가]스|초밥|도시락|국수|칼국수|냉면|우동|라면|소바|쫄면|만두|죽|국밥|해장국|' +
  '전|부침개|수육|족발|보쌈|곱창|고기|갈비|삼겹살|회|해물|꼬치|강정|닭강정|분식|토스트|샌드위치|핫도그|샐러드|' +
  '빵|케이크|쿠키|와플|마카롱|도넛|타르트|빙수|아이스크림|주스|쥬스|라떼|에스프레소|요거트|밀크티|버블티|소주|맥주|생맥주|병맥주|막걸리|하이볼|사케|위스키|' +
  '한우|한돈|돼지고기|소고기|닭고기|[가-힣]{1,3}안주|' +
  '커트|컷|펌|파마|염색|클리닉|드라이|네일|젤네일|페디|페디큐어|왁싱|속눈썹|마사지|꽃다발|화분';
const KINDS = new RegExp(`^(?:${KIND})(?:\\s*[&＆/·,+]\\s*(?:${KIND}|${GROUP}))*$`, 'i');

/** "군만두 서비스" comes with other dishes. */
const GIVEN_AWAY = /\s서비스$/;

/**
 * Whether a name without a price is a group's far more often than a dish's. It may be a dish whose price was overlooked:
 * whoever leaves it out has to let the owner bring it back.
 */
export const namesKind = (name: string): boolean => KINDS.test(name.trim()) || GIVEN_AWAY.test(name);

/** What is never sold, whatever was read beside it. */
const NEVER_SOLD = new RegExp(
  `^(?:메뉴|menu|(?:\\S+\\s*)?(?:메뉴판|차림표|가격표|요금표)|배달\\s*(?:비|료|팁|시?\\s*추가)|${DEPOSIT})$`,
  'i',
);

export const isNeverSold = (name: string): boolean => NEVER_SOLD.test(name);

/** Nothing to buy is called so, whatever it speaks of: "주차 가능", "사장님 추천". */
const ANNOUNCEMENT =
  /(?:니다|세요|드려요|해요|어요|시오|가능|불가|부터|까지|금지|완비|기준|셀프|문의|\S\s추천)[.!~)*]*$/;

/** "음료 별도", "공기밥, 음료 포함". Behind more words it belongs to a dish: "갈비정식 음료 포함". */
const EXTRA = /^[([*※\s]*[^\s(),·/]+(?:\s*[,·/]\s*[^\s(),·/]+)*\s*(?:별도|포함)[.!~)\]*\s]*$/;

/** No dish is called by just these, while "삼겹살(국내산)" may be one whose price is missing. */
const INGREDIENT =
  '(?:닭|돼지|소|쇠|오리|양)고기|김치|배추|고춧가루|쌀|콩|두부(?!김치)|(?<![가-힣])(?:공기)?밥|고등어|갈치|명태';
const ORIGIN =
  '(?:국내|국|수입|외국|원양|중국|미국|호주|뉴질랜드|캐나다|브라질|칠레|멕시코|스페인|독일|프랑스|네덜란드|덴마크|오스트리아|' +
  '폴란드|헝가리|벨기에|아일랜드|러시아|노르웨이|태국|베트남|일본)산(?:\\s*(?:한우|육우))?';
/** "닭고기(국내산)", "쌀 국내산, 김치 중국산", "원산지: 삼겹살(독일산)". */
const OF_INGREDIENTS = new RegExp(
  `^[([*※\\s]*원산지|^(?=.*(?:${ORIGIN}))(?:[\\s()[\\],:·/*※.]|${INGREDIENT}|${ORIGIN})+$`,
);

export const isAnnouncement = (line: string): boolean =>
  [ANNOUNCEMENT, EXTRA, OF_INGREDIENTS].some((rule) => rule.test(line));

/** What a line without a price says of the shop. With one, an "예약 케이크" is a cake like any other. */
const NOTE = new RegExp(
  String.raw`^※|^\(.*\)$|^(?:오늘의?|금일)\s*시세|\d인\s*이상|원산지|선택\s*:|[내입]산|포장|배달|예약|영업|휴무|전화|주소|와이파이|오픈|방문|${REDUCTION}|환영|이벤트|홍보|포스터|\d{2,4}-\d{3,4}-\d{4}|(?:무료|포함|별도)[.!~)*]*$|[!?]$`,
);

export const isNote = (line: string): boolean => NOTE.test(line) || isAnnouncement(line);

/** In a column of names whose prices were read apart, these may have one as well. */
const OVER_PRICED = /^(?:(?:점심|저녁|런치|디너|평일|주말|오늘의|계절)\s*)?(?:특선|반찬|추천)$|^네일$/;

/** So many dishes show what a heading has in common with them. */
const COMPARED = 2;

/** "국밥" over "순대국밥" and "돼지국밥". */
function isRepeated(name: string, beneath: readonly string[]): boolean {
  const word = normalizeLookupToken(name);
  const dishes = beneath.map(normalizeLookupToken);
  return word.length > 1 && dishes.length > 0 && dishes.every((dish) => dish !== word && dish.includes(word));
}

/**
 * The dishes of a board without its notes and its headings: those have no price, and dishes with one follow them. What surely
 * `isDish` stays without one, unless it is marked as a heading.
 */
export function withoutHeadings<Item>(
  items: readonly Item[],
  read: (item: Item) => { name: string; isPriced: boolean; isDish?: boolean },
): Item[] {
  const lines = items
    .map((item) => ({ item, written: read(item).name, ...read(item) }))
    .filter(({ name, isPriced, isDish }) => isPriced || isDish || !isNote(name))
    .map((line) => ({ ...line, name: withoutMarks(line.name) }));
  const lastPriced = lines.map(({ isPriced }) => isPriced).lastIndexOf(true);
  const areDishesMarked = lines.some(({ written, isPriced }) => isPriced && isMarked(written));
  const isOver = ({ name, written, isDish }: (typeof lines)[number], place: number) => {
    if (isMarked(written) && !areDishesMarked) return true;
    if (isDish) return false;
    const next = lines.slice(place + 1, place + 1 + COMPARED);
    const end = next.findIndex(({ isPriced }) => !isPriced);
    const beneath = next.slice(0, end < 0 ? COMPARED : end).map((dish) => dish.name);
    // "TACOS (3pcs)"
    const title = name.replace(BRACKETS, '').trim();
    return OVER_PRICED.test(title) || mayBeHeading(title) || isRepeated(name, beneath);
  };
  return lines
    .filter((line, place) => {
      const { name, isPriced } = line;
      return !isNeverSold(name) && (isPriced || place > lastPriced || !isOver(line, place));
    })
    .map(({ item }) => item);
}
