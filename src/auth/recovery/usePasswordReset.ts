/*
 * Takes the proof of a phone number when the screen opens, sends the new password with it and
 * leads to the login once the password has changed or the proof has expired. Without a proof the
 * member is sent back to prove the number. submit relies on three refs that outlive renders: the
 * proof, a lock against a second request, and a password whose fate is unknown.
 */
import { useEffect, useRef, useState } from 'react';
import { forgetFormerLogin } from '@/auth/session/logout';
import { type ResetProof, takeResetProof } from '@/auth/verification/phoneProof';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import { tell } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { newPasswordProblem, resetPassword } from './resetPassword';

const SAME_AS_BEFORE = '현재 비밀번호와 다른 새 비밀번호를 입력해주세요.';

/** The new password of whoever has just proved their number; it ends what the old one had opened. */
export function usePasswordReset() {
  const navigation = useNavigation();
  const [password, setPassword] = useState('');
  const [passwordCheck, setPasswordCheck] = useState('');
  /** The one that the server knows already. */
  const [former, setFormer] = useState('');
  const [isBusy, setBusy] = useState(false);
  const proof = useRef<ResetProof>(null);
  // State shows up only in the next render, so isBusy alone would let two quick presses through;
  // the ref blocks the second at once.
  const isSent = useRef(false);
  /** The password that the server may have taken without this phone hearing of it. */
  const unheard = useRef('');

  useEffect(() => {
    if (!proof.current) proof.current = takeResetProof();
    if (proof.current) return;
    // A browser that has loaded the page anew knows of no proof any more.
    navigation.replace('AuthForPasswordReset');
    void tell('재인증 필요', '휴대전화 인증을 다시 진행해주세요.');
  }, [navigation]);

  const problem = password !== '' && password === former ? SAME_AS_BEFORE : newPasswordProblem(password);
  const isReady = problem === '' && password === passwordCheck && !isBusy;

  async function submit(): Promise<void> {
    if (!isReady || !proof.current || isSent.current) return;
    isSent.current = true;
    setBusy(true);
    const loginInfo = { phoneLoginId: proof.current.phone };
    const answer = await resetPassword(proof.current, password, passwordCheck);
    // Say the first try ended 'unclear' and a second with the same password gets 'sameAsBefore':
    // the first had arrived after all, so this counts as a change.
    const outcome = answer === 'sameAsBefore' && unheard.current === password ? 'changed' : answer;
    if (outcome === 'offline' || outcome === 'unclear') unheard.current = password;
    if (outcome === 'changed') await forgetFormerLogin();
    if (outcome === 'changed' || outcome === 'expired') {
      // isSent stays true on this way out, so nothing more is sent while the screen leaves.
      navigation.reset('Login', { loginInfo, clearedAfterReset: true });
    } else {
      isSent.current = false;
      setBusy(false);
    }
    switch (outcome) {
      case 'changed':
        return tell('비밀번호 변경', '비밀번호가 변경되었습니다.');
      case 'expired':
        // With an unheard password the change may have gone through, so the member tries that one
        // before proving the number again.
        return unheard.current
          ? tell('비밀번호 확인', '새 비밀번호로 로그인해 보세요. 로그인이 안 되면 인증을 다시 진행해주세요.')
          : tell('변경 가능 시간 만료', '비밀번호 변경 가능한 시간이 만료되었습니다. 재인증 후 변경해주세요.');
      case 'sameAsBefore':
        setFormer(password);
        return tell('새 비밀번호가 필요해요', SAME_AS_BEFORE);
      case 'offline':
        return tell('비밀번호 변경 오류', `${CHECK_CONNECTION}.`);
      case 'unclear':
      case 'refused':
        return tell('비밀번호 변경 서버 오류', '잠시 후 다시 시도해주세요.');
    }
  }

  return {
    password,
    setPassword,
    passwordProblem: password === '' ? '' : problem,
    passwordCheck,
    setPasswordCheck,
    checkProblem: passwordCheck === '' || password === passwordCheck ? '' : '비밀번호가 일치하지 않습니다.',
    isReady,
    isBusy,
    submit,
  };
}
