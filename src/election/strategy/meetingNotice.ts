import { ask } from '@/core/notice';
import { readForm } from '@/eventForm/formFields';

const DAY =
  /\d\s*월\s*\d+\s*일|(?<!\d)\d{1,2}\s*[/.]\s*\d{1,2}(?!\d)|(?<![\d가-힣])\d{1,2}일|[월화수목금토일]요일|주말|매일|매주|오늘|내일|모레/;
const PLACE =
  /에서|(?:역|출구|입구|광장|공원|공터|회관|센터|학교|도서관|체육관|운동장|주차장|강당|극장|카페|사거리|삼거리|사무소|사무실|앞)(?:으로|로|에)?(?![가-힣])|[로길]\s*\d/;

/** What voters look for in vain in an invitation: no field of its own asks for the day or the place. */
export function missingInMeeting({
  name,
  method,
  benefit,
}: {
  name: string;
  method: string;
  benefit: string[];
}): string {
  const told = [name, method, ...benefit].join('\n');
  return [!DAY.test(told) && '날짜', !PLACE.test(told) && '장소'].filter(Boolean).join('·');
}

const BUTTONS = [{ text: '닫기', style: 'cancel' }, { text: '그대로 신청하기' }, { text: '행사 안내 고치기' }] as const;

/** What the candidate wants of an invitation that doesn't say when or where. A place may go by a name that no rule knows. */
export async function askAboutMeeting(): Promise<'goOn' | 'correct' | 'stay'> {
  const form = readForm();
  const missing = form.isExceptProduct === true ? missingInMeeting(form) : '';
  if (!missing) return 'goOn';
  const answer = await ask(
    `행사의 ${missing}가 적혀 있나요?`,
    `「${form.name}」 안내에서 ${missing}를 찾지 못했어요. 홍보 기간과 선거사무소 주소는 행사의 날짜·장소로 안내되지 않습니다.`,
    [...BUTTONS],
  );
  return answer === 1 ? 'goOn' : answer === 2 ? 'correct' : 'stay';
}
