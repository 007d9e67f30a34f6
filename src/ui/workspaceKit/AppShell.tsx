import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const { colors, layout, spacing } = QUILLORA_TOKENS;

/** Where the navigation stands. */
export type ShellLayoutMode = 'bottom' | 'rail' | 'sidebar';

export function shellLayoutMode(windowWidth: number): ShellLayoutMode {
  if (windowWidth >= layout.desktop) return 'sidebar';
  return windowWidth >= layout.tablet ? 'rail' : 'bottom';
}

interface AppShellProps {
  children: ReactNode;
  renderNavigation?: (mode: ShellLayoutMode) => ReactNode;
  /** Only a wide window has room for it. */
  aiPanel?: ReactNode;
}

/**
 * The frame of the workspace: content with the navigation below it on a phone, beside it on anything wider. By keyboard it
 * comes first everywhere: a content that grows as one goes on would keep it out of reach.
 */
export function AppShell({ children, renderNavigation, aiPanel }: AppShellProps) {
  const mode = shellLayoutMode(useWindowDimensions().width);
  const { top } = useSafeAreaInsets();
  const onPhone = mode === 'bottom';
  return (
    <View style={styles.frame}>
      <View style={[styles.statusBar, { height: top }]} />
      <View style={[styles.body, onPhone ? styles.upwards : styles.sideBySide]}>
        {renderNavigation?.(mode)}
        <AboveKeyboard lowered={top} style={[styles.content, !onPhone && styles.wideContent]}>
          {children}
        </AboveKeyboard>
        {mode === 'sidebar' && aiPanel && <View style={styles.aiPanel}>{aiPanel}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  statusBar: { backgroundColor: colors.surface },
  body: { flex: 1, minHeight: 0 },
  upwards: { flexDirection: 'column-reverse' },
  sideBySide: { flexDirection: 'row' },
  content: { flex: 1, minWidth: 0, minHeight: 0, overflow: 'hidden', backgroundColor: colors.background },
  wideContent: { maxWidth: layout.maxContent, marginHorizontal: 'auto' },
  aiPanel: {
    width: layout.aiPanel,
    padding: spacing.xl,
    borderLeftWidth: 1,
    borderLeftColor: colors.border,
    backgroundColor: colors.surface,
  },
});
