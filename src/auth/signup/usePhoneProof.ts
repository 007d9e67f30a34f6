import { useEffect, useRef, useState } from 'react';
import { canSubmitVerifiedPhone, type PhoneVerificationReceipt } from '@/auth/verification/phoneProof';
import { startSmsAutofill } from '@/auth/verification/smsAutofill';
import { checkSmsCode, sendSmsCode } from '@/auth/verification/smsCode';
import { useVerificationResend } from '@/auth/verification/useVerificationResend';
import { tell } from '@/core/notice';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { CHECK_TEXTS, SEND_TEXTS, SENT_TEXTS } from './codeTexts';

const PAUSE_AFTER_FAILURE_MS = 1500;

/** The number that somebody signs up with, from its first digit to the server's proof that it is theirs. */
export function usePhoneProof(onProved: () => void) {
  const resend = useVerificationResend();
  const [phone, setPhone] = useState('');
  const [hasConsent, setConsent] = useState(false);
  const [code, setCode] = useState('');
  const [isCodeSent, setCodeSent] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const [receipt, setReceipt] = useState<PhoneVerificationReceipt | null>(null);
  const [status, setStatus] = useState('');
  /** Answers to what was asked before the number changed no longer count. */
  const round = useRef(0);
  const isCheckRunning = useRef(false);
  const lastFailure = useRef(0);
  const stopAutofill = useRef(() => {});

  const digits = normalizePhone(phone);
  const isVerified = canSubmitVerifiedPhone(receipt, digits);

  function startAnew(): void {
    round.current += 1;
    stopAutofill.current();
    isCheckRunning.current = false;
    setChecking(false);
    setReceipt(null);
    setCodeSent(false);
    setCode('');
    setStatus('');
  }

  function fillIn(text: string): void {
    setCode(text.replace(/\D/g, '').slice(0, 6));
  }

  async function send(name: string): Promise<void> {
    if (!hasConsent || isCheckRunning.current || isVerified) return;
    if (!name.trim()) return tell('이름을 넣어 주세요', '가입할 이름을 먼저 입력해 주세요.');
    if (digits.length < 10) return tell('입력 오류', '올바른 휴대폰 번호를 입력해주세요.');
    if (Date.now() - lastFailure.current < PAUSE_AFTER_FAILURE_MS) {
      return tell('잠시만 기다려주세요', '잠시 후 다시 시도해주세요.');
    }
    if (!resend.begin()) return;
    startAnew();
    const mine = round.current;
    stopAutofill.current = startSmsAutofill((received) => {
      if (round.current !== mine) return;
      fillIn(received);
      setStatus('문자 인증번호가 입력됐습니다. 확인을 눌러주세요.');
    });

    const outcome = await sendSmsCode(digits, 'signup');
    resend.end();
    if (round.current !== mine) return;
    if (outcome.state === 'sent') {
      setCodeSent(true);
      resend.cooldown();
      setStatus('인증번호가 도착하면 6자리를 입력하고 확인을 눌러주세요.');
      const where = SENT_TEXTS[outcome.channel];
      return where ? tell('인증번호 발송', where) : undefined;
    }
    stopAutofill.current();
    lastFailure.current = Date.now();
    if (outcome.state === 'rate') resend.cooldown(outcome.retryAfterSec);
    const told = SEND_TEXTS[outcome.state];
    setStatus(told.status);
    return tell(...told.alert);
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
    const outcome = await checkSmsCode(digits, code, 'signup');
    if (round.current !== mine) return;
    isCheckRunning.current = false;
    setChecking(false);
    if (outcome.state === 'verified') {
      setReceipt(outcome.receipt);
      setCode('');
      setStatus('');
      return onProved();
    }
    if (outcome.state === 'expired') startAnew();
    const told = CHECK_TEXTS[outcome.state];
    setStatus(told.status);
    return tell(...told.alert);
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
      startAnew();
      setPhone(text);
    },
    hasConsent,
    toggleConsent(): void {
      if (hasConsent) startAnew();
      setConsent(!hasConsent);
    },
    code,
    fillIn,
    isCodeSent,
    isChecking,
    isSending: resend.sending,
    secondsLeft: resend.secondsLeft,
    isVerified,
    receipt,
    status,
    send,
    check,
  };
}

export type PhoneProof = ReturnType<typeof usePhoneProof>;
