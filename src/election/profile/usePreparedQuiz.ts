import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { isQuizUpToDate, persistElectionInternalQuiz, quizSubject } from './electionQuiz';
import { generateElectionAutoQuiz, settleElectionQuiz } from './writeElectionQuiz';

/** Has a quiz written about the promotion as it stands. The one that the candidate has just seen in the preview stays. */
export function usePreparedQuiz(params: EventAddRouteParams): void {
  useWhileInFront(() => {
    if (isQuizUpToDate()) return;
    if (params.isGoback) {
      settleElectionQuiz(params);
      return;
    }
    let isHere = true;
    const about = quizSubject();
    void generateElectionAutoQuiz(params).then((quiz) => {
      if (isHere) persistElectionInternalQuiz(quiz, { phase: 'step9_prefinal', about });
    });
    return () => {
      isHere = false;
    };
  });
}
