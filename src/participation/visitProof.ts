import { logRmEvent } from '@/core/analytics/logRmEvent';
import { refreshMarketLists } from '@/core/atoms/browsing';
import { atom, writeAtom } from '@/core/atoms/store';
import { checkOpen, currentSession, perSession, whileOpen } from '@/core/http/session';
import { inOrderOfTabs } from '@/core/inOrder';
import { createLoader } from '@/core/loader';
import { tell, toast } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { isoToAppUseTime } from '@/core/values/dates';
import { haversineMeters, readCoordinate } from '@/location/coordinate';
import { ensureForegroundLocationPermission, getFreshPosition } from '@/location/position';
import type { VisitTarget } from '@/location/visitTarget';
import { leaveNote, readNote } from '@/platform/otherTabs';
import { loadPointBalance } from '@/wallet/pointBalance';
import {
  createEmptyParticipationRecord,
  type RewardParticipationRecord,
  saveRewardParticipationRecord,
} from './participationRecord';
import { dropVisit, keepVisit, keptVisits, type VisitProof } from './unsentVisits';

export const GPS_VISIT_VERIFY_RADIUS_M = 100;

export const visitMessages = {
  NO_COORDINATE: '위치 정보가 없어 GPS 인증을 사용할 수 없습니다.',
  PERMISSION_ERROR: '위치 권한 확인 중 오류가 발생했습니다.',
  PERMISSION_DENIED: '위치 권한이 필요합니다. 설정에서 허용해 주세요.',
  LOCATION_UNAVAILABLE: '현재 위치를 가져올 수 없습니다. GPS를 켠 뒤 다시 시도해 주세요.',
  SUCCESS: '방문 인증에 성공했습니다.',
  TOO_FAR: '매장 근처에서 다시 인증해 주세요',
  NOT_SENT: '매장에 계신 것은 확인했지만 아직 접수하지 못했습니다. 접수될 때까지 자동으로 다시 보냅니다.',
  NOT_KEPT:
    '매장에 계신 것은 확인했지만 접수하지 못했고, 이 기기에 보관할 공간도 없습니다. 연결을 확인하고 매장에서 다시 인증해 주세요.',
  REFUSED: '이 방문으로는 포인트가 적립되지 않습니다.',
  NOT_SAVED: '방문 인증은 접수되었지만 이 기기에 기록하지 못했습니다. 저장 공간을 확인해 주세요.',
};

export type VisitVerifyCode = keyof typeof visitMessages;

export interface GpsVisitVerifyResult {
  ok: boolean;
  code: VisitVerifyCode;
  message: string;
  /** Whole metres to the shop; null when nothing was measured. */
  distance_m: number | null;
  /** What the phone keeps of a successful visit. */
  record: RewardParticipationRecord | null;
}

const resultOf = (
  code: VisitVerifyCode,
  distance_m: number | null = null,
  message = visitMessages[code],
): GpsVisitVerifyResult => ({
  ok: code === 'SUCCESS',
  code,
  message,
  distance_m,
  record: null,
});

/** Nobody can prove a visit to a place that isn't known. */
export const canUseGpsVisitVerify = (target: VisitTarget): boolean => readCoordinate(target) !== null;

/** Whether the member stands at the shop at this moment. */
export async function verifyGpsVisitProximity(target: VisitTarget): Promise<GpsVisitVerifyResult> {
  const shop = readCoordinate(target);
  if (!shop) return resultOf('NO_COORDINATE');
  const permission = await ensureForegroundLocationPermission().catch(() => null);
  if (!permission) return resultOf('PERMISSION_ERROR');
  if (permission.status !== 'granted') return resultOf('PERMISSION_DENIED');
  const position = await getFreshPosition('VisitProof');
  if (!position) return resultOf('LOCATION_UNAVAILABLE');
  const distance = Math.round(haversineMeters(position, shop));
  return resultOf(distance <= GPS_VISIT_VERIFY_RADIUS_M ? 'SUCCESS' : 'TOO_FAR', distance);
}

