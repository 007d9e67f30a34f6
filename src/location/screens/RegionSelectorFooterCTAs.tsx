import { StyleSheet, View } from 'react-native';
import type { DiscoveryFilter } from '@/core/atoms/browsing';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

type Intent = NonNullable<DiscoveryFilter['intent']>;

const CHOICES: [Intent, string][] = [
  ['events', '이벤트 보기'],
  ['shops', '상점 보기'],
  ['news', '소식 보기'],
];

interface RegionFooterChipsProps {
  dongLabel: string;
  disabled: boolean;
  onView: (intent: Intent) => void;
}

/** Leads into the chosen town by what the member wants to see there. */
export const RegionSelectorFooterCTAs = ({ dongLabel, disabled, onView }: RegionFooterChipsProps) => (
  <View style={[styles.row, disabled && styles.disabled]}>
    {CHOICES.map(([intent, text]) => {
      const isFirst = intent === 'events';
      return (
        <HighlightPressable
          key={intent}
          disabled={disabled}
          opacity={0.6}
          style={[styles.chip, isFirst && styles.first]}
          onPress={() => onView(intent)}
        >
          <Text style={[styles.text, isFirst && styles.firstText]}>{`${dongLabel || '이 동네'} ${text}`}</Text>
        </HighlightPressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  disabled: { opacity: 0.5 },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#FFD6EA',
    borderRadius: 18,
    backgroundColor: '#FFF0F7',
  },
  first: { borderColor: '#FF3AA5', backgroundColor: '#FF3AA5' },
  text: { fontSize: 12, lineHeight: 17, fontWeight: '700', color: '#EC168C' },
  firstText: { color: '#fff' },
});
