/*
 * Shows a web address as a card with the title, description and picture of its page, or as one
 * sentence when the page can't be read. readPage turns both an unusable address and a failed load
 * into 'unreadable', so the component has one value to test for. Until an answer is there, the
 * card stands with its texts empty.
 */
import { StyleSheet, View } from 'react-native';
import { loadPagePreview, type PagePreview } from '@/core/http/pagePreview';
import { useAnswer } from '@/core/loading';
import { openWebAddress, webAddressOf } from '@/core/webAddress';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Picture } from './Picture';
import { Text } from './Text';

async function readPage(url: string): Promise<PagePreview | 'unreadable'> {
  const address = webAddressOf(url);
  // The catch makes a failed load an ordinary answer, so a caller gets no rejection from it.
  return address ? loadPagePreview(address).catch(() => 'unreadable') : 'unreadable';
}

/** A web page in short, by what it says about itself. A press opens it. */
export function LinkPreview({ url }: { url: string }) {
  // The last function tells a preview from 'unreadable', which is an answer too and would
  // otherwise look like any other.
  const [page] = useAnswer(
    url,
    () => readPage(url),
    (answer) => answer !== 'unreadable',
  );
  if (page === 'unreadable') {
    return <Text style={styles.unreadable}>링크를 참조하여 자세한 사항을 확인해 주세요.</Text>;
  }
  // Before the answer, or with an empty title, the url itself names the link. The press opens the
  // url as it was given, not the address that readPage made of it.
  return (
    <HighlightPressable
      accessibilityRole="link"
      accessibilityLabel={page?.title || url}
      style={styles.card}
      opacity={0.5}
      onPress={() => openWebAddress(url)}
    >
      <View style={styles.picture}>
        {Boolean(page?.image) && <Picture source={page?.image} contentFit="cover" style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {page?.title}
        </Text>
        <Text numberOfLines={1} style={styles.description}>
          {page?.description}
        </Text>
      </View>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  unreadable: { marginTop: 4, fontSize: 13, lineHeight: 19, color: colors.muted },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  picture: { width: 76, height: 76, backgroundColor: colors.disabledSurface },
  texts: { flex: 1, minWidth: 0, paddingHorizontal: 12 },
  title: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  description: { marginTop: 2, fontSize: 12, lineHeight: 18, color: colors.muted },
});
