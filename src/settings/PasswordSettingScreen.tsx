/*
 * Takes a new PIN in two entries and arms the screen lock once they agree. Both entries live in
 * one state value that the key presses update through typeDigit and deleteDigit; which entry is
 * shown, and under which prompt, is worked out from it at every render.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PinPad } from '@/ui/controls/PinPad';
import { isWholePin } from '@/ui/controls/pinEntry';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { armLock } from './armLock';
import { deleteDigit, isAgreed, NO_PIN, typeDigit } from './newPin';

export default function PasswordSettingScreen() {
  const navigation = useNavigation();
  const [pin, setPin] = useState(NO_PIN);
  const isRepeating = isWholePin(pin.first);
  const isDone = isAgreed(pin);

  useEffect(() => {
    if (!isDone) return;
    // Only a true answer leaves the page. On false the state goes back to NO_PIN, so both entries
    // have to be typed anew.
    void armLock(pin.first).then((isArmed) => (isArmed ? navigation.leave() : setPin(NO_PIN)));
  }, [isDone]);

  return (
    <View style={styles.page}>
      <TopView title="화면 잠금 설정" />
      <PinPad
        prompt={isRepeating ? '비밀번호를 한 번 더 입력하세요.' : '비밀번호를 입력해 주세요.'}
        entry={isRepeating ? pin.second : pin.first}
        error={pin.hasDiffered ? '비밀번호가 일치하지 않습니다.' : ''}
        onDigit={(digit) => setPin((typed) => typeDigit(typed, digit))}
        onDelete={() => setPin(deleteDigit)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
