import { useState } from 'react';
import { View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { callServer } from '@/core/http/callServer';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { countUnderReview } from '@/event/managedEvents';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import walletTabStyles from './walletTabStyles';

/** 0 also when they can't be counted: the card leads to the events all the same. */
async function askForCount(): Promise<number> {
  const reply = await callServer('loadMyEventList', { tag: 'all' });
  return reply.is === 'done' ? countUnderReview(reply.said) : 0;
}

/** Leads advertisers to their own events. */
export default function MyEventsQuickEntry() {
  return useAtomValue(isAdvertiserState) === true ? <OwnEvents /> : null;
}

function OwnEvents() {
  const navigation = useNavigation();
  const memberId = useAtomValue(idState);
  const [count, setCount] = useState(0);
  const loader = useLoader(setCount);
  useAskOnReturn(String(memberId), () => void loader.load('', askForCount));
  return (
    <HighlightPressable
      accessibilityLabel="광고주 내 이벤트 보기"
      opacity={0.8}
      style={[walletTabStyles.card, walletTabStyles.pressCard]}
      onPress={() => navigation.navigate('MyRewardMarketList')}
    >
      <View style={walletTabStyles.rowText}>
        <Text style={walletTabStyles.pressTitle}>광고주 내 이벤트</Text>
        <Text style={walletTabStyles.pressNote}>심사 상태와 수정 요청을 한곳에서 확인하세요.</Text>
      </View>
      {count > 0 ? (
        <Text style={walletTabStyles.badge}>{`심사 ${count}`}</Text>
      ) : (
        <Text style={walletTabStyles.arrow}>›</Text>
      )}
    </HighlightPressable>
  );
}
