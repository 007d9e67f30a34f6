import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { MARKETPLACE_LAYOUT } from '@/ui/theme/marketplaceLayout';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export type FeedScope = 'local' | 'nationwide';

interface RegionCommunicationScopeToggleProps {
  /** Null while a region is shown that is neither. */
  shown: FeedScope | null;
  onShow: (scope: FeedScope) => void;
}

export const RegionCommunicationScopeToggle = ({ shown, onShow }: RegionCommunicationScopeToggleProps) => (
  <View role="tablist" style={styles.row}>
    <Choice text="우리동네" isChosen={shown === 'local'} onPress={() => onShow('local')} />
    <Choice text="전국" isChosen={shown === 'nationwide'} onPress={() => onShow('nationwide')} />
  </View>
);

interface ChoiceProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

const Choice = ({ text, isChosen, onPress }: ChoiceProps) => (
  <HighlightPressable
    accessibilityRole="tab"
    aria-selected={isChosen}
    opacity={0.6}
    style={[styles.choice, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]}>{text}</Text>
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;
const { CHIP_HEIGHT, CHIP_RADIUS, CHIP_GAP } = MARKETPLACE_LAYOUT;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: CHIP_GAP },
  choice: {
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
