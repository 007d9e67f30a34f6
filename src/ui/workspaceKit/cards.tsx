import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, radius, spacing } = QUILLORA_TOKENS;
const AI_TEXT = '#55449B';

interface SurfaceCardProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export function SurfaceCard({ children, style, accessibilityLabel }: SurfaceCardProps) {
  return (
    <View accessibilityLabel={accessibilityLabel} style={[styles.card, style]}>
      {children}
    </View>
  );
}

const TONES = {
  success: { surface: colors.successSurface, text: colors.successDark },
  warning: { surface: colors.warningSurface, text: '#765500' },
  ai: { surface: colors.aiSurface, text: AI_TEXT },
  brand: { surface: colors.brandSurface, text: colors.accent },
  neutral: { surface: colors.infoSurface, text: colors.secondary },
};

export type ChipTone = keyof typeof TONES;

export function StatusChip({ label, tone = 'neutral' }: { label: string; tone?: ChipTone }) {
  const { surface, text } = TONES[tone];
  return (
    <View style={[styles.chip, { backgroundColor: surface }]}>
      <Text style={[styles.chipText, { color: text }]}>{label}</Text>
    </View>
  );
}

/** Says that the figures beside it come from the server. */
export function DataSourceBadge({ label = '퀼로라 확인 데이터' }: { label?: string }) {
  return <StatusChip label={label} tone="success" />;
}

export function AiReviewBanner({
  children = 'AI가 정리한 내용은 저장 전에 직접 확인해 주세요.',
}: {
  children?: string;
}) {
  return (
    <View style={styles.aiBanner}>
      <Icon name="auto-awesome" size={20} color={AI_TEXT} />
      <Text style={styles.aiBannerText}>{children}</Text>
    </View>
  );
}

export function badgeText(count: number | string): string {
  const number = Math.max(0, Number(count) || 0);
  return number > 99 ? '99+' : String(number);
}

export function NotificationBadge({ count = 0 }: { count?: number | string }) {
  const shown = badgeText(count);
  return (
    <View accessible accessibilityLabel={`읽지 않은 항목 ${shown}개`} style={styles.badge}>
      <SteadyText>
        <Text style={styles.badgeText}>{shown}</Text>
      </SteadyText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.xl,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: radius.pill,
  },
  chipText: { fontSize: 13, fontWeight: '800' },
  aiBanner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 16,
    borderRadius: 18,
    backgroundColor: colors.aiSurface,
  },
  aiBannerText: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: AI_TEXT },
  badge: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 28,
    minHeight: 28,
    paddingHorizontal: 7,
    borderRadius: 14,
    backgroundColor: colors.accent,
  },
  badgeText: { fontSize: 12, fontWeight: '900', fontVariant: ['tabular-nums'], color: '#fff' },
});
