import type { ApiResult } from '@/core/http/answer';
import { isRow, type Row, readText } from '@/core/values/read';
import { isPhoneVerificationBypassed } from '@/core/waiting/isolatedTests';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import { codeSent, type SendVerificationResult } from '../verification/verificationCodes';

/**
 * Reads what the send paths answer to a body that holds the phone number alone. Some answers name no channel, but
 * one that says nothing at all comes from a proxy, and sent no code.
 */
export function parseLegacySendAuthResponse({ status, data: body }: ApiResult): SendVerificationResult {
  const data = isRow(body) ? body : null;
  if (status === httpStatusCode.CONFLICT) return { ok: false, status, reason: 'duplicate_phone', data };
  const isRefused = data?.ok === false || data?.success === false;
  if (status !== httpStatusCode.SUCCESS || !data || isRefused || !saysSent(data)) return { ok: false, status, data };
  const unnamed = data.sent !== true && data.bypass === true ? 'devBypass' : 'sms';
  return codeSent(status, data, readText(data, 'channel') || unnamed);
}

const saysSent = (data: Row) =>
  [data.ok, data.success, data.sent, data.bypass].includes(true) || readText(data, 'channel') !== '';

/** Fills in the code that a server in test mode sends back. Only a test run allows it. */
export function applyTestCodeFromSendResult(
  result: SendVerificationResult,
  { setCode }: { setCode(code: string): void },
): string | undefined {
  if (!isPhoneVerificationBypassed() || !result.ok || !result.code) return undefined;
  if (!result.bypass && result.channel !== 'devBypass') return undefined;
  setCode(result.code);
  return result.code;
}
