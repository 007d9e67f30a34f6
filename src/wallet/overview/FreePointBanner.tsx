import { View } from 'react-native';
import { contents } from '@/core/constants/tabs';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import walletTabStyles from './walletTabStyles';

/** The way to where points are earned. */
export default function FreePointBanner() {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      accessibilityLabel="보상마켓 이벤트 보기"
      opacity={0.8}
      style={[walletTabStyles.card, walletTabStyles.pressCard, walletTabStyles.banner]}
      onPress={() => navigation.navigate('Home', { initialTab: contents.rewardMarket })}
    >
      <View style={walletTabStyles.rowText}>
        <Text style={walletTabStyles.eyebrow}>보상마켓</Text>
        <Text style={walletTabStyles.pressTitle}>이벤트 참여로 포인트를 적립하세요</Text>
        <Text style={walletTabStyles.pressNote}>참여 가능한 혜택을 바로 확인합니다.</Text>
      </View>
      <Text style={walletTabStyles.arrow}>→</Text>
    </HighlightPressable>
  );
}
