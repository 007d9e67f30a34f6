/*
 * Runs the writing of an introduction for a screen: by itself while the text is empty, and on
 * request through writeAnew. Both go through write, which tracks whether a writing is under way
 * and whether one has succeeded.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { confirm, toast } from '@/core/notice';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { isOwnText } from '../copy/ownTexts';
import { writeCandidateIntroduction } from './writeCandidateIntroduction';

const REPLACE = { yes: '새로 쓰기', no: '그대로 두기', destructive: true };

/** Has the introduction written where there is none, and whenever the candidate asks for another one. */
export function useWrittenIntroduction(params: EventAddRouteParams, introduce: string) {
  const [isWriting, setIsWriting] = useState(false);
  // After one success, a text that the candidate empties stays empty until they ask.
  const hasWritten = useRef(false);
  const write = async () => {
    setIsWriting(true);
    const isWritten = await writeCandidateIntroduction(params);
    if (isWritten) hasWritten.current = true;
    setIsWriting(false);
    return isWritten;
  };

  const isEmpty = introduce.trim() === '';
  // Reads isWriting without making the effect depend on it; otherwise each failure would start the
  // next attempt at once.
  const writeFirst = useEffectEvent(() => {
    if (!hasWritten.current && !isWriting) void write();
  });
  useEffect(() => {
    if (isEmpty) writeFirst();
  }, [isEmpty]);

  return {
    isWriting,
    writeAnew: async () => {
      const isOwn = isEmpty || isOwnText('introduce', introduce);
      if (!isOwn && !(await confirm('소개문을 새로 쓸까요?', '직접 쓴 소개문이 지워져요.', REPLACE))) return;
      if (!(await write())) toast('소개문을 만들지 못했어요. 잠시 후 다시 눌러 주세요.');
    },
  };
}
