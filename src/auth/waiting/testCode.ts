import type { SendVerificationResult } from '@/auth/verification/verificationCodes';
import { isPhoneVerificationBypassed } from '@/core/waiting/isolatedTests';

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
