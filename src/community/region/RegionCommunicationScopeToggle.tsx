/*
 * Offers the choice between the member's own area and the whole country as two tabs. It holds no
 * state: the caller says which tab is shown and learns of presses through onShow.
 */
import { StyleSheet } from 'react-native';
import { TabRow } from '@/ui/controls/TabRow';
import { MARKETPLACE_LAYOUT } from '@/ui/theme/marketplaceLayout';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export type FeedScope = 'local' | 'nationwide';

interface RegionCommunicationScopeToggleProps {
  /** Null while a region is shown that is neither. */
  shown: FeedScope | null;
  /**
   * Called with the scope of the tab, not with its label.
   */
  onShow: (scope: FeedScope) => void;
}

/**
 * The constant assertion keeps the keys as the two scope literals; otherwise they would widen to
 * plain strings.
 */
const TABS = [
  ['local', '우리동네'],
  ['nationwide', '전국'],
] as const;

export const RegionCommunicationScopeToggle = (props: RegionCommunicationScopeToggleProps) => (
  <TabRow {...props} tabs={TABS} look={styles} />
);

const { colors } = QUILLORA_TOKENS;
const { CHIP_HEIGHT, CHIP_RADIUS, CHIP_GAP } = MARKETPLACE_LAYOUT;

/**
 * The names row, tab, chosen, text and chosenText are handed to TabRow as its look, so they can't
 * be renamed here alone.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: CHIP_GAP },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: CHIP_HEIGHT,
    borderWidth: 2,
    borderColor: colors.border,
    borderRadius: CHIP_RADIUS,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  text: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.accent },
});
