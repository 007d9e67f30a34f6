import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { nameState } from '@/core/atoms/member';
import { PAYOUT_FEE } from '@/core/constants/payout';
import { wonText } from '@/core/values/money';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { WideButton } from '@/ui/controls/WideButton';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { paidOut } from './payoutAmount';

interface WithdrawCompleteProps {
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
  amountToWithdraw: number;
}

/** Says that the server has taken the withdrawal. Its button is the only way on. */
export function WithdrawCompleteBottomModal({ bottomSheetModalRef, amountToWithdraw }: WithdrawCompleteProps) {
  const navigation = useNavigation();
  const name = useAtomValue(nameState);
  const paid = wonText(paidOut(amountToWithdraw));
  const close = () => {
    bottomSheetModalRef.current?.dismiss();
    navigation.popTo('Home');
  };
  return (
    <View style={styles.content}>
      <Icon name="check-circle" size={56} color={QUILLORA_TOKENS.colors.successDark} />
      <Text role="heading" style={styles.text}>
        {`신청한 ${wonText(amountToWithdraw)}에서 ${name}님의 계좌로 수수료 ${PAYOUT_FEE}원을 제외한 ${paid} 이체를 신청했습니다.`}
      </Text>
      <WideButton text="확인" onPress={close} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: spacing.lg, padding: spacing.xl, paddingTop: spacing.sm },
  text: { fontSize: 16, lineHeight: 25, textAlign: 'center', color: colors.ink },
});
