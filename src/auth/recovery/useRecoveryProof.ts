/*
 * Keeps the state of proving a phone number by a code: the number, the code, when it was sent and
 * what went wrong. send asks for a code and opens the code step; check has it verified and hands
 * the result to onProved. Both note round before they wait and drop the answer if it has moved on,
 * which happens on a changed number, a fresh start or an unmount. isCheckRunning keeps a second
 * check, and a send, out while one runs.
 */
import { useEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { type CheckOutcome, checkSmsCode, sendSmsCode } from '@/auth/verification/smsCode';
import { useVerificationResend } from '@/auth/verification/useVerificationResend';
import { isQuilloraChatChannel } from '@/auth/verification/verificationCodes';
import { RESEND_WAIT_TIME } from '@/core/constants/limits';
import { tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isValidPhone } from '@/core/values/validate';
import { RECOVERY_CHECK_TEXTS, type RecoveryTexts, SENT_BY_SMS, SENT_TO_CHAT } from './recoveryTexts';

export type Proved = Extract<CheckOutcome, { state: 'verified' }>;

/** The time in which a dialog leaves and gives its focus back. */
const AFTER_DIALOG_MS = 150;

/** A member's way to prove their number when they can't log in: number, code, and the server's proof. */
export function useRecoveryProof(
  purpose: 'findId' | 'resetPassword',
  texts: RecoveryTexts,
  onProved: (proved: Proved) => unknown,
) {
  const resend = useVerificationResend();
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  /** When the code was sent that the member is asked for; 0 while there is none. */
  const [sentAt, setSentAt] = useState(0);
  const [isChecking, setChecking] = useState(false);
  const [problem, setProblem] = useState('');
  const [isUnregistered, setUnregistered] = useState(false);
  const codeField = useRef<TextInputInstance>(null);
  const isCheckRunning = useRef(false);
  /** A code counts once: what follows it can be tried again without another one. */
  const proved = useRef<Proved>(undefined);
  /** Answers to what was asked before the number changed no longer count. */
  const round = useRef(0);

  const digits = normalizePhone(phone);
  const isPhoneValid = isValidPhone(digits);

  // Raising round is what makes answers still on their way count as outdated; the code step closes
  // as sentAt goes back to 0.
  function startAnew(): void {
    round.current += 1;
    proved.current = undefined;
    setSentAt(0);
    setCode('');
    setProblem('');
    setUnregistered(false);
  }

  async function tellAtCode(title: string, text?: string): Promise<void> {
    await tell(title, text);
    setTimeout(() => codeField.current?.focus(), AFTER_DIALOG_MS);
  }

  async function send(): Promise<void> {
    if (isCheckRunning.current) return;
    if (!isPhoneValid) return tell('입력 확인', '올바른 휴대폰 번호를 입력해주세요.');
    if (resend.secondsLeft > 0) return tell('잠시 후 다시 시도해주세요.');
    if (!resend.begin()) return;
    const isAgain = sentAt > 0;
    const mine = round.current;
    const outcome = await sendSmsCode(digits, purpose);
    // Comes before the round check, so that the sending state is ended for an outdated answer too.
    resend.end();
    if (round.current !== mine) return;
    // After a failed resend the code step is gone as well: the old code can't be entered any more.
    startAnew();
    if (outcome.state === 'sent') {
      resend.cooldown(RESEND_WAIT_TIME / 1000);
      setSentAt(Date.now());
      return tellAtCode(
        isAgain ? '인증번호를 다시 보냈어요.' : '인증번호를 보냈어요.',
        isQuilloraChatChannel(outcome.channel) ? SENT_TO_CHAT : SENT_BY_SMS,
      );
    }
    const told = texts.send[outcome.state];
    setUnregistered(outcome.state === 'unregistered');
    setProblem(told[1] ?? '');
    return tell(...told);
  }

  async function check(): Promise<void> {
    if (isCheckRunning.current || code.length !== 6 || !sentAt) return;
    isCheckRunning.current = true;
    setChecking(true);
    setProblem('');
    const mine = round.current;
    // A code verified earlier isn't sent again: if onProved didn't lead away, a second press goes
    // straight to it.
    const outcome = proved.current ?? (await checkSmsCode(digits, code, purpose));
    if (outcome.state === 'verified' && round.current === mine) {
      proved.current = outcome;
      await onProved(outcome);
    }
    isCheckRunning.current = false;
    setChecking(false);
    if (outcome.state === 'verified' || round.current !== mine) return;
    const told = RECOVERY_CHECK_TEXTS[outcome.state];
    // Has to come before setProblem, since startAnew empties the problem. With sentAt at 0 the
    // form then shows the text under the number.
    if (outcome.state === 'expired') startAnew();
    setProblem(told[1] ?? '');
    return outcome.state === 'wrong' ? tellAtCode(...told) : tell(...told);
  }

  // An answer that comes after the unmount finds another round and opens no dialog.
  useEffect(
    () => () => {
      round.current += 1;
    },
    [],
  );

  return {
    phone,
    changePhone(text: string): void {
      startAnew();
      setPhone(text);
    },
    isPhoneValid,
    badPhone: texts.badPhone,
    code,
    changeCode(text: string): void {
      // Pasted text works too: '123 456 7' becomes '123456'.
      setCode(text.replace(/\D/g, '').slice(0, 6));
      setProblem('');
    },
    codeField,
    sentAt,
    problem,
    /** Nobody has signed up with this number. */
    isUnregistered,
    isSending: resend.sending,
    isChecking,
    canCheck: sentAt > 0 && code.length === 6 && !isChecking,
    send,
    check,
  };
}

export type RecoveryProof = ReturnType<typeof useRecoveryProof>;
