import { setUserInfo } from '@/auth/session/commitSession';
import { setsFirstPassword } from '@/core/config/abilities';
import { callAsGuest } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { savePhoneQuickStart } from '@/core/storage/quickStart';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { messageOf } from '@/core/values/messageOf';
import type { ReplyOf } from '@/core/wire/rules';
import { canReachInternet } from '@/platform/network';
import { buildLoginPayload, getLoginSubmitPolicy, type LoginFormValue } from './loginForm';
import { describeLostLogin, describeUnkeptLogin, LOGIN_CODE_MESSAGES, waitMessage } from './loginMessages';
import type { PhoneLoginRequestGate } from './requestGate';

/** What the login screen does next. Nothing of it is set when the press doesn't count. */
export interface LoginOutcome {
  /** Logged in. */
  userId?: MemberId;
  /** The line under the form. */
  message?: string;
  alert?: { title: string; text: string };
  clearPassword?: boolean;
  /** The account has no password yet; it is set for this number. */
  passwordSetupPhone?: string;
}

const refuse = (text: string): LoginOutcome => ({ alert: { title: '로그인 실패', text } });

/** Logs in with number and password. Numbers, passwords and tokens stay out of the log. */
export async function loginByPhone(credentials: LoginFormValue, gate: PhoneLoginRequestGate): Promise<LoginOutcome> {
  const seconds = gate.remainingSeconds();
  if (seconds > 0) return { message: waitMessage(seconds) };

  const { hasLoginId, hasPassword, loginIdType } = getLoginSubmitPolicy(credentials);
  console.log('[LOGIN_SUBMIT_POLICY]', { hasLoginId, hasPassword, loginIdType });
  if (!hasLoginId) return refuse('휴대폰 번호를 입력해 주세요.');
  if (!hasPassword) return refuse('비밀번호를 입력해 주세요.');
  if (!gate.begin()) return {};

  try {
    const reply = await callAsGuest('login', buildLoginPayload(credentials));
    gate.observe(reply);
    if (reply.is === 'unknown' && reply.lost) return fail(describeLostLogin(await canReachInternet()));
    return await settle(reply, credentials);
  } catch (error) {
    console.log('LOGIN_TRACE_ERROR', messageOf(error));
    return fail(describeUnkeptLogin(error));
  } finally {
    gate.finish();
  }
}

const fail = ({ message, alert }: { message: string; alert: string }): LoginOutcome => ({
  message,
  alert: { title: '연결 실패', text: alert },
});

async function settle(reply: ReplyOf<'login'>, credentials: LoginFormValue): Promise<LoginOutcome> {
  const { phoneLoginId, password } = credentials;
  if (reply.is === 'done') {
    const member = await setUserInfo(reply.said, 'native', credentials);
    // A comfort for the next time, for which nobody has to wait.
    void savePhoneQuickStart({ phoneLoginId, password });
    return { userId: member.mb_id };
  }
  const why = reply.is === 'refused' ? reply.why : 'other';
  if (setsFirstPassword && why === 'PASSWORD_SETUP_REQUIRED') {
    return { passwordSetupPhone: normalizePhone(phoneLoginId) };
  }
  const known = LOGIN_CODE_MESSAGES[why];
  if (known) return { message: known, clearPassword: why === 'LOGIN_INVALID' };
  if (why === 'noRecord') return refuse(reply.told);
  return { message: '로그인 서버 응답을 확인할 수 없습니다. 잠시 후 다시 시도해 주세요.', ...refuse(reply.told) };
}
