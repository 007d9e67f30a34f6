/*
 * Draws a card whose toggle row shows or hides the children. The open state lives in the card
 * itself and is shared with no one, so the parent neither knows nor sets it. The children are
 * handed over as elements but are mounted only once the card is open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Keeps what comes from the operator folded away from the member's own conversations; nothing loads until it is open. */
export function ChatExtras({ children }: { children: ReactNode }) {
  // Closing unmounts the children: their own state is lost and their effects are cleaned up, so
  // the next opening starts them afresh.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.card}>
      <HighlightPressable aria-expanded={isOpen} opacity={0.6} style={styles.toggle} onPress={() => setIsOpen(!isOpen)}>
        <Text style={styles.title}>퀼로라 소식 · 접수증</Text>
        <Text style={styles.state}>{isOpen ? '닫기 −' : '보기 ＋'}</Text>
      </HighlightPressable>
      {isOpen && children}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  toggle: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  state: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: colors.muted },
});
