import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inChatImageListState } from '@/chat/history/shownChats';
import { useAtomValue } from '@/core/atoms/hooks';
import type { InChatImageEntry } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { thumbnailAddress } from './mediaAddress';

const COLUMNS = 3;

/** All photos of the open room, the oldest first. */
export default function EveryInChatMediaScreen() {
  const photos = useAtomValue(inChatImageListState);
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <TopView title="미디어" />
      <FlatList
        data={photos}
        numColumns={COLUMNS}
        keyExtractor={({ url }) => url}
        renderItem={({ item, index }) => <InChatMedia inChatMedia={item} index={index} />}
        ListEmptyComponent={<Text style={styles.nothing}>아직 주고받은 사진이 없어요.</Text>}
        style={styles.list}
        contentContainerStyle={{ paddingBottom: bottom }}
      />
    </View>
  );
}

interface InChatMediaProps {
  inChatMedia: InChatImageEntry;
  index: number;
}

function InChatMedia({ inChatMedia, index }: InChatMediaProps) {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      accessibilityLabel={`사진 ${index + 1}`}
      opacity={0.7}
      style={styles.cell}
      onPress={() => navigation.navigate('InChatImageViewer', { index })}
    >
      <Picture cachePolicy="disk" source={thumbnailAddress(inChatMedia.url)} style={styles.photo} />
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center' },
  cell: { width: `${100 / COLUMNS}%`, aspectRatio: 1, padding: 1.5 },
  photo: { flex: 1, backgroundColor: colors.disabledSurface },
  nothing: { padding: 48, textAlign: 'center', color: colors.secondary },
});
