import { TEXT_LIMITS } from '@/core/constants/eventTexts';
import { lettersIn } from '@/core/text/letters';
import { t } from '@/ui/copy/t';

export type EventText = keyof typeof TEXT_LIMITS;

const TOO_SHORT: Record<EventText, string> = {
  title: t('EVENT_ADD_TITLE_MIN_LENGTH'),
  copywrite: '이벤트 특징을 입력해주세요.',
  introduce: t('RM_EVENTADD8_471377D6'),
};

/** Why the text can't stand; empty where it can. Blanks alone are no text. */
export function textRefusal(field: EventText, text: string, place: 'registration' | 'editor'): string {
  const letters = lettersIn(text.trim());
  const { least, [place]: most } = TEXT_LIMITS[field];
  if (letters < least) return TOO_SHORT[field];
  return field === 'title' && letters > most ? `제목은 ${most}글자 이내로 입력해주세요.` : '';
}
