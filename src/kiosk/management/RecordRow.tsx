/*
 * Draws a pressable row with a name, a line about it and a chevron. It keeps no state: the parent
 * decides what the texts say and what a press does. The border lies on top, so rows in a list are
 * divided without a line after the last.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface RecordRowProps {
  name: string;
  about: string;
  onPress: () => void;
}

/** One of the boards that the merchant has made, which opens at a press. */
export const RecordRow = ({ name, about, onPress }: RecordRowProps) => (
  <HighlightPressable opacity={0.6} style={styles.record} onPress={onPress}>
    <View style={styles.texts}>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.about}>{about}</Text>
    </View>
    <Icon name="chevron-right" color={colors.muted} />
  </HighlightPressable>
);

/**
 * RecordRow above reads colors only when it renders, by which time this has run; the styles below
 * need it at once.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  record: {
    minHeight: layout.touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.md,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  about: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
