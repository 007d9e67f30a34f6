import { StyleSheet, View } from 'react-native';
import { useJustShown } from './useJustShown';

/** Darkens what lies beneath and hears a press on it. It is no button: the keyboard shall reach the content first. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  const isJustShown = useJustShown();
  const release = () => {
    if (!isJustShown()) onPress();
  };
  return <View style={styles.dim} onStartShouldSetResponder={() => true} onResponderRelease={release} />;
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(15,23,42,0.5)' },
});
