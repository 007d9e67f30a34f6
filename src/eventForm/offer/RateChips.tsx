import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { applyDiscountRate } from './discount';

const LABELS: Partial<Record<number, string>> = { 0: '할인 없음', 100: '무료 100%' };

/** The usual rates, at a press. */
export const RateChips = ({ rate, usual }: { rate: string; usual: readonly number[] }) => (
  <View style={styles.chips}>
    {usual.map((percent) => {
      const isChosen = rate !== '' && Number(rate) === percent;
      return (
        <HighlightPressable
          key={percent}
          accessibilityLabel={percent ? `할인율 ${percent}퍼센트 선택` : LABELS[0]}
          aria-selected={isChosen}
          style={[styles.chip, isChosen && pageStyles.optionChosen]}
          opacity={0.7}
          onPress={() => applyDiscountRate(String(percent))}
        >
          <Text style={[styles.text, isChosen && pageStyles.optionTitleChosen]}>
            {LABELS[percent] ?? `${percent}%`}
          </Text>
        </HighlightPressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
  },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.text },
});
