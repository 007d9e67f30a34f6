import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  ADVERTISER_COST_PER_PARTICIPANT,
  AGENCY_COMMISSION_PERCENT,
  POINT_PER_PARTICIPANT,
} from '@/core/constants/adPackages';
import { Text } from '@/ui/controls/Text';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FullScreenPicture } from './FullScreenPicture';

const SHOWN_MS = 200;

const MEMBERS_PERCENT = (100 * POINT_PER_PARTICIPANT) / ADVERTISER_COST_PER_PARTICIPANT;

/** Who gets how many per cent of the advertising money; the height is a part of the band. */
const SHARES = [
  { name: '사용자', share: MEMBERS_PERCENT, height: '85%' },
  { name: '대행자', share: AGENCY_COMMISSION_PERCENT, height: '55%' },
  { name: '플랫폼', share: 100 - MEMBERS_PERCENT - AGENCY_COMMISSION_PERCENT, height: '85%' },
] as const;

export default function EventQuizResultScreen({ route }: ScreenProps<'EventQuizResult'>) {
  const navigation = useNavigation();
  const openReward = () => navigation.replace('EventRewardPopup', { rmId: route.params?.rmId });
  const goOn = useEffectEvent(openReward);
  useEffect(() => {
    const timer = setTimeout(goOn, SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FullScreenPicture picture="ready" title="정답이에요!" text="광고비는 이렇게 나눠요." onPress={openReward}>
      <View style={styles.band}>
        {SHARES.map(({ name, share, height }) => (
          <View key={name} style={[styles.bar, { height }]}>
            <Text style={styles.share}>{share}%</Text>
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    </FullScreenPicture>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: '10%',
    right: '10%',
    bottom: '18%',
    height: '22%',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  bar: {
    width: '28%',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.accent,
  },
  share: { fontSize: 20, fontWeight: '900', color: '#FFFFFF' },
  name: { fontSize: 14, fontWeight: '600', color: '#FFFFFF' },
});
