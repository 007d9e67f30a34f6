import { confirmAdvertiser } from '@/advertiser/access/confirmAdvertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { CHECK_CONNECTION, LOGIN_EXPIRED, LOGIN_NEEDED } from '@/core/http/failureReason';
import { perSession } from '@/core/http/session';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { numberOf } from '@/core/values/read';
import type { PersistedAdvertiserRecord } from '@/core/wire/rest/advertiser';
import { faultOfText, isLocated, isNoBusinessName } from '../shopRules';
import type { ReviewValues } from './review';

export type AdvertiserBusiness = Pick<
  ReviewValues,
  'businessName' | 'ownerName' | 'phone' | 'email' | 'homepage' | 'address' | 'detailAddress' | 'coordinate'
>;

export type AdvertiserSaveResult =
  | { ok: true; advertiserId: MemberId; draftId: string | number | null; message: string }
  /** With the text that the member reads. Some servers keep no shop before its first event: `isOffered` is false then. */
  | { ok: false; message: string; isOffered?: false };

const refused = (message: string): AdvertiserSaveResult => ({ ok: false, message });

export function buildPersistedAdvertiserRecord(
  business: AdvertiserBusiness,
  myId: MemberId,
): PersistedAdvertiserRecord {
  const { businessName, ownerName, phone, email, homepage, address, detailAddress, coordinate } = business;
  return {
    ...{ businessName, phone, email, address, detailAddress, coordinate },
    advertiserId: numberOf(myId) || null,
    ownerName,
    representativeName: ownerName,
    homepage,
    website: homepage,
    savedAt: new Date().toISOString(),
    approved: true,
    lastSource: 'user_confirm',
  };
}

const REFUSALS = {
  loggedOut: `${LOGIN_EXPIRED}.`,
  empty: '저장 응답이 비어 있습니다.',
  other: '',
};

async function save(business: AdvertiserBusiness, myId: MemberId): Promise<AdvertiserSaveResult> {
  const body = { myId, profile: buildPersistedAdvertiserRecord(business, myId) };
  const reply = await callServer('advertiser/save-profile', body);
  if (reply.is === 'unknown' && reply.lost) return refused(`${CHECK_CONNECTION}.`);
  if (reply.is !== 'done') {
    const why = reply.is === 'refused' ? reply.why : 'other';
    if (why === 'notOffered') {
      return { ok: false, isOffered: false, message: '광고주 저장 endpoint를 사용할 수 없습니다.' };
    }
    return refused(REFUSALS[why] || reply.told || '광고주 정보 저장에 실패했습니다.');
  }
  try {
    const advertiserId = await confirmAdvertiser();
    return { ok: true, advertiserId, ...reply.said, message: reply.told || '광고주 정보가 저장되었습니다.' };
  } catch (error) {
    console.log('[ADVERTISER_READBACK_AFTER_SAVE][ERR]', messageOf(error));
    return refused('광고주 저장 확인에 실패했습니다. 잠시 후 다시 승인해 주세요.');
  }
}

/** The saves under way, by what they save: a second press joins the first, and corrected values go out by themselves. */
const underWay = perSession(() => new Map<string, Promise<AdvertiserSaveResult>>());

/** Registers the business with the server and makes sure that it has arrived. Never fails. */
export function saveEventAdd0AdvertiserInfo(business: AdvertiserBusiness): Promise<AdvertiserSaveResult> {
  const myId = readAtom(idState);
  if (isNoBusinessName(business)) return Promise.resolve(refused('상호명을 확인해 주세요.'));
  if (!isLocated({ ...business, point: business.coordinate })) {
    return Promise.resolve(refused(faultOfText('address', business.address) || '사업장 주소를 입력해 주세요.'));
  }
  if (!myId || !readAtom(tokenState)) return Promise.resolve(refused(`${LOGIN_NEEDED}.`));
  const { savedAt: _, ...record } = buildPersistedAdvertiserRecord(business, myId);
  const running = underWay();
  const key = JSON.stringify(record);
  const joined = running.get(key);
  if (joined) return joined;
  const saving = save(business, myId).finally(() => running.delete(key));
  running.set(key, saving);
  return saving;
}
