import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Holds the place of a review step that doesn't exist yet. */
export default function ReviewAdvertiserStep0Screen() {
  return (
    <View style={styles.page}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {t('RM_REVIEWADVERTISERSTEP0_JSX_6E6122F6')}
      </Text>
      <Text style={styles.text}>{t('RM_REVIEWADVERTISERSTEP0_JSX_E79B143E')}</Text>
    </View>
  );
}

const { colors, spacing, typography } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.xl,
    backgroundColor: colors.surface,
  },
  title: { fontSize: typography.title, fontWeight: '800', color: colors.ink },
  text: { fontSize: typography.body, color: colors.muted },
});
