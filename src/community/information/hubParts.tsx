import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';

export const HubNotice = () => (
  <Text style={styles.notice}>
    {'정보를 확인하고 참여하면 보상을 받을 수 있습니다.\n일부 공공 정보는 정책에 따라 지급 방식이 다를 수 있습니다.'}
  </Text>
);

export function HubBack() {
  const navigation = useNavigation();
  return (
    <HighlightPressable opacity={0.6} style={styles.back} onPress={navigation.leave}>
      <Text style={styles.backText}>← 뒤로</Text>
    </HighlightPressable>
  );
}

/** Of what kind an entry is, and how it is rewarded. */
export function HubBadges({ typeBadge, rewardPolicy }: { typeBadge: string; rewardPolicy: string }) {
  if (!typeBadge && !rewardPolicy) return null;
  return (
    <View style={styles.badges}>
      {typeBadge !== '' && <StatusChip label={typeBadge} />}
      {rewardPolicy !== '' && <StatusChip label={rewardPolicy} tone="brand" />}
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  notice: { fontSize: 14, lineHeight: 22, color: colors.secondary },
  back: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start', paddingRight: spacing.md },
  backText: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
});
