/*
 * Gives the quiz stored in the election bundle, or null when it has no question text.
 */
import { readText } from '@/core/values/read';
import { type ElectionQuiz, readElectionBundle } from '../identity/electionBundle';

export function readElectionInternalQuiz(): ElectionQuiz | null {
  const quiz = readElectionBundle()?.internal_quiz_json;
  return quiz && readText(quiz, 'question') ? quiz : null;
}
