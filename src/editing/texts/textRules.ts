import { lettersIn } from '@/core/text/letters';

export type TextField = 'title' | 'copywrite' | 'introduce';

/** Why the text can't stand; empty where it can. Blanks alone are no text. */
export function textRefusal(field: TextField, text: string): string {
  const letters = lettersIn(text.trim());
  if (field === 'title') {
    if (letters < 3) return '제목은 3글자 이상 입력해주세요.';
    return letters > 30 ? '제목은 30글자 이내로 입력해주세요.' : '';
  }
  if (field === 'copywrite') return letters === 0 ? '이벤트 특징을 입력해주세요.' : '';
  return letters < 10 ? '이벤트 소개글은 10글자 이상 입력해주세요.' : '';
}
