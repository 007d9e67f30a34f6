import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { INFORMATION_HUB_CATEGORIES } from './categories';

/** From the neighbourhood to each part of the information hub, which has no place of its own in the bar. */
export function InformationWays() {
  const navigation = useNavigation();
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        정보광장
      </Text>
      <View style={styles.ways}>
        {INFORMATION_HUB_CATEGORIES.map(({ category, label, icon }) => (
          <HighlightPressable
            key={category}
            accessibilityLabel={`정보광장 ${label}`}
            opacity={0.7}
            style={styles.way}
            onPress={() => navigation.push('InformationHubList', { category, title: label })}
          >
            <Icon name={icon} size={26} color={colors.accent} />
            {/* "이벤트/캠페인" breaks at its stroke. */}
            <SteadyText>
              <Text style={styles.label}>{label.replace('/', '/\u200B')}</Text>
            </SteadyText>
          </HighlightPressable>
        ))}
      </View>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  title: { paddingHorizontal: spacing.sm, fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  ways: { flexDirection: 'row' },
  way: { flex: 1, alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
  label: { fontSize: 13, lineHeight: 18, fontWeight: '600', textAlign: 'center', color: colors.ink },
});
