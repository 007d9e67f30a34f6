import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ask, tell } from '@/core/notice';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { accountDigits, type BankEntry, bankLengths, bankName, bankNumFn } from './banks';
import { PointBank } from './PointBank';
import { registerAccount } from './registerAccount';
import { WalletField, walletFieldStyles } from './WalletField';
import { WalletForm } from './WalletForm';

/** Where the points are paid out to from now on. */
export default function AccountRegistScreen() {
  const navigation = useNavigation();
  const picker = useRef<BottomSheetHandle>(null);
  const [bank, setMyBank] = useState<BankEntry>();
  const [digits, setDigits] = useState('');
  const number = bankNumFn(digits, bank);

  const [submitAccount, isBusy] = useOnceAtATime(async () => {
    if (!bank || !number) return;
    const outcome = await registerAccount(bank.name, number);
    if (!navigation.isFocused()) return;
    if (outcome === 'unanswered') {
      return void tell('등록 결과를 확인하지 못했습니다', '연결을 확인한 뒤 다시 등록해 주세요.');
    }
    if (outcome === 'refused') {
      return void tell('계좌 등록 실패', '계좌번호를 확인해 주세요. 등록에 실패 하였습니다.');
    }
    void tell('계좌 등록 성공', '계좌를 성공적으로 등록하였습니다.');
    navigation.leave();
  });

  const [cancel] = useOnceAtATime(async () => {
    const buttons = [{ text: '네' }, { text: '아니요', style: 'cancel' as const }];
    if ((await ask('계좌 등록 취소', '정말 계좌 등록을 취소하시겠습니까?', buttons)) === 0) navigation.leave();
  });
  useBackStop(true, cancel);

  return (
    <>
      <WalletForm
        title={['계좌 등록', '을']}
        buttonText={[bank?.name, number, '계좌 등록'].filter(Boolean).join(' ')}
        isReady={number !== ''}
        isBusy={isBusy}
        onSubmit={submitAccount}
        onClose={cancel}
      >
        <View style={walletFieldStyles.field}>
          <Text style={walletFieldStyles.label}>은행</Text>
          <HighlightPressable
            accessibilityLabel={`은행 ${bank?.name ?? '선택'}`}
            opacity={0.5}
            style={walletFieldStyles.box}
            onPress={() => picker.current?.present()}
          >
            <SteadyText>
              <Text style={[styles.bank, !bank && styles.noBank]}>{bank?.name ?? '은행을 선택해주세요.'}</Text>
            </SteadyText>
            <Icon name="keyboard-arrow-down" size={20} />
          </HighlightPressable>
        </View>
        <View style={walletFieldStyles.field}>
          <WalletField
            label="계좌번호"
            placeholder="계좌번호를 입력해주세요."
            inputMode="numeric"
            value={digits}
            onChangeText={(typed) => setDigits(accountDigits(typed))}
            onSubmitEditing={submitAccount}
          />
          {bank && digits !== '' && !number && (
            <Text aria-live="polite" style={styles.cautionText}>
              {`${bank.name} 계좌번호는 숫자 ${bankLengths(bank).join('자리 또는 ')}자리예요. (지금 ${digits.length}자리)`}
            </Text>
          )}
          <View style={styles.caution}>
            <Icon name="error-outline" size={16} color={colors.muted} />
            <Text style={styles.cautionText}>반드시 본인 명의 계좌로 등록해주세요.</Text>
          </View>
        </View>
      </WalletForm>
      <BottomSheet ref={picker}>
        <Text role="heading" style={styles.pickerTitle}>
          은행을 선택해주세요.
        </Text>
        <View style={styles.banks}>
          {bankName.map((one) => (
            <PointBank
              key={one.code}
              bank={one}
              setMyBank={(chosen) => {
                setMyBank(chosen);
                picker.current?.dismiss();
              }}
            />
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bank: { fontSize: 16, color: colors.ink },
  noBank: { color: colors.muted },
  caution: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  cautionText: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: colors.secondary },
  pickerTitle: { paddingHorizontal: spacing.lg, fontSize: 18, lineHeight: 27, fontWeight: '700', color: colors.ink },
  banks: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, padding: spacing.lg },
});
