import { setUserInfo } from '@/auth/session/commitSession';
import { setsFirstPassword } from '@/core/config/abilities';
import type { ApiResult } from '@/core/http/answer';
import { APIfetchNotAuthorization } from '@/core/http/calls';
import type { MemberId } from '@/core/records/member';
import type { AuthSessionResponse } from '@/core/records/session';
import { savePhoneQuickStart } from '@/core/storage/quickStart';
import { normalizePhone } from '@/core/text/phoneNumbers';
import { messageOf } from '@/core/values/messageOf';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { canReachInternet } from '@/platform/network';
import { buildLoginPayload, getLoginSubmitPolicy, type LoginFormValue } from './loginForm';
import { describeLoginError, LOGIN_CODE_MESSAGES, mapLoginFailureMessage, waitMessage } from './loginMessages';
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
    const answer = await APIfetchNotAuthorization('login', buildLoginPayload(credentials));
    gate.observe(answer);
    return isRow(answer.data) ? await settle(answer, credentials) : refuseWithoutRecord(answer);
  } catch (error) {
    console.log('LOGIN_TRACE_ERROR', messageOf(error));
    const { message, alert } = describeLoginError(error, await canReachInternet());
    return { message, alert: { title: '연결 실패', text: alert } };
  } finally {
    gate.finish();
  }
}

/** A proxy or a broken server answered in place of the login. */
function refuseWithoutRecord({ status, data }: ApiResult): LoginOutcome {
  const isServerError = status >= httpStatusCode.SERVERERROR;
  return refuse(mapLoginFailureMessage(isServerError ? '' : data, status));
}

async function settle(answer: ApiResult<AuthSessionResponse>, credentials: LoginFormValue): Promise<LoginOutcome> {
  const { status, data } = answer;
  const { phoneLoginId, password } = credentials;
  if (status === httpStatusCode.SUCCESS && data?.accessToken && data.userInfo) {
    const member = await setUserInfo(data, 'native', credentials);
    // A comfort for the next time, for which nobody has to wait.
    void savePhoneQuickStart({ phoneLoginId, password });
    return { userId: member.mb_id };
  }
  if (setsFirstPassword && status === httpStatusCode.CONFLICT && data?.code === 'PASSWORD_SETUP_REQUIRED') {
    return { passwordSetupPhone: normalizePhone(phoneLoginId) };
  }
  const known = LOGIN_CODE_MESSAGES[data?.code ?? ''];
  if (known) return { message: known, clearPassword: data?.code === 'LOGIN_INVALID' };
  if (status === httpStatusCode.UNAUTHORIZED && data?.message === 'TEST_LOGIN_INVALID') {
    return { message: '휴대전화 인증을 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.' };
  }
  return {
    message: '로그인 서버 응답을 확인할 수 없습니다. 잠시 후 다시 시도해 주세요.',
    ...refuse(mapLoginFailureMessage(data?.message, status)),
  };
}
