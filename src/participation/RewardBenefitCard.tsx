import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { buildRewardBenefitCardCopy, type RewardConfig } from '@/event/rewardConfig';
import { formatDistanceMeters } from '@/location/coordinate';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { resolveRewardStatusUi } from './rewardStatus';
import type { VisitReward } from './useVisitReward';

interface RewardBenefitCardProps extends VisitReward {
  rewardConfig: RewardConfig;
  showParticipateButton: boolean;
}

/** What an event pays for a visit, where the member stands, and the next step. */
export function RewardBenefitCard({ rewardConfig, showParticipateButton, ...visit }: RewardBenefitCardProps) {
  const { status, gpsVerifyEnabled, verifyLoading, isWaiting, lastVerifyDistanceM } = visit;
  const copy = buildRewardBenefitCardCopy(rewardConfig);
  const ui = resolveRewardStatusUi(status, rewardConfig.reward_point, gpsVerifyEnabled);
  const verifyLabel = isWaiting ? '지금 다시 보내기' : '방문 인증하기';
  return (
    <View style={styles.card}>
      <Text style={styles.gift}>🎁</Text>
      <Text style={styles.title}>{copy.title}</Text>
      <Text style={styles.points}>{copy.pointLabel}</Text>
      <Text style={styles.description}>{copy.description}</Text>
      {isWaiting ? (
        <Text style={styles.status}>{'매장에 계신 것을 확인했어요.\n접수되는 대로 포인트가 적립돼요.'}</Text>
      ) : (
        ui.statusLine !== '' && <Text style={styles.status}>{ui.statusLine}</Text>
      )}
      {lastVerifyDistanceM !== null && status === 'in_progress' && !isWaiting && (
        <Text style={styles.distance}>현재 매장까지 약 {formatDistanceMeters(lastVerifyDistanceM)}</Text>
      )}
      {showParticipateButton && ui.showParticipateButton && (
        <CardButton onPress={visit.onParticipate}>
          <Text style={styles.buttonText}>{ui.buttonLabel}</Text>
        </CardButton>
      )}
      {ui.showVerifyButton && (
        <CardButton
          onPress={visit.onVerifyVisit}
          disabled={verifyLoading}
          accessibilityLabel={verifyLoading ? '인증 확인 중…' : verifyLabel}
        >
          {verifyLoading ? <ActivityIndicator color="#fff" /> : <Text style={styles.buttonText}>{verifyLabel}</Text>}
        </CardButton>
      )}
      {!ui.showParticipateButton && !ui.showVerifyButton && (
        <View style={[styles.button, styles.inert]}>
          <Text style={[styles.buttonText, styles.inertText]}>{ui.buttonLabel}</Text>
        </View>
      )}
      {status === 'verified' && (
        <View style={styles.pending}>
          <Text style={styles.pendingText}>포인트 지급 대기</Text>
        </View>
      )}
    </View>
  );
}

interface CardButtonProps {
  onPress: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  children: ReactNode;
}

const CardButton = (props: CardButtonProps) => <HighlightPressable style={styles.button} opacity={0.88} {...props} />;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 20,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: color.boxBorderColor,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  gift: { fontSize: 32, lineHeight: 42 },
  title: { marginTop: 4, fontSize: 15, fontWeight: '700', color: color.defaultTextColor },
  points: { marginTop: 2, fontSize: 32, lineHeight: 42, fontWeight: '900', color: color.coloredTextColor },
  description: { marginTop: 4, fontSize: 14, lineHeight: 21, textAlign: 'center', color: color.subTextColor },
  status: { marginTop: 12, fontSize: 14, fontWeight: '700', textAlign: 'center', color: color.coloredTextColor },
  distance: { marginTop: 4, fontSize: 13, color: color.subTextColor },
  button: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 50,
    marginTop: 16,
    borderRadius: 14,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  buttonText: { fontSize: 16, fontWeight: '700', color: '#fff' },
  inert: { backgroundColor: '#E3E6EB' },
  inertText: { color: QUILLORA_TOKENS.colors.secondary },
  pending: {
    marginTop: 10,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#FFD699',
    backgroundColor: '#FFF4E5',
  },
  pendingText: { fontSize: 13, fontWeight: '700', color: '#9A6700' },
});