export const startRewardParticipation = (memberId: MemberId, targetKey: string): Promise<RewardParticipationRecord> =>
  saveRewardParticipationRecord(memberId, targetKey, {
    ...createEmptyParticipationRecord(),
    reward_status: 'in_progress',
  });

function report(name: string, visit: Pick<VisitProof, 'userId' | 'rmId' | 'screenName'>, result: GpsVisitVerifyResult) {
  const fields = {
    event_id: visit.rmId,
    user_id: visit.userId,
    screen_name: visit.screenName,
    verify_method: 'gps',
    distance_m: result.distance_m,
    success: result.ok,
    code: result.code,
  };
  return logRmEvent(name, fields);
}

/** The visit that the server has taken last: it may have paid it at once. */
export const takenVisitState = atom<{ targetKey: string } | null>({
  key: 'takenVisitState',
  lasts: 'session',
  default: null,
});

/** What the member was paid stands on several screens, and in the lists of shops. */
function tellScreens({ targetKey }: VisitProof): void {
  writeAtom(takenVisitState, { targetKey });
  refreshMarketLists();
  void loadPointBalance();
}

/** After the server's reason why it can't pay yet. */
const PAID_LATER = '매장에 계신 것은 확인했으니, 지급할 수 있게 되면 자동으로 적립돼요.';

/** By what became of the visit. An unknown one is sent again. */
const VERDICTS = { done: 'SUCCESS', refused: 'REFUSED', unknown: 'NOT_SENT' } as const;
type Verdict = (typeof VERDICTS)[keyof typeof VERDICTS];

interface Told {
  verdict: Verdict;
  /** The server's own words; empty where it has none for members. */
  reason: string;
}

async function askServer(visit: VisitProof): Promise<Told> {
  const reply = await report('rm_visit_verify_success', visit, resultOf('SUCCESS', visit.distance_m));
  return { verdict: VERDICTS[reply.is], reason: reply.told };
}

const NOTE = 'visit';
/** All tabs keep the same visits: one of them asks, and those that wanted to meanwhile find what it was told. */
async function askInTurn(visit: VisitProof): Promise<Told> {
  const noteOf = (verdict: Verdict) => `${verdict} ${visit.verified_at} ${visit.targetKey}`;
  const ask = async (): Promise<Told> => {
    const note = await readNote(NOTE).catch(() => null);
    const told = Object.values(VERDICTS).find((verdict) => noteOf(verdict) === note);
    if (told) return { verdict: told, reason: '' };
    const reply = await askServer(visit);
    if (reply.verdict !== 'NOT_SENT') await leaveNote(NOTE, noteOf(reply.verdict)).catch(() => {});
    return reply;
  };
  return inOrderOfTabs(`visit-${visit.targetKey}`, ask);
}

/**
 * Brings the proof to the server, which decides and pays; only then does the phone call the visit verified.
 * A proof without an answer stays kept, for the member has left the shop by the time the phone is online again.
 * The server pays whoever is logged in, so it also waits for its own member's next session.
 */
async function send(visit: VisitProof): Promise<GpsVisitVerifyResult> {
  const { userId, targetKey, verified_at, distance_m } = visit;
  const { verdict, reason } = await askInTurn(visit);
  if (verdict === 'NOT_SENT') return resultOf('NOT_SENT', distance_m, reason ? `${reason} ${PAID_LATER}` : undefined);
  await dropVisit(visit);
  if (verdict === 'REFUSED') {
    // They still offer what was turned down.
    refreshMarketLists();
    return resultOf('REFUSED', distance_m, reason || undefined);
  }
  const proven = { reward_status: 'verified', verified_at, verify_method: 'gps', distance_m } as const;
  const record = await saveRewardParticipationRecord(userId, targetKey, proven);
  tellScreens(visit);
  return record.reward_status === 'verified'
    ? { ...resultOf('SUCCESS', distance_m), record }
    : resultOf('NOT_SAVED', distance_m);
}

