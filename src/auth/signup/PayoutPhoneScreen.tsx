/*
 * Sends a code to a phone number and checks it, so that points can be paid out there. send and
 * check run through their own useOnce, whose waiting flags feed the busy text and switch off the
 * next button. Each asks payoutPhone and gets either nothing, which means success, or a refusal
 * that is shown as a notice. A passed check and a postponed one leave by the same finish.
 */
import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { AuthButton } from '@/auth/login/AuthButton';
import { AuthField } from '@/auth/login/AuthField';
import { useInputScroll } from '@/auth/login/inputScroll';
import { useAtomValue } from '@/core/atoms/hooks';
import { phoneNumberState } from '@/core/atoms/member';
import { confirm, tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isValidPhone, isValidPhoneAuth, typedCode } from '@/core/values/validate';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnce } from '@/ui/useOnce';
import { Desc } from './form/Desc';
import { checkPayoutCode, sendPayoutCode } from './payoutPhone';
import { SignupFrame } from './SignupFrame';
import { signupStyles } from './styles';

const STAGES = ['계정 생성', '보상 인증'] as const;

/** Proves the number to which points are paid out. It can wait. */
export default function PayoutPhoneScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  // The member's stored number is just the starting value: useState ignores its argument after the
  // first render, so a later change of the atom doesn't overwrite what has been typed.
  const [phone, setPhone] = useState(useAtomValue(phoneNumberState));
  const [code, setCode] = useState('');
  const [isSent, setSent] = useState(false);
  // Two guards rather than one, so that busy can tell which request is under way.
  const sending = useOnce();
  const checking = useOnce();
  const phoneField = useRef<TextInputInstance>(null);
  const codeField = useRef<TextInputInstance>(null);
  // Judged on the normalized number, so the way it is typed needn't match the stored form. Both
  // send and the next button depend on it.
  const isPhoneValid = isValidPhone(normalizePhone(phone));

  // A new member has nothing beneath this page yet.
  const finish = () => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Load'));

  // Asks before leaving, for the frame's way out. The footer's '나중에' calls finish directly and
  // doesn't ask.
  async function skip(): Promise<void> {
    const text = '나중에 마이페이지에서 인증할 수 있습니다. 지금 건너뛸까요?';
    if (await confirm('건너뛰기', text, { yes: '건너뛰기' })) finish();
  }

  const send = () =>
    sending.run(async (wait) => {
      // The button for the code is never disabled, and the keyboard can submit too, so an unusable
      // number has to be caught here, before a request goes out.
      if (!isPhoneValid) return tell('안내', '휴대폰 번호를 확인해 주세요.');
      // A refusal holds the arguments for tell, hence the spread. It returns before setSent, so
      // the button keeps its first label if the first attempt is refused. After a success the
      // focus goes to the code field only once the notice has been awaited.
      const refusal = await wait(sendPayoutCode(phone));
      if (refusal) return tell(...refusal);
      setSent(true);
      await tell('안내', '인증번호를 발송했습니다.');
      codeField.current?.focus();
    });

  const check = () =>
    checking.run(async (wait) => {
      const refusal = await wait(checkPayoutCode(phone, code));
      // Leaves the page only if there was no refusal; otherwise the member stays, with number and
      // code as typed.
      return refusal ? tell(...refusal) : finish();
    });

  // Either a text or false. Should both requests wait at once, the text about sending wins.
  const busy =
    (sending.isWaiting && '인증번호를 보내는 중입니다.') || (checking.isWaiting && '인증번호를 확인하는 중입니다.');

  return (
    <SignupFrame
      title="보상 수령 인증"
      stages={STAGES}
      stage={2}
      onLeave={() => void skip()}
      footer={{
        onBack: finish,
        backText: '나중에',
        // Reached only with a valid number, a code that isValidPhoneAuth accepts and nothing
        // pending, as isNextActive joins the three. That isn't tied to isSent.
        onNext: () => void check(),
        nextText: '인증 확인',
        isNextActive: isPhoneValid && isValidPhoneAuth(code) && !busy,
      }}
      busy={busy}
      scrollProps={scrollProps}
    >
      <View style={signupStyles.step}>
        <Desc title="퀼로라머니 인증" content="퀼로라머니를 안전하게 받기 위해 휴대폰 번호를 인증해 주세요." />
        <AuthField
          ref={phoneField}
          label="전화번호"
          placeholder="- 없이 숫자만"
          keyboardType="phone-pad"
          autoComplete="tel"
          value={phone}
          onChangeText={setPhone}
          onFocus={() => follow(phoneField.current)}
          onSubmitEditing={() => void send()}
        />
        <AuthButton isQuiet text={isSent ? '인증번호 다시 받기' : '인증번호 받기'} onPress={() => void send()} />
        <AuthField
          ref={codeField}
          label="인증번호 6자리"
          placeholder="6자리"
          inputMode="numeric"
          autoComplete="one-time-code"
          textContentType="oneTimeCode"
          value={code}
          onChangeText={(text) => setCode(typedCode(text))}
          onFocus={() => follow(codeField.current)}
        />
      </View>
    </SignupFrame>
  );
}
