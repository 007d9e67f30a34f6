/*
 * Shows one chip for each kind of material a photo can be read as, and reports the pressed one.
 * The current kind comes from the parent, so a chip lights up only once the parent passes the new
 * assetType back.
 */
import { StyleSheet, View } from 'react-native';
import type { AssetType } from '@/menu/parseSalesAsset';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { EVENT_ADD_UI } from '../styles/palette';

/**
 * The order here is the order on screen. The first of each pair is the value reported, the second
 * what the owner reads.
 */
const ASSET_TYPES: [AssetType, string][] = [
  ['menu', '메뉴판'],
  ['incentive_package', '인센티브 패키지'],
  ['promotion', '홍보 이미지'],
];

interface AssetTypeChipsProps {
  /** What the photos are read as. */
  assetType: AssetType;
  /**
   * Disables all chips, so no other reading can be asked for from here meanwhile.
   */
  isReading: boolean;
  /**
   * Is also called for the chip already current, which lets the owner ask for the same reading
   * again.
   */
  onReadAs: (assetType: AssetType) => void;
}

/** Where an owner says what their photos show, to have them read as that. */
export const AssetTypeChips = ({ assetType, isReading, onReadAs }: AssetTypeChipsProps) => (
  <View style={styles.chips}>
    {ASSET_TYPES.map(([type, label]) => (
      <HighlightPressable
        key={type}
        aria-selected={type === assetType}
        disabled={isReading}
        opacity={0.7}
        style={[styles.chip, type === assetType && styles.current, isReading && styles.off]}
        onPress={() => onReadAs(type)}
      >
        <Text style={[styles.text, type === assetType && styles.currentText]}>{label}</Text>
      </HighlightPressable>
    ))}
  </View>
);

/**
 * Later styles win in the chip's array, so current replaces only the border colour and off dims
 * whatever the chip looks like.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#AAAAAA',
    borderRadius: 22,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  current: { borderColor: '#E90070' },
  off: { opacity: 0.5 },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.text },
  currentText: { color: EVENT_ADD_UI.primaryText },
});
