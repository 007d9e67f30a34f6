/*
 * Draws two tabs for the town and nationwide modes. The parent holds the mode and changes it in
 * onChoose, which isn't called for the tab already shown.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { RegionMode } from '@/core/records/place';
import { TabRow } from '@/ui/controls/TabRow';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { REGION_MODE_NATIONWIDE, REGION_MODE_TOWN } from '../regionMode';

interface RegionModeSwitchProps {
  mode: RegionMode;
  onChoose: (mode: RegionMode) => void;
  /**
   * Joined after the row's own style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Sets which tab stands first, not which one is chosen.
   */
  beginsWith?: RegionMode;
}

/** One's own neighbourhood or the whole country. */
export function RegionModeSwitch({ mode, onChoose, style, beginsWith = REGION_MODE_TOWN }: RegionModeSwitchProps) {
  // Built during render, so the labels are looked up then and not once when the module loads.
  const town = [REGION_MODE_TOWN, t('RM_ADVERTISERAGENT_70FC92EF')] as const;
  const nationwide = [REGION_MODE_NATIONWIDE, t('RM_ADVERTISERAGENT_ED78BFD9')] as const;
  return (
    <TabRow
      tabs={beginsWith === REGION_MODE_TOWN ? [town, nationwide] : [nationwide, town]}
      shown={mode}
      look={{ ...regionSwitch, row: [regionSwitch.row, style] }}
      onShow={(next) => next !== mode && onChoose(next)}
    />
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * Exported because the region screen builds a single fixed tab from the same styles.
 */
export const regionSwitch = StyleSheet.create({
  row: { flexDirection: 'row', padding: 4, borderRadius: 16, backgroundColor: '#E9EBF2' },
  tab: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  chosen: { backgroundColor: colors.accent },
  text: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  chosenText: { color: '#fff' },
});
