import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { atom, writeAtom } from '@/core/atoms/store';
import { toastState } from '@/core/notice';
import { Text } from '@/ui/controls/Text';

/** Long enough to read: a base, and a little for each letter. */
const timeToRead = (text: string) => Math.min(2000 + text.length * 50, 6000);

/** All hosts on the screen, the one in front last. */
const hostsState = atom<symbol[]>({ key: 'toastHostsState', lasts: 'app', default: [] });

function useIsInFront(): boolean {
  const [host] = useState(() => Symbol('toast host'));
  useEffect(() => {
    writeAtom(hostsState, (open) => [...open, host]);
    return () => writeAtom(hostsState, (open) => open.filter((other) => other !== host));
  }, [host]);
  return useAtomValue(hostsState).at(-1) === host;
}

/** Clear of the bar or the buttons that stand at the bottom. */
const ABOVE_BAR = 96;

interface ToastHostProps {
  /** Above a sheet, whose fields and buttons stand at the bottom. */
  isOverSheet?: boolean;
}

/** A modal hides what lies under it, so each sheet carries a host of its own besides the app's. */
export function ToastHost({ isOverSheet = false }: ToastHostProps) {
  const [latest, setLatest] = useAtomState(toastState);
  const toast = useIsInFront() ? latest : null;
  // An Android window keeps its height behind the keyboard.
  const keyboardHeight = useAtomValue(keyboardHeightState);

  useEffect(() => {
    if (!toast) return;
    // Another host may have shown it already: a sheet that opens or closes gives it no new time.
    const left = toast.since + timeToRead(toast.text) - Date.now();
    const timer = setTimeout(() => setLatest((shown) => (shown?.id === toast.id ? null : shown)), left);
    return () => clearTimeout(timer);
  }, [toast, setLatest]);

  return (
    <View
      pointerEvents="none"
      style={[styles.place, isOverSheet ? styles.top : { bottom: ABOVE_BAR + keyboardHeight }]}
      aria-live="polite"
    >
      {toast && (
        <View style={styles.toast}>
          <Text style={styles.text}>{toast.text}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 24, left: 24, alignItems: 'center' },
  top: { top: 48 },
  toast: {
    maxWidth: 420,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 24,
    backgroundColor: 'rgba(23,26,43,0.92)',
  },
  text: { fontSize: 15, lineHeight: 22, color: '#FFFFFF', textAlign: 'center' },
});
