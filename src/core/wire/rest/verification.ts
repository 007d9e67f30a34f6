import type { MemberId } from '@/core/records/member';
import type { Call } from './call';

interface Told {
  ok: boolean;
  success: boolean;
  message: string;
  /** Why a code was refused. */
  error: string;
}

interface FriendsDecision {
  requestId: string;
  signedToken: string;
}

export interface CSRequestVerification {
  targetUserId: number;
  requestUserId?: MemberId;
  requesterName: string;
  requesterPhone: string;
  deviceUuid: string;
}

interface VerificationCalls {
  'auth/messenger-otp/request': Call<{ phone: string }, Told & { requestId: number | string }>;
  'auth/messenger-otp/verify': Call<{ requestId: number | string; code: string }, Told>;
  'auth/messenger/requestVerification': Call<
    CSRequestVerification,
    Told & { requestId: number | string; pollKey: string }
  >;
  'auth/messenger/verificationStatus/:requestId': Call<object, Told & { status: string; otpCode: string }>;
  'auth/messenger/markOpened': Call<FriendsDecision, Told>;
  'auth/messenger/approveVerification': Call<FriendsDecision, Told>;
  'auth/messenger/rejectVerification': Call<FriendsDecision, Told>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends VerificationCalls {}
}
