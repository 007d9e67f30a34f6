/*
 * Draws a notice that a feature is being prepared, with an icon, a title and one button that leads
 * away. The title and icon come from the tab if one is given, otherwise from the plain name and a
 * storefront. The button calls the given `onLeave`, or else finds its own way through the
 * navigation.
 */
import { StyleSheet, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TabInBar } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface NotYetScreenProps {
  /** What members call it. */
  name?: string;
  tab?: TabInBar;
  /**
   * Takes the place of the usual way back entirely, for a caller that has no page to go back to.
   */
  onLeave?: () => void;
}

/** Stands in for the routes and tabs whose feature isn't there yet. */
export function NotYetScreen({ name, tab, onLeave }: NotYetScreenProps) {
  // The label of a tab goes before `name`; with neither, the title speaks of the screen in
  // general.
  const coming = tab?.label ?? name;
  const navigation = useNavigation();
  const icon = { name: tab?.icon ?? 'storefront', family: tab?.iconFamily } as IconChoice;
  // Without a page beneath, as after opening the app right here, going back would do nothing, so
  // the stack starts again at Splash.
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Splash'));
  return (
    <View style={styles.page}>
      <View style={styles.circle}>
        <Icon {...icon} size={44} color={colors.brandPrimary} />
      </View>
      <Text role="heading" style={styles.title}>
        {coming ? `${withParticle(coming, '은/는')} 준비 중이에요` : '준비 중인 화면이에요'}
      </Text>
      <Text style={styles.text}>곧 이용하실 수 있도록 준비하고 있습니다.</Text>
      <HighlightPressable style={styles.button} opacity={0.8} onPress={onLeave ?? leave}>
        <Text style={styles.buttonText}>돌아가기</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * Stands below the component that uses it, which works because the component reads it only when
 * it's drawn, after the module has run.
 */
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
