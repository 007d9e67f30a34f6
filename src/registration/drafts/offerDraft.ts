import { ask, DISMISSED } from '@/core/notice';

const YES = 1;
/** "No" is an answer here; who closes the question gives none. */
const askYesOrNo = (question: string) => ask('', question, [{ text: '아니오', style: 'cancel' }, { text: '네' }]);

/** What becomes of a draft that waits: `keep` leaves it for another time, and null is no answer. */
export async function offerDraft(): Promise<'take' | 'remove' | 'keep' | null> {
  const isWanted = await askYesOrNo('임시 저장된 글을 가져오시겠습니까?');
  if (isWanted === DISMISSED) return null;
  if (isWanted === YES) return 'take';
  const isOutdated = await askYesOrNo('임시 저장된 글을 삭제하시겠습니까?');
  if (isOutdated === DISMISSED) return null;
  return isOutdated === YES ? 'remove' : 'keep';
}
