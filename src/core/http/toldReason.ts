import { readText } from '@/core/values/read';

/** Codes, addresses and failures of programs, which some servers hang on a Korean sentence. */
const FOR_ENGINEERS = /\b(?:[A-Z]+_[A-Z_]+|Authorization|\d+\.\d+\.\d+\.\d+)\b|(?:Error|Exception)\b/;

/**
 * What a server says to the member in its answer; empty for the words that servers and proxies write for engineers.
 * Whatever a screen shows of a `message` comes through here: many are codes, which only the program reads.
 */
export function toldReason(answer: unknown): string {
  const message = readText(answer, 'message');
  return /[가-힣]/.test(message) && !FOR_ENGINEERS.test(message) ? message : '';
}
