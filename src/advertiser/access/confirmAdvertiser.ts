import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { saveText } from '@/core/storage/keyValueStore';
import { readRegisteredAdvertiser } from './advertiserAccess';
import { approvalEntry, createAdvertiserApprovalMarker } from './approvalMarker';

/**
 * The end of every registration of an advertiser that the server has agreed to: reads back that it knows the member as
 * one. Answers the advertiser's number, and fails when it doesn't, unless the server `isTold` to have said so already.
 * How it writes the business down is its own affair.
 */
export async function confirmAdvertiser({ isTold = false } = {}): Promise<MemberId> {
  const myId = readAtom(idState);
  const session = await readRegisteredAdvertiser().catch((error) => {
    if (!isTold) throw error;
    writeAtom(isAdvertiserState, true);
    return null;
  });
  if (!isTold && !session?.isAdvertiser) throw new Error('ADVERTISER_READBACK_MISMATCH');
  if (readAtom(idState) !== myId) throw new Error('ADVERTISER_READBACK_SESSION_REQUIRED');
  await saveText(approvalEntry(myId), createAdvertiserApprovalMarker(myId));
  return session?.advertiserId ?? myId;
}
