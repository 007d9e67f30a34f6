import { useRef } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { type MemberId, sameMember } from '@/core/records/member';
import { messageOf } from '@/core/values/messageOf';
import type { BroadcastCampaign } from '@/core/wire/rest/broadcasts';
import {
  type BroadcastPost,
  type BroadcastProgress,
  type BroadcastRecipientResult,
  createChatBroadcastClient,
  type SendToMembers,
} from '../broadcast';
import { inParts } from '../broadcastParts';
import { type BegunBroadcast, begunBroadcastsState, keepBegun } from './begunBroadcasts';
import type { Draft } from './draft';

interface Message {
  draft: Draft;
  recipientIds: string[];
  body: string;
  campaign: BroadcastCampaign | null;
}

/** Known before anything goes out: the member may pick others for the same message. */
const REFUSALS: Record<string, string> = {
  CAMPAIGN_ELIGIBILITY_UNCONFIRMED: '고객의 수신 동의·광고주·이벤트 확인이 아직 연결되지 않았어요.',
  CAMPAIGN_NO_ADVERTISER: '등록된 광고주만 가게 소식을 보낼 수 있어요.',
  CAMPAIGN_NO_SOURCE: '지금 진행 중인 이벤트가 없어요. 이벤트가 시작된 뒤에 보내거나 ‘매장 공지’로 보내 주세요.',
  CAMPAIGN_NOBODY_AGREED: '고른 친구 중에 가게 소식을 받겠다고 동의한 사람이 없어요.',
  BROADCAST_INVALID: '메시지 내용과 받을 사람을 확인해 주세요.',
};
const NOT_CONFIGURED = '발송 서버의 저장 연결이 아직 준비되지 않았어요. 전송 완료로 처리하지 않습니다.';
const SELECTION_CHANGED = '먼저 같은 내용·수신자로 결과를 확인해 주세요. 새 메시지는 별도로 시작해 주세요.';
const UNCONFIRMED = '일부 결과가 미확인입니다. 같은 내용·수신자로 다시 누르면 같은 요청 번호로 확인합니다.';
const STOPPED = '남은 발송을 멈췄어요. 이미 저장된 메시지는 취소되지 않아요. 같은 요청으로 이어갈 수 있어요.';

function summaryOf(results: BroadcastRecipientResult[]): string {
  const count = (wanted: string) => results.filter(({ status }) => status === wanted).length;
  const [stored, unagreed] = [count('stored'), count('unagreed')];
  const open = results.length - stored - unagreed;
  const left = unagreed > 0 ? ` ${unagreed}명은 소식 받기에 동의하지 않아 보내지 않았어요.` : '';
  return `${stored}명 서버 저장 확인 · ${open}명 미완료. 수신·읽음 확인과는 달라요.${left}`;
}

const isHere = (myId: MemberId) => sameMember(readAtom(idState), myId);

/** Speaks for one member alone: whoever logs in meanwhile sends nothing of theirs. */
const postAs =
  (myId: MemberId): BroadcastPost =>
  async (path, body) => {
    if (!isHere(myId)) throw new Error('AUTH_CHANGED');
    return callServer(path, { ...body, myId });
  };

const newId = () => `chat-${Date.now()}-${Math.random().toString(36).slice(2)}`;

export const NOTHING_YET: BroadcastProgress = { completed: 0, total: 0 };

/** Sends the member's message to other members. What became of it stays theirs, whatever they look at meanwhile. */
export function useBroadcast(myId: MemberId, place: string, sendToMembers?: SendToMembers) {
  const begun = useAtomValue(begunBroadcastsState)[place] ?? null;
  const isStopped = useRef(false);

  /** Resolves with what the member is told of it. The member has seen the message and the recipients, and agreed. */
  const send = async ({ draft, recipientIds, body, campaign }: Message, retryFailed: boolean) => {
    if (!myId || !readAtom(tokenState)) return UNCONFIRMED;
    const snapshot = JSON.stringify([[...recipientIds].sort(), body.trim(), campaign]);
    if (begun && begun.snapshot !== snapshot) return SELECTION_CHANGED;
    const former = begun ?? { id: newId(), snapshot, draft, recipientIds, results: [], progress: NOTHING_YET };
    let current: BegunBroadcast = { ...former, outcome: UNCONFIRMED, isFinished: false };
    const learn = (news: Partial<BegunBroadcast>) => {
      current = { ...current, ...news };
      if (isHere(myId)) keepBegun(place, current);
    };
    learn({});
    isStopped.current = false;
    const broadcast = sendToMembers ?? inParts(createChatBroadcastClient(postAs(myId)));
    try {
      const { cancelled, readbackVerified, results } = await broadcast({
        recipientIds,
        body: body.trim(),
        requestId: current.id,
        consent: true,
        campaign,
        retryFailed,
        isCancelled: () => isStopped.current || !isHere(myId),
        onProgress: (reported, progress) => learn({ results: reported, progress }),
      });
      if (cancelled) learn({ outcome: STOPPED });
      else if (readbackVerified) {
        const isFinished = results.every(({ status }) => status !== 'failed' && status !== 'pending');
        learn({ results, isFinished, outcome: summaryOf(results) });
      }
      return current.outcome;
    } catch (error) {
      const code = messageOf(error);
      const refusal = REFUSALS[code];
      const isUntouched = !begun && current.results.length === 0;
      if (refusal && isUntouched) {
        keepBegun(place, null);
        return `${refusal} 전송하지 않았어요.`;
      }
      const outcome = code === 'BROADCAST_NOT_CONFIGURED' ? NOT_CONFIGURED : UNCONFIRMED;
      learn({ outcome: refusal ? `${refusal} 나머지는 보내지 않았어요.` : outcome });
      return current.outcome;
    }
  };

  return {
    begun,
    send,
    /** What is on its way ends first. */
    stop() {
      isStopped.current = true;
    },
    forget: () => keepBegun(place, null),
  };
}
