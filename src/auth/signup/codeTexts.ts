import type { CheckProblem, SendProblem } from '@/auth/verification/smsCode';

interface Told {
  /** The line under the number. */
  status: string;
  alert: [title: string, text: string];
}

const CHECK_NUMBER = '문자 발송을 완료하지 못했어요. 번호를 확인하고 다시 시도해주세요.';
const OFFLINE: Told = {
  status: '인터넷 연결을 확인해주세요.',
  alert: ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.'],
};

const notSent = (status: string): Told => ({ status, alert: ['인증번호를 보내지 못했어요.', status] });
const notChecked = (status: string): Told => ({ status, alert: ['인증 실패', status] });

export const SEND_TEXTS: Record<SendProblem, Told> = {
  duplicate: {
    status: '',
    alert: ['이미 가입된 번호입니다', '해당 전화번호로 이미 가입된 계정이 있습니다.\n로그인을 시도해주세요.'],
  },
  rate: notSent('요청이 많아요. 잠시 후 다시 시도해주세요.'),
  invalid: notSent('휴대폰 번호를 확인해주세요.'),
  delivery: notSent('문자 발송이 준비되지 않았어요. 잠시 후 다시 시도해주세요.'),
  offline: OFFLINE,
  unregistered: notSent(CHECK_NUMBER),
  failed: notSent(CHECK_NUMBER),
};

export const CHECK_TEXTS: Record<CheckProblem, Told> = {
  wrong: {
    status: '인증번호가 올바르지 않아요. 다시 입력해주세요.',
    alert: ['인증번호가 올바르지 않아요.', '다시 입력해주세요.'],
  },
  expired: { status: '', alert: ['인증 시간 만료', '인증번호를 다시 받아주세요.'] },
  refused: notChecked('인증 시도 횟수를 초과했거나 요청이 거부되었습니다. 잠시 후 인증번호를 다시 받아주세요.'),
  serverError: notChecked('인증 서버에서 요청을 처리하지 못했습니다. 잠시 후 다시 시도해주세요.'),
  unreadable: notChecked('인증 응답을 확인하지 못했습니다. 인증번호를 다시 받아주세요.'),
  offline: OFFLINE,
};

/** Where to look for the code; nothing for a way that the app doesn't know. */
export const SENT_TEXTS: Record<string, string> = {
  sms: '문자로 인증번호를 보냈어요.',
  quilloraChat: '퀼로라 알림으로 인증번호를 보냈어요. 알림을 확인해주세요.',
};
