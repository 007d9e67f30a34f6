import { StyleSheet, View } from 'react-native';
import { useAtomState } from '@/core/atoms/hooks';
import { isSetGlobalNoticeState } from '@/core/atoms/settings';
import { setGlobalNoticationSocketEmit } from '@/core/socket/emit';
import { MoreListWithSwitch } from '@/ui/settings/SettingRows';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { TurnOnInvitation } from './TurnOnInvitation';

export default function NoticeSettingScreen() {
  const [isOn, setIsOn] = useAtomState(isSetGlobalNoticeState);
  const change = (wanted: boolean) => {
    setGlobalNoticationSocketEmit(Number(wanted));
    setIsOn(wanted);
  };
  return (
    <View style={styles.page}>
      <TopView title="알림 설정" />
      {isOn ? (
        <View style={listColumn}>
          <MoreListWithSwitch leftText="알림" value changeValue={() => change(false)} />
        </View>
      ) : (
        <TurnOnInvitation
          icon="notifications-off"
          title="앗, 알림이 꺼져있네요."
          text="알림을 켜서 새로운 소식을 받아보세요."
          button="기기 알람 켜기"
          onPress={() => change(true)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
