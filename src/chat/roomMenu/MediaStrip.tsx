/*
 * Shows up to four of the newest entries in the shared media list as a row of thumbnails, or
 * nothing when the list is empty. A press hands `onOpen` the place in the whole list, not the
 * slot.
 */
import { StyleSheet, View } from 'react-native';
import { inChatImageListState } from '@/chat/history/shownChats';
import { MediaThumbnail } from '@/chat/media/MediaThumbnail';
import { useAtomValue } from '@/core/atoms/hooks';

const SLOTS = [1, 2, 3, 4];

/** The open room's newest photos and videos, the newest first. */
export function MediaStrip({ onOpen }: { onOpen: (index: number) => void }) {
  const all = useAtomValue(inChatImageListState);
  if (all.length === 0) return null;
  return (
    <View style={styles.strip}>
      {SLOTS.map((slot) => {
        // Counts from the end, where the newest stand: of 6 entries, slot 1 takes index 5 and slot
        // 4 index 2. Of 2 entries, slots 3 and 4 get -1 and -2, find nothing and stay empty boxes.
        const index = all.length - slot;
        const media = all[index];
        return (
          <View key={slot} style={styles.slot}>
            {media && <MediaThumbnail media={media} place={slot} onPress={() => onOpen(index)} />}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 4 },
  slot: { flex: 1, aspectRatio: 1, borderRadius: 8, overflow: 'hidden' },
});
