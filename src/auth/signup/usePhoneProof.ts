import { useEffect, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import type { PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { startSmsAutofill } from '@/auth/verification/smsAutofill';
import { type CodeRoad, checkSmsCode, sendSmsCode } from '@/auth/verification/smsCode';
import { useVerificationResend } from '@/auth/verification/useVerificationResend';
import { RESEND_WAIT_TIME } from '@/core/constants/limits';
import { tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { isValidPhone, typedCode } from '@/core/values/validate';
import { wait } from '@/core/wait';
import type { CheckedCode } from '@/core/wire/rest/signup';
import type { CodeTexts } from './codeTexts';
import type { Newcomer } from './newcomer';

const PAUSE_AFTER_FAILURE_MS = 1500;

interface KnownNumber extends Pick<Newcomer, 'phone' | 'receipt'> {
  /** The number that a code went to before the page was loaded anew. */
  codeSentTo?: string;
}

/** Somebody's number, from its first digit to the server's proof that it is theirs. */
export function usePhoneProof(
  known: KnownNumber,
  texts: CodeTexts,
  /** Gets whatever else the server tells as well. */
  onProved: (receipt: PhoneVerificationReceipt, checked: CheckedCode) => void,
  road: CodeRoad,
  /** Tells somebody whose number has an account already. */
  tellMember: (title: string, text?: string) => Promise<void> = tell,
) {
  const resend = useVerificationResend();
  const [phone, setPhone] = useState(known.phone ?? '');
  /** The number that the last code went to. Another one needn't wait for it. */
  const [askedFor, setAskedFor] = useState(known.codeSentTo ?? '');
  const [code, setCode] = useState('');
  const [codeState, setCodeState] = useState<'none' | 'sent' | 'used'>(askedFor ? 'sent' : 'none');
  const [isChecking, setChecking] = useState(false);
  const [receipt, setReceipt] = useState(known.receipt ?? null);
  const [status, setStatus] = useState('');
  /** Answers to what was asked before the number changed no longer count. */
  const round = useRef(0);
  const isCheckRunning = useRef(false);
  const lastFailure = useRef(0);
  const stopAutofill = useRef(() => {});
  const codeField = useRef<TextInputInstance>(null);

  const digits = normalizePhone(phone);
  const isVerified = receipt?.phone === digits;
  /** False while another number stands there; once that is corrected, the code that was sent counts again. */
  const isCodeSent = codeState !== 'none' && digits === askedFor;

  function dropProof(): void {
    round.current += 1;
    stopAutofill.current();
    isCheckRunning.current = false;
    setChecking(false);
    setCodeState((now) => (now === 'used' ? 'none' : now));
    setReceipt(null);
    setCode('');
    setStatus('');
  }

  function startAnew(): void {
    dropProof();
    setCodeState('none');
  }

  function fillIn(text: string): void {
    setCode(typedCode(text));
  }

  async function askForCode(): Promise<void> {
    // The member has read by now what became of it, and the field is about to show.
    await wait(0);
    codeField.current?.focus();
  }

  async function send(): Promise<void> {
    if (isCheckRunning.current || isVerified) return;
    if (digits.length < 10) return tell(...texts.wrongNumber);
    if (digits === askedFor && Date.now() - lastFailure.current < PAUSE_AFTER_FAILURE_MS) {
      return tell('잠시만 기다려주세요', '잠시 후 다시 시도해주세요.');
    }
    if (digits !== askedFor) resend.reopen();
    if (!resend.begin()) return;
    setAskedFor(digits);
    const isAgain = isCodeSent;
    startAnew();
    const mine = round.current;
    stopAutofill.current = startSmsAutofill((received) => {
      if (round.current !== mine) return;
      fillIn(received);
      setStatus(texts.filled);
    });

    const outcome = await sendSmsCode(digits, road);
    resend.end();
    if (round.current !== mine) return;
    if (outcome.state === 'sent') {
      setCodeState('sent');
      resend.cooldown(road === 'signup' ? undefined : RESEND_WAIT_TIME / 1000);
      setStatus(texts.awaited);
      const told = texts.sent(outcome.channel, isAgain);
      if (told) await tell(...told);
      return askForCode();
    }
    stopAutofill.current();
    lastFailure.current = Date.now();
    if (outcome.state === 'rate') resend.cooldown(outcome.retryAfterSec);
    const told = ((isAgain && texts.resendProblems) || texts.sendProblems)[outcome.state];
    setStatus(told.status);
    return outcome.state === 'duplicate' ? tellMember(...told.alert) : tell(...told.alert);
  }

  async function check(): Promise<void> {
    if (isCheckRunning.current || !isCodeSent || isVerified) return;
    if (code.length !== 6) {
      setStatus('인증번호 6자리를 입력해주세요.');
      return tell('입력 오류', '6자리 인증번호를 입력해주세요.');
    }
    isCheckRunning.current = true;
    setChecking(true);
    setStatus('');
    stopAutofill.current();
    const mine = round.current;
    const outcome = await checkSmsCode(digits, code, road);
    if (round.current !== mine) return;
    isCheckRunning.current = false;
    setChecking(false);
    if (outcome.state === 'verified') {
      setReceipt(outcome.receipt);
      setCodeState('used');
      setCode('');
      setStatus('');
      onProved(outcome.receipt, outcome.checked);
      return;
    }
    if (outcome.state === 'expired') {
      startAnew();
      resend.reopen();
    }
    const told = texts.checkProblems[outcome.state];
    setStatus(told.status);
    await tell(...told.alert);
    return outcome.state === 'wrong' ? askForCode() : undefined;
  }

  const secondsLeft = digits === askedFor ? resend.secondsLeft : 0;

  function sendLabel(): string {
    if (resend.sending) return '전송 중...';
    if (isVerified) return '인증완료';
    if (secondsLeft > 0) return `${secondsLeft}초 후 재전송`;
    return texts.send[isCodeSent ? 1 : 0];
  }

  useEffect(
    () => () => {
      round.current += 1;
      stopAutofill.current();
    },
    [],
  );

  return {
    phone,
    changePhone(text: string): void {
      if (normalizePhone(text) !== digits) dropProof();
      setPhone(text);
    },
    /** When the member takes their consent back, or the server doesn't accept the proof any more. */
    dropProof,
    code,
    fillIn,
    codeField,
    isCodeSent,
    /** The number whose code still waits to be typed. */
    codeSentTo: codeState === 'sent' ? askedFor : '',
    isChecking,
    isSending: resend.sending,
    sendLabel: sendLabel(),
    canSend: phone.trim() !== '' && !isVerified && !isChecking && !resend.sending && secondsLeft === 0,
    canCheck: code.length === 6 && !isVerified && !isChecking,
    isVerified,
    receipt,
    /** The line below tells what comes next, not what went wrong. */
    isOnTheWay: status !== '' && [texts.awaited, texts.filled].includes(status),
    status: status || (digits.length >= 11 && !isValidPhone(digits) ? '올바르지 않은 휴대폰 번호입니다.' : ''),
    send,
    check,
  };
}

export type PhoneProof = ReturnType<typeof usePhoneProof>;
