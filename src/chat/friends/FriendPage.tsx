import type { ComponentProps, ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FriendPageProps extends ComponentProps<typeof TopView> {
  /** Stays in sight while the rest scrolls. */
  above?: ReactNode;
  children: ReactNode;
}

/** A page about friends: its title, and one column below it. */
export function FriendPage({ above, children, ...top }: FriendPageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" enabled={Platform.OS !== 'web'} style={styles.page}>
      <TopView {...top} />
      {above}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.column, { paddingBottom: spacing.xl + bottom }]}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  column: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    paddingTop: spacing.sm,
  },
});
