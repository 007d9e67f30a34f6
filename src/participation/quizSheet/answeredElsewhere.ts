import { useEffect, useEffectEvent, useRef } from 'react';
import { isInFront, watchForeground } from '@/platform/foreground';
import { callOtherTabs, hearOtherTabs } from '@/platform/otherTabs';
import type { QuizOption } from './quizSource';

const ANSWERED_WRONG = 'quiz-answered-wrong';

/** A wrong answer ends the question in all tabs of the member: the server judges by the one that follows. */
export const tellAnsweredWrong = () => callOtherTabs(ANSWERED_WRONG);

export const hearAnsweredWrong = (listener: () => void) => hearOtherTabs(ANSWERED_WRONG, listener);

export const QUIZ_REPLACED = {
  title: '문제가 바뀌었어요',
  message: '다른 탭에서 고른 답이 오답이었어요.\n새 문제를 풀어 주세요.',
};

/** Answers are sent as places: where the same texts stand in the same places, it is the same question. */
export const haveSamePlaces = (one: readonly QuizOption[], other: readonly QuizOption[]): boolean =>
  one.length === other.length &&
  one.every(({ text, place }) => other.some((option) => option.place === place && option.text === text));

/** Has the question that shows looked after once another tab may have ended it, as soon as the member sees it. */
export function useAnsweredElsewhere(renew: () => void): void {
  const isOld = useRef(false);
  const look = useEffectEvent(() => {
    if (!isOld.current || !isInFront()) return;
    isOld.current = false;
    renew();
  });
  useEffect(() => {
    const unwatch = watchForeground(() => look());
    const unhear = hearAnsweredWrong(() => {
      isOld.current = true;
      look();
    });
    return () => {
      unwatch();
      unhear();
    };
  }, []);
}
