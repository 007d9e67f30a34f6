import type { ComponentProps, ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { TopView } from '@/ui/settings/TopView';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FriendPageProps extends ComponentProps<typeof TopView> {
  /** Stays in sight while the rest scrolls. */
  above?: ReactNode;
  children: ReactNode;
}

/** Stands around a page about friends whose content scrolls by itself. */
export const FriendFrame = ({ above, children, ...top }: FriendPageProps) => (
  <AboveKeyboard style={styles.page}>
    <TopView {...top} />
    {above && <View style={styles.above}>{above}</View>}
    {children}
  </AboveKeyboard>
);

/** The look of the column in which such a page scrolls. */
export function useFriendColumn() {
  const { bottom } = useSafeAreaInsets();
  return [styles.column, { paddingBottom: spacing.xl + bottom }];
}

interface FriendColumnProps {
  column?: Ref<ScrollViewInstance>;
  children: ReactNode;
}

export const FriendColumn = ({ column, children }: FriendColumnProps) => (
  <ScrollView
    ref={column}
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={[useFriendColumn(), styles.spaced]}
  >
    {children}
  </ScrollView>
);

/** A page about friends: its title, and one column below it. */
export const FriendPage = ({ column, children, ...frame }: FriendPageProps & FriendColumnProps) => (
  <FriendFrame {...frame}>
    <FriendColumn column={column}>{children}</FriendColumn>
  </FriendFrame>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  above: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  column: { width: '100%', maxWidth: 760, alignSelf: 'center', padding: spacing.lg, paddingTop: spacing.sm },
  spaced: { gap: spacing.lg },
});
