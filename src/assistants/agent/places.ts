import { KOREA_SIDO_SIGUNGU_TREE } from '@/location/koreaRegions';

const BY_ENDING = /[가-힣]{2,}(?:시|군|구|읍|면|동|역|로|길)(?:$|[\s,.\d]|이|예|입|에|쪽)/;

/** Places that people name without what they are: 수원, 판교. */
const CITIES = KOREA_SIDO_SIGUNGU_TREE.flatMap(({ short, sigungu }) => [
  short,
  ...sigungu.filter((name) => /^..+시$/.test(name)).map((name) => name.slice(0, -1)),
]);
const TOWNS = '판교|분당|일산|동탄|광교|위례|송도|청라|홍대|이태원|성수|여의도|신촌|해운대|서면|제주도'.split('|');
const BY_NAME = new RegExp(
  `(?:^|\\s)(?:${[...CITIES, ...TOWNS].join('|')})(?=$|[\\s,.]|이에요|예요|이?요|입니다|에|쪽)`,
);

/** Whether the answer to "where?" is a place. */
export const namesPlace = (answer: string): boolean => BY_ENDING.test(answer) || BY_NAME.test(answer);

/** Customers find a house by its number. */
export const isWholeAddress = (adress: string): boolean => /\d/.test(adress);
