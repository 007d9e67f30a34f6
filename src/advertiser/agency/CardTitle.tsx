/*
 * Draws the heading row of a card, with a DEMO chip on request and an optional note aligned to the
 * right, wrapping onto another line when the width runs out.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';

interface CardTitleProps {
  title: string;
  /** Marks figures that are nobody's. */
  isDemo: boolean;
  /**
   * An empty note counts as none. The `!!` below also keeps the string itself out of the View,
   * since React Native allows text only inside Text.
   */
  note?: string;
}

export function CardTitle({ title, isDemo, note }: CardTitleProps) {
  return (
    <View style={styles.row}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {isDemo && <StatusChip label="DEMO" tone="warning" />}
      {!!note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  title: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  note: { flexGrow: 1, fontSize: 13, lineHeight: 20, textAlign: 'right', color: colors.secondary },
});
