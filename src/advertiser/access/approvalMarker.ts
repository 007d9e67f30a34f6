import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { loadText } from '@/core/storage/keyValueStore';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { isRow, readNumber, readText, textOf } from '@/core/values/read';

const SOURCE = 'advertiser_registration_save';

/** What this phone remembers of a finished registration. The server alone decides who is an advertiser. */
interface AdvertiserApprovalMarker {
  userId: string;
  /** In milliseconds. */
  approvedAt: number;
  source: typeof SOURCE;
}

export const approvalEntry = (userId: MemberId) => ownKey('@eventAdd0:advertiserApprovalCompleted:v4', userId);

/** The marker as it is stored; empty for nobody. */
export function createAdvertiserApprovalMarker(userId: MemberId, approvedAt = Date.now()): string {
  const marker: AdvertiserApprovalMarker = { userId: textOf(userId), approvedAt, source: SOURCE };
  return marker.userId && JSON.stringify(marker);
}

function parsed(stored: unknown): unknown {
  if (typeof stored !== 'string') return stored;
  try {
    return JSON.parse(stored);
  } catch {
    return null;
  }
}

/** Whether a stored marker is this member's: several may use one phone. */
export function isAdvertiserApprovalMarkerForUser(stored: unknown, userId: MemberId): boolean {
  const marker = parsed(stored);
  if (!isRow(marker) || !textOf(userId)) return false;
  const isTheirs = textOf(marker.userId) === textOf(userId);
  return isTheirs && marker.source === SOURCE && (readNumber(marker, 'approvedAt') ?? 0) > 0;
}

export interface AdvertiserAccessEvidence {
  /** How the member signed up, for the log. */
  signupSource: string;
  approvalCompleted: boolean;
}

export async function loadAdvertiserAccessEvidence(userId: MemberId): Promise<AdvertiserAccessEvidence> {
  const [profile, marker] = await Promise.all([loadSignupProfile(), loadText(approvalEntry(userId))]);
  return {
    signupSource: readText(profile, 'source', 'lastSource'),
    approvalCompleted: isAdvertiserApprovalMarkerForUser(marker, userId),
  };
}
