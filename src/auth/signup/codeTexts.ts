import type { CheckProblem, SendProblem } from '@/auth/verification/smsCode';
import { INQUIRY_MAIL } from '@/core/config/company';

type Alert = [title: string, text?: string];

export interface Told {
  /** The line under the number. */
  status: string;
  alert: Alert;
}

/** Numbers are given to others: whoever has one now may find its former member's account, and it isn't theirs. */
export const NOT_MY_ACCOUNT = `가입한 적이 없는 번호라면 ${INQUIRY_MAIL}로 알려 주세요.`;

/** What one screen says about the code that it has sent to a number. */
export interface CodeTexts {
  /** The button's label, the first time and later. */
  send: [first: string, again: string];
  /** For whoever asks for a code to something that is no number. */
  wrongNumber: Alert;
  /** Nothing where the line under the number says enough. */
  sent(channel: string, isAgain: boolean): Alert | null;
  /** The line under the number while the code is on its way, and once a browser has filled it in. */
  awaited: string;
  filled: string;
  sendProblems: Record<SendProblem, Told>;
  /** Where a further code has words of its own. */
  resendProblems?: Record<SendProblem, Told>;
  checkProblems: Record<CheckProblem, Told>;
}

const CHECK_NUMBER = '문자 발송을 완료하지 못했어요. 번호를 확인하고 다시 시도해주세요.';
const OFFLINE: Told = {
  status: '인터넷 연결을 확인해주세요.',
  alert: ['인터넷 연결 확인', '인터넷 연결을 확인해주세요.'],
};

const refusalsTitled = (title: string) => {
  const told = (status: string): Told => ({ status, alert: [title, status] });
  return {
    rate: told('요청이 많아요. 잠시 후 다시 시도해주세요.'),
    invalid: told('휴대폰 번호를 확인해주세요.'),
    delivery: told('문자 발송이 준비되지 않았어요. 잠시 후 다시 시도해주세요.'),
    unregistered: told(CHECK_NUMBER),
    failed: told(CHECK_NUMBER),
    offline: OFFLINE,
  };
};

const withAlert = ({ status }: Told, ...alert: Alert): Told => ({ status, alert });

const notChecked = (status: string): Told => ({ status, alert: ['인증 실패', status] });

/** Where to look for the code; nothing for a way that the app doesn't know. */
const PLACES: Record<string, string> = {
  sms: '문자로 인증번호를 보냈어요.',
  quilloraChat: '퀼로라 알림으로 인증번호를 보냈어요. 알림을 확인해주세요.',
};

export const PHONE_SIGNUP_TEXTS: CodeTexts = {
  send: ['문자 받기', '문자 다시 받기'],
  wrongNumber: ['입력 오류', '올바른 휴대폰 번호를 입력해주세요.'],
  sent: (channel) => (PLACES[channel] ? ['인증번호 발송', PLACES[channel]] : null),
  awaited: '인증번호가 도착하면 6자리를 입력하고 확인을 눌러주세요.',
  filled: '문자 인증번호가 입력됐습니다. 확인을 눌러주세요.',
  sendProblems: {
    ...refusalsTitled('인증번호를 보내지 못했어요.'),
    duplicate: {
      status: '',
      alert: [
        '이미 가입된 번호입니다',
        `해당 전화번호로 이미 가입된 계정이 있습니다.\n로그인을 시도해주세요.\n${NOT_MY_ACCOUNT}`,
      ],
    },
  },
  checkProblems: {
    wrong: {
      status: '인증번호가 올바르지 않아요. 다시 입력해주세요.',
      alert: ['인증번호가 올바르지 않아요.', '다시 입력해주세요.'],
    },
    expired: { status: '', alert: ['인증 시간 만료', '인증번호를 다시 받아주세요.'] },
    barred: notChecked('인증 시도 횟수를 초과했거나 요청이 거부되었습니다. 잠시 후 인증번호를 다시 받아주세요.'),
    serverError: notChecked('인증 서버에서 요청을 처리하지 못했습니다. 잠시 후 다시 시도해주세요.'),
    unreadable: notChecked('인증 응답을 확인하지 못했습니다. 인증번호를 다시 받아주세요.'),
    offline: OFFLINE,
  },
};

