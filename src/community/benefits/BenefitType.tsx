import { StyleSheet, useWindowDimensions } from 'react-native';
import { TabRow } from '@/ui/controls/TabRow';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export type BenefitKind = 'participation' | 'sale';

const TABS = [
  ['participation', '참여 보상'],
  ['sale', '관심 매장에서 바로 주문하고 추가 혜택 받기'],
] as const;

interface BenefitTypeProps {
  selectedType: BenefitKind;
  setSelectedType: (kind: BenefitKind) => void;
}

export function BenefitType({ selectedType, setSelectedType }: BenefitTypeProps) {
  const isNarrow = useWindowDimensions().width <= QUILLORA_TOKENS.layout.mobileMax;
  const look = isNarrow ? { ...styles, row: undefined } : { ...styles, tab: [styles.tab, styles.half] };
  return <TabRow tabs={TABS} shown={selectedType} look={look} onShow={setSelectedType} />;
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: colors.border,
  },
  half: { flex: 1 },
  chosen: { borderBottomColor: colors.accent },
  text: { fontSize: 15, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.accent },
});
