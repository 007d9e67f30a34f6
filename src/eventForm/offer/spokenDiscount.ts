import { tell } from '@/core/notice';
import { howToAllowMicrophone } from '@/core/speech/allowMicrophone';
import { transcribe } from '@/core/speech/transcribe';
import { createTurn } from '@/core/turn';
import { type Microphone, microphone, type Recording } from '@/platform/microphone';
import { runtime } from '@/platform/runtime';
import { applyDiscountRate } from './discount';
import { clampDiscountRate } from './discountRate';
import { readOffer } from './readOffer';

const LONGEST_MS = 4000;
const NOTHING_HEARD = '말씀하신 할인율을 듣지 못했습니다.';
const OR_TYPE = '숫자로 직접 입력할 수도 있습니다.';

export interface Listening {
  /** What goes on, as a sentence to the advertiser. */
  status: string;
  isOn: boolean;
}

/** Takes a discount rate from what the advertiser says. */
export function createDiscountListener(show: (listening: Listening) => void) {
  const begin = createTurn();
  let isBusy = false;
  let stop: (() => void) | null = null;

  const say = (status: string) => show({ status, isOn: stop !== null });

  /** Until the microphone is closed again, by its own end or by the button. */
  async function during<Heard>(end: () => void, status: string, heard: Promise<Heard>): Promise<Heard> {
    stop = end;
    say(status);
    try {
      return await heard;
    } finally {
      if (stop === end) stop = null;
    }
  }

  function apply(heard: string): string {
    // "두 개 사면 30%" is no discount for all.
    const rate = readOffer(heard, []).open === '' ? clampDiscountRate(heard) : null;
    if (rate === null) return '할인율을 찾지 못했어요. “55퍼센트”처럼 다시 말씀해 주세요.';
    applyDiscountRate(String(rate));
    return `“${heard}” → ${rate}%로 입력했습니다.`;
  }

  async function takeRecording(recording: Recording, isWanted: () => boolean): Promise<string> {
    const timer = setTimeout(recording.stop, LONGEST_MS);
    const invitation = '지금 “55퍼센트”라고 말씀해 주세요. 4초 후 자동 입력됩니다.';
    const sound = await during(recording.stop, invitation, recording.sound).catch(() => null);
    clearTimeout(timer);
    if (!sound) return '녹음하지 못했습니다. 마이크 권한을 확인해 주세요.';
    if (!isWanted()) return '';
    if (sound.size === 0) return `녹음된 음성이 없습니다. ${OR_TYPE}`;
    say('음성을 숫자로 바꾸는 중입니다…');
    const transcript = await transcribe(sound, 'discount-rate');
    if (!isWanted()) return '';
    if ('failure' in transcript) return `${transcript.failure} ${OR_TYPE}`;
    return transcript.text ? apply(transcript.text) : `${NOTHING_HEARD} ${OR_TYPE}`;
  }

  async function takeWords(recognize: NonNullable<Microphone['recognize']>, isWanted: () => boolean): Promise<string> {
    const onStart = () => isWanted() && say('지금 “55퍼센트”라고 말씀해 주세요.');
    const recognition = recognize({ onStart });
    const heard = await during(recognition.stop, '마이크를 여는 중입니다…', recognition.heard).catch(() => null);
    if (heard === null) return '음성 입력을 시작하지 못했습니다. 마이크 권한을 허용해 주세요.';
    if (!isWanted()) return '';
    const words = heard[0]?.trim();
    return words ? apply(words) : `${NOTHING_HEARD} ${OR_TYPE}`;
  }

  async function listen(isWanted: () => boolean): Promise<string> {
    const { record, recognize } = microphone;
    if (record) {
      say('마이크를 여는 중입니다…');
      try {
        const recording = await record();
        if (isWanted()) return await takeRecording(recording, isWanted);
        recording.stop();
        return '';
      } catch (error) {
        // The browser's own recognition would need the same permission.
        if (error instanceof Error && error.name === 'NotAllowedError') {
          return `마이크 권한이 차단되었습니다. ${howToAllowMicrophone()}`;
        }
      }
    }
    // A phone that can't record doesn't hear anything on its own screen either.
    if (recognize && !runtime.native) {
      if (record) say('마이크를 열지 못했습니다. 브라우저 음성 인식으로 다시 시도합니다.');
      return takeWords(recognize, isWanted);
    }
    void tell('음성 입력 안내', '키보드의 마이크 버튼으로 “50퍼센트”라고 말하거나 숫자를 직접 입력해 주세요.');
    return '';
  }

  return {
    /** Starts to listen, or ends it and takes what was said. */
    async toggle(): Promise<void> {
      if (isBusy) return stop?.();
      isBusy = true;
      const isWanted = begin();
      const result = await listen(isWanted).finally(() => {
        isBusy = false;
      });
      if (isWanted()) say(result);
    },
    /** For a screen that closes: the microphone too. */
    close() {
      begin();
      stop?.();
    },
  };
}
