/*
 * Shows two tiles side by side, one to the board of candidates by district and one to the list of
 * their promotions. Both are drawn from the same table, so text, icon and destination of a tile
 * are changed in one place.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * As const keeps each route a literal type instead of a plain string, so push can check it. The
 * route is also the React key and must not occur twice.
 */
const WAYS = [
  { route: 'ElectionBoard', icon: 'how-to-vote', name: '선거 홍보판', text: '선거구별 후보의 공약과 경력' },
  { route: 'ElectionList', icon: 'campaign', name: '선거판', text: '후보별 선거 홍보' },
] as const;

/** From what is told of elections to the candidates themselves. */
export function ElectionWays() {
  const navigation = useNavigation();
  // The label joins both texts for screen readers, as in "선거판, 후보별 선거 홍보".
  return (
    <View style={styles.row}>
      {WAYS.map(({ route, icon, name, text }) => (
        <HighlightPressable
          key={route}
          accessibilityLabel={`${name}, ${text}`}
          opacity={0.7}
          style={styles.way}
          onPress={() => navigation.push(route)}
        >
          <Icon name={icon} size={24} color={colors.accent} />
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.text}>{text}</Text>
        </HighlightPressable>
      ))}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  way: {
    flex: 1,
    gap: 2,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  name: { marginTop: spacing.xs, fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 20, color: colors.secondary },
});
