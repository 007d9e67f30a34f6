import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface DarkHeroProps {
  eyebrow: string;
  title: string;
  text: string;
  status: string;
  /** The status asks for nothing more. */
  isConfirmed: boolean;
  children?: ReactNode;
}

/** Opens the advertiser's pages: where one is, and how the registration stands. */
export function DarkHero({ eyebrow, title, text, status, isConfirmed, children }: DarkHeroProps) {
  return (
    <View style={styles.hero}>
      <Text style={styles.eyebrow}>{eyebrow}</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <Text style={[styles.status, isConfirmed && styles.confirmed]}>{status}</Text>
      {children}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  hero: { gap: spacing.sm, padding: spacing.xl, borderRadius: radius.hero, backgroundColor: colors.darkSurface },
  eyebrow: { fontSize: 13, fontWeight: '800', letterSpacing: 0.4, color: colors.brandTint },
  title: { fontSize: 28, lineHeight: 38, fontWeight: '900', color: '#fff' },
  text: { fontSize: 15, lineHeight: 23, color: '#C9CEDD' },
  status: { marginVertical: spacing.xs, fontSize: 15, lineHeight: 23, fontWeight: '700', color: '#FFD479' },
  confirmed: { color: '#7FE9C6' },
});