interface Delivery {
  end: Promise<GpsVisitVerifyResult>;
  /** The member waits for it on the page of the event, which tells them how it ended. */
  isAwaited: boolean;
}

const deliveries = perSession(() => new Map<string, Delivery>());

/** A visit goes out once at a time: the server pays the first and may refuse the second. */
function deliver(visit: VisitProof): Delivery {
  const underWay = deliveries();
  const known = underWay.get(visit.targetKey);
  if (known) return known;
  const end = send(visit).finally(() => underWay.delete(visit.targetKey));
  const delivery = { end, isAwaited: false };
  underWay.set(visit.targetKey, delivery);
  return delivery;
}

function deliverAwaited(visit: VisitProof): Promise<GpsVisitVerifyResult> {
  const delivery = deliver(visit);
  delivery.isAwaited = true;
  return delivery.end;
}

interface VisitAttempt {
  userId: MemberId;
  targetKey: string;
  targetItem: VisitTarget;
  rmId: EventId | null;
  screenName: string;
}

/** Proves the visit and reports it. Whoever was there before, without a connection, needn't go there again. */
export const runGpsVisitVerify = (attempt: VisitAttempt): Promise<GpsVisitVerifyResult> => whileOpen(prove(attempt));

async function prove({ targetItem, ...visit }: VisitAttempt): Promise<GpsVisitVerifyResult> {
  const session = currentSession();
  const kept = (await keptVisits(visit.userId)).find(({ targetKey }) => targetKey === visit.targetKey);
  checkOpen(session);
  if (kept) return deliverAwaited(kept);
  const result = await verifyGpsVisitProximity(targetItem);
  if (!result.ok || result.distance_m === null) {
    checkOpen(session);
    void report('rm_visit_verify_fail', visit, result);
    void report('rm_visit_verify_attempt', visit, result);
    return result;
  }
  const shopName = targetItem.businessName ?? '';
  const proof = { ...visit, shopName, distance_m: result.distance_m, verified_at: new Date().toISOString() };
  // Also for who has left meanwhile: they were there, and it goes out when they return.
  const isKept = await keepVisit(proof);
  checkOpen(session);
  const delivery = deliverAwaited(proof);
  void report('rm_visit_verify_attempt', visit, result);
  const end = await delivery;
  return end.code === 'NOT_SENT' && !isKept ? resultOf('NOT_KEPT', end.distance_m) : end;
}

/** The member has left the shop in the belief that the visit only waits. */
function tellRefused({ shopName, verified_at }: VisitProof, reason: string): void {
  const visit = [isoToAppUseTime(verified_at), shopName].filter(Boolean).join(' ');
  void tell('방문 인증 실패', `${visit} 방문 인증이 접수되지 않았습니다. ${reason}`);
}

/** The same member has seen nothing happen since they were told to wait. */
const tellTaken = ({ shopName }: VisitProof) =>
  toast(`${shopName ? `${shopName} ` : ''}방문 인증이 접수되었어요. 포인트가 적립돼요.`);

async function deliverKept(memberId: MemberId): Promise<void> {
  for (const { targetKey } of await whileOpen(keptVisits(memberId))) {
    // While the others went out, the member may have sent it from its page.
    const visit = (await whileOpen(keptVisits(memberId))).find((kept) => kept.targetKey === targetKey);
    if (!visit) continue;
    const delivery = deliver(visit);
    const { code, message } = await whileOpen(delivery.end);
    if (delivery.isAwaited) continue;
    if (code === 'REFUSED') tellRefused(visit, message);
    if (code === 'SUCCESS' || code === 'NOT_SAVED') tellTaken(visit);
  }
}

const rounds = createLoader(() => {});

/** Sends once more what never got an answer. */
export const sendKeptVisits = (memberId: MemberId): Promise<void> =>
  rounds.load(String(memberId), () => deliverKept(memberId));
