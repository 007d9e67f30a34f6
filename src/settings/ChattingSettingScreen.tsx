import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MoreListWithText } from '@/ui/settings/SettingRows';

export default function ChattingSettingScreen() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: '#FFFFFF' }}>
      <MoreListWithText leftText="최신 대화 백업 일자" rightText="없음" isButton={false} />
      <MoreListWithText leftText="대화 백업" isButton={false} />
    </View>
  );
}
