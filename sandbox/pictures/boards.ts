import { readFileSync } from 'node:fs';

/** The photos of boards that the local server can read, with their texts as readers of photos hand them over. */
const BOARDS: Record<string, string> = {
  bakery: `정자동빵집
메뉴
소금빵 3,000원
우유식빵 5,500원
딸기 생크림 케이크 36,000원
버터쿠키 상자 18,000원
앙버터 4,800원
아메리카노 3,500원`,
  cafe: `카페 느티
COFFEE
아메리카노 HOT 4.5
아메리카노 ICE 5.0
카페라떼 5.0
바닐라 라떼 5.5
DESSERT
치즈케이크 7.0
소금빵 3.8
포장 시 500원 할인 · 1인 1음료 부탁드려요`,
  fish: `정자횟집
메뉴
매운탕 15,000원
광어회 시가
킹크랩 시가
모둠회 (소) 50,000원
모둠회 (대) 80,000원
공기밥 1,000원
원산지: 광어(국내산) 킹크랩(러시아산)
예약 031-555-0142`,
  // Its columns come one after the other.
  diner: `하늘분식
차림표
떡볶이
모둠튀김
순대
참치김밥
라볶이
4,500원
6,000원
5,000원
4,000원
6,500원
물과 단무지는 셀프입니다`,
  packages: `패키지 선택
베이직 추천
최대 50회
5,000원
스탠다드 BEST
최대 500회
50,000원
스타터 신규
최대 10회 · 조건 충족 시 최대 3회
1,000원`,
};

export const boardPhoto = (name: string): Buffer | null =>
  Object.hasOwn(BOARDS, name) ? readFileSync(new URL(`boards/${name}.png`, import.meta.url)) : null;

/** A file may go on behind its picture, with whatever an app has noted there. */
const shows = (photo: Buffer, board: Buffer | null) => board !== null && photo.subarray(0, board.length).equals(board);

/** What stands on a photo; empty for all others: this machine has no eye for photos. */
export const textOnBoard = (photo: Buffer | undefined): string =>
  Object.entries(BOARDS).find(([name]) => photo && shows(photo, boardPhoto(name)))?.[1] ?? '';
