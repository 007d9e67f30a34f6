import { wait } from '@/core/wait';
import { isInFront } from '@/platform/foreground';
import { speech } from '@/platform/speech';
import { arrivalVoiceSummary, type MerchantArrivalEntry } from './arrivalInbox';

const GATHER_MS = 1200;
const RETRY_MS = 1500;
const MAX_RETRIES = 6;

/**
 * Announces the arrivals of a moment in one sentence, and lets other speech finish first. `isOn` is asked until the
 * words are out; `report` hears what went wrong.
 */
export function createArrivalVoice(isOn: () => boolean, report: (message: string) => void) {
  let batch: MerchantArrivalEntry[] = [];
  const maySpeak = () => isOn() && isInFront();

  async function announce(): Promise<void> {
    await wait(GATHER_MS);
    for (let retries = 0; maySpeak(); retries += 1) {
      const isOtherSpeaking = await speech.isSpeaking();
      if (!maySpeak()) return;
      if (!isOtherSpeaking) {
        const onError = () => report('음성 재생 실패 · 화면 알림으로 확인해 주세요.');
        speech.speak(arrivalVoiceSummary(batch), { language: 'ko-KR', rate: 0.95, onError });
        return;
      }
      if (retries === MAX_RETRIES) {
        report('다른 음성이 재생 중입니다. 화면의 미확인 접수를 확인하세요.');
        return;
      }
      await wait(RETRY_MS);
    }
  }

  return (entry: MerchantArrivalEntry): void => {
    batch.push(entry);
    if (batch.length > 1) return;
    announce()
      .catch(() => report('음성 상태를 확인하지 못했습니다. 화면 알림을 확인하세요.'))
      .finally(() => {
        batch = [];
      });
  };
}
