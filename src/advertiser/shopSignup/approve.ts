import { loadAdvertiserSession } from '@/advertiser/access/advertiserSession';
import { USER_CONFIRMED } from '@/advertiser/profile/normalizeProfile';
import { changeAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import { withTimeout } from '@/core/wait';
import { pointOfAddress } from '@/location/geocoding';
import { findShopFault } from '../shopRules';
import { checkBusiness } from './businessCheck';
import { buildConfirmedAdvertiserPayload, ReviewRequiredError } from './fields';
import { loadEventAdd0AdvertiserProfile } from './loadProfile';
import { type Consent, contactPhoneOf, draftOf, isSameBusiness, ontoBusiness, type ReviewValues } from './review';
import { type AdvertiserSaveResult, saveEventAdd0AdvertiserInfo } from './saveProfile';

/** An advertiser whom the server knows by these values, or will know by the first event. */
export interface RegisteredAdvertiser {
  advertiserId: MemberId;
  draftId: string | number | null;
  values: ReviewValues;
}

export type Approval =
  | ({ is: 'registered' } & RegisteredAdvertiser)
  /** The tax office knows no such business: it can't be registered as it stands. */
  | { is: 'refused'; message: string }
  /** Nothing speaks against another try. */
  | { is: 'failed'; message: string };

const LONGEST_SAVE_MS = 25_000;
const NAMES = { businessName: '상호명', address: '주소', contact: '연락처(휴대전화 또는 이메일)' };

/** What the member still has to do before they can register; empty when there is nothing. */
export function gapsOf(values: ReviewValues, consent: Consent, known?: ReviewValues): string {
  try {
    buildConfirmedAdvertiserPayload(draftOf(values, { ...consent, agreed: true }));
    const shop = { ...values, phone: contactPhoneOf(values, consent), point: values.coordinate };
    const fault = findShopFault(shop, { known });
    return fault?.message ?? (consent.agreed ? '' : '광고주 등록 약정을 확인한 후 승인해 주세요.');
  } catch (error) {
    if (!(error instanceof ReviewRequiredError)) throw error;
    const { missing } = error.validation;
    const names = Object.entries(NAMES).flatMap(([key, name]) => (missing.some((gap) => gap === key) ? [name] : []));
    return `필수 정보(${names.join(', ')})를 확인하고 승인해 주세요.`;
  }
}

/** Where the address is the one that the server knows, the shop keeps the point that was set on the map. */
const whereKnown = (values: ReviewValues, server: ReviewValues | null): ReviewValues =>
  !values.coordinate && server?.coordinate && server.address === values.address
    ? { ...values, coordinate: server.coordinate, detailAddress: values.detailAddress || server.detailAddress }
    : values;

/** Events and maps need the point; without it the member sets it there. */
async function locate(values: ReviewValues): Promise<ReviewValues> {
  if (values.coordinate) return values;
  const coordinate = await pointOfAddress(values.address);
  return coordinate ? { ...values, coordinate } : values;
}

/** After the time limit the member may press again, which joins the save if that is still on its way. */
async function saveInTime(values: ReviewValues): Promise<AdvertiserSaveResult> {
  const late: AdvertiserSaveResult = { ok: false, message: '저장 응답 시간 초과' };
  return withTimeout(saveEventAdd0AdvertiserInfo(values), LONGEST_SAVE_MS).catch(() => late);
}

/**
 * Speeds up the next visit; what the kiosk has noted there stays. The server's copy is the one that counts, where it keeps
 * any.
 */
async function keepOnPhone(registered: RegisteredAdvertiser, userId: MemberId, isOnlyHere = false): Promise<void> {
  const { values, advertiserId } = registered;
  const confirmed = { lastSource: USER_CONFIRMED, confirmedAt: Date.now(), roadAddress: values.address };
  // An old card's offices aren't this shop's.
  const unplaced = { addresses: [], headOffice: null, branchOffice: null };
  const changes = { ...unplaced, ...values, ...confirmed, advertiserId: String(advertiserId), isOnlyHere };
  await changeAdvertiserProfile(changes, { userId });
}

/** For an advertiser who changed nothing: the server knows it all, and only this phone may have to learn it. */
async function recognise(values: ReviewValues, userId: MemberId): Promise<Approval> {
  const session = await loadAdvertiserSession();
  const advertiserId = session?.advertiserId ?? userId;
  const registered = { advertiserId, draftId: null, values };
  await keepOnPhone(registered, userId);
  return { is: 'registered', ...registered };
}

/**
 * Makes the member an advertiser with these values, or says why not. `server` is what the server has said of the
 * business before. Never fails.
 */
export async function approveAdvertiser(
  given: ReviewValues,
  consent: Consent,
  server: ReviewValues | null = null,
): Promise<Approval> {
  const userId = readAtom(idState);
  const shown = whereKnown({ ...given, phone: contactPhoneOf(given, consent) }, server);
  try {
    // The shop may have been changed elsewhere while the form stood open.
    const now = server && (await loadEventAdd0AdvertiserProfile());
    const confirmed = now ? ontoBusiness(now, { known: server, values: shown }).values : shown;
    if (now && isSameBusiness(shown, server)) return await recognise(confirmed, userId);
    const check = await checkBusiness(confirmed);
    if (check.verifyStatus === 'FAIL') {
      return { is: 'refused', message: check.message || '사업자 정보가 확인되지 않았습니다.' };
    }
    const values = await locate(confirmed);
    const saved = await saveInTime(values);
    if (!saved.ok && saved.isOffered !== false) return { is: 'failed', message: saved.message };
    const { advertiserId, draftId } = saved.ok ? saved : { advertiserId: userId, draftId: null };
    const registered = { advertiserId, draftId, values };
    await keepOnPhone(registered, userId, !saved.ok);
    return { is: 'registered', ...registered };
  } catch (error) {
    console.warn('[ADVERTISER_APPROVAL]', messageOf(error));
    return { is: 'failed', message: '저장 중 문제가 발생했습니다.' };
  }
}
