import { PHONE_SIGNUP_TEXTS } from '@/auth/signup/codeTexts';
import type { CheckProblem, SendProblem } from '@/auth/verification/smsCode';
import type { LookupProblem } from './findId';

type Told = [title: string, text?: string];

export interface RecoveryTexts {
  /** Under a number that can't be one. */
  badPhone: string;
  send: Record<SendProblem, Told>;
}

const OFFLINE: Told = ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.'];
const NOT_SENT: Told = ['인증번호를 보내지 못했어요.', '잠시 후 다시 시도해주세요.'];
const UNKNOWN_ID: Told = ['가입된 아이디를 찾을 수 없어요.', '휴대폰 번호를 다시 확인해주세요.'];

export const FIND_ID_TEXTS: RecoveryTexts = {
  badPhone: '올바르지 않은 휴대폰 번호입니다.',
  send: {
    unregistered: UNKNOWN_ID,
    rate: ['잠시 후 다시 시도', '잠시 후 다시 인증번호를 요청해주세요.'],
    offline: OFFLINE,
    invalid: NOT_SENT,
    duplicate: NOT_SENT,
    delivery: NOT_SENT,
    failed: NOT_SENT,
  },
};

const notSent = (advice: string): Told => ['인증번호 전송 오류', `인증번호를 전송하지 못했어요. ${advice}`];
const RESET_NOT_SENT = notSent('잠시 후 다시 시도해 주세요.');

export const RESET_TEXTS: RecoveryTexts = {
  badPhone: '휴대폰 번호를 다시 확인해 주세요.',
  send: {
    unregistered: [
      '가입 정보를 찾을 수 없어요',
      '가입된 휴대전화번호를 찾을 수 없어요. 번호를 확인하거나 회원가입을 진행해 주세요.',
    ],
    offline: notSent('인터넷 연결을 확인한 뒤 다시 시도해 주세요.'),
    rate: RESET_NOT_SENT,
    invalid: RESET_NOT_SENT,
    duplicate: RESET_NOT_SENT,
    delivery: RESET_NOT_SENT,
    failed: RESET_NOT_SENT,
  },
};

const { refused, serverError, unreadable } = PHONE_SIGNUP_TEXTS.checkProblems;

export const RECOVERY_CHECK_TEXTS: Record<CheckProblem, Told> = {
  wrong: ['인증번호가 맞지 않아요.', '문자로 받은 6자리 번호를 다시 확인해주세요.'],
  expired: ['인증 시간 만료', '인증번호가 만료되었어요. 재전송 후 다시 입력해주세요.'],
  refused: refused.alert,
  serverError: serverError.alert,
  unreadable: unreadable.alert,
  offline: OFFLINE,
};

export const LOOKUP_TEXTS: Record<LookupProblem, Told> = {
  unknown: UNKNOWN_ID,
  unreadable: ['아이디를 확인할 수 없어요', '휴대전화번호를 다시 확인해 주세요.'],
  serverError: ['아이디를 확인할 수 없어요', '서버에서 요청을 처리하지 못했습니다. 잠시 후 다시 시도해주세요.'],
  offline: OFFLINE,
};

export const SENT_TO_CHAT = '퀼로라 공식 채팅방으로 인증번호를 보냈어요. 채팅에서 6자리 번호를 확인해주세요.';
export const SENT_BY_SMS = '문자로 받은 6자리 번호를 입력해주세요.';
