/*
 * Draws an icon in a tinted circle, a heading, an optional text and, below them, the children. The
 * heading is a polite live region, so that on the web a screen reader can tell of a change without
 * breaking off what it is reading.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';

interface CentredNoticeProps {
  icon: MaterialIcon;
  title: string;
  text?: string;
  /** What the member can do about it. */
  children?: ReactNode;
}

/** Stands in the middle of a page that has nothing else to show. */
export const CentredNotice = ({ icon, title, text, children }: CentredNoticeProps) => (
  <View style={styles.page}>
    <View style={styles.circle}>
      <Icon name={icon} size={48} color={colors.brandPrimary} />
    </View>
    <Text role="heading" aria-live="polite" style={styles.title}>
      {title}
    </Text>
    {text && <Text style={styles.text}>{text}</Text>}
    <View style={styles.ways}>{children}</View>
  </View>
);

/**
 * Has to come before the styles, which read it at once. The component above reads both only when
 * it is drawn, after the module has run.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The radius of 52 is half of 104, which makes the box a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, paddingBottom: 96 },
  circle: {
    width: 104,
    height: 104,
    marginBottom: spacing.xl,
    borderRadius: 52,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSurface,
  },
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink, textAlign: 'center' },
  text: { marginTop: spacing.sm, fontSize: 15, lineHeight: 23, color: colors.secondary, textAlign: 'center' },
  ways: { marginTop: spacing.xl, gap: spacing.sm },
});
