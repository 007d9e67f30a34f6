import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, waitingVisitsState } from '@/core/atoms/member';
import { LOGIN_NEEDED } from '@/core/http/failureReason';
import { ask, tell } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { openVisitDirections, type VisitTarget } from '@/location/visitTarget';
import { useOnce } from '@/ui/useOnce';
import { createEmptyParticipationRecord, loadRewardParticipationRecord } from './participationRecord';
import { type RewardParticipationStatus, resolveEffectiveRewardStatus } from './rewardStatus';
import {
  canUseGpsVisitVerify,
  runGpsVisitVerify,
  startRewardParticipation,
  takenVisitState,
  visitMessages,
} from './visitProof';

interface VisitOffer {
  /** The event's id, or what stands for a shop without one: screens with the same key share the member's progress. */
  targetKey: string;
  rmId: EventId | null;
  target: VisitTarget;
  points: number;
  /** The server's word that this member was paid. */
  isRecvPoint: boolean;
  screenName: string;
  /** The server has taken the visit, and may have paid it at once. */
  onVerified?: () => void;
  /** The server will never pay this visit: what the screen offers is out of date. */
  onRefused?: () => void;
}

export interface VisitReward {
  status: RewardParticipationStatus;
  gpsVerifyEnabled: boolean;
  verifyLoading: boolean;
  /** The member was seen at the shop, and the phone goes on telling the server. */
  isWaiting: boolean;
  /** From the last try; null before the first that could measure. */
  lastVerifyDistanceM: number | null;
  onParticipate(): Promise<void>;
  onVerifyVisit(): Promise<void>;
}

const HOW_TO_VISIT = '매장 방문 후 「방문 인증하기」로 GPS 인증을 완료해 주세요.';

/** Takes an advertiser through what their members will meet, without a shop to go to. True when they went all the way. */
export async function rehearseVisit(points: number): Promise<boolean> {
  const buttons = [{ text: '방문했다고 가정하기' }, { text: '닫기', style: 'cancel' as const }];
  if ((await ask('참여 시작', HOW_TO_VISIT, buttons)) !== 0) return false;
  await tell(
    '방문 인증 성공',
    `고객은 매장에서 인증하면 +${points}P 포인트를 받아요.\n체험에서는 포인트가 적립되지 않아요.`,
  );
  return true;
}

/** A member's way through a visit reward, for every screen that offers one. */
export function useVisitReward(offer: VisitOffer): VisitReward {
  const { targetKey, target, points } = offer;
  const memberId = useAtomValue(idState);
  const [record, setRecord] = useState(createEmptyParticipationRecord);
  const starting = useOnce();
  const { run: verify, isWaiting: verifyLoading } = useOnce();
  const [lastVerifyDistanceM, setLastVerifyDistanceM] = useState<number | null>(null);
  const status = resolveEffectiveRewardStatus(offer.isRecvPoint, record.reward_status);
  const gpsVerifyEnabled = canUseGpsVisitVerify(target);

  const isKept = useAtomValue(waitingVisitsState).includes(targetKey);
  const isWaiting = isKept && !verifyLoading && status === 'in_progress';

  const taken = useAtomValue(takenVisitState);
  const isTaken = taken?.targetKey === targetKey;
  const tellTaken = useEffectEvent(() => offer.onVerified?.());
  useEffect(() => {
    if (isTaken) tellTaken();
  }, [isTaken]);
  useEffect(() => {
    let isGone = false;
    void loadRewardParticipationRecord(memberId, targetKey).then((stored) => {
      if (!isGone) setRecord(stored);
    });
    return () => {
      isGone = true;
    };
  }, [memberId, targetKey, isTaken]);

  const onParticipate = () =>
    starting.run(async () => {
      if (status !== 'idle') return;
      if (!memberId) return tell('참여하기', `${LOGIN_NEEDED}.`);
      // Started, it could never be finished.
      if (!gpsVerifyEnabled) return tell('방문 인증', visitMessages.NO_COORDINATE);
      const started = await startRewardParticipation(memberId, targetKey);
      setRecord(started);
      if (started.reward_status !== 'in_progress') {
        return tell('참여하기', '이 기기에 참여를 기록하지 못했습니다. 저장 공간을 확인해 주세요.');
      }
      const pressed = await ask('참여 시작', HOW_TO_VISIT, [{ text: '길찾기' }, { text: '확인', style: 'cancel' }]);
      if (pressed === 0) await openVisitDirections(target);
    });

  const onVerifyVisit = () =>
    verify(async (wait) => {
      if (status !== 'in_progress' || !memberId) return;
      const { rmId, screenName } = offer;
      const visit = { userId: memberId, targetKey, targetItem: target, rmId, screenName };
      const result = await wait(runGpsVisitVerify(visit));
      if (result.distance_m !== null) setLastVerifyDistanceM(result.distance_m);
      if (result.code === 'REFUSED') offer.onRefused?.();
      if (!result.record) return tell(result.code === 'NOT_SENT' ? '방문 인증 대기' : '방문 인증 실패', result.message);
      setRecord(result.record);
      await tell('방문 인증 성공', `매장 ${result.distance_m}m 이내 확인\n+${points}P 포인트가 적립돼요.`);
    });

  return { status, gpsVerifyEnabled, verifyLoading, isWaiting, lastVerifyDistanceM, onParticipate, onVerifyVisit };
}
