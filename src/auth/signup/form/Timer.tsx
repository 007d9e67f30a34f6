import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** How long a code is good for. A new `key` starts it anew. Nothing happens at its end: the server knows better. */
export function Timer({ sec = 0 }: { sec?: number }) {
  const [left, setLeft] = useState(sec);

  useEffect(() => {
    // By the clock, because a phone stops counting while the member reads their messages.
    const end = Date.now() + sec * 1000;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [sec]);

  return <Text style={styles.time}>{`${twoDigits(Math.floor(left / 60))} : ${twoDigits(left % 60)}`}</Text>;
}

const styles = StyleSheet.create({
  time: { fontSize: 14, fontWeight: '600', fontVariant: ['tabular-nums'], color: QUILLORA_TOKENS.colors.accent },
});
