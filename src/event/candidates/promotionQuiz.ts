import { readList, readNumber, readText, textOf } from '@/core/values/read';

/** The quiz of a promotion as it is sent. */
export interface SubmittedElectionQuiz {
  question: string;
  choices: string[];
  correctIndex: number;
}

export const QUIZ_CHOICES = 4;

/** Whether voters can answer it: one question, four answers, and a place that says which of them is right. */
export function isValidElectionQuiz(quiz: unknown): quiz is SubmittedElectionQuiz {
  const choices = readList(quiz, 'choices').map(textOf);
  const place = readNumber(quiz, 'correctIndex') ?? -1;
  return (
    readText(quiz, 'question') !== '' &&
    choices.length === QUIZ_CHOICES &&
    choices.every(Boolean) &&
    choices[place] !== undefined
  );
}
