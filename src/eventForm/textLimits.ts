import { lettersIn } from '@/core/text/letters';
import { t } from '@/ui/copy/t';

/**
 * How many letters an event's texts need, and how many they may have: while it is registered, and later in the editor of
 * a live one. The last two are meant to differ. The registration reviews texts that were written from the shop's own
 * material, which run long, and its title has to fit on a card; the editor asks for short ones, typed by hand. Both leave
 * longer ones whole, but for the title, and let nobody add to them.
 */
export const TEXT_LIMITS = {
  title: { least: 3, registration: 20, editor: 30 },
  copywrite: { least: 1, registration: 220, editor: 40 },
  introduce: { least: 10, registration: 1000, editor: 500 },
};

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
