/*
 * Finds a member's login id from a proved phone number. usePhoneProof checks the code and calls
 * lookUp with the receipt, and lookUp asks for the account. A result in found swaps the form for
 * the result page; a failure leaves the form and tells the reason.
 */
import { useState } from 'react';
import { useInputScroll } from '@/auth/login/inputScroll';
import { PhoneProofFields } from '@/auth/signup/PhoneProofFields';
import { usePhoneProof } from '@/auth/signup/usePhoneProof';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { tell } from '@/core/notice';
import { isoToAppUseDate } from '@/core/values/dates';
import type { CheckedCode } from '@/core/wire/rest/signup';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FoundId } from './FoundId';
import { type FoundLoginId, findIdByPhone } from './findId';
import { RecoveryPage } from './RecoveryPage';
import { FIND_ID_TEXTS, LOOKUP_TEXTS } from './recoveryTexts';

/** Tells a member what they log in with, once they have proved their number. */
export default function IdSearchScreen() {
  const navigation = useNavigation();
  const { scrollProps, follow } = useInputScroll();
  const [found, setFound] = useState<FoundLoginId>();
  const [isLooking, setLooking] = useState(false);
  const proof = usePhoneProof({}, FIND_ID_TEXTS, lookUp, 'findId');
  // Null until the code is verified and again once the proof is dropped; goOn decides by it
  // between looking up and checking a code.
  const receipt = proof.isVerified ? proof.receipt : null;
  // Covers both requests, one after the other. During the lookup the receipt is already there and
  // would make the button active, so isLooking has to hold it back.
  const isBusy = proof.isChecking || isLooking;

  // Runs right after the check, with the account the check may have brought, or from goOn on a
  // retry with the receipt alone.
  async function lookUp(proved: PhoneVerificationReceipt, checked?: CheckedCode): Promise<void> {
    setLooking(true);
    const outcome = await findIdByPhone(proved, checked?.account);
    setLooking(false);
    // A string names a failure, anything else is the found id.
    if (typeof outcome !== 'string') return setFound(outcome);
    // The server won't say anything else to this proof.
    if (outcome === 'unknown' || outcome === 'expired') proof.dropProof();
    void tell(...LOOKUP_TEXTS[outcome]);
  }

  /** A code counts once, so what failed after it is tried again without another one. */
  const goOn = () => void (receipt ? lookUp(receipt) : proof.check());

  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Login'));

  if (found) {
    const isEmail = found.idType === 'email';
    // The login takes no mail addresses any more, so the phone number is filled in.
    const loginInfo = { phoneLoginId: isEmail ? proof.phone : found.id };
    return (
      <RecoveryPage
        title="아이디를 찾았어요"
        leaveIcon="close"
        onLeave={leave}
        button={{
          text: '로그인하러 가기',
          // The login takes its form's number from loginInfo and leaves the password empty. With
          // reset, the way back doesn't lead into the search.
          onPress: () => navigation.reset('Login', { loginInfo, clearedAfterReset: true }),
        }}
        second={{
          text: '비밀번호 재설정',
          // proof.phone and not found.id, which is a mail address for an email account.
          onPress: () => navigation.navigate('AuthForPasswordReset', { phone: proof.phone }),
        }}
      >
        <FoundId masked={found.masked} isEmail={isEmail} date={isoToAppUseDate(found.createdAt)} />
      </RecoveryPage>
    );
  }
  return (
    <RecoveryPage
      title="아이디 찾기"
      text={'가입할 때 인증한\n휴대폰 번호로 아이디를 확인할 수 있어요.'}
      scrollProps={scrollProps}
      leaveIcon="close"
      onLeave={leave}
      button={{
        text: isBusy ? '확인 중...' : '아이디 확인',
        isActive: !isBusy && (proof.canCheck || receipt !== null),
        onPress: goOn,
      }}
    >
      <PhoneProofFields
        autoFocus
        proof={proof}
        phoneName="휴대폰 번호"
        placeholder="01012345678"
        onSend={proof.send}
        onFocusInput={follow}
        isCheckedBelow
      />
    </RecoveryPage>
  );
}
