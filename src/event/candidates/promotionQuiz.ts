import { readList, readNumber, readText, textOf } from '@/core/values/read';

/** The quiz of a promotion as it is sent. */
export interface SubmittedElectionQuiz {
  question: string;
  choices: string[];
  correctIndex: number;
}

export const QUIZ_CHOICES = 4;

/** Whether two answers read the same, of which only one would count. */
export function hasEqualChoices(quiz: unknown): boolean {
  const choices = readList(quiz, 'choices').map(textOf).filter(Boolean);
  return new Set(choices.map((choice) => choice.replace(/\s+/g, ''))).size < choices.length;
}

/** Whether voters can answer it: one question, four different answers, and a place that says which of them is right. */
export function isValidElectionQuiz(quiz: unknown): quiz is SubmittedElectionQuiz {
  const choices = readList(quiz, 'choices').map(textOf);
  const place = readNumber(quiz, 'correctIndex') ?? -1;
  return (
    readText(quiz, 'question') !== '' &&
    choices.length === QUIZ_CHOICES &&
    choices.every(Boolean) &&
    !hasEqualChoices(quiz) &&
    choices[place] !== undefined
  );
}
