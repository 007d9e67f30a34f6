import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomState } from '@/core/atoms/hooks';
import { isPassPasswordState, isSetScreenLockState } from '@/core/atoms/settings';
import { writeAtom } from '@/core/atoms/store';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { MoreListWithSwitch, MoreListWithText } from '@/ui/settings/SettingRows';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { TurnOnInvitation } from './TurnOnInvitation';

export default function LockSettingScreen() {
  const navigation = useNavigation();
  const [isSet, setIsSet] = useAtomState(isSetScreenLockState);
  // Somebody who finds the phone unlocked mustn't change the lock: Home's own one covers this screen until the PIN is
  // typed.
  useLayoutEffect(() => writeAtom(isPassPasswordState, false), []);
  const choosePin = () => navigation.push('PasswordSetting');

  return (
    <View style={styles.page}>
      <TopView title="화면 잠금 설정" />
      {isSet ? (
        <View style={listColumn}>
          <MoreListWithSwitch leftText="화면 잠금" value changeValue={() => setIsSet(false)} />
          <MoreListWithText leftText="비밀번호 변경" onPressChild={choosePin} />
        </View>
      ) : (
        <TurnOnInvitation
          icon="lock-outline"
          title="화면 잠금을 설정하시겠어요?"
          text="암호 입력을 통해 퀼로라 앱을 실행할 수 있습니다."
          button="네"
          onPress={choosePin}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
