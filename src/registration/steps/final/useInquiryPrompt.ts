/*
 * Puts a spoken question to an advertiser who has left the same inquiry choices alone for ten
 * seconds on a focused screen. The hook folds the choices into one string, and a new string or a
 * change of focus starts the wait again. When the wait ends, the stored narration setting decides
 * whether the words are spoken.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { speakNaturalKorean } from '@/core/speech/speak';
import { loadAutoNarration } from '@/core/storage/settings';
import type { RegistrationForm } from '@/eventForm/formFields';

/** Speaks unless the advertiser has switched the guide off. */
export async function sayIfWanted(words: string): Promise<void> {
  // Only an exact false silences the guide; null or undefined would still speak.
  if ((await loadAutoNarration()) !== false) await speakNaturalKorean(words, { rate: 1.02, pitch: 1 });
}

const PAUSE_MS = 10_000;

/** Asks an advertiser who has stopped choosing whether that was all. */
export function useInquiryPrompt(form: RegistrationForm): void {
  const isInFront = useIsFocused();
  const { isInquireChat, isInquirePhone, isInquireEmail, isLandlineSelected, hasChatbot } = form;
  const { email, landlinePhoneNumber } = form;
  const channels = [isInquireChat, isInquirePhone, isInquireEmail, isLandlineSelected, hasChatbot];
  // A string compares by value, whereas a new array on each render would restart the timer each
  // time. Typing in the email or number counts as a change too.
  const choice = channels.includes(true) ? JSON.stringify([...channels, email, landlinePhoneNumber]) : '';
  useEffect(() => {
    if (!isInFront || !choice) return;
    const pause = setTimeout(() => void sayIfWanted('상담 방법을 모두 정했나요?'), PAUSE_MS);
    return () => clearTimeout(pause);
  }, [isInFront, choice]);
}
