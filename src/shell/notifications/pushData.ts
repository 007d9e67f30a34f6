import { extractSignupVerificationPayload, type SignupVerificationPayload } from '@/auth/verification/pushVerification';
import { type NotificationResponse, TAP_ACTION_IDENTIFIER } from '@/platform/push';
import type { Destination } from '@/ui/navigation/route';

const CHAT = 'chat';

/** A press on the notification itself, not on one of its buttons. */
export const isPlainTap = ({ actionIdentifier }: NotificationResponse) => actionIdentifier === TAP_ACTION_IDENTIFIER;

/** An id that is there but no number names no event: nothing else may then be taken for one. */
function eventIdOf(value: unknown): number | null {
  const id = Number(value);
  return Number.isFinite(id) ? id : null;
}

type Trigger = NotificationResponse['notification']['request']['trigger'];

function channelOf(trigger: Trigger) {
  const { notification, data } = trigger?.remoteMessage ?? {};
  return trigger?.channelId ?? notification?.channelId ?? data?.channelId;
}

const isGiven = (value: unknown) => value != null && value !== '';

/** The event that a tapped notification tells of; null for all others. Older pushes name it by their channel alone. */
export function extractRewardMarketRmIdFromNotification(response: NotificationResponse | null): number | null {
  if (!response || !isPlainTap(response)) return null;
  const { identifier, content, trigger } = response.notification.request;
  const channelId = channelOf(trigger);
  if (identifier === CHAT || channelId === CHAT) return null;
  const rmId = content.data?.rmId ?? trigger?.payload?.rmId;
  if (isGiven(rmId)) return eventIdOf(rmId);
  return isGiven(channelId) ? eventIdOf(channelId) : null;
}

/** What the screen that lets a member vouch for a friend needs; null when there is nothing to vouch for. */
function approvalOf(payload: SignupVerificationPayload | null) {
  if (payload?.type !== 'signup_verification' || !payload.requestId || !payload.token) return null;
  const { requestId, otpCode, token, title } = payload;
  return { requestId, otpCode, token, requesterName: title };
}

interface Push {
  /** As Android's settings list it. */
  name: string;
  /** The page that a tap on it opens. */
  pageOf(tapped: NotificationResponse): Destination | null;
}

/** The kinds of push, by the id of the channel that members can silence for each. */
export const PUSHES: Record<string, Push> = {
  [CHAT]: { name: '채팅', pageOf: () => null },
  rewardMarket: {
    name: '보상마켓',
    pageOf(tapped) {
      const rmId = extractRewardMarketRmIdFromNotification(tapped);
      return rmId === null ? null : ['EventPage', { rmId }];
    },
  },
  signupVerification: {
    name: '가입 인증',
    pageOf({ notification }) {
      const approval = approvalOf(extractSignupVerificationPayload(notification));
      return approval && ['ApproveVerification', approval];
    },
  },
};
