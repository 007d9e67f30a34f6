import type { MemberId } from '@/core/records/member';
import { flagOf, isMissing, isRow, type Row, readRecord, textOf } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, answersWhere, type Reply, says } from '../reply';

/** What the server last said of the member as an advertiser. */
export interface AdvertiserSession {
  userId: MemberId | null;
  advertiserId: MemberId | null;
  isAdvertiser: boolean;
  advertiserApproved: boolean;
  status: string;
}

const APPROVED = ['approved', 'registered', 'complete'];
/** What an answer says of itself, and not of the member. */
const OF_THE_ANSWER = /^(?:ok|success|fail|error|\d+)$/i;
const NO_ID = ['', '0', 'null', 'undefined'];

function idOf(...candidates: unknown[]): MemberId | null {
  const id = candidates.map(textOf).find((text) => !NO_ID.includes(text));
  if (id === undefined) return null;
  return Number.isFinite(Number(id)) ? Number(id) : id;
}

/** The records over which servers spread what they know of the member's advertiser. */
function partsOf(answer: unknown) {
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
    OF_THE_ANSWER.test(textOf(body.status)) ? '' : body.status,
  ];
  return {
    ...{ body, member, advertiser },
    status: textOf(statusWords.find(Boolean)).toLowerCase(),
    registrations: [
      body.advertiserRegistered,
      body.isAdvertiser,
      body.is_advertiser,
      member.advertiserRegistered,
      member.isAdvertiser,
      advertiser.registered,
    ],
    approvals: [body.advertiserApproved, body.approved, member.advertiserApproved, advertiser.approved],
  };
}

/** Reads the answer of any call that tells of the member's advertiser: each wraps and names things in its own way. */
export function normalizeAdvertiserSession(answer: unknown): AdvertiserSession {
  const { body, member, advertiser, status, registrations, approvals } = partsOf(answer);
  const advertiserId = idOf(
    body.advertiserId,
    body.advertiser_id,
    advertiser.advertiserId,
    advertiser.advertiser_id,
    advertiser.id,
    member.advertiserId,
    member.advertiser_id,
  );
  const isRegistered = registrations.some(flagOf);
  const isApprovedStatus = APPROVED.includes(status);

  return {
    userId: idOf(body.userId, body.mb_id, member.userId, member.id, member.mb_id),
    advertiserId,
    isAdvertiser: advertiserId !== null || isRegistered || isApprovedStatus,
    advertiserApproved: approvals.some(flagOf) || isApprovedStatus || (advertiserId !== null && isRegistered),
    status: status || (advertiserId === null ? 'unregistered' : 'registered'),
  };
}

/** Whether an answer says that the member has a shop; null where it says neither. */
export function tellsShop(answer: Row): boolean | null {
  const { registrations, approvals } = partsOf(answer);
  const told = [answer.registered, ...registrations, ...approvals].filter((flag) => !isMissing(flag));
  if (told.some(flagOf) || normalizeAdvertiserSession(answer).isAdvertiser) return true;
  return told.length > 0 ? false : null;
}

/** How the server says that the member has registered no business. */
export const isOwnedAdvertiserAbsent = ({ status, data }: Answer): boolean =>
  status === httpStatusCode.NOTFOUND &&
  isRow(data) &&
  data.ok === false &&
  data.message === '광고주 등록이 필요합니다.';

export interface Standing {
  session: AdvertiserSession;
  /** Whether it was said at all if the member has registered a business: who isn't called an advertiser is none. */
  isTold: boolean;
  /** Whether the server calls the member an approved advertiser, in any of its ways, and nowhere denies it. */
  isConfirmed: boolean;
  /** All that it told. */
  record: Row;
}

function standingIn(answer: Row): Standing {
  const record = readRecord(answer, 'data') ?? answer;
  const session = normalizeAdvertiserSession(record);
  const isDenied = [record.isAdvertiser, record.advertiserApproved].some((flag) => !isMissing(flag) && !flagOf(flag));
  // Servers that review nobody tell no more than that the member has registered.
  const { status, registrations, approvals } = partsOf(record);
  const isReviewed = status !== '' || !approvals.every(isMissing);
  const isApproved = session.advertiserApproved || !isReviewed;
  const isTold = session.isAdvertiser || status === 'unregistered' || !registrations.every(isMissing);
  return { session, isTold, isConfirmed: session.isAdvertiser && isApproved && !isDenied, record };
}

const saysNone = (answer: Row): boolean => {
  const { session, isTold } = standingIn(answer);
  return isTold && !session.isAdvertiser;
};

const tellsStanding = answersWhere(saysNone, says(standingIn, { 401: 'loggedOut', 403: 'foreign' }));

/** Any other reply than a done one takes the workspace from nobody. */
export const readStanding = (answer: Answer): Reply<Standing, 'loggedOut' | 'foreign'> =>
  isOwnedAdvertiserAbsent(answer)
    ? { is: 'done', said: standingIn({ isAdvertiser: false }), told: '' }
    : tellsStanding(answer);
