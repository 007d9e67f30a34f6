import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface PageHeaderProps {
  title: string;
  icon?: 'arrow-back' | 'close';
  leaveLabel: string;
  onLeave: () => void;
}

export function PageHeader({ title, icon = 'arrow-back', leaveLabel, onLeave }: PageHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top }]}>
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
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spacing.xs,
    backgroundColor: colors.surface,
  },
  leave: { width: 48, height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '800', textAlign: 'center', color: colors.ink },
});
