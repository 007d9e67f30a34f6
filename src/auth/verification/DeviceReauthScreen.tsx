/*
 * Takes a phone number, asks for a code to be sent to the app where that number is logged in, and
 * checks the code that the member types. The request id links the two halves: request stores it
 * and verify sends it along with the code. Both run through the same useOnce, so fields and
 * buttons are held while either one waits. A lost reply is told as a network error, other failures
 * through describeRefusal.
 */
import { useState } from 'react';
import { AuthButton } from '@/auth/login/AuthButton';
import { AuthField } from '@/auth/login/AuthField';
import { confirm, tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isValidPhoneAuth, typedCode } from '@/core/values/validate';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { describeRefusal, isSettled, requestMessengerOtp, verifyMessengerOtp } from './messengerCodes';
import { VerificationPage } from './VerificationPage';

const UNANSWERED = '네트워크 오류';

/** A member proves that a number is theirs, by a code that reaches only the phone on which they are logged in. */
export default function DeviceReauthScreen() {
  const navigation = useNavigation();
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  // Empty until a first request succeeds, which keeps the confirm button disabled. A later request
  // that fails leaves the earlier id in place.
  const [requestId, setRequestId] = useState('');
  const { run, isWaiting: busy } = useOnce();

  async function leave(): Promise<void> {
    if (await confirm('닫기', '재인증을 취소하시겠습니까?', { yes: '예', no: '아니요' })) navigation.goBack();
  }

  // The back button asks the same question as the close icon, so neither drops the
  // reauthentication without a yes.
  useBackButton(() => {
    void leave();
    return true;
  });

  const request = () =>
    run(async (wait) => {
      // The field keeps normalized input of at most 11 characters, so 10 or 11 pass and anything
      // shorter is never sent.
      if (phone.length < 10) return tell('휴대전화번호를 입력해 주세요.');
      const reply = await wait(requestMessengerOtp(phone));
      // This must come before the general refusal below, which would also catch a lost reply
      // because it isn't 'done' either.
      if (reply.is === 'unknown' && reply.lost) return tell(UNANSWERED);
      if (reply.is !== 'done') return tell(...describeRefusal(reply, '요청 실패'));
      setRequestId(reply.said);
      await tell('안내', '설치된 퀼로라 앱 메신저와 푸시로 인증번호가 발송되었습니다.');
    });

  const verify = () =>
    run(async (wait) => {
      const reply = await wait(verifyMessengerOtp(requestId, code));
      if (reply.is === 'unknown' && reply.lost) return tell(UNANSWERED);
      // Success is for isSettled to judge from the id and the reply together, not for reply.is
      // alone as in request. Any reply it turns down keeps the screen open with the code still in
      // its field.
      if (!isSettled(requestId, reply)) return tell(...describeRefusal(reply, '인증 실패'));
      await tell('완료', '본인 재인증이 완료되었습니다.');
      navigation.goBack();
    });

  return (
    <VerificationPage
      title="설치된 퀼로라 앱으로 본인 인증"
      text="가입 시 등록한 번호로, 이미 설치·로그인된 퀼로라 앱(본인 기기)으로만 인증번호를 받을 수 있습니다."
      leave={{ icon: 'close', label: '닫기', onPress: leave }}
    >
      <AuthField
        label="휴대전화 번호"
        placeholder="휴대전화 번호 (-없이)"
        keyboardType="phone-pad"
        autoComplete="tel"
        readOnly={busy}
        value={phone}
        onChangeText={(text) => setPhone(normalizePhone(text).slice(0, 11))}
      />
      <AuthButton isQuiet text={busy ? '처리 중…' : '인증번호 받기'} disabled={busy} onPress={request} />
      <AuthField
        label="인증번호"
        placeholder="6자리 인증번호"
        inputMode="numeric"
        autoComplete="one-time-code"
        readOnly={busy}
        value={code}
        onChangeText={(text) => setCode(typedCode(text))}
      />
      <AuthButton text="인증 확인" disabled={busy || !requestId || !isValidPhoneAuth(code)} onPress={verify} />
    </VerificationPage>
  );
}
