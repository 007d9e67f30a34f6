import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { saveText } from '@/core/storage/keyValueStore';
import { readRegisteredAdvertiser } from './advertiserAccess';
import { approvalEntry, createAdvertiserApprovalMarker } from './approvalMarker';

/**
 * The end of every registration of an advertiser that the server has agreed to: reads back that it knows the member as
 * one. Answers the advertiser's number, and fails when it doesn't. How it writes the business down is its own affair.
 */
export async function confirmAdvertiser(): Promise<MemberId> {
  const myId = readAtom(idState);
  const session = await readRegisteredAdvertiser({ silentNetworkAlert: true });
  if (!session?.isAdvertiser) throw new Error('ADVERTISER_READBACK_MISMATCH');
  if (readAtom(idState) !== myId) throw new Error('ADVERTISER_READBACK_SESSION_REQUIRED');
  await saveText(approvalEntry(myId), createAdvertiserApprovalMarker(myId));
  return session.advertiserId ?? myId;
}
