import { StyleSheet, View } from 'react-native';
import { REWARD_HARDLOCK } from '@/event/candidates/rewardLock';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';

export const HubNotice = () => (
  <Text style={styles.notice}>
    {'정보를 확인하고 참여하면 보상을 받을 수 있습니다.\n일부 공공 정보는 정책에 따라 지급 방식이 다를 수 있습니다.'}
    {REWARD_HARDLOCK && '\n선거정보에는 보상이 없습니다.'}
  </Text>
);

/** What the server says of an entry that pays nothing. */
const UNPAID = '보상 없음';

/** Of what kind an entry is, and how it is rewarded. */
export function HubBadges({ typeBadge, rewardPolicy }: { typeBadge: string; rewardPolicy: string }) {
  if (!typeBadge && !rewardPolicy) return null;
  return (
    <View style={styles.badges}>
      {typeBadge !== '' && <StatusChip label={typeBadge} />}
      {rewardPolicy !== '' && <StatusChip label={rewardPolicy} tone={rewardPolicy === UNPAID ? 'neutral' : 'brand'} />}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  notice: { fontSize: 14, lineHeight: 22, color: colors.secondary },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
});
