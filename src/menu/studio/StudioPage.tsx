/*
 * Frames a full page of the studio: a header with title and cancel button, a scrolling body and an
 * optional footer. The caller owns the open state through `visible`; the page merely reports the
 * wish to close.
 */
import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface StudioPageProps {
  visible: boolean;
  title: string;
  /**
   * Shared by the cancel button and the layer itself, so both ways out end in the same handler.
   */
  onClose: () => void;
  children: ReactNode;
  /** Stays in view beneath the content. */
  footer?: ReactNode;
}

/** Photos are judged on black. */
export function StudioPage({ visible, title, onClose, children, footer }: StudioPageProps) {
  // The insets become padding of the page, not margins, so the black still fills the strips behind
  // the status bar and the bottom edge.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer visible={visible} animationType="slide" onClose={onClose}>
      <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <StatusBar barStyle="light-content" />
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <WhiteCancelButton onPress={onClose} />
        </View>
        <ScrollView style={styles.body}>{children}</ScrollView>
        {footer}
      </View>
    </Layer>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: spacing.lg,
  },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '800', color: '#fff' },
  body: { flex: 1 },
});
