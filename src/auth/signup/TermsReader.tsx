/*
 * Opens one terms document in a sheet over the page, with its articles in a scroll area and an
 * agree button below. Scrolling feeds `follow`, which notes when the end has been reached and so
 * removes the hint above the footer. The button works with or without that. Agreeing reports to
 * the caller and closes, while the backdrop, the cross and the layer's own closing just call
 * `onClose`.
 */
import { useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AuthButton } from '@/auth/login/AuthButton';
import { Backdrop } from '@/ui/controls/Backdrop';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TermsDocument } from '@/ui/terms/document';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';

/**
 * Tolerance in layout units, so that the end counts as reached slightly before the last pixel;
 * rounded scroll measurements could otherwise miss it.
 */
const END = 20;

interface TermsReaderProps {
  document: TermsDocument;
  /**
   * Called before `onClose` in the same press, so a caller has to cope with both in a row.
   */
  onAgree(): void;
  onClose(): void;
}

/** One document over the signup. Reading it to the end is an offer, no condition. */
export function TermsReader({ document, onAgree, onClose }: TermsReaderProps) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Decides on the hint alone; `agree` doesn't look at it.
  const [isRead, setRead] = useState(false);

  function agree(): void {
    onAgree();
    onClose();
  }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    // The lower edge of the visible part is compared with the end of the content. With 600 visible
    // of 2000, an offset of 1380 gives 1980 and suffices, while 1379 doesn't. Nothing sets the
    // flag back, so scrolling up again doesn't bring the hint back.
    if (layoutMeasurement.height + contentOffset.y >= contentSize.height - END) setRead(true);
  }

  return (
    <Layer visible transparent animationType="slide" onClose={onClose}>
      <View style={styles.page}>
        <Backdrop onPress={onClose} />
        <View style={[styles.sheet, { height: height * 0.9 }]}>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {document.title || '약관'}
            </Text>
            <HighlightPressable accessibilityLabel="닫기" opacity={0.5} style={styles.close} onPress={onClose}>
              <Icon name="close" />
            </HighlightPressable>
          </View>
          <ScrollView scrollEventThrottle={16} onScroll={follow} contentContainerStyle={styles.articles}>
            {document.contents.map(({ id, title, contents }) => (
              <View key={id}>
                <Text accessibilityRole="header" style={styles.heading}>
                  {title}
                </Text>
                <Text style={styles.body}>{contents}</Text>
              </View>
            ))}
          </ScrollView>
          <View style={[styles.foot, { paddingBottom: insets.bottom + 12 }]}>
            {!isRead && (
              <View pointerEvents="none" style={styles.hint}>
                <Text style={styles.hintText}>약관을 끝까지 읽어주세요 ↓</Text>
              </View>
            )}
            <AuthButton text="동의" onPress={agree} />
          </View>
        </View>
      </View>
    </Layer>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * `hint` is placed at `bottom: '100%'` of the footer, which makes it float over the articles
 * without taking up room. Its `pointerEvents="none"` in the markup lets touches through to the
 * text beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
  sheet: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingTop: 12, paddingLeft: 24, paddingRight: 12 },
  title: { flex: 1, fontSize: 18, fontWeight: '700', color: colors.ink },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  articles: { paddingHorizontal: 24, paddingBottom: 64 },
  foot: { paddingTop: 12, paddingHorizontal: 24, borderTopWidth: 1, borderTopColor: colors.disabledSurface },
  heading: { marginTop: 18, marginBottom: 8, fontSize: 15, fontWeight: '700', color: colors.ink },
  body: { fontSize: 14, lineHeight: 22, color: colors.secondary },
  hint: {
    position: 'absolute',
    bottom: '100%',
    marginBottom: 28,
    alignSelf: 'center',
    paddingVertical: 10,
    paddingHorizontal: 18,
    borderRadius: 999,
    backgroundColor: colors.darkSurface,
  },
  hintText: { fontSize: 14, fontWeight: '600', color: '#FFFFFF' },
});
