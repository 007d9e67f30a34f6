import { industryCalled } from '@/core/industries/findIndustry';
import { POLITE } from '@/core/text/polite';
import { amountsIn } from '@/core/values/amountsIn';
import { REDUCTION } from '@/core/values/money';
import type { FormPart, RegistrationForm } from '../formFields';
import { fieldsOfKind } from '../offer/offerSubject';

/** "주말 아르바이트 구해요", "제빵 수업을 열어요": nothing is sold where no price is named. */
const ANNOUNCES =
  /(?:(?:구해|뽑아)요|(?:구합|뽑습)니다|(?:모집|채용)(?:\s?(?:해요|합니다|중\S*)|(?=[\s.!]*$))|(?:이사|이전)\s?(?:합니다|해요|예정\S*)|(?:수업|강좌|강의|클래스|모임|설명회|바자회)[을를이]?\s*(?:열|시작|진행|만들|있|해요|합니다|하려고|할)\S*|(?:오늘|내일|모레|이번|다음|\d일)(?:\S*\s+){1,8}(?:휴무|휴업|쉽니다|쉬어요)\S*)(?=[\s,.!]|$)/;

/** "벼룩시장을 열어요", but neither "가게 열어요" nor "주말에도 열어요". */
const HOLDS = /([가-힣]+?)[을를]?\s(?:열어요|엽니다|열려고\S*|열\s?예정\S*|개최\S*)(?=[\s,.!]|$)/;
const IS_OPENING = /[에도은는로만게]$|요일$|주말$|문$|매일$|가게$|매장$/;

/** The part of a sentence that tells of a job, a gathering or a closing day; empty where it does no such thing. */
export function announcedIn(sentence: string): string {
  const held = HOLDS.exec(sentence);
  const isHeld = held && !IS_OPENING.test(held[1] ?? '') && industryCalled(held[1] ?? '') === null;
  const announced = ANNOUNCES.exec(sentence) ?? (isHeld ? held : null);
  return announced ? sentence.slice(0, announced.index + announced[0].length) : '';
}

/** "쉬는 날 안내", "수요일 휴무입니다" */
const NOTICE = new RegExp(
  String.raw`쉬는\s?날|휴무|휴업|휴점|쉽니다|쉬어요|쉬겠습니다|(?:영업|운영)\s?시간|정상\s?영업|(?:안내|공지|알림)(?:${POLITE}|드립니다|드려요|합니다|해요)?[\s.!]*$`,
);
const SELLS = new RegExp(`${REDUCTION}|특가|혜택|이벤트|행사|메뉴`);

/** Whether a title or an idea tells of the shop, and sells nothing. In a talk, "수요일 휴무입니다" says when a shop is open. */
export const tellsNews = (words: string): boolean =>
  announcedIn(words) !== '' || (NOTICE.test(words) && !SELLS.test(words) && amountsIn(words).length === 0);

/** The notice or the gathering that a sentence tells of, unless its advertiser has said what the event is. */
export function announcementIn(sentence: string, known: RegistrationForm): FormPart {
  const title = announcedIn(sentence).replace(/[\s,.!]+$/, '');
  if (!title || known.title || known.productName || known.isExceptProduct !== '') return {};
  return {
    ...fieldsOfKind('general'),
    title,
    ...(!known.introduce && sentence.length > title.length + 1 && { introduce: sentence }),
  };
}
