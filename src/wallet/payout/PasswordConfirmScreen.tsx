import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { callServer, wasDone } from '@/core/http/callServer';
import { tell } from '@/core/notice';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { WalletPasswordField } from './WalletField';
import { WalletForm } from './WalletForm';

/** Asks for the password before the account is changed: anybody who holds the phone could else be paid the points. */
export default function PasswordConfirmScreen() {
  const navigation = useNavigation();
  const [password, setPassword] = useState('');

  const [submitPassword, isBusy] = useOnceAtATime(async () => {
    if (!password) return;
    const reply = await callServer('confirmPassword', { password }, { tellsLoss: true });
    if (reply.is === 'done') navigation.replace('AccountRegist');
    else if (reply.is === 'refused' && reply.why === 'wrong') void tell('비밀번호를 확인해주세요.');
    else if (wasDone(reply) === false) void tell('잠시 후 다시 시도해주세요.');
  });

  return (
    <WalletForm
      title={['계좌 등록', '을']}
      buttonText="확인"
      isReady={password !== ''}
      isBusy={isBusy}
      onSubmit={submitPassword}
      onClose={navigation.leave}
    >
      <Text style={styles.description}>
        계좌등록을 진행하려면 보안을 위해, 회원가입 때 설정한 비밀번호를 입력해 주세요.
      </Text>
      <WalletPasswordField
        label="계정 비밀번호"
        placeholder="계정 비밀번호를 입력해 주세요."
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submitPassword}
      />
    </WalletForm>
  );
}

const styles = StyleSheet.create({
  description: { fontSize: 15, lineHeight: 23, color: QUILLORA_TOKENS.colors.secondary },
});
