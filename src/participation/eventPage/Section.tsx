import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface SectionProps {
  title?: string;
  icon?: 'place' | 'schedule';
  children: ReactNode;
  /** Between the parts of a section that are buttons and cards. */
  gap?: number;
}

/** One subject of the page, set apart by a quiet band. */
export function Section({ title, icon, gap, children }: SectionProps) {
  return (
    <View style={[styles.section, { gap }]}>
      {title && (
        <View style={styles.headingRow}>
          {icon && <Icon name={icon} size={20} color={colors.secondary} />}
          <Text accessibilityRole="header" style={styles.heading}>
            {title}
          </Text>
        </View>
      )}
      {children}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  section: { padding: 20, borderBottomWidth: 8, borderColor: colors.background, backgroundColor: colors.surface },
  headingRow: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 10 },
  heading: { fontSize: 17, lineHeight: 24, fontWeight: '800', color: colors.ink },
});
