import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { speakNaturalKorean } from '@/core/speech/speak';
import { type EventHours, eventHoursReview, spokenHours } from '@/eventForm/hours/eventHours';

const PAUSE_MS = 10_000;

/** Reads the hours out to an advertiser who has stopped changing them and is still here. */
export function useHoursReminder(hours: EventHours): void {
  const isInFront = useIsFocused();
  const words = isInFront && eventHoursReview(hours).ready ? spokenHours(hours) : '';
  useEffect(() => {
    if (!words) return;
    const timer = setTimeout(() => void speakNaturalKorean(words, { rate: 0.94, pitch: 1 }), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [words]);
}
