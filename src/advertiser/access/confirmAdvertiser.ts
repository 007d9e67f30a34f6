import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { saveText } from '@/core/storage/keyValueStore';
import { normalizeText } from '@/core/values/read';
import { findShop } from '../profile/findShop';
import { isSamePlace } from '../storeLocation/storePoint';
import { readRegisteredAdvertiser } from './advertiserAccess';
import { approvalEntry, createAdvertiserApprovalMarker } from './approvalMarker';

export interface RegisteredBusiness {
  businessName: string;
  address: string;
  /** Where it was set on the map. */
  point?: Coordinate | null;
}

/**
 * The end of every registration of an advertiser, whatever the server said to the request: reads back that it knows
 * the member and this very business. Answers the advertiser's number, and fails when anything differs.
 */
export async function confirmAdvertiser({
  businessName,
  address,
  point = null,
}: RegisteredBusiness): Promise<MemberId> {
  const myId = readAtom(idState);
  const session = await readRegisteredAdvertiser({ silentNetworkAlert: true });
  if (!session?.isAdvertiser) throw new Error('ADVERTISER_READBACK_MISMATCH');

  const stored = await findShop();
  const isSame =
    normalizeText(stored?.businessName) === normalizeText(businessName) &&
    normalizeText(stored?.address) === normalizeText(address);
  // Not every server tells where a shop is: its events ask for the place then.
  const isMoved = point !== null && stored?.coordinate != null && !isSamePlace(point, stored.coordinate);
  if (!stored || !isSame || isMoved) throw new Error('ADVERTISER_READBACK_MISMATCH');

  if (readAtom(idState) !== myId) throw new Error('ADVERTISER_READBACK_SESSION_REQUIRED');
  await saveText(approvalEntry(myId), createAdvertiserApprovalMarker(myId));
  return session.advertiserId ?? myId;
}
