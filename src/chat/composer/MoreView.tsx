/*
 * Shows the panel with the album button, which lets `uploadMedia` send a photo or video into the
 * room. The entry that `uploadMedia` keeps in `uploadsState` comes back here as the spinner, and
 * presses are ignored until it is gone.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import type { Topic } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import { uploadMedia, uploadsState } from './uploadMedia';

interface MoreViewProps {
  topic: Topic;
  /**
   * The panel takes the keyboard's height, so the field above doesn't jump when one replaces the
   * other.
   */
  keyboardHeight: number;
}

/** What can be sent besides texts and gifts. */
export const MoreView = ({ topic, keyboardHeight }: MoreViewProps) => (
  <View style={[styles.panel, { height: keyboardHeight }]}>
    <View style={styles.items}>
      <AlbumItem topic={topic} />
    </View>
  </View>
);

function AlbumItem({ topic }: { topic: Topic }) {
  const { run } = useOnce();
  // Looks at this room only, and still holds when the panel is closed and opened again during an
  // upload. It stays false while the member is choosing, because the entry is written after the
  // choice; the press therefore goes through `run` as well.
  const isSending = useAtomValue(uploadsState)[topic] !== undefined;
  return (
    <HighlightPressable
      accessibilityLabel="앨범"
      aria-busy={isSending}
      opacity={0.6}
      style={styles.item}
      // Disabled it would lose the focus, which comes back from the album to it.
      onPress={() => isSending || run(() => uploadMedia(topic))}
    >
      <View style={styles.circle}>
        {isSending ? <ActivityIndicator color="#fff" /> : <Icon name="photo-library" size={26} color="#fff" />}
      </View>
      <Text style={styles.label}>앨범</Text>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.background },
  items: { ...listColumn, flexDirection: 'row', padding: 20 },
  item: { width: 76, alignItems: 'center', gap: 6 },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: '#3DAF7C',
  },
  label: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
