/*
 * Draws a card with picture, title and address for the first web address in a message. searchURL
 * takes the address out of the text, readPage turns it into a promise that cards with the same
 * address share, and useAnswer brings the settled preview into the render. Without an address or a
 * preview nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { loadPagePreview, type PagePreview } from '@/core/http/pagePreview';
import { perSession } from '@/core/http/session';
import { useAnswer } from '@/core/loading';
import { openWebAddress } from '@/core/webAddress';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { searchURL } from './searchURL';

/** Rows come and go while a room scrolls: what has been read stays, and only a failure is tried again. */
const knownPages = perSession(() => new Map<string, Promise<PagePreview | null>>());

/**
 * The promise it returns resolves to null on failure instead of rejecting, so callers need no
 * catch of their own.
 */
function readPage(url: string): Promise<PagePreview | null> {
  const pages = knownPages();
  const known = pages.get(url);
  if (known) return known;
  // Cards already waiting get null, while the entry is dropped so that the next call loads again.
  // A preview that resolves to null without an error stays in the map.
  const page = loadPagePreview(url).catch((error) => {
    console.log('Link Preview Error', error);
    pages.delete(url);
    return null;
  });
  // Stored while still pending, so a second row with the same address joins this request. The
  // catch handler runs later than this line, so its delete can't be undone by the set.
  pages.set(url, page);
  return page;
}

/** The page that a message links to, by what it says about itself. Nothing where it can't be read. */
export function LinkCard({ text }: { text: string }) {
  const url = searchURL(text);
  // Stands before the early return because hooks must run on every render, even for a text without
  // an address.
  const [page] = useAnswer(url, () => readPage(url ?? ''));
  if (!url || !page) return null;
  return (
    <HighlightPressable
      accessibilityRole="link"
      accessibilityLabel={page.title}
      style={styles.card}
      opacity={0.5}
      onPress={() => openWebAddress(url)}
    >
      <View style={styles.picture}>
        {page.image !== '' && <Picture source={page.image} contentFit="cover" style={StyleSheet.absoluteFill} />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {page.title}
        </Text>
        <Text numberOfLines={1} style={styles.address}>
          {url}
        </Text>
      </View>
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { width: 216, marginBottom: 4, borderRadius: 14, backgroundColor: colors.surface, overflow: 'hidden' },
  picture: { height: 108, backgroundColor: '#E3E5EC' },
  texts: { height: 55, justifyContent: 'center', paddingHorizontal: 12 },
  title: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.ink },
  address: { fontSize: 12, lineHeight: 17, color: colors.muted },
});
