/*
 * Runs the voice input for a discount rate against a fake microphone and speech service, then
 * compares the last status shown with the rate in the form. The cases follow the listener's path
 * from recording to transcription, its closing midway, and its fallbacks to browser recognition
 * and a notice.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { microphone } from '@/platform/microphone';
import { readForm, resetForm, writeFields } from '../formFields';
import { createDiscountListener, type Listening } from './spokenDiscount';

jest.mock('@/core/config/services', () => ({ STT_URL: 'https://voice.quillora.test/' }));

const SOUND = new Blob(['beep'], { type: 'audio/mp4' });
let shown: Listening[] = [];
let sent: File[] = [];

/** A recording that ends by itself, and the speech service's answer to it. */
function say(sound: Blob | Error, status = 200, body: object = {}) {
  const heard = sound instanceof Error ? Promise.reject(sound) : Promise.resolve(sound);
  // Marks a rejection as handled at once, because the listener awaits this promise only after
  // record() has resolved.
  heard.catch(() => {});
  microphone.record = async () => ({ sound: heard, stop: () => {} });
  globalThis.fetch = (async (_url: string, { body: form }: { body: FormData }) => {
    sent.push(form.get('audio') as File);
    return { status, headers: new Headers(), text: async () => JSON.stringify(body) };
  }) as unknown as typeof fetch;
}

beforeEach(() => {
  resetForm();
  // Rows that still expect 20 show that nothing was applied.
  writeFields({ salePercent: '20' });
  Object.assign(microphone, { record: null, recognize: null });
  shown = [];
  sent = [];
});

/**
 * One listener serves every test, so each toggle has to finish: during a running one, toggle only
 * stops the microphone. The callback looks up `shown` on each call and so fills the fresh array.
 */
const listener = createDiscountListener((listening) => shown.push(listening));

test.each<[string, string, Blob | Error, number, object]>([
  ['55', '“오십오 퍼센트” → 55%로 입력했습니다.', SOUND, 200, { text: ' 오십오 퍼센트 ' }],
  ['30', '“할인은 삼십 프로로 해 주세요” → 30%로 입력했습니다.', SOUND, 200, { text: '할인은 삼십 프로로 해 주세요' }],
  ['20', '할인율을 찾지 못했어요. “55퍼센트”처럼 다시 말씀해 주세요.', SOUND, 200, { transcript: '안녕하세요' }],
  ['20', '할인율을 찾지 못했어요. “55퍼센트”처럼 다시 말씀해 주세요.', SOUND, 200, { text: '두 개 사면 30%' }],
  ['20', '말씀하신 할인율을 듣지 못했습니다. 숫자로 직접 입력할 수도 있습니다.', SOUND, 200, {}],
  ['20', '음성 변환 서버 오류 (500) 숫자로 직접 입력할 수도 있습니다.', SOUND, 500, {}],
  ['20', '녹음된 음성이 없습니다. 숫자로 직접 입력할 수도 있습니다.', new Blob([]), 200, {}],
  ['20', '녹음하지 못했습니다. 마이크 권한을 확인해 주세요.', new Error('lost'), 200, {}],
])('the rate is %s after: %s', async (rate, status, sound, code, body) => {
  say(sound, code, body);
  await listener.toggle();
  expect(shown.at(-1)).toEqual({ status, isOn: false });
  expect(readForm().salePercent).toBe(rate);
  for (const file of sent) expect(file.name).toBe('discount-rate.m4a');
});

test('what a screen that has closed still hears changes nothing and is sent nowhere', async () => {
  let end = (_sound: Blob) => {};
  const sound = new Promise<Blob>((resolve) => {
    end = resolve;
  });
  say(SOUND, 200, { text: '50%' });
  microphone.record = async () => ({ sound, stop: () => end(SOUND) });
  const heard = listener.toggle();
  // Lets the listener get past `await record()` and store its stop function, so that close() is
  // what ends the sound. The turn has changed by then, and takeRecording returns before
  // transcribing.
  await Promise.resolve();
  await Promise.resolve();
  listener.close();
  await heard;
  expect([sent, readForm().salePercent]).toEqual([[], '20']);
});

test('without a recorder the browser listens, and without either the keyboard does', async () => {
  microphone.recognize = ({ onStart }) => {
    onStart?.();
    return { heard: Promise.resolve(['30 프로']), stop: () => {} };
  };
  microphone.record = async () => {
    // Only a NotAllowedError ends the attempt; any other error falls through to the browser's
    // recognition.
    throw new Error('busy');
  };
  await listener.toggle();
  expect(readForm().salePercent).toBe('30');

  Object.assign(microphone, { record: null, recognize: null });
  await listener.toggle();
  expect(readAtom(noticesState).at(-1)?.title).toBe('음성 입력 안내');
});
