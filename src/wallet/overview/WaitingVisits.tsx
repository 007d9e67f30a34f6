import { View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { waitingVisitsState } from '@/core/atoms/member';
import { Text } from '@/ui/controls/Text';
import walletTabStyles from './walletTabStyles';

/** Points that no ledger knows yet: the member was at the shop, and the server hasn't paid it. */
export default function WaitingVisits() {
  const { length } = useAtomValue(waitingVisitsState);
  if (length === 0) return null;
  return (
    <View style={[walletTabStyles.card, walletTabStyles.pressCard]}>
      <View>
        <Text style={walletTabStyles.pressTitle}>{`포인트를 기다리는 방문 인증 ${length}건`}</Text>
        <Text style={walletTabStyles.pressNote}>지급할 수 있게 되면 자동으로 적립돼요.</Text>
      </View>
    </View>
  );
}
