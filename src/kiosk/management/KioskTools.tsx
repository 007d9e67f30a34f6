import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';

/** What a merchant rarely comes for, in one row. On a phone it scrolls sideways, up to the edges of the page. */
export function KioskTools({ inset, children }: { inset: number; children: ReactNode }) {
  const { width } = useWindowDimensions();
  if (width > WORKFLOW_CONTENT_MAX_WIDTH) return <View style={[styles.tools, styles.wrapped]}>{children}</View>;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, { marginHorizontal: -inset }]}
      contentContainerStyle={[styles.tools, { paddingHorizontal: inset }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  tools: { gap: QUILLORA_TOKENS.spacing.sm },
  wrapped: { flexDirection: 'row', flexWrap: 'wrap' },
});
