import { readText } from '@/core/values/read';

/** What a server says to the member in its answer; empty for the words that servers and proxies write for engineers. */
export function toldReason(answer: unknown): string {
  const message = readText(answer, 'message');
  return /[가-힣]/.test(message) ? message : '';
}
