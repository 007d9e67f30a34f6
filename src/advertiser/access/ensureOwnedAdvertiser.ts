import type { AdvertiserProfile } from '@/advertiser/profile/profileFields';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { readShopRecord } from '@/advertiser/profile/shopRecord';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import type { MemberId } from '@/core/records/member';
import { type Row, readRecord } from '@/core/values/read';
import type { RestoredAdvertiser } from '@/core/wire/rest/advertiser';
import { isOwnRecord } from './isOwnRecord';

/** Where a profile came from that can be trusted. A kiosk is only approved for a shop that the server knew. */
const CONFIRMED = ['user_confirm', 'server_db', 'server', 'kiosk_approved'];

/** Only a shop that its owner has confirmed, or the server itself has told, is registered anew. */
const isConfirmed = ({ savedAt, confirmedAt, lastSource }: AdvertiserProfile) =>
  savedAt > 0 && (confirmedAt > 0 || CONFIRMED.includes(lastSource));

async function findRegistration(myId: MemberId): Promise<Row | null> {
  const reply = await callServer('isSignAdvertiser', { myId });
  if (reply.is !== 'done') throw new Error('OWNED_ADVERTISER_READ_FAILED');
  const { session, isTold, record: told } = reply.said;
  // What says nothing isn't written over.
  if (!isTold) throw new Error('OWNED_ADVERTISER_PROFILE_UNRESOLVED');
  const isRegistered = session.isAdvertiser;
  const record = readRecord(told, 'advertiserInfo') ?? (isRegistered ? told : null);
  if (record && !isOwnRecord(record, myId)) throw new Error('ADVERTISER_OWNER_MISMATCH');
  return isRegistered ? record : null;
}

/** The shop as this phone knows it, as far as it can be registered with that. */
async function findKnownShop(myId: MemberId): Promise<RestoredAdvertiser> {
  const known = await loadAdvertiserProfile(myId);
  if (!known) throw new Error('OWNED_REGISTRATION_RECORD_MISSING');
  if (!isConfirmed(known)) throw new Error('LOCAL_REGISTRATION_NOT_CONFIRMED');
  const { coordinate } = known;
  const [businessName, address] = [known.businessName.trim(), (known.roadAddress || known.address).trim()];
  if (!businessName || !address || !coordinate) throw new Error('OWNED_REGISTRATION_LOCATION_MISSING');
  const { latitude, longitude } = coordinate;
  return {
    ...{ businessName, address, detailAddress: known.detailAddress.trim(), homepage: known.homepage.trim() },
    coordinate: { latitude, longitude },
  };
}

/** What the owner reads of a failure, by its code. */
export const OWNER_REASONS = {
  ADVERTISER_OWNER_MISMATCH: '다른 계정의 광고주 정보예요',
  OWNED_ADVERTISER_READ_FAILED: '광고주 정보를 확인하지 못했어요',
  OWNED_REGISTRATION_RECORD_MISSING: '광고주 등록 기록을 찾지 못했어요',
};

export interface OwnedAdvertiser {
  /** The server had lost the registration, and has it again. */
  restored: boolean;
  /** As the server keeps it. */
  profile: Row;
}

/**
 * Makes sure that the server knows the member's shop, and registers it anew from what this phone keeps when it doesn't.
 * Fails with a code.
 */
export async function ensureOwnedAdvertiser(): Promise<OwnedAdvertiser> {
  const myId = readAtom(idState);
  if (!myId) throw new Error('OWNER_REQUIRED');
  const found = await findRegistration(myId);
  if (found) return { restored: false, profile: found };
  const shop = await findKnownShop(myId);
  // It may have been registered from elsewhere in the meantime: that one isn't written over.
  const registered = await findRegistration(myId);
  if (registered) return { restored: false, profile: registered };
  const reply = await callServer('advertiser/update-profile', { myId, profile: shop });
  if (reply.is === 'refused') throw new Error('OWNED_REGISTRATION_RESTORE_FAILED');
  const restored = await findRegistration(myId);
  // A server may round its point and shorten its address, or tell neither: by its name it is the same shop.
  const told = restored && readShopRecord(restored)?.businessName;
  if (!restored || (told && told !== shop.businessName)) throw new Error('OWNED_REGISTRATION_READBACK_MISMATCH');
  return { restored: true, profile: restored };
}
