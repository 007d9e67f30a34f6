import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RegionMode } from '@/core/records/place';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { REGION_MODE_NATIONWIDE, REGION_MODE_TOWN } from '../regionMode';

const TOWN = [REGION_MODE_TOWN, 'RM_ADVERTISERAGENT_70FC92EF'] as const;
const NATIONWIDE = [REGION_MODE_NATIONWIDE, 'RM_ADVERTISERAGENT_ED78BFD9'] as const;

interface RegionModeSwitchProps {
  mode: RegionMode;
  onChoose: (mode: RegionMode) => void;
  style?: StyleProp<ViewStyle>;
  beginsWith?: RegionMode;
}

/** One's own neighbourhood or the whole country. */
export const RegionModeSwitch = ({ mode, onChoose, style, beginsWith = REGION_MODE_TOWN }: RegionModeSwitchProps) => (
  <View accessibilityRole="tablist" style={[regionSwitch.frame, style]}>
    {(beginsWith === REGION_MODE_TOWN ? [TOWN, NATIONWIDE] : [NATIONWIDE, TOWN]).map(([choice, label]) => {
      const isActive = choice === mode;
      return (
        <HighlightPressable
          key={choice}
          accessibilityRole="tab"
          aria-selected={isActive}
          opacity={0.7}
          style={[regionSwitch.choice, isActive && regionSwitch.active]}
          onPress={() => !isActive && onChoose(choice)}
        >
          <Text style={[regionSwitch.text, isActive && regionSwitch.activeText]}>{t(label)}</Text>
        </HighlightPressable>
      );
    })}
  </View>
);

const { colors } = QUILLORA_TOKENS;

export const regionSwitch = StyleSheet.create({
  frame: { flexDirection: 'row', padding: 4, borderRadius: 16, backgroundColor: '#E9EBF2' },
  choice: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  active: { backgroundColor: colors.accent },
  text: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  activeText: { color: '#fff' },
});
