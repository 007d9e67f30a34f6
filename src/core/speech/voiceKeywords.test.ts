/*
 * Feeds recognizeMenuKeywords a made-up recognizer and checks the cleaned list and the code for
 * each way of failing.
 */
import { microphone } from '@/platform/microphone';
import { recognizeMenuKeywords } from './voiceKeywords';

const listen = (heard: Promise<string[]>, { signal } = new AbortController()) => {
  microphone.recognize = () => ({ heard, stop: () => {} });
  return recognizeMenuKeywords({ signal });
};
afterEach(() => {
  microphone.recognize = null;
});

test('what was heard comes once each, the likeliest first', async () => {
  // Trimming and dropping blanks and repeats leaves six texts; the sixth, '김', falls to the limit
  // of five.
  const heard = ['김치찌개 ', '김치찌개', ' ', '김치 지게', '김치찜', '기미치', '김치', '김'];
  await expect(listen(Promise.resolve(heard))).resolves.toEqual(['김치찌개', '김치 지게', '김치찜', '기미치', '김치']);
});

test.each([
  ['VOICE_EMPTY', Promise.resolve([' ', '김치'])],
  ['VOICE_CANCELLED', Promise.reject(new Error('aborted'))],
  ['VOICE_DENIED', Promise.reject(new Error('service-not-allowed'))],
  ['VOICE_FAILED', Promise.reject(new Error('network'))],
])('%s is told apart', async (code, heard) => {
  await expect(listen(heard)).rejects.toThrow(code);
});

test('what comes after the end counts for nothing', async () => {
  const ended = new AbortController();
  const heard = listen(Promise.resolve(['김치']), ended);
  // The words have already resolved, but the abort comes before the awaiting code resumes, so its
  // later check of the signal discards them.
  ended.abort();
  await expect(heard).rejects.toThrow('VOICE_CANCELLED');
});