const { sendProblems: unsent, checkProblems: unchecked } = PHONE_SIGNUP_TEXTS;
const NO_NUMBER = '휴대폰 번호가 올바르지 않습니다.';
const IS_MEMBER: Told = { status: '', alert: ['이미 가입된 휴대폰 번호입니다.', NOT_MY_ACCOUNT] };
const NOT_SENT = '인증번호 전송에 실패했습니다. 잠시 후 다시 시도해주세요.';

export const QUICK_PHONE_TEXTS: CodeTexts = {
  ...PHONE_SIGNUP_TEXTS,
  send: ['인증번호 보내기', '인증번호 보내기'],
  wrongNumber: [NO_NUMBER],
  sent: () => ['인증번호가 전송되었습니다.'],
  sendProblems: {
    duplicate: IS_MEMBER,
    invalid: withAlert(unsent.invalid, NO_NUMBER),
    rate: withAlert(unsent.rate, NOT_SENT),
    delivery: withAlert(unsent.delivery, NOT_SENT),
    unregistered: withAlert(unsent.unregistered, NOT_SENT),
    failed: withAlert(unsent.failed, NOT_SENT),
    offline: withAlert(OFFLINE, '인증번호 전송 중 오류가 발생했습니다.'),
  },
  checkProblems: {
    ...unchecked,
    wrong: withAlert(unchecked.wrong, '인증번호가 올바르지 않습니다.'),
    offline: withAlert(OFFLINE, '가입 중 오류가 발생했습니다.'),
  },
};

const DUPLICATE: Told = {
  status: '',
  alert: ['이미 가입된 번호입니다', `해당 전화번호로 이미 가입된 계정이 있습니다.\n${NOT_MY_ACCOUNT}`],
};

const KAKAO_UNSENT: Alert = ['발송 실패', '인증번호 발송에 실패했습니다.'];
const KAKAO_UNCHECKED: Alert = ['인증 실패', '인증번호 확인에 실패했습니다.'];

export const KAKAO_SIGNUP_TEXTS: CodeTexts = {
  ...PHONE_SIGNUP_TEXTS,
  send: ['인증번호 받기', '인증번호 재전송'],
  sent: () => null,
  awaited: '',
  sendProblems: {
    ...refusalsTitled('발송 실패'),
    unregistered: withAlert(unsent.unregistered, ...KAKAO_UNSENT),
    failed: withAlert(unsent.failed, ...KAKAO_UNSENT),
    duplicate: DUPLICATE,
  },
  checkProblems: {
    ...unchecked,
    barred: withAlert(unchecked.barred, ...KAKAO_UNCHECKED),
    serverError: withAlert(unchecked.serverError, ...KAKAO_UNCHECKED),
    unreadable: withAlert(unchecked.unreadable, ...KAKAO_UNCHECKED),
    wrong: { status: '', alert: ['인증번호 틀림', '인증번호가 올바르지 않습니다.'] },
  },
};

const NO_SERVER = '서버에 연결할 수 없습니다. 인터넷 연결을 확인해주세요.';

export const IDENTITY_TEXTS: CodeTexts = {
  ...PHONE_SIGNUP_TEXTS,
  send: ['인증번호 전송', '인증번호 재전송'],
  wrongNumber: [NO_NUMBER],
  sent: (_channel, isAgain) => [isAgain ? '인증번호가 재전송되었습니다.' : '인증번호가 전송되었습니다.'],
  awaited: '',
  filled: '',
  sendProblems: {
    ...unsent,
    rate: { status: '', alert: ['잠시 후 다시 시도', '잠시 후 다시 인증번호를 요청해주세요.'] },
    duplicate: DUPLICATE,
    offline: withAlert(OFFLINE, '인증번호 전송 오류', NO_SERVER),
  },
  resendProblems: {
    ...refusalsTitled('인증번호 재전송 실패'),
    rate: { status: '', alert: ['잠시 후 다시 시도해주세요.'] },
    duplicate: IS_MEMBER,
    offline: withAlert(OFFLINE, '인증번호 재전송 오류', NO_SERVER),
  },
  checkProblems: {
    ...unchecked,
    offline: withAlert(OFFLINE, '인증번호 오류.'),
    wrong: { status: '', alert: ['인증번호를 확인해주세요.'] },
    expired: { status: '', alert: ['인증번호가 만료되었습니다. 재전송 후 입력해주세요.'] },
  },
};

export const KAKAO_IDENTITY_TEXTS: CodeTexts = { ...IDENTITY_TEXTS, send: KAKAO_SIGNUP_TEXTS.send };
