/*
 * Surrounds the tabs of both bars: a fixed row at the bottom, or a scrolling column at the side
 * for the other layout modes. The row keeps clear of the device's safe area and vanishes while the
 * user types; the column stays.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsTyping } from '@/core/useIsTyping';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { ShellLayoutMode } from '@/ui/workspaceKit/AppShell';
import { marketplaceStyles } from '@/ui/workspaceKit/marketplaceStyles';

const { colors, layout } = QUILLORA_TOKENS;

const TAB_HEIGHT = 56;

export function TabBarFrame({ layoutMode, children }: { layoutMode: ShellLayoutMode; children: ReactNode }) {
  const inset = Math.max(useSafeAreaInsets().bottom, 4);
  // Both hooks run before the early return, since React needs the same hooks in the same order on
  // each render.
  const isTyping = useIsTyping();
  if (layoutMode === 'bottom') {
    // Above a keyboard the tabs would take what room it leaves.
    if (isTyping) return null;
    // The padding lies within the height, so an inset of 34 makes 90 and still leaves 56 for the
    // tabs.
    const height = TAB_HEIGHT + inset;
    return (
      <View
        accessibilityRole="tablist"
        accessibilityLabel="주 메뉴"
        style={[marketplaceStyles.bottomView, { height, minHeight: height, paddingBottom: inset }]}
      >
        {children}
      </View>
    );
  }
  // A low window has no room for all tabs.
  return (
    <ScrollView
      accessibilityRole="tablist"
      accessibilityLabel="주 메뉴"
      showsVerticalScrollIndicator={false}
      style={[styles.side, { width: layout[layoutMode] }]}
      contentContainerStyle={[styles.sideTabs, { paddingHorizontal: layoutMode === 'rail' ? 8 : 12 }]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  side: {
    flexGrow: 0,
    flexShrink: 0,
    height: '100%',
    borderRightWidth: 1,
    borderRightColor: colors.border,
    backgroundColor: '#fff',
  },
  sideTabs: { gap: 8, paddingVertical: 18 },
});
