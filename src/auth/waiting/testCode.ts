import type { SendVerificationResult } from '@/auth/verification/verificationCodes';
import { isPhoneVerificationBypassed } from '@/core/waiting/isolatedTests';

/** Fills in the code that a server in test mode sends back. Only a test run allows it. */
export function applyTestCodeFromSendResult(
  result: SendVerificationResult,
  { setCode }: { setCode(code: string): void },
): string | undefined {
  if (!isPhoneVerificationBypassed() || result.is !== 'done') return undefined;
  const { code, bypass, channel } = result.said;
  if (!code || (!bypass && channel !== 'devBypass')) return undefined;
  setCode(code);
  return code;
}
