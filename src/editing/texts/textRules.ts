import { lettersIn } from '@/core/text/letters';
import { t } from '@/ui/copy/t';

export type TextField = 'title' | 'copywrite' | 'introduce';

/** How many letters can be typed. A registration or a suggestion may have brought more. */
export const TEXT_LIMITS: Record<TextField, number> = { title: 30, copywrite: 40, introduce: 500 };

/** Why the text can't stand; empty where it can. Blanks alone are no text. */
export function textRefusal(field: TextField, text: string): string {
  const letters = lettersIn(text.trim());
  if (field === 'title') {
    if (letters < 3) return t('EVENT_ADD_TITLE_MIN_LENGTH');
    return letters > TEXT_LIMITS.title ? `제목은 ${TEXT_LIMITS.title}글자 이내로 입력해주세요.` : '';
  }
  if (field === 'copywrite') return letters === 0 ? '이벤트 특징을 입력해주세요.' : '';
  return letters < 10 ? t('RM_EVENTADD8_471377D6') : '';
}
