import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { confirm, toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { clipToLimit } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { generateElectionIntro } from '../copy/electionCopy';
import { markElectionAiFields } from '../copy/markElectionAiFields';
import { isOwnText } from '../copy/ownTexts';
import { INTRODUCTION_LENGTH, renewIntroduction } from './introduction';

const REPLACE = { yes: '새로 쓰기', no: '그대로 두기', destructive: true };

/** Whether there was an answer. What the candidate has typed while it was on its way stays. */
async function writeIntroduction(params: EventAddRouteParams): Promise<boolean> {
  const { introduce } = readForm();
  try {
    const { text } = await generateElectionIntro(contextOfForm(params));
    if (readForm().introduce !== introduce) return true;
    const introduction = clipToLimit(text, INTRODUCTION_LENGTH.most);
    renewIntroduction(introduction);
    markElectionAiFields('intro');
    return true;
  } catch (error) {
    console.log('[AI_COPY_GENERATED][intro][error]', messageOf(error));
    return false;
  }
}

/** Has the introduction written where there is none, and whenever the candidate asks for another one. */
export function useWrittenIntroduction(params: EventAddRouteParams, introduce: string) {
  const [isWriting, setIsWriting] = useState(false);
  const hasWritten = useRef(false);
  const write = async () => {
    setIsWriting(true);
    const isWritten = await writeIntroduction(params);
    if (isWritten) hasWritten.current = true;
    setIsWriting(false);
    return isWritten;
  };

  const isEmpty = introduce.trim() === '';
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
