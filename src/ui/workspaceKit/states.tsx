/*
 * Draws a card for the moments when a list or page has no content of its own to show. EmptyState
 * and ErrorState only choose an icon and pass their words on to StateCard, which stacks icon,
 * title, description and children in that order.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from './cards';

interface StateCardProps {
  icon?: ReactNode;
  title: string;
  description?: string;
  children?: ReactNode;
}

/** What stands where content would be. */
export function StateCard({ icon, title, description, children }: StateCardProps) {
  return (
    <SurfaceCard>
      {icon}
      <Text style={styles.title}>{title}</Text>
      {description && <Text style={styles.description}>{description}</Text>}
      {children}
    </SurfaceCard>
  );
}

export function EmptyState({ title, description }: { title: string; description: string }) {
  return (
    <StateCard icon={<Icon name="inbox" size={32} color={colors.muted} />} title={title} description={description} />
  );
}

/**
 * The default title steps in only when title is undefined; an empty string would be kept. The
 * description may be missing here, while EmptyState demands one, and StateCard then draws no line
 * for it.
 */
export function ErrorState({ title = '불러오지 못했어요', description }: { title?: string; description?: string }) {
  const icon = <Icon name="error-outline" size={32} color="#C23B4B" />;
  return <StateCard icon={icon} title={title} description={description} />;
}

const { colors, typography } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { fontSize: 18, fontWeight: '800', color: colors.ink },
  description: { marginTop: 6, fontSize: typography.body, lineHeight: 23, color: colors.secondary },
});
