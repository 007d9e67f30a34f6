import { confirm, tell } from '@/core/notice';
import { readText } from '@/core/values/read';
import type { ReceivedNotification } from '@/platform/push';
import { describeRefusal, hasNothingLeft, isOwnRequest, verifyMessengerOtp } from './messengerCodes';

/** "SIGNUP_AUTH" brings the member's own code; "signup_verification" asks them to vouch for a friend. */
const TYPES = ['SIGNUP_AUTH', 'signup_verification'] as const;

export interface SignupVerificationPayload {
  type: (typeof TYPES)[number];
  /** Empty when the push names no request. */
  requestId: string;
  otpCode: string;
  token: string;
  title: string;
  message: string;
}

/** Reads a push about a verification; null for all others. */
export function extractSignupVerificationPayload({ request }: ReceivedNotification): SignupVerificationPayload | null {
  for (const data of [request.content.data, request.trigger?.payload]) {
    const type = TYPES.find((known) => known === readText(data, 'type'));
    if (!type) continue;
    const requestId = readText(data, 'requestId');
    return {
      type,
      requestId: requestId === '0' ? '' : requestId,
      otpCode: readText(data, 'otpCode'),
      token: readText(data, 'token'),
      title: readText(data, 'title'),
      message: readText(data, 'message'),
    };
  }
  return null;
}

const codeIn = (text: string) => /\b\d{6}\b/.exec(text)?.[0];

const settled = new Set<string>();

const NOT_VERIFIED = '본인 인증을 마치지 못했어요';

const askMember = () =>
  confirm('본인 인증 요청', '회원님의 번호로 인증 요청이 왔습니다. 직접 요청하셨나요?', {
    yes: '네, 제가 했어요',
    no: '아니요',
  });

/**
 * Sends the code of a "SIGNUP_AUTH" push back, which completes the verification. A request that didn't come from
 * this phone needs the member's word first.
 */
export async function runSignupAuthOtpVerifyFromPushPayload(payload: SignupVerificationPayload): Promise<void> {
  const { type, requestId, otpCode, message, title } = payload;
  if (type !== 'SIGNUP_AUTH' || !requestId || settled.has(requestId)) return;
  const code = otpCode || codeIn(message) || codeIn(title);
  if (!code) {
    console.warn('[SIGNUP_AUTH] no otpCode in push payload');
    return;
  }
  // The same push is reported when it arrives and when it is tapped.
  settled.add(requestId);
  const isOwn = isOwnRequest(requestId);
  if (!isOwn && !(await askMember())) return;
  // Whoever has asked for the code sees on its page what became of it.
  const fail = (...told: [title: string, text?: string]) => isOwn || void tell(...told);
  const reply = await verifyMessengerOtp(requestId, code);
  if (reply.is === 'done' || hasNothingLeft(reply)) return;
  settled.delete(requestId);
  console.warn('[SIGNUP_AUTH] verify failed', reply.is === 'refused' ? reply.why : reply.is);
  if (reply.is === 'unknown' && reply.lost) fail(NOT_VERIFIED, '인터넷 연결을 확인한 뒤 알림을 다시 눌러 주세요.');
  else fail(...describeRefusal(reply, NOT_VERIFIED));
}
