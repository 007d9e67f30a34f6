/*
 * Draws the head of a page: a button to leave on the left, the title in the middle, and an empty
 * box as wide as the button on the right, which keeps the title centred. It holds no state; the
 * page passes in the title and is told through a callback when someone leaves.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface PageHeaderProps {
  title: string;
  icon?: 'arrow-back' | 'close';
  leaveLabel: string;
  onLeave: () => void;
}

export function PageHeader({ title, icon = 'arrow-back', leaveLabel, onLeave }: PageHeaderProps) {
  // The inset goes on the outer view, so the surface colour also fills the strip behind the status
  // bar.
  const { top } = useSafeAreaInsets();
  // Read by a hook, so turning or resizing the window redraws the row with the padding for its new
  // width. A width equal to the tablet value already counts as wide.
  const isWide = useWindowDimensions().width >= QUILLORA_TOKENS.layout.tablet;
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <View style={[styles.row, isWide && styles.wide]}>
        <HighlightPressable accessibilityLabel={leaveLabel} opacity={0.5} style={styles.leave} onPress={onLeave}>
          <Icon name={icon} size={24} />
        </HighlightPressable>
        <SteadyText>
          <Text accessibilityRole="header" aria-level={1} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </SteadyText>
        <View style={styles.leave} />
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  // As wide as the heads of all other pages: the way back stays where it is.
  row: { ...listColumn, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.xs },
  wide: { paddingHorizontal: spacing.md },
  leave: { width: 48, height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '800', textAlign: 'center', color: colors.ink },
});
