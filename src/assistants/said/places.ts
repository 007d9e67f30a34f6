import { KOREA_SIDO_SIGUNGU_TREE, SHORT_CITIES } from '@/core/regions/districts';
import { findAddresses, isAddressInTown } from '@/core/text/koreanAddress';
import { POLITE } from '@/core/text/polite';
import { COUNTED, NATIVE_COUNT, readNumeral, SPOKEN_DIGIT } from '@/core/values/numerals';

const PROVINCES = KOREA_SIDO_SIGUNGU_TREE.map(({ short }) => short);
/** Places that people name without what they are: 수원, 판교. */
const CITIES = [...PROVINCES, ...SHORT_CITIES];
const TOWNS =
  '판교|분당|일산|동탄|광교|위례|송도|청라|홍대|합정|연남|이태원|성수|여의도|신촌|강남|논현|역삼|서초|방배|송파|잠실|문정|건대|구의|자양|해운대|서면|제주도'.split(
    '|',
  );

/** "카페로 해요" and "기념으로 3일" name no street: one has a number. */
const STREET = '[가-힣\\d]{2,}(?:(?<!으)로|길)(?=\\s*\\d)';
/** "그러면", "손님이면" and "가보면" are no townships: one is named behind its county, as in "남해군 상주면". */
const TOWNSHIP = '(?<=[시군]\\s[가-힣]{1,3})(?<![시으하오보])면';
/** "10시" and "다섯시" are no towns. */
const TOWN = `(?<!\\d|${NATIVE_COUNT})시`;
const NAME = `(?:[가-힣\\d]{2,}(?:${TOWN}|군|(?<!이)구|읍|${TOWNSHIP}|동|역)|${STREET}|${[...CITIES, ...TOWNS].join('|')})`;
const NEARBY = '(?:\\s*(?:\\d+번\\s*출구|근처|부근|사거리|앞|옆|뒤))*';
const PLACE = new RegExp(`(?<![가-힣])(?:${NAME}\\s*)+${NEARBY}(?=$|[\\s,.\\d]|${POLITE}|에|으?로\\s|쪽)`);

const ONLY_TOWN = new RegExp(
  `^(?:아|네|음)?[\\s,.]*((?:(?:${CITIES.join('|')})\\s)?(?:[가-힣]{1,7}[도시군구]\\s?)+?|${CITIES.join('|')})(?:에\\s*있\\S*|${POLITE})?[\\s.!]*$`,
);

/** The town where a sentence names nothing else: "성남시 분당구요", "서울 중구요". */
export const townIn = (sentence: string): string => ONLY_TOWN.exec(sentence)?.[1]?.trim() ?? '';

/** The place that a sentence names, in words of its own: "대구탕" names none. */
export const placeIn = (sentence: string): string => PLACE.exec(sentence)?.[0] ?? '';

/** Whether the answer to "where?" is a place. */
export const namesPlace = (answer: string): boolean => PLACE.test(answer);

/** Where the place ends that an answer begins with: "정자역 근처 빵집이에요". -1 where it names none. */
export function endOfPlace(answer: string): number {
  const place = PLACE.exec(answer);
  return place ? place.index + place[0].trimEnd().length : -1;
}

const BUILDING = '[가-힣A-Za-z\\d]+(?:빌딩|타워|센터|플라자|상가|아파트|몰)';
/** What stands before "에 있어요" behind the number of a house is its building, whatever it is called: "에이치스퀘어에 있는". */
const NAMED_BUILDING = '[가-힣A-Za-z\\d]{2,}(?=에\\s*(?:있|위치))';
/** "정자빌딩 3층", "지하 1층 102호", at the beginning of what follows the number of the house. */
const ROOM = new RegExp(`^(?:${BUILDING}|${NAMED_BUILDING})?\\s*(?:(?:지하\\s*)?\\d+\\s*층)?\\s*(?:\\d+호(?!점|선))?`);

const ENDS = `이고요?|이며|인데요?|${POLITE}`;
const MOVES = '으?로\\s*(?:옮|이사|바뀌|바꾸|바꿨|왔)|에\\s*있';
/** "정자일로 구십오번지", "정자일로 백이십이에요", "이층" */
const SPOKEN_HOUSE = new RegExp(
  `(?<=[가-힣\\d](?:로|길|동|리|가)\\s*)(?:${COUNTED}|${SPOKEN_DIGIT}(?=번지))(?=번지|\\s*(?:$|[,.]|${ENDS}|${MOVES}|지하|\\S+\\s?층))`,
  'g',
);
const SPOKEN_FLOOR = new RegExp(`(?<![가-힣])(?:${COUNTED}|${SPOKEN_DIGIT})(?=\\s?층)`, 'g');
const NUMBER = '\\d+(?:-\\d+)?(?:번지)?';
const BEHIND_HOUSE = new RegExp(`(?<=(?:로|길|동|리|가)\\s*${NUMBER})(?:(?:${ENDS})\\s*|(?=${MOVES}))`, 'g');

/** An address as it is written: with figures, and without the words that make a sentence of it. */
function asWritten(sentence: string): string {
  const inFigures = (numeral: string) => String(readNumeral(numeral) ?? numeral);
  return sentence.replace(SPOKEN_HOUSE, inFigures).replace(SPOKEN_FLOOR, inFigures).replace(BEHIND_HOUSE, ', ');
}

/** A street alone may be none, as in "기본으로 20% 할인": behind the number of a house, only its rooms follow. */
const HOUSE = new RegExp(
  `(?<![가-힣\\d])(?:(?:${CITIES.join('|')})\\s+(?:[가-힣]{2,3}\\s+)?)?[가-힣\\d]{2,}(?:(?<!으)로|길|동)\\s?(?:\\d+번?길\\s*)?${NUMBER}(?=\\s*(?:$|[,.]|지하|\\d+\\s*[층호]|${BUILDING}|${NAMED_BUILDING}))`,
);

/** Said of another place than the shop's: "행사장은 …", "… 까지 배달돼요", "… 스타벅스 맞은편". */
const ELSEWHERE_BEFORE = /(?:행사장?|축제|모임|이벤트|주차장|본점|지점|공장)(?:\s*장소)?[은는]\s*$/;
const ELSEWHERE_BEHIND =
  /^\s*(?:까지|부터|[^,.]*(?:맞은편|건너편|근처|부근|배달|배송)|(?:\S+\s)?(?:앞|옆|뒤)(?:에|이|$))/;

/** "마포구 와우산로21길 19-3이요" names no shop, though one may be called 을지로 88. */
export const isWholeAddress = (answer: string): boolean => isAddressInTown(asWritten(answer));

export interface House {
  adress: string;
  detailAdress: string;
}

/** The house and the rooms that a sentence names; null where it names no house. The map knows nothing of floors. */
export function houseIn(sentence: string): House | null {
  const text = asWritten(sentence);
  const [inTown] = isAddressInTown(text) ? findAddresses(text) : [];
  const adress = inTown?.road ?? HOUSE.exec(text)?.[0];
  if (!adress) return null;
  const start = text.indexOf(adress);
  const behind = text.slice(start + adress.length);
  if (start >= 0 && (ELSEWHERE_BEFORE.test(text.slice(0, start)) || ELSEWHERE_BEHIND.test(behind))) return null;
  const detail = inTown?.detail ?? behind.replace(/^[\s,]+/, '');
  return {
    adress: adress.replace(/(?<=(?:로|길)\s*[\d-]+)번지$/, ''),
    detailAdress: ROOM.exec(detail)?.[0].trim() ?? '',
  };
}
