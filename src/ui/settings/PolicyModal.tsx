/*
 * Lays a document over the screen as a scrolling list of titled articles under a header. It keeps
 * no state: the parent holds the open document, and both the header's arrow and the layer's own
 * closing hand it back an empty list, which hides the layer on the next render.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import type { TermsDocument } from '@/ui/terms/document';
import { color, width } from '@/ui/theme/legacy';
import { TopView } from './TopView';

/** The open document; the empty list while none is. */
export type OpenDocument = TermsDocument | readonly [];

interface PolicyModalProps {
  /**
   * Holds the document itself and not the name of a kind.
   */
  modalType: OpenDocument;
  /**
   * Called from here only to close; opening is up to the parent, which sets a document.
   */
  setModalType: (closed: readonly []) => void;
}

/** Shows one legal document over the whole screen. */
export function PolicyModal({ modalType, setModalType }: PolicyModalProps) {
  // The bottom inset is added to the list's padding, so that the last article can be scrolled
  // clear of the system's bar.
  const insets = useSafeAreaInsets();
  const close = () => setModalType([]);
  // An array has no title, so this check tells the two forms apart and narrows the type for the
  // code below.
  const document = 'title' in modalType ? modalType : undefined;
  return (
    <Layer visible={document !== undefined} onClose={close}>
      {document && (
        <View style={styles.page}>
          <TopView title={document.title} isModal closeModal={close} />
          <ScrollView contentContainerStyle={[styles.articles, { paddingBottom: insets.bottom + width * 24 }]}>
            {document.contents.map((article) => (
              <View key={article.id}>
                <Text accessibilityRole="header" style={styles.heading}>
                  {article.title}
                </Text>
                <Text style={styles.body}>{article.contents}</Text>
              </View>
            ))}
          </ScrollView>
        </View>
      )}
    </Layer>
  );
}

/**
 * The column stops growing at 720, a fixed limit, while paddings and font sizes scale with the
 * theme's width factor.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.whiteBackgroundColor },
  articles: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingHorizontal: width * 24 },
  heading: {
    marginTop: width * 21,
    marginBottom: width * 16,
    fontSize: width * 18,
    fontWeight: '700',
    color: color.defaultTextColor,
  },
  body: {
    marginBottom: width * 4,
    fontSize: width * 14,
    lineHeight: width * 22,
    color: color.defaultTextColor,
    textAlign: 'left',
  },
});
