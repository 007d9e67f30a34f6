/*
 * Offers several inputs for one discount rate, which the parent passes in as a string. The step
 * buttons and the typed entry both hand their result to applyDiscountRate and keep no rate here;
 * the new one is expected back through the prop. Speech runs through a listener that reports its
 * status text and whether it is on, and these replace the hint and change the voice button.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { stepDiscountRate } from '@/eventForm/offer/discountRate';
import { RateChips } from '@/eventForm/offer/RateChips';
import { createDiscountListener, type Listening } from '@/eventForm/offer/spokenDiscount';
import { useRateEntry } from '@/eventForm/offer/useRateEntry';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';

/**
 * The usual rates handed to the chips, as plain percent numbers; 0 is among them, so a discount
 * can also be taken away at a press.
 */
const RATES = [0, 10, 20, 30, 50, 100];

/** Three ways to a rate: in steps, typed or said, and the usual ones at a press. */
export function DiscountControl({ rate }: { rate: string }) {
  const [{ status, isOn }, setListening] = useState<Listening>({ status: '', isOn: false });
  // Made in a state initialiser so that one listener lasts as long as the component; made anew on
  // each render, the button could toggle a different listener from the one that is running.
  const [listener] = useState(() => createDiscountListener(setListening));
  // Returns close as the cleanup, so the listener is closed when the component goes away, also in
  // the middle of a recording.
  useEffect(() => listener.close, [listener]);
  const entry = useRateEntry(rate, applyDiscountRate);
  // Steps from the rate in the prop, not from the text in the entry, by 5 up or down. What lies
  // past either end of the range is left to stepDiscountRate.
  const step = (by: number) => applyDiscountRate(String(stepDiscountRate(rate, by)));
  return (
    <View style={styles.control}>
      <View>
        <Text style={pageStyles.fieldLabel}>할인율</Text>
        <View style={styles.row}>
          <StepButton sign="−" label="할인율 5퍼센트 낮추기" onPress={() => step(-5)} />
          <View style={styles.box}>
            <TextInput
              selectTextOnFocus
              accessibilityLabel="할인율 직접 입력"
              inputMode="decimal"
              placeholder="예) 50"
              style={styles.entry}
              {...entry}
            />
            <Text style={styles.unit}>%</Text>
          </View>
          <StepButton sign="＋" label="할인율 5퍼센트 높이기" onPress={() => step(5)} />
        </View>
        <Text role="status" aria-live="polite" style={pageStyles.hint}>
          {status || '숫자를 입력하거나 − / +로 5%씩 조절하세요.'}
        </Text>
      </View>
      <RateChips rate={rate} usual={RATES} />
      <HighlightPressable
        accessibilityLabel={isOn ? '음성 입력 중지' : '할인율 음성 입력'}
        style={[styles.voice, isOn && pageStyles.optionChosen]}
        opacity={0.7}
        onPress={() => void listener.toggle()}
      >
        <Text style={styles.voiceText}>{isOn ? '■ 녹음 끝내기' : '🎙 음성 입력'}</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * The sign alone would say little to a screen reader, so each button brings a label that tells the
 * direction and the size of the step.
 */
function StepButton({ sign, label, onPress }: { sign: string; label: string; onPress: () => void }) {
  return (
    <HighlightPressable accessibilityLabel={label} style={styles.step} opacity={0.6} onPress={onPress}>
      <Text style={styles.sign}>{sign}</Text>
    </HighlightPressable>
  );
}

/**
 * Shared by the boxes and buttons below. It is spread first in each style, which lets the voice
 * button put its own borderColor over the common one.
 */
const frame = { borderWidth: 1, borderColor: EVENT_ADD_UI.border, borderRadius: 12 };

const styles = StyleSheet.create({
  control: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  step: { ...frame, width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  box: { ...frame, flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  entry: {
    flex: 1,
    // A browser's field would not get narrower than twenty letters.
    minWidth: 0,
    height: 50,
    paddingLeft: 14,
    fontSize: 20,
    fontWeight: '800',
    textAlign: 'center',
    color: EVENT_ADD_UI.text,
  },
  unit: { paddingRight: 14, fontSize: 16, fontWeight: '500', color: EVENT_ADD_UI.muted },
  voice: { ...frame, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderColor: EVENT_ADD_UI.primary },
  voiceText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
