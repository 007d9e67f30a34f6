/*
 * Ties dish names to public photographs. The file names in PHOTO_FILES are turned into full
 * addresses once, when the module loads, and the rules lead from words in a dish's name to the key
 * of one of them. A narrow dish has to stand above a broader one: with the rows swapped, 해장국 would
 * catch 뼈해장국 before its own row was reached.
 */
import { PUBLIC_PHOTO_BASE } from '@/core/config/services';
import { PHOTO_FILES } from './photoFiles';

export type CuratedPhoto = keyof typeof PHOTO_FILES;

/**
 * Blanks become underscores before the encoding, which would otherwise write them as %20. Encoding
 * the rest keeps a "?" or "&" in a file name from being read as the start or a part of the query.
 */
const addressOf = (file: string) => `${PUBLIC_PHOTO_BASE}${encodeURIComponent(file.replaceAll(' ', '_'))}?width=960`;

/**
 * Object.fromEntries keeps no record of which keys went in, so the cast restores them.
 */
export const CURATED_MENU_PHOTOS = Object.fromEntries(
  Object.entries(PHOTO_FILES).map(([key, file]) => [key, addressOf(file)]),
) as Readonly<Record<CuratedPhoto, string>>;

/**
 * The first row whose words stand in the name decides. 차 and 회 count at the end of a word alone: 차돌박이 is no tea,
 * and neither 육회 nor "10회" is sushi.
 */
export const DISH_PHOTO_RULES: readonly (readonly [words: RegExp, photo: CuratedPhoto])[] = [
  [/김치찜|묵은지찜/, 'gimchiJjim'],
  [/갈비찜/, 'galbijjim'],
  [/샤브/, 'shabuShabu'],
  [/뼈해장국/, 'ppyeoHaejangguk'],
  [/황태해장국/, 'hwangtaeHaejangguk'],
  [/해장국/, 'haejangguk'],
  [/당면/, 'dangmyeon'],
  [/백세주/, 'baekseju'],
  [/막걸리/, 'makgeolli'],
  [/공기밥/, 'riceBowl'],
  [/김치찌[개게]/, 'kimchi'],
  [/전골/, 'jeongol'],
  [/두루치기/, 'duruchigi'],
  [/부대찌[개게]/, 'budae'],
  [/동태찌[개게]|동태탕|생태찌개/, 'pollack'],
  [/갈비탕|육개장/, 'soup'],
  [/순두부|어묵탕|오뎅탕/, 'stew'],
  [/[시사]오라멘/, 'shioRamen'],
  [/[쇼소]유라멘/, 'shoyuRamen'],
  [/미소라멘/, 'misoRamen'],
  [/돈코[츠쓰]라멘/, 'tonkotsuRamen'],
  [/카레.*우동|우동.*카레/, 'curryUdon'],
  [/냄비.*우동|우동.*냄비/, 'nabeyakiUdon'],
  [/우동/, 'udon'],
  [/모밀|소바/, 'soba'],
  [/알밥/, 'bibimbap'],
  [/규동/, 'gyudon'],
  [/볶음밥|주먹밥/, 'bibimbap'],
  [/냉면/, 'naengmyeon'],
  [/짜장면/, 'jajangmyeon'],
  [/짬뽕/, 'jjamppong'],
  [/탕수육/, 'tangsuyuk'],
  [/아메리카노|에스프레소/, 'americano'],
  [/라떼|카라멜마[키끼]아또/, 'latte'],
  [/카푸치노/, 'cappuccino'],
  [/모카/, 'mocha'],
  [/차$/, 'tea'],
  [/에이드|콜라|사이다/, 'ade'],
  [/복분자/, 'bokbunja'],
  [/소주|청하/, 'soju'],
  [/맥주/, 'beer'],
  [/주류/, 'makgeolli'],
  [/새우튀김/, 'friedShrimp'],
  [/떡볶이/, 'tteokbokki'],
  [/만두|교자/, 'dumpling'],
  [/가라아게/, 'karaage'],
  [/치킨/, 'friedChicken'],
  [/돈가스|톤카쓰/, 'cutlet'],
  [/초밥|(?:^|[^육\d])회$/, 'sushi'],
  [/피자/, 'pizza'],
  [/파스타/, 'pasta'],
  [/스테이크/, 'steak'],
  [/버거/, 'burger'],
  [/빙수/, 'bingsu'],
  [/아이스크림/, 'iceCream'],
];
