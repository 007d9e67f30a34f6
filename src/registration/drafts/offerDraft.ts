import { ask, DISMISSED } from '@/core/notice';
import { isoToAppUseDate } from '@/core/values/dates';
import { type Row, readText } from '@/core/values/read';
import { nameOfDraft } from './draftRecord';

const YES = 1;
/** "아니요" is an answer, and leads to the next question. Closing the dialog answers nothing. */
const BUTTONS = [{ text: '아니요', style: 'cancel' as const }, { text: '네' }];

/** Names the draft and its day, since the member may have several and the answer is about this one. */
function headingOf(draft: Row): string {
  const savedOn = isoToAppUseDate(readText(draft, 'savedAt'));
  return [nameOfDraft(draft), savedOn && `${savedOn}. 저장`].filter(Boolean).join('\n');
}

/** What becomes of a draft that waits: `keep` leaves it for another time, and null is no answer. */
export async function offerDraft(draft: Row): Promise<'take' | 'remove' | 'keep' | null> {
  const heading = headingOf(draft);
  const isWanted = await ask(heading, '임시 저장된 글을 가져오시겠습니까?', BUTTONS);
  if (isWanted === DISMISSED) return null;
  if (isWanted === YES) return 'take';
  const isOutdated = await ask(heading, '임시 저장된 글을 삭제하시겠습니까?', BUTTONS);
  if (isOutdated === DISMISSED) return null;
  return isOutdated === YES ? 'remove' : 'keep';
}
