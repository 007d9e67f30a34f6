import { namesHouse } from '../core/text/koreanAddress.ts';

/** "분당구 정자동", "종로3가" and "성남시", but neither "정자역 2번 출구" nor "카페거리". */
const ENDS_WITH_TOWN = /(?:^|\s)[가-힣][가-힣\d]*(?:[시군읍면동]|(?<![출입])구|(?<!거)리|\d가)$/;

/**
 * Whether members can go to the shop at this address. Who has none names a town alone, and its middle is no place to send
 * anybody to, or to pay them for.
 */
export const hasShopToVisit = (address: string): boolean => !ENDS_WITH_TOWN.test(address.trim()) || namesHouse(address);
