import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const countdownText = (seconds: number): string =>
  `${twoDigits(Math.floor(seconds / 60))} : ${twoDigits(seconds % 60)}`;

/** How long a code may still be typed. Only the server knows when it has really expired. A new key starts it anew. */
export function Countdown({ sec = 0 }: { sec?: number }) {
  const [end] = useState(() => Date.now() + sec * 1000);
  const [left, setLeft] = useState(sec);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    // By the clock: nothing ticks while the member looks for the code in another app.
    const timer = setInterval(() => setLeft(Math.max(0, Math.ceil((end - Date.now()) / 1000))), 1000);
    return () => clearInterval(timer);
  }, [isRunning, end]);

  return <Text style={styles.text}>{countdownText(left)}</Text>;
}

const styles = StyleSheet.create({ text: { fontSize: 14, fontWeight: '600', color: '#E4006E' } });
