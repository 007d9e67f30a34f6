import { useEffect, useRef, useState } from 'react';
import { useAskAgain } from '@/core/loading';
import type { EventId } from '@/core/records/event';
import { prepareNaturalKoreanSpeech, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { useOnceAtATime } from '@/ui/useOnce';
import { haveSamePlaces, QUIZ_REPLACED, useAnsweredElsewhere } from '../quizSheet/answeredElsewhere';
import { shuffleOptions } from '../quizSheet/quizSource';
import { awaitQuizRetryNarration } from '../quizSheet/quizTimers';
import {
  type AnswerOutcome,
  answerCampaignQuiz,
  answerFixedQuiz,
  type CampaignQuiz,
  loadCampaignQuiz,
} from './campaignQuiz';

interface CampaignQuizOptions {
  rmId: EventId;
  /** The event's own quiz; the server asks one without it. */
  fixedQuiz: CampaignQuiz | null;
  isElection: boolean;
  onSolved: (outcome: Extract<AnswerOutcome, { next: 'reward' | 'review' }>) => void;
}

/** Asks until the member has found the answer. */
export function useCampaignQuiz({ rmId, fixedQuiz, isElection, onSolved }: CampaignQuizOptions) {
  /** Undefined while it is on its way, null when there is none. */
  const [quiz, setQuiz] = useState<CampaignQuiz | null | undefined>(fixedQuiz ?? undefined);
  const [run, isBusy] = useOnceAtATime((work: () => Promise<void>) => work());
  const [hint, setHint] = useState('');
  const isOpen = useRef(true);
  const cancelPause = useRef(() => {});

  const load = async () => {
    setQuiz(undefined);
    setHint('');
    const served = await loadCampaignQuiz(rmId);
    if (isOpen.current) setQuiz(served);
  };

  useEffect(() => {
    isOpen.current = true;
    void prepareNaturalKoreanSpeech();
    if (!fixedQuiz) void load();
    return () => {
      isOpen.current = false;
      cancelPause.current();
      void stopNaturalKoreanSpeech();
    };
  }, []);

  useAskAgain(quiz === null, async () => {
    const served = await loadCampaignQuiz(rmId, false);
    // The member may have asked meanwhile.
    if (isOpen.current && served) setQuiz((shown) => shown ?? served);
  });

  useAnsweredElsewhere(() => {
    if (fixedQuiz || !quiz) return;
    run(async () => {
      const standing = await loadCampaignQuiz(rmId);
      if (!isOpen.current || !standing || haveSamePlaces(quiz.options, standing.options)) return;
      setQuiz(standing);
      setHint(QUIZ_REPLACED.message);
    });
  });

  const follow = async (outcome: AnswerOutcome) => {
    if (outcome.next === 'reward' || outcome.next === 'review') return onSolved(outcome);
    setHint(outcome.hint);
    if (outcome.next === 'retry') return;
    const isOver = await awaitQuizRetryNarration((cancel) => {
      cancelPause.current = cancel;
    });
    if (!isOver) return;
    if (outcome.next === 'newQuiz') await load();
    if (outcome.next === 'shuffledQuiz')
      setQuiz((asked) => asked && { ...asked, options: shuffleOptions(asked.options) });
  };

  const handleSelect = (place: number) =>
    run(async () => {
      setHint('');
      const outcome = await (fixedQuiz ? answerFixedQuiz(rmId, place, isElection) : answerCampaignQuiz(rmId, place));
      if (isOpen.current) await follow(outcome);
    });

  return { quiz, isBusy, hint, handleSelect, reload: () => void load() };
}
