/*
 * Holds the wording for finding an id and for resetting a password, keyed by the outcomes of
 * sending, checking and looking up. told makes one status text serve both the alert and the line
 * under the field. RESET_TEXTS builds on FIND_ID_TEXTS, and LOOKUP_TEXTS reuses alerts from the
 * entries above it.
 */
import { type CodeTexts, PHONE_SIGNUP_TEXTS, type Told } from '@/auth/signup/codeTexts';
import { isQuilloraChatChannel } from '@/auth/verification/verificationCodes';
import { CHECK_CONNECTION } from '@/core/http/failureReason';
import type { LookupProblem } from './findId';

/** Says the same in the alert and under the number. */
const told = (title: string, status: string): Told => ({ status, alert: [title, status] });

const OFFLINE = told('인터넷 연결 확인', '인터넷 연결을 확인해주세요.');
const UNKNOWN_ID = told('가입된 아이디를 찾을 수 없어요.', '휴대폰 번호를 다시 확인해주세요.');

/**
 * The same words for every failure but offline. Spread it first: the entries after it replace the
 * general ones.
 */
const sendProblems = (failed: Told) => ({
  unregistered: failed,
  duplicate: failed,
  rate: failed,
  invalid: failed,
  delivery: failed,
  failed,
  offline: OFFLINE,
});

export const FIND_ID_TEXTS: CodeTexts = {
  send: ['인증번호 받기', '인증번호 재전송'],
  wrongNumber: PHONE_SIGNUP_TEXTS.wrongNumber,
  sent: (channel, isAgain) => [
    isAgain ? '인증번호를 다시 보냈어요.' : '인증번호를 보냈어요.',
    isQuilloraChatChannel(channel)
      ? '퀼로라 공식 채팅방으로 인증번호를 보냈어요. 채팅에서 6자리 번호를 확인해주세요.'
      : '문자로 받은 6자리 번호를 입력해주세요.',
  ],
  awaited: '',
  filled: '',
  sendProblems: {
    ...sendProblems(told('인증번호를 보내지 못했어요.', '잠시 후 다시 시도해주세요.')),
    unregistered: UNKNOWN_ID,
    rate: told('잠시 후 다시 시도', '잠시 후 다시 인증번호를 요청해주세요.'),
  },
  checkProblems: {
    ...PHONE_SIGNUP_TEXTS.checkProblems,
    wrong: told('인증번호가 맞지 않아요.', '문자로 받은 6자리 번호를 다시 확인해주세요.'),
    expired: told('인증 시간 만료', '인증번호가 만료되었어요. 재전송 후 다시 입력해주세요.'),
  },
};

const notSent = (advice: string) => told('인증번호 전송 오류', `인증번호를 전송하지 못했어요. ${advice}`);

/**
 * The spread is shallow, so sendProblems here replaces the whole table of FIND_ID_TEXTS: 'rate'
 * gets the general notSent text, not the one from above.
 */
export const RESET_TEXTS: CodeTexts = {
  ...FIND_ID_TEXTS,
  send: ['인증번호 전송', '재전송'],
  sendProblems: {
    ...sendProblems(notSent('잠시 후 다시 시도해 주세요.')),
    unregistered: told(
      '가입 정보를 찾을 수 없어요',
      '가입된 휴대전화번호를 찾을 수 없어요. 번호를 확인하거나 회원가입을 진행해 주세요.',
    ),
    offline: notSent(`${CHECK_CONNECTION}.`),
  },
};

/**
 * The Record type makes a new LookupProblem without a text fail to compile.
 */
export const LOOKUP_TEXTS: Record<LookupProblem, Told['alert']> = {
  unknown: UNKNOWN_ID.alert,
  expired: FIND_ID_TEXTS.checkProblems.expired.alert,
  unreadable: ['아이디를 확인할 수 없어요', '휴대전화번호를 다시 확인해 주세요.'],
  serverError: ['아이디를 확인할 수 없어요', '서버에서 요청을 처리하지 못했습니다. 잠시 후 다시 시도해주세요.'],
  offline: OFFLINE.alert,
};
