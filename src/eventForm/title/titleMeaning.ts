import { IS } from '@/core/text/polite';
import { normalizeText } from '@/core/values/read';
import { dishesIn } from '@/menu/dishesIn';
import type { KioskMenu } from '@/menu/miniHome';
import type { Terms } from '../offer/offer';
import { SMALL_TALK } from '../offer/plainWords';
import { readOffer } from '../offer/readOffer';
import { daysIn } from '../period/saidDays';

/**
 * Korean says at the end what it means, whatever stands before. One more may join them if nobody can end in it who sells
 * nothing: what is missing here costs a question.
 */
const GOOD_ENDS = [
  '추천|맛집|집|맛|향|인기|최고|1위|출시|신메뉴|메뉴|빵|커피|디저트|간식|한\\s?(?:잔|입|끼|조각|그릇)|맛보기',
  '행복|유혹|여유|계절|하루|아침|점심|오후|저녁|순간|기쁨|비결|정성|(?:바삭|촉촉|쫄깃|달콤|고소)(?:해요|합니다)?',
  '맛있(?:어요|습니다)|좋아요|(?:나왔|구웠|만들었)(?:어요|습니다)|팔아요|팝니다|어때요',
  '(?:드|오|맛보|즐기|만나\\s?보|들르|들러\\s?주|힘내)세요',
].join('|');
const ENDS_WELL = new RegExp(`(?:^|\\s)(?:${GOOD_ENDS})(?:${IS}|입니다)?$`);

/** What only says that there is an offer. With any other word it may be a tasting, or a course. */
const OFFERS = [
  '할인|세일|특가|행사|이벤트|혜택|축제|잔치|대잔치|데이|(?:할인|세일)\\s?(?:해요|합니다|중)|(?:할인|판매)\\s?시작|한정(?:\\s판매)?',
  '(?:할인\\s?)?(?:종료|마감|품절)\\s?임박|특별|오늘의|우리|동네|이웃에게|먼저|봄|여름|가을|겨울|주말|[가-힣]+맞이|오픈|기념|\\d+개',
].join('|');
const ONLY_OFFERS = new RegExp(`^(?:(?:${OFFERS})(?:${IS}|입니다)?(?:\\s|$))*$`);

/** "품절된 소금빵", "정가 소금빵" */
const TAKES_BACK =
  /없(?!이도)|않|(?:^|\s)[안못곧]\s|끝|(?:품절|매진|소진)(?!\s?임박)|쉬[는고어]|쉽니다|휴무|떨어[졌진]|중단|취소|제외|대신|그만|다음에|다시|죄송|양해|정가|가격|값/;

/** Whether words may say that something isn't sold, or not for less. */
export const takesBack = (words: string): boolean => TAKES_BACK.test(words);

/**
 * Whether what holds for all may be meant for some: "학생만 할인", "비 오는 날 소금빵 할인". Where nothing is taken off, the second
 * promises nobody a price.
 */
export function mayBeForSome(title: string, sold: KioskMenu, off?: Terms['off']): boolean {
  const words = daysIn(title).rest;
  const { offer, open } = readOffer(`${words} 10%`, [], sold, true);
  const isReduced = /할인|세일|특가/.test(words);
  // "비 오면 생각나는 칼국수" limits nobody.
  return offer.who === 'some' ? isReduced || /만(?=\s|$)/.test(words) : isReduced && off !== null && open === 'price';
}

/** Whether a title says nothing but good of what is sold, or that it is reduced: "갓 구운 소금빵", "소금빵 맛있어요". */
export function isPraise(title: string, sold: KioskMenu, menus: readonly KioskMenu[]): boolean {
  const text = normalizeText(title)
    .replace(SMALL_TALK, '')
    .replace(/[^\p{L}\d]+/gu, ' ')
    .trim();
  const named = dishesIn(text, [sold, ...menus.filter(({ name }) => name !== sold.name)]);
  const last = named.at(-1);
  const behind = last ? text.slice(last.index + last.length).replace(/^[은는이가을를도](?=\s|$)/, '') : text;
  const isOfOther = named.some(({ dishes, isPart }) => !isPart && !dishes.includes(sold));
  return !isOfOther && (ENDS_WELL.test(text) || ONLY_OFFERS.test(behind.trim())) && !takesBack(text);
}
