/*
 * Checks how dates are worded, which voice is chosen and how requests to speak outdate each other.
 * Each speaking test calls start, which loads speak.ts afresh beside an in-memory mouth that
 * records what was spoken and counts the stops.
 */
import type { Voice } from '@/platform/speech';
import { spokenText } from './spokenText';

const voice = (identifier: string, language = 'ko-KR', quality = 'Default'): Voice => ({
  identifier,
  name: identifier,
  language,
  quality,
});

/** The voice is looked up once in the life of the app, so every test starts the app anew. */
function start(voices: Voice[] | Error = []) {
  // The mouth has to be required after the reset, and before speak, so that both use the same
  // instance.
  jest.resetModules();
  const { mouth } = require('@/platform/speech.memory') as typeof import('@/platform/speech.memory');
  mouth.voices = voices;
  return { mouth, ...(require('./speak') as typeof import('./speak')) };
}

test.each([
  ['2024.03.05 방문', '2024년 3월 5일 방문'],
  ['2024/12/25부터\n\n2024.1-3까지 ', '2024년 12월 25일부터 2024년 1월 3일까지'],
  [null, ''],
])('%j is read as "%s"', (text, spoken) => expect(spokenText(text)).toBe(spoken));

test('the best Korean voice speaks', async () => {
  // The scores are -1, 10, 60 and 60. The sort is stable, so of the two best the one listed first
  // wins. Rate 0 must survive, as only a missing rate gets the default.
  const { mouth, speakNaturalKorean } = start([
    voice('en-google', 'en-US', 'Enhanced'),
    voice('plain'),
    voice('Google-ko', 'ko_KR', 'Enhanced'),
    voice('samsung-ko', 'ko-KR', 'enhanced'),
  ]);
  await speakNaturalKorean('안녕하세요', { rate: 0 });
  expect(mouth.spoken).toEqual([{ text: '안녕하세요', language: 'ko-KR', rate: 0, pitch: 1, voice: 'Google-ko' }]);
});

test('without a list of voices the phone chooses, and the list is not asked for again', async () => {
  const { mouth, speakNaturalKorean } = start(new Error('not ready'));
  await speakNaturalKorean('하나');
  // Comes too late: the failed lookup was kept as undefined.
  mouth.voices = [voice('late')];
  await speakNaturalKorean('둘');
  expect(mouth.spoken.map((said) => said.voice)).toEqual([undefined, undefined]);
});

test('only the latest request is heard, after what was being said has stopped', async () => {
  const { mouth, speakNaturalKorean } = start();
  await Promise.all([speakNaturalKorean('하나'), speakNaturalKorean('둘')]);
  expect(mouth.spoken.map((said) => said.text)).toEqual(['둘']);
  // Each request silences the phone before it learns that it is outdated, hence two stops for one
  // spoken text.
  expect(mouth.stops).toBe(2);
});

test('a stop cancels what still waits, and an empty text disturbs nothing', async () => {
  const { mouth, speakNaturalKorean, stopNaturalKoreanSpeech } = start();
  await Promise.all([speakNaturalKorean('하나'), stopNaturalKoreanSpeech()]);
  expect(mouth.spoken).toEqual([]);

  await speakNaturalKorean('둘');
  // Counted after the second text began, so any further stop would come from the blank one.
  const stops = mouth.stops;
  await speakNaturalKorean(' \n ');
  expect([mouth.speaking, mouth.stops]).toEqual([true, stops]);
});
