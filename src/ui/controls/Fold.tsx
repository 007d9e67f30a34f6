import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface FoldProps {
  title: string;
  /** What waits inside, beneath the title. */
  note?: string;
  /** Puts the note into the title's line, where what doesn't fit is cut. */
  isNoteBeside?: boolean;
  children: ReactNode;
}

/** What few people come for, closed into one line until they ask for it. Nothing in it loads before. */
export function Fold({ title, note, isNoteBeside = false, children }: FoldProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <HighlightPressable aria-expanded={isOpen} opacity={0.6} style={styles.row} onPress={() => setIsOpen(!isOpen)}>
        <View style={[styles.texts, isNoteBeside && styles.inLine]}>
          <Text style={styles.title}>{title}</Text>
          {note && (
            <Text numberOfLines={isNoteBeside ? 1 : undefined} style={[styles.note, isNoteBeside && styles.cut]}>
              {note}
            </Text>
          )}
        </View>
        <Icon name={isOpen ? 'expand-less' : 'expand-more'} color={colors.secondary} />
      </HighlightPressable>
      {isOpen && children}
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: layout.touchTarget,
    paddingVertical: spacing.sm,
  },
  texts: { flex: 1 },
  inLine: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
  title: { flexShrink: 0, maxWidth: '100%', fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  note: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  cut: { flex: 1 },
});
