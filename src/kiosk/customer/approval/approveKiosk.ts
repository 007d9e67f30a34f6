import { ensureOwnedAdvertiser, OWNER_REASONS } from '@/advertiser/access/ensureOwnedAdvertiser';
import { isOwnRecord } from '@/advertiser/access/isOwnRecord';
import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { loadAdvertiserProfile, noteKioskApproved } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { approvesKiosks } from '@/core/config/abilities';
import { failureCode, failureReason } from '@/core/http/failureReason';
import type { MemberId } from '@/core/records/member';
import { firstPresent, type Row, readText, textOf } from '@/core/values/read';

interface KnownProfiles {
  ownerId: MemberId;
  /** What this phone keeps of the shop. */
  localProfile: AdvertiserProfile | null;
  /** The server's word, which counts where the two differ. */
  serverProfile: Row;
}

/** The shop whose board is approved. Fails unless it is the member's own. */
export function selectKioskApprovalProfile({ ownerId, localProfile, serverProfile }: KnownProfiles): Row {
  const owner = textOf(ownerId);
  if (!owner || !isOwnRecord(serverProfile, ownerId)) throw new Error('ADVERTISER_OWNER_MISMATCH');
  const own = textOf(localProfile?.ownerUserId) === owner ? localProfile : null;
  return { ...own, ...serverProfile, ownerUserId: owner, lastSource: 'server_db' };
}

/** What the boards sell that were approved since the login. */
const approvedBoardsState = atom<readonly string[]>({ lasts: 'session', default: [] });

const soldOn = (menuItems: readonly object[]) =>
  JSON.stringify(menuItems.map((item) => [readText(item, 'name'), firstPresent(item, 'unitPrice', 'price')]));

export const rememberApproval = (menuItems: readonly object[]): void =>
  writeAtom(approvedBoardsState, (known) => [...known, soldOn(menuItems)]);

/** An owner who comes back to a board that they have approved needn't try another order first. */
export const wasApproved = (menuItems: readonly object[]): boolean =>
  readAtom(approvedBoardsState).includes(soldOn(menuItems));

/** Keeps the owner's word that their finished board is right, and makes sure that it was kept. Fails with a code. */
export async function approveKiosk(analysisRunKey = ''): Promise<void> {
  if (!approvesKiosks) throw new Error('KIOSK_TEST_TARGET_REQUIRED');
  const ownerId = readAtom(idState);
  if (!ownerId || !readAtom(tokenState)) throw new Error('KIOSK_LOGIN_REQUIRED');
  const { profile: serverProfile } = await ensureOwnedAdvertiser();
  const saved = await noteKioskApproved({ userId: ownerId }, (localProfile) => {
    const profile = selectKioskApprovalProfile({ ownerId, localProfile, serverProfile });
    return { ...profile, kioskAnalysisRunKey: analysisRunKey || textOf(profile.kioskAnalysisRunKey) };
  });
  if (!saved?.kioskApproved) throw new Error('KIOSK_APPROVAL_SAVE_FAILED');
  if (!(await loadAdvertiserProfile(ownerId))?.kioskApproved) throw new Error('KIOSK_APPROVAL_READBACK_FAILED');
}

const CODES = [
  ...Object.keys(OWNER_REASONS),
  'KIOSK_TEST_TARGET_REQUIRED',
  'KIOSK_LOGIN_REQUIRED',
  'KIOSK_APPROVAL_SAVE_FAILED',
  'KIOSK_APPROVAL_READBACK_FAILED',
];

/** What the owner reads when their board wasn't approved. */
export const approvalFailure = (failure: unknown): string =>
  `현재 메뉴와 사진은 유지됩니다.\n${failureReason(failure, OWNER_REASONS)}.\n확인 단계: ${failureCode(failure, CODES, 'KIOSK_APPROVAL_FAILED')}`;
