/*
 * Lets a time be set with an hour wheel and a minute wheel. The state holds positions in the
 * option arrays rather than texts; they start from `time`, follow the wheels, and become a text
 * again only when the time is applied. Closing passes nothing on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hourArray, minuteArray } from '@/core/constants/inputs';
import { Text } from '@/ui/controls/Text';
import { Wheel } from '@/ui/controls/Wheel';
import { DialogBox } from '@/ui/dialog/DialogBox';

/** Old drafts hold hours of one digit. */
const placeOf = (options: readonly string[], part = '') => Math.max(0, options.indexOf(part.padStart(2, '0')));

interface TimeDialogProps {
  title: string;
  /** Written 09:30; empty while none is chosen. */
  time: string;
  /**
   * Applying doesn't call `onClose`, so whoever opens the dialog has to close it here as well.
   */
  onApply: (time: string) => void;
  onClose: () => void;
}

/** Two wheels for a time of the day. */
export function TimeDialog({ title, time, onApply, onClose }: TimeDialogProps) {
  // An empty time gives one empty part and no second; `placeOf` pads both to 00. A part that a
  // wheel doesn't offer starts at its first entry.
  const parts = time.split(':');
  const [hour, setHour] = useState(placeOf(hourArray, parts[0]));
  const [minute, setMinute] = useState(placeOf(minuteArray, parts[1]));
  return (
    <DialogBox
      inRow
      title={title}
      buttons={[
        { text: '취소', look: 'outlined', onPress: onClose },
        { text: '시간 적용', look: 'filled', onPress: () => onApply(`${hourArray[hour]}:${minuteArray[minute]}`) },
      ]}
      onClose={onClose}
    >
      <View style={styles.wheels}>
        <Wheel label="시" options={hourArray} chosen={hour} onChoose={setHour} />
        <Text style={styles.colon}>:</Text>
        <Wheel label="분" options={minuteArray} chosen={minute} onChoose={setMinute} />
      </View>
    </DialogBox>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  colon: { fontSize: 22, lineHeight: 30, fontWeight: '700' },
});
