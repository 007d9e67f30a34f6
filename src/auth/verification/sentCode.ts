import type { ApiResult } from '@/core/http/answer';
import { isRow, readText } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { codeSent, type SendVerificationResult } from './verificationCodes';

/**
 * Reads what a server answers that may say no more than its status: the code is on its way then, unless something says
 * no. Words that are no record come from a proxy, which has sent nothing.
 */
export function parseLegacySendAuthResponse({
  status,
  data: body,
}: Pick<ApiResult, 'status' | 'data'>): SendVerificationResult {
  const data = isRow(body) ? body : null;
  if (status === httpStatusCode.CONFLICT) return { ok: false, status, reason: 'duplicate_phone', data: body };
  const isRefused = data?.ok === false || data?.success === false;
  const isUnread = !data && Boolean(body);
  if (status !== httpStatusCode.SUCCESS || isRefused || isUnread) return { ok: false, status, data: body };
  const unnamed = data?.sent !== true && data?.bypass === true ? 'devBypass' : 'sms';
  return codeSent(status, data ?? {}, readText(data, 'channel') || unnamed);
}
