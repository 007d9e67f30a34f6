/*
 * Lets the advertiser settle a town event's distance in two moves: a press on a distance proposes
 * it, and the button below confirms it. The component keeps no state of its own. Both presses pass
 * a new range to onChange, and what is drawn is read back from the range prop, so the parent has
 * to store what it receives for a press to show. The wording follows the form's newsTeller: a
 * neighbour's news is centred on the neighbourhood, everything else on the shop.
 */
import { StyleSheet, View } from 'react-native';
import type { ChosenRow } from '@/eventForm/formFields';
import { isRadiusDecided, radiusOf, TOWN_RADIUS_OPTIONS_KM, withRadius } from '@/eventForm/reach/exposureRange';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import { useForm } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

interface TownRadiusProps {
  range: ChosenRow;
  onChange: (range: ChosenRow) => void;
}

/** Asks how far around the shop its event is shown; the advertiser decides on it in so many words. */
export function TownRadius({ range, onChange }: TownRadiusProps) {
  // Null while no distance counts as chosen. No radio is then checked and the button is disabled,
  // so radiusConfirmed can't be set here without a distance.
  const radius = radiusOf(range);
  // Kept apart from radius because a chosen distance still waits for its confirmation. Pressing
  // 3km on a bare town range leaves this false; the button then copies the range and adds
  // radiusConfirmed: true, after which its label reads 반경 3km.
  const isDecided = isRadiusDecided(range);
  const isOfNeighbour = useForm().newsTeller === 'neighbour';
  return (
    <View style={styles.panel}>
      <Text style={pageStyles.optionTitle}>우리 동네 홍보 거리</Text>
      <Text style={pageStyles.optionText}>
        {isOfNeighbour ? '동네를 중심으로 이웃에게' : '매장을 중심으로 고객에게'} 보여줄 범위를 선택해 주세요.
      </Text>
      <View accessibilityRole="radiogroup" accessibilityLabel="우리 동네 홍보 거리" style={styles.distances}>
        {TOWN_RADIUS_OPTIONS_KM.map((km) => {
          const isChosen = km === radius;
          return (
            <HighlightPressable
              key={km}
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[pageStyles.shortOption, isChosen && pageStyles.optionChosen]}
              opacity={0.7}
              onPress={() => onChange(withRadius(range, km))}
            >
              <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{`${km}km`}</Text>
            </HighlightPressable>
          );
        })}
      </View>
      <HighlightPressable
        style={[sheetStyles.button, radius === null && sheetStyles.buttonInactive]}
        opacity={0.8}
        disabled={radius === null}
        onPress={() => onChange({ ...range, radiusConfirmed: true })}
      >
        <Text style={[sheetStyles.buttonText, radius === null && sheetStyles.buttonTextInactive]}>
          {isDecided ? `선택 완료 · 반경 ${radius}km` : '이 거리로 결정'}
        </Text>
      </HighlightPressable>
      <Text role="status" aria-live="polite" style={[pageStyles.hint, styles.status]}>
        {isDecided
          ? `${isOfNeighbour ? '동네' : '매장'} 주변 ${radius}km 안의 ${isOfNeighbour ? '이웃' : '고객'}에게 ${isOfNeighbour ? '알리도록' : '홍보하도록'} 결정했어요.`
          : '거리를 결정하면 다음 단계 버튼이 활성화됩니다.'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: EVENT_ADD_UI.screenBg },
  distances: { flexDirection: 'row', gap: 8, marginVertical: 12 },
  status: { textAlign: 'center' },
});
