import { findAddresses } from '@/core/text/koreanAddress';
import { KOREA_SIDO_SIGUNGU_TREE } from '@/location/koreaRegions';

/** Places that people name without what they are: 수원, 판교. */
const CITIES = KOREA_SIDO_SIGUNGU_TREE.flatMap(({ short, sigungu }) => [
  short,
  ...sigungu.filter((name) => /^..+시$/.test(name)).map((name) => name.slice(0, -1)),
]);
const TOWNS = '판교|분당|일산|동탄|광교|위례|송도|청라|홍대|이태원|성수|여의도|신촌|해운대|서면|제주도'.split('|');

/** "카페로 해요" names no street: one has a number. */
const STREET = '[가-힣\\d]{2,}(?:로|길)(?=\\s*\\d)';
const NAME = `(?:[가-힣\\d]{2,}(?:시|군|구|읍|면|동|역)|${STREET}|${[...CITIES, ...TOWNS].join('|')})`;
const NEARBY = '(?:\\s*(?:\\d+번\\s*출구|근처|부근|사거리|앞|옆|뒤))*';
const PLACE = new RegExp(`(?<![가-힣])(?:${NAME}\\s*)+${NEARBY}(?=$|[\\s,.\\d]|이에요|예요|이?요|입니다|에|쪽)`);

/** Whether the answer to "where?" is a place. */
export const namesPlace = (answer: string): boolean => PLACE.test(answer);

/** Where the place ends that an answer begins with: "정자역 근처 빵집이에요". -1 where it names none. */
export function endOfPlace(answer: string): number {
  const place = PLACE.exec(answer);
  return place ? place.index + place[0].trimEnd().length : -1;
}

/** "정자빌딩 3층", "지하 1층 102호", at the beginning of what follows the number of the house. */
const ROOM =
  /^(?:[가-힣A-Za-z\d]+(?:빌딩|타워|센터|플라자|상가|아파트|몰))?\s*(?:(?:지하\s*)?\d+\s*층)?\s*(?:\d+호(?!점|선))?/;

/** The house and the rooms that a sentence names; null where it names no house. The map knows nothing of floors. */
export function houseIn(sentence: string): { adress: string; detailAdress: string } | null {
  const [address] = findAddresses(sentence);
  return address ? { adress: address.road, detailAdress: ROOM.exec(address.detail)?.[0].trim() ?? '' } : null;
}

/** Customers find a house by its number. */
export const isWholeAddress = (adress: string): boolean => /\d/.test(adress);
