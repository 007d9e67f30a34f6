/*
 * Chooses between two tab bars and draws the newer one. Without `uiRenewal` it hands over to
 * `LegacyTabBar`; otherwise `getV207Tabs` picks the entries for the role and each becomes a `Tab`
 * inside `TabBarFrame`. The layout mode shapes both the frame and the tabs. No state is kept here:
 * the selected key comes in from the parent, and a press reports a key back.
 */
import { StyleSheet } from 'react-native';
import type { TabLabel } from '@/core/constants/tabs';
import type { IconChoice } from '@/platform/glyph';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { ShellLayoutMode } from '@/ui/workspaceKit/AppShell';
import { LegacyTabBar } from './LegacyTabBar';
import { TabBarFrame } from './TabBarFrame';
import { getV207Tabs, type TabConfigEntry } from './tabs';
import { V207_MIN_TOUCH_TARGET, type WorkspaceRole } from './workspace';

interface TabBarProps {
  /** The key of the selected tab. */
  bottomContents: TabLabel;
  /**
   * Gets the tab's key, which can differ from its label: the tab shown as 동네 reports 선거홍보.
   */
  onPressContents: (tab: TabLabel) => void;
  uiRenewal?: boolean;
  layoutMode?: ShellLayoutMode;
  workspaceRole?: WorkspaceRole;
  /**
   * Counts for the role `advertiser` alone, which sees the consumer's tabs without it;
   * `advertiser_preview` needs no confirmation.
   */
  serverConfirmedAdvertiser?: boolean;
  /** Only the older bar has this tab. */
  showInformationHubTab?: boolean;
}

/** The tabs of the home workspace. */
export function BottomView({
  bottomContents,
  onPressContents,
  uiRenewal = false,
  layoutMode = 'bottom',
  workspaceRole = 'consumer',
  serverConfirmedAdvertiser = false,
  showInformationHubTab = false,
}: TabBarProps) {
  if (!uiRenewal) {
    return (
      <LegacyTabBar
        selected={bottomContents}
        onPress={onPressContents}
        layoutMode={layoutMode}
        showInformationHubTab={showInformationHubTab}
      />
    );
  }
  return (
    <TabBarFrame layoutMode={layoutMode}>
      {getV207Tabs(workspaceRole, { serverConfirmedAdvertiser }).map((tab) => (
        <Tab
          key={tab.key}
          tab={tab}
          layoutMode={layoutMode}
          selected={tab.key === bottomContents}
          onPress={() => onPressContents(tab.key)}
        />
      ))}
    </TabBarFrame>
  );
}

interface TabProps {
  tab: TabConfigEntry;
  layoutMode: ShellLayoutMode;
  selected: boolean;
  onPress: () => void;
}

function Tab({ tab, layoutMode, selected, onPress }: TabProps) {
  const color = selected ? colors.accent : colors.secondary;
  const icon = { name: tab.icon, family: tab.iconFamily } as IconChoice;
  const atSide = layoutMode !== 'bottom';
  // Only the bottom bar shortens. A screen reader gets the full label if that contains the shown
  // text, as 내 지갑 contains 지갑; otherwise it gets both, as in "동네, 지역소통", so that the spoken name
  // includes what is seen.
  const shown = (!atSide && tab.shortLabel) || tab.label;
  return (
    <HighlightPressable
      accessibilityRole="tab"
      accessibilityLabel={tab.label.includes(shown) ? tab.label : `${shown}, ${tab.label}`}
      aria-selected={selected}
      opacity={0.72}
      style={[styles[layoutMode], atSide && styles.side, atSide && selected && styles.selected]}
      onPress={onPress}
    >
      <Icon {...icon} size={24} color={color} />
      <Text
        adjustsFontSizeToFit
        // Side by side at the bottom there is room for the longest label at its own size alone.
        maxFontSizeMultiplier={atSide ? 1.15 : 1}
        numberOfLines={layoutMode === 'rail' ? 2 : 1}
        style={[styles.label, labelSizes[layoutMode], { color, fontWeight: selected ? '800' : '600' }]}
      >
        {shown}
      </Text>
    </HighlightPressable>
  );
}

/**
 * The components above read this when they render, after the module has loaded, but `styles` reads
 * it at once, so it must stay before that.
 */
const { colors } = QUILLORA_TOKENS;

/**
 * `bottom`, `rail` and `sidebar` are looked up by layout mode, so these keys must match the modes'
 * names.
 */
const styles = StyleSheet.create({
  bottom: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    // The smallest phones have less than a thumb's width for each of seven tabs.
    minWidth: 0,
    minHeight: V207_MIN_TOUCH_TARGET,
  },
  side: { minHeight: V207_MIN_TOUCH_TARGET, borderRadius: 18 },
  rail: { alignItems: 'center', justifyContent: 'center', gap: 2, paddingVertical: 8, paddingHorizontal: 4 },
  sidebar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14 },
  selected: { backgroundColor: colors.brandSurface },
  label: { flexShrink: 1, textAlign: 'center', letterSpacing: -0.1 },
});

/**
 * Kept apart from `styles`, whose keys of the same names style the pressable and not its text.
 */
const labelSizes = StyleSheet.create({
  bottom: { marginTop: 2, fontSize: 12, lineHeight: 15 },
  rail: { marginTop: 2, fontSize: 12, lineHeight: 14 },
  sidebar: { fontSize: 15, lineHeight: 20 },
});
