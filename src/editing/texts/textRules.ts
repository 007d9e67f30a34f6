import { lettersIn } from '@/core/text/letters';
import { TEXT_LIMITS } from '@/registration/form/textLimits';
import { t } from '@/ui/copy/t';

export type TextField = keyof typeof TEXT_LIMITS;

/** Why the text can't stand; empty where it can. Blanks alone are no text. */
export function textRefusal(field: TextField, text: string): string {
  const letters = lettersIn(text.trim());
  if (field === 'title') {
    if (letters < 3) return t('EVENT_ADD_TITLE_MIN_LENGTH');
    const most = TEXT_LIMITS.title.editor;
    return letters > most ? `제목은 ${most}글자 이내로 입력해주세요.` : '';
  }
  if (field === 'copywrite') return letters === 0 ? '이벤트 특징을 입력해주세요.' : '';
  return letters < 10 ? t('RM_EVENTADD8_471377D6') : '';
}
