import { StyleSheet, View } from 'react-native';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip } from '@/ui/workspaceKit/cards';
import type { BenefitKind } from './BenefitType';
import { type BenefitCampaignRow, rewardPoints } from './benefitCampaign';

interface BenefitCardProps {
  campaign: BenefitCampaignRow;
  kind: BenefitKind;
  onPress: () => void;
}

export function BenefitCard({ campaign, kind, onPress }: BenefitCardProps) {
  const { name, iconurl, rewarddesc, joindesc, participantCount } = campaign;
  // Campaigns pay more or less than the banner's 40: nobody is promised what they don't get.
  const earned = `참여 보상 +${wonText(rewardPoints(campaign))}`;
  const [badge, reward] = kind === 'sale' ? ['구매 혜택', '추가 혜택'] : [earned, earned];
  return (
    <HighlightPressable opacity={0.8} style={styles.card} onPress={onPress}>
      <View style={styles.top}>
        <Picture source={iconurl} cachePolicy="memory-disk" contentFit="cover" style={styles.icon} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {rewarddesc || joindesc}
          </Text>
          <StatusChip label={badge} tone="brand" />
        </View>
      </View>
      <View style={styles.foot}>
        <Text style={styles.text}>
          {participantCount !== undefined && `현재 ${thousandsSeparator(participantCount)}명 참여`}
        </Text>
        <View style={styles.end}>
          <Text style={styles.reward}>{reward}</Text>
          <Text style={styles.more}>자세히 보기</Text>
        </View>
      </View>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  top: { flexDirection: 'row', gap: spacing.md },
  icon: { width: 72, height: 72, borderRadius: 18, backgroundColor: colors.disabledSurface },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  name: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: spacing.sm },
  end: { alignItems: 'flex-end', marginLeft: 'auto' },
  reward: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.accent },
  more: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
});
