import { StyleSheet, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface BeingPreparedProps {
  /** What members call the page that isn't there yet. */
  name?: string;
  icon?: IconChoice;
  onLeave: () => void;
}

export function BeingPrepared({ name, icon = { name: 'storefront' }, onLeave }: BeingPreparedProps) {
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Icon {...icon} size={44} color={colors.brandPrimary} />
      </View>
      <Text role="heading" style={styles.title}>
        {name ? `${withParticle(name, '은/는')} 준비 중이에요` : '준비 중인 화면이에요'}
      </Text>
      <Text style={styles.text}>곧 이용하실 수 있도록 준비하고 있습니다.</Text>
      <HighlightPressable style={styles.button} opacity={0.8} onPress={onLeave}>
        <Text style={styles.buttonText}>돌아가기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, radius, spacing, typography } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xl,
    backgroundColor: colors.surface,
  },
  circle: {
    width: 96,
    height: 96,
    marginBottom: spacing.xl,
    borderRadius: 48,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSurface,
  },
  title: { fontSize: 20, fontWeight: '700', color: colors.ink },
  text: { marginTop: spacing.sm, fontSize: 15, lineHeight: 23, color: colors.secondary, textAlign: 'center' },
  button: {
    marginTop: spacing.xxl,
    paddingVertical: 14,
    paddingHorizontal: 36,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  buttonText: { color: '#fff', fontSize: typography.body, fontWeight: '700' },
});
