import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';

/** The agent's voice. What it says cuts off what it was saying. */
export function createVoice() {
  let saying: Promise<void> = Promise.resolve();
  let cutOff = () => {};
  let isSpeaking = false;

  return {
    /** Until it has been said, or something else is. */
    speak(text: string): Promise<void> {
      cutOff();
      isSpeaking = true;
      saying = new Promise((resolve) => {
        const end = () => {
          if (cutOff === end) isSpeaking = false;
          resolve();
        };
        cutOff = end;
        speakNaturalKorean(text, { rate: 1, pitch: 1, onDone: end, onStopped: end, onError: end }).catch(end);
      });
      return saying;
    },
    isQuiet: () => !isSpeaking,
    /** Until the agent says nothing any more: the microphone would take its words for the advertiser's. */
    async quiet(): Promise<void> {
      let heard: Promise<void> | undefined;
      while (heard !== saying) {
        heard = saying;
        await heard;
      }
    },
    stop() {
      cutOff();
      void stopNaturalKoreanSpeech();
    },
  };
}
