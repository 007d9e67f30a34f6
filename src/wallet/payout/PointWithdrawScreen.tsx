import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { LEAST_PAYOUT, PAYOUT_FEE } from '@/core/constants/payout';
import { thousandsSeparator, wonText } from '@/core/values/money';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { paidOut } from './payoutAmount';
import { useWithdrawal } from './useWithdrawal';
import { WalletField } from './WalletField';
import { WalletForm } from './WalletForm';
import { WithdrawCompleteBottomModal } from './WithdrawCompleteBottomModal';

/** Has points paid out to the member's account. */
export default function PointWithdrawScreen() {
  const navigation = useNavigation();
  const complete = useRef<BottomSheetHandle>(null);
  const withdrawal = useWithdrawal(() => complete.current?.present());
  const { points, amount, won, isAgreed, isUnanswered, problem, missing, isReady } = withdrawal;

  return (
    <>
      <WalletForm
        title={['포인트 이체', '를']}
        buttonText={isUnanswered ? '신청 결과 확인' : '이체 신청'}
        isReady={isReady}
        missing={missing}
        isBusy={withdrawal.isBusy}
        onSubmit={withdrawal.submit}
        onClose={navigation.leave}
      >
        <View style={styles.box}>
          <Line
            label="인출 가능 금액"
            value={`${points >= LEAST_PAYOUT ? thousandsSeparator(points) : 0} P`}
            isAccent
          />
          <Line label="나의 계좌" value={withdrawal.account} />
        </View>
        {isUnanswered && (
          <Text role="alert" style={styles.unanswered}>
            {`앞서 신청한 ${amount}P 인출의 결과를 아직 받지 못했습니다. 여러 번 확인해도 한 번만 인출됩니다.`}
          </Text>
        )}
        <View style={styles.field}>
          <WalletField
            label="인출할 금액"
            placeholder="인출할 금액을 입력해주세요."
            inputMode="numeric"
            readOnly={isUnanswered}
            value={amount}
            onChangeText={withdrawal.changeAmount}
          />
          {problem !== '' && (
            <Text role="alert" style={styles.problem}>
              {problem}
            </Text>
          )}
          <View style={styles.note}>
            <Icon name="info-outline" size={16} color={colors.muted} />
            <Text style={styles.noteText}>
              {`이체 신청 시 ${LEAST_PAYOUT}P(원) 이상 인출이 가능하며,\n1건당 지급 수수료 ${PAYOUT_FEE}원이 공제됩니다.\n(인출할 금액)-${PAYOUT_FEE}원=(이체금액)`}
            </Text>
          </View>
        </View>
        <View style={styles.box}>
          <Line label="인출 금액" value={wonText(won)} isOff={!isReady} />
          <Line label="지급 수수료" value={`-${PAYOUT_FEE}원`} isOff={!isReady} />
          <Line label="이체 금액" value={wonText(paidOut(won))} isOff={!isReady} isAccent />
          {!isUnanswered && (
            <HighlightPressable
              accessibilityRole="checkbox"
              accessibilityLabel="동의"
              aria-checked={isAgreed}
              opacity={0.6}
              style={styles.agreement}
              onPress={() => withdrawal.setIsAgreed(!isAgreed)}
            >
              <Icon
                name={isAgreed ? 'check-circle' : 'radio-button-unchecked'}
                color={isAgreed ? RM_PREMIUM.accent : colors.muted}
              />
              <Text style={[styles.agreementText, !isAgreed && styles.off]}>동의</Text>
            </HighlightPressable>
          )}
        </View>
      </WalletForm>
      <BottomSheet ref={complete} dismissible={false}>
        <WithdrawCompleteBottomModal bottomSheetModalRef={complete} amountToWithdraw={won} />
      </BottomSheet>
    </>
  );
}

interface LineProps {
  label: string;
  value: string;
  isAccent?: boolean;
  isOff?: boolean;
}

function Line({ label, value, isAccent = false, isOff = false }: LineProps) {
  return (
    <View style={styles.line}>
      <Text style={[styles.label, isOff && styles.off]}>{label}</Text>
      <Text style={[styles.value, isAccent && styles.accent, isOff && styles.off]}>{value}</Text>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: { gap: 10, padding: spacing.lg, borderWidth: 1, borderColor: colors.border, borderRadius: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
  label: { fontSize: 15, lineHeight: 23, fontWeight: '500', color: colors.secondary },
  value: { fontSize: 15, lineHeight: 23, fontWeight: '600', fontVariant: ['tabular-nums'], color: colors.ink },
  accent: { fontWeight: '800', color: RM_PREMIUM.accent },
  off: { color: colors.muted },
  unanswered: {
    padding: spacing.lg,
    borderRadius: 12,
    backgroundColor: colors.warningSurface,
    fontSize: 15,
    lineHeight: 23,
    color: colors.ink,
  },
  field: { gap: spacing.md },
  problem: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: RM_PREMIUM.accent },
  note: { flexDirection: 'row', gap: 6 },
  noteText: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: colors.secondary },
  agreement: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: layout.touchTarget,
    marginTop: spacing.xs,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
  agreementText: { fontSize: 16, fontWeight: '600', color: colors.ink },
});
