import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { isValidPassword } from '@/core/values/validate';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { registerPayoutPassword } from './payoutPassword';
import { WalletPasswordField } from './WalletField';
import { WalletForm } from './WalletForm';

/** Members who came by Kakao have no password yet. */
export default function SNSPasswordRegistScreen() {
  const navigation = useNavigation();
  const [password, setPassword] = useState('');
  const [passwordCheck, setPasswordCheck] = useState('');
  const isReady = password !== '' && passwordCheck !== '';

  const [submitPassword, isBusy] = useOnceAtATime(async () => {
    if (!isReady) return;
    if (!isValidPassword(password)) return void tell('', '8~15자 영문 대 소문자, 숫자, 특수문자를 사용하세요.');
    if (password !== passwordCheck) return void tell('', '비밀번호가 비밀번호 확인과 일치하지 않습니다.');
    const outcome = await registerPayoutPassword(password, passwordCheck);
    if (!navigation.isFocused()) return;
    if (outcome === 'different') return void tell('비밀번호가 비밀번호 확인과 다릅니다.');
    if (outcome === 'refused') return void tell('잠시 후 다시 시도해주세요.');
    if (outcome === 'unanswered') {
      return void tell('등록 결과를 확인하지 못했습니다', '연결을 확인한 뒤 다시 등록해 주세요.');
    }
    const isNew = outcome === 'registered';
    void tell(
      '',
      isNew
        ? '비밀번호가 성공적으로 등록되었습니다.'
        : '이미 등록된 비밀번호가 있습니다. 등록한 비밀번호를 입력해 주세요.',
    );
    navigation.replace('PasswordConfirm');
  });

  return (
    <WalletForm
      title={['계좌 등록', '을']}
      buttonText="확인"
      isReady={isReady}
      isBusy={isBusy}
      onSubmit={submitPassword}
      onClose={navigation.leave}
    >
      <Text style={styles.description}>SNS 로그인 회원은 비밀번호를 생성하여 등록해 주세요.</Text>
      <View style={styles.fields}>
        <Text style={styles.required}>필수 입력</Text>
        <WalletPasswordField
          isNew
          label="비밀번호"
          placeholder="비밀번호"
          value={password}
          onChangeText={setPassword}
        />
        <WalletPasswordField
          isNew
          label="비밀번호 확인"
          placeholder="비밀번호 확인"
          value={passwordCheck}
          onChangeText={setPasswordCheck}
          onSubmitEditing={submitPassword}
        />
      </View>
      <View style={styles.note}>
        <Text style={styles.noteText}>
          비밀번호는 특수문자, 영문자, 숫자를 포함해 8자 이상으로 설정하셔야 합니다. 이렇게 하면 해킹에 대비해 보안을
          강화할 수 있고, 개인정보를 안전하게 보호할 수 있습니다.
        </Text>
      </View>
    </WalletForm>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  description: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  fields: { gap: spacing.md },
  required: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  note: { paddingHorizontal: spacing.lg, paddingVertical: 14, borderRadius: 10, backgroundColor: colors.background },
  noteText: { fontSize: 14, lineHeight: 22, color: colors.secondary },
});
