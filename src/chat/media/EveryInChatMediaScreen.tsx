/*
 * Lays out the open room's media as a grid of square thumbnails that scrolls under a title bar.
 * The entries come from a shared atom in the order it holds them, and pressing a cell passes its
 * index to the viewer screen. The viewer reads the same atom, so the index means the same entry
 * there; sorting or filtering here alone would open the wrong one.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inChatImageListState } from '@/chat/history/shownChats';
import { useAtomValue } from '@/core/atoms/hooks';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { MediaThumbnail } from './MediaThumbnail';

const COLUMNS = 3;

/** All photos and videos of the open room, the oldest first. */
export default function EveryInChatMediaScreen() {
  const navigation = useNavigation();
  const all = useAtomValue(inChatImageListState);
  // Goes into the content's padding, not the list's, so that the last row can be scrolled clear of
  // the system's bar.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <TopView title="미디어" />
      <FlatList
        data={all}
        numColumns={COLUMNS}
        keyExtractor={({ url }) => url}
        renderItem={({ item, index }) => (
          <View style={styles.cell}>
            <MediaThumbnail
              media={item}
              place={index + 1}
              onPress={() => navigation.navigate('InChatImageViewer', { index })}
            />
          </View>
        )}
        ListEmptyComponent={<Text style={styles.nothing}>아직 주고받은 사진이나 동영상이 없어요.</Text>}
        style={styles.list}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * A cell's width is a fixed share, 100 / 3 or about 33.3%, so a last row with a single photo keeps
 * its size and isn't stretched.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center' },
  cell: { width: `${100 / COLUMNS}%`, aspectRatio: 1, padding: 1.5 },
  nothing: { padding: 48, textAlign: 'center', color: colors.secondary },
});
