import type { MemberId } from '@/core/records/member';
import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeKeys, saveJson } from '@/core/storage/keyValueStore';
import { isRow, readRecord, textOf } from '@/core/values/read';

/** What the server last said of the member as an advertiser. */
export interface AdvertiserSession {
  userId: MemberId | null;
  advertiserId: MemberId | null;
  isAdvertiser: boolean;
  advertiserApproved: boolean;
  status: string;
}

const entry = () => ownKey('QUILLORA_ADVERTISER_SESSION_V1');

const APPROVED = ['approved', 'registered', 'complete'];
const NO_ID = ['', '0', 'null', 'undefined'];

function idOf(...candidates: unknown[]): MemberId | null {
  const id = candidates.map(textOf).find((text) => !NO_ID.includes(text));
  if (id === undefined) return null;
  return Number.isFinite(Number(id)) ? Number(id) : id;
}

const isSet = (value: unknown) => value === true || value === 1;

/** Reads the answer of any call that tells of the member's advertiser: each wraps and names things in its own way. */
export function normalizeAdvertiserSession(answer: unknown): AdvertiserSession {
  const body = readRecord(answer, 'data') ?? (isRow(answer) ? answer : {});
  const member = readRecord(body, 'userInfo', 'user', 'member') ?? {};
  const advertiser = readRecord(body, 'advertiser', 'advertiserInfo') ?? readRecord(member, 'advertiser') ?? {};

  const statusWords = [
    body.advertiserStatus,
    body.approvalStatus,
    advertiser.advertiserStatus,
    advertiser.approvalStatus,
    advertiser.status,
    member.advertiserStatus,
    member.approvalStatus,
    body.status,
  ];
  const status = textOf(statusWords.find(Boolean)).toLowerCase();
  const advertiserId = idOf(
    body.advertiserId,
    body.advertiser_id,
    advertiser.advertiserId,
    advertiser.advertiser_id,
    advertiser.id,
    member.advertiserId,
    member.advertiser_id,
  );
  const isRegistered = [
    body.advertiserRegistered,
    body.isAdvertiser,
    body.is_advertiser,
    member.advertiserRegistered,
    member.isAdvertiser,
    advertiser.registered,
  ].some(isSet);
  const isApproved = [body.advertiserApproved, body.approved, member.advertiserApproved, advertiser.approved].some(
    isSet,
  );
  const isApprovedStatus = APPROVED.includes(status);

  return {
    userId: idOf(body.userId, body.mb_id, member.userId, member.id, member.mb_id),
    advertiserId,
    isAdvertiser: advertiserId !== null || isRegistered || isApprovedStatus,
    advertiserApproved: isApproved || isApprovedStatus || (advertiserId !== null && isRegistered),
    status: status || (advertiserId === null ? 'unregistered' : 'registered'),
  };
}

export async function saveAdvertiserSession(answer: unknown): Promise<AdvertiserSession> {
  const session = normalizeAdvertiserSession(answer);
  await saveJson(entry(), session);
  return session;
}

/** What the server said last; null when it never did. */
export async function loadAdvertiserSession(): Promise<AdvertiserSession | null> {
  const stored = await loadJson(entry()).catch(() => null);
  return stored === null ? null : normalizeAdvertiserSession(stored);
}

export const clearAdvertiserSession = () => removeKeys([entry()]);
