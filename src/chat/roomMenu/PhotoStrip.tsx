/*
 * Shows the newest four entries of the shared image list as pressable pictures, and renders
 * nothing when there are none. Pictures load from thumbnail addresses, while a press gives
 * `onOpen` the index in the whole list.
 */
import { StyleSheet, View } from 'react-native';
import { inChatImageListState } from '@/chat/history/shownChats';
import { thumbnailAddress } from '@/chat/media/mediaAddress';
import { useAtomValue } from '@/core/atoms/hooks';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const SLOTS = [1, 2, 3, 4];

/** The open room's newest photos, the newest first. */
export function PhotoStrip({ onOpen }: { onOpen: (index: number) => void }) {
  const photos = useAtomValue(inChatImageListState);
  if (photos.length === 0) return null;
  return (
    <View style={styles.strip}>
      {SLOTS.map((slot) => {
        // The newest stand last, so slot 1 is the last entry: of 3 photos, slots 1 to 3 take
        // indices 2, 1 and 0.
        const index = photos.length - slot;
        const photo = photos[index];
        // A slot past the oldest photo still takes its share of the row; without it, the flexible
        // slots that remain would grow larger.
        if (!photo) return <View key={slot} style={styles.slot} />;
        return (
          <HighlightPressable
            key={slot}
            accessibilityLabel={`사진 ${slot}`}
            opacity={0.7}
            style={styles.slot}
            onPress={() => onOpen(index)}
          >
            <Picture cachePolicy="disk" source={thumbnailAddress(photo.url)} style={styles.photo} />
          </HighlightPressable>
        );
      })}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 4 },
  slot: { flex: 1, aspectRatio: 1 },
  photo: { width: '100%', height: '100%', borderRadius: 8, backgroundColor: colors.disabledSurface },
});
