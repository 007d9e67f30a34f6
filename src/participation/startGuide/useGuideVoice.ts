import { useEffect, useState } from 'react';
import { speakNaturalKorean, stopNaturalKoreanSpeech } from '@/core/speech/speak';
import { START_GUIDE_VOICE } from './guideScenes';

type VoiceStatus = 'ready' | 'preparing' | 'speaking' | 'error';

/** Says the text from its beginning whenever it changes, is switched on or is asked for again. */
export function useGuideVoice(text: string, isOn: boolean) {
  const [status, setStatus] = useState<VoiceStatus>('ready');
  const [replays, setReplays] = useState(0);

  useEffect(() => {
    if (!isOn) return;
    let isWanted = true;
    const become = (next: VoiceStatus) => () => {
      if (isWanted) setStatus(next);
    };
    setStatus('preparing');
    const callbacks = { onStart: become('speaking'), onDone: become('ready'), onError: become('error') };
    speakNaturalKorean(text, { ...START_GUIDE_VOICE, ...callbacks }).catch(become('error'));
    return () => {
      isWanted = false;
      void stopNaturalKoreanSpeech();
    };
  }, [text, isOn, replays]);

  return { status, replay: () => setReplays((count) => count + 1) };
}
