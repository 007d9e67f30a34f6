/*
 * Lays out a page as one scrolling column, with a header whose text and action share a row as long
 * as there is room. ResponsiveScreen takes its width rules from the shared pageColumn, and
 * ScreenHeader is one of the children it can hold. Both read the styles at the end of the module,
 * which exist by the time anything is rendered.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export function ResponsiveScreen({ children, testID }: { children: ReactNode; testID?: string }) {
  return (
    <ScrollView testID={testID} style={styles.page} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  );
}

interface ScreenHeaderProps {
  eyebrow?: string;
  title: string;
  description?: string;
  /** Stands beside the title, and below it on a phone. */
  action?: ReactNode;
}

export function ScreenHeader({ eyebrow, title, description, action }: ScreenHeaderProps) {
  return (
    <View style={styles.header}>
      <View style={styles.headerText}>
        {eyebrow && <Text style={styles.eyebrow}>{eyebrow}</Text>}
        <Text accessibilityRole="header" aria-level={1} style={styles.title}>
          {title}
        </Text>
        {description && <Text style={styles.description}>{description}</Text>}
      </View>
      {action}
    </View>
  );
}

const { colors, spacing, typography } = QUILLORA_TOKENS;

/**
 * The spread of pageColumn comes first, so the gap and padding named after it win. In the header
 * the text claims at least 240: when that, the gap and the action don't fit in one row, flexWrap
 * moves the action below.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: {
    ...pageColumn,
    gap: spacing.lg,
    paddingVertical: spacing.xl,
  },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: spacing.lg,
  },
  headerText: { flexGrow: 1, flexShrink: 1, flexBasis: 240, minWidth: 240 },
  eyebrow: { fontSize: 13, fontWeight: '800', letterSpacing: 0.8, color: colors.accent },
  title: { marginTop: 4, fontSize: typography.title, lineHeight: 34, fontWeight: '900', color: colors.ink },
  description: { marginTop: 6, fontSize: typography.body, lineHeight: 23, color: colors.secondary },
});
