import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { layOnTop } from '@/platform/layers';

/** For a part of the screen that Back closes, the phone's as the browser's, before it leaves the screen. */
export function useBackStop(isOpen: boolean, onBack: () => void): void {
  const isFocused = useIsFocused();
  const close = useEffectEvent(onBack);
  useEffect(() => (isOpen && isFocused ? layOnTop(() => close()) : undefined), [isOpen, isFocused]);
}
