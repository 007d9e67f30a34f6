import { useRef } from 'react';
import { readForm } from '@/registration/form/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { persistElectionInternalQuiz } from './electionQuiz';
import { generateElectionAutoQuiz } from './writeElectionQuiz';

/** Has a quiz written about the promotion as it stands. The one that the candidate has just seen in the preview stays. */
export function usePreparedQuiz(params: EventAddRouteParams): void {
  const writtenAbout = useRef('');
  useWhileInFront(() => {
    const { businessName, title, benefit, introduce } = readForm();
    const subject = JSON.stringify([businessName, title, benefit, introduce]);
    if (params.isGoback || subject === writtenAbout.current) return;
    let isHere = true;
    void generateElectionAutoQuiz(params).then((quiz) => {
      if (!isHere) return;
      writtenAbout.current = subject;
      persistElectionInternalQuiz(quiz, { phase: 'step9_prefinal' });
    });
    return () => {
      isHere = false;
    };
  });
}
