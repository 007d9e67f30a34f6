import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export type BenefitKind = 'participation' | 'sale';

const LABELS: Record<BenefitKind, string> = {
  participation: '참여 보상',
  sale: '관심 매장에서 바로 주문하고 추가 혜택 받기',
};

interface BenefitTypeProps {
  selectedType: BenefitKind;
  setSelectedType: (kind: BenefitKind) => void;
}

export function BenefitType({ selectedType, setSelectedType }: BenefitTypeProps) {
  const isNarrow = useWindowDimensions().width <= QUILLORA_TOKENS.layout.mobileMax;
  return (
    <View role="tablist" style={!isNarrow && styles.row}>
      {(Object.keys(LABELS) as BenefitKind[]).map((kind) => {
        const isSelected = kind === selectedType;
        return (
          <HighlightPressable
            key={kind}
            accessibilityRole="tab"
            aria-selected={isSelected}
            opacity={0.7}
            style={[styles.kind, !isNarrow && styles.half, isSelected && styles.selected]}
            onPress={() => setSelectedType(kind)}
          >
            <Text style={[styles.label, isSelected && styles.selectedLabel]}>{LABELS[kind]}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  kind: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: colors.border,
  },
  half: { flex: 1 },
  selected: { borderBottomColor: colors.accent },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: colors.secondary },
  selectedLabel: { fontWeight: '800', color: colors.accent },
});
