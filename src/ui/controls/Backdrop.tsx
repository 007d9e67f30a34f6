import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than two taps of one finger lie apart. */
const DOUBLE_TAP_MS = 350;

/** Darkens what lies beneath and hears a press on it. It is no button: the keyboard shall reach the content first. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  // Known before anything is drawn: the second tap may come sooner than an effect.
  const [openedAt] = useState(Date.now);

  const release = () => {
    // The second tap of a double tap was meant for the button that brought this up.
    if (Date.now() - openedAt > DOUBLE_TAP_MS) onPress();
  };
  return <View style={styles.dim} onStartShouldSetResponder={() => true} onResponderRelease={release} />;
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(15,23,42,0.5)' },
});
