import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recoversCompanyEvents } from '@/core/config/abilities';
import { failureReason } from '@/core/http/failureReason';
import { useAnswer } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { isFirmsOwner } from '../company/isFirmsOwner';
import { recoverOwnedEvent, startPromotion } from './recoverOwnedEvent';

const WHAT_IT_DOES =
  '현재 계정의 승인된 QZ 이벤트와 연결 주문판을 먼저 조회합니다. 승인 기록이 없으면 기존 소유 도메인 초안을 별도로 확인하며, 다른 이벤트를 QZ로 대체하지 않습니다.';
const FOUND = '승인된 QZ 소유 주문판 연결을 확인했습니다. 승인 기록 상세에서 검수·수정하세요. 중복 신청하지 않습니다.';

/** What the member reads; the codes are for engineers, who find them in the log. */
const REASONS = {
  ADVERTISER_OWNER_UNVERIFIED: '이 계정의 광고주 등록을 확인하지 못했어요',
  OWNED_EVENT_LIST_INVALID: '이벤트 목록을 확인하지 못했어요',
  QZ_APPROVED_EVENT_AMBIGUOUS: '승인된 이벤트가 여러 개예요. 목록에서 직접 선택해 주세요',
  QZ_EVENT_OWNER_MISMATCH: '다른 계정의 이벤트예요',
  QZ_APPROVED_BOARD_UNVERIFIED: '연결된 주문판을 확인하지 못했어요',
};

function failureText(error: unknown): string {
  console.warn('[QZ_OWNED_RECOVERY]', messageOf(error));
  return `복원 미완료 · ${failureReason(error, REASONS)}. 기존 승인 건과 다른 계정 자료는 변경하지 않았습니다.`;
}

interface QzOwnedEventRecoveryProps {
  /** Whether the member is busy with something that lies over the card. */
  isCovered?: boolean;
}

/** Leads the owner of the computer firm back to its promotion. */
export function QzOwnedEventRecovery({ isCovered = false }: QzOwnedEventRecoveryProps) {
  const navigation = useNavigation();
  const isBusyElsewhere = useRef(isCovered);
  useEffect(() => {
    isBusyElsewhere.current = isCovered;
  }, [isCovered]);
  /** False once the member has gone on to something else while the answer was on its way: nothing is written then. */
  const isWaitedFor = () => navigation.isFocused() && !isBusyElsewhere.current;
  const [status, setStatus] = useState(WHAT_IT_DOES);
  const [recover, isBusy] = useOnceAtATime(async () => {
    try {
      const found = await recoverOwnedEvent();
      if (!isWaitedFor()) return;
      if (!('rmId' in found)) return navigation.navigate(...startPromotion(found));
      setStatus(FOUND);
      navigation.navigate('AdEventPageEdit', found);
    } catch (error) {
      setStatus(failureText(error));
    }
  });
  const [isOwner] = useAnswer(recoversCompanyEvents ? 'owner' : null, isFirmsOwner);
  if (!isOwner) return null;
  return (
    <View style={styles.card}>
      <LineButton
        isAccent
        disabled={isBusy}
        text={isBusy ? '소유 서버 초안 확인 중…' : 'DI zav · 이벤트 3단계 복구'}
        onPress={recover}
      />
      <Text aria-live="polite" style={styles.status}>
        {status}
      </Text>
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.input,
    backgroundColor: colors.brandSurface,
  },
  status: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
