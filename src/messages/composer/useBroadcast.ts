import { useRef, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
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

interface Message {
  recipientIds: string[];
  body: string;
  campaign: BroadcastCampaign | null;
}

/** A broadcast that was begun. The server knows it by its id: the same content goes on with it instead of anew. */
interface PendingBroadcastRequest {
  snapshot: string;
  id: string;
}

const FAILURES: Record<string, string> = {
  CAMPAIGN_ELIGIBILITY_UNCONFIRMED: '고객의 수신 동의·광고주·이벤트 확인이 아직 연결되지 않았어요. 전송하지 않았어요.',
  BROADCAST_NOT_CONFIGURED: '발송 서버의 저장 연결이 아직 준비되지 않았어요. 전송 완료로 처리하지 않습니다.',
  BROADCAST_SELECTION_CHANGED: '먼저 같은 내용·수신자로 결과를 확인해 주세요. 새 메시지는 별도로 시작해 주세요.',
};
const UNCONFIRMED = '일부 결과가 미확인입니다. 같은 내용·수신자로 다시 누르면 같은 요청 번호로 확인합니다.';
const STOPPED = '남은 발송을 멈췄어요. 이미 저장된 메시지는 취소되지 않아요. 같은 요청으로 이어갈 수 있어요.';

const isHere = (myId: MemberId) => sameMember(readAtom(idState), myId);

/** Speaks for one member alone: whoever logs in meanwhile sends nothing of theirs. */
const postAs =
  (myId: MemberId): BroadcastPost =>
  async (path, body) => {
    if (!isHere(myId)) throw new Error('AUTH_CHANGED');
    return APIfetch(path, { ...body, myId }, { silentNetworkAlert: true });
  };

const newId = () => `chat-${Date.now()}-${Math.random().toString(36).slice(2)}`;

const NOTHING_YET: BroadcastProgress = { completed: 0, total: 0 };

/** Sends the member's message to other members, and keeps what became of it. */
export function useBroadcast(myId: MemberId, sendToMembers?: SendToMembers) {
  const [pending, setPending] = useState<PendingBroadcastRequest | null>(null);
  const [results, setResults] = useState<BroadcastRecipientResult[]>([]);
  const [progress, setProgress] = useState(NOTHING_YET);
  const isStopped = useRef(false);

  const deliver = async ({ recipientIds, body, campaign }: Message, retryFailed: boolean): Promise<string> => {
    if (!myId || !readAtom(tokenState)) throw new Error('AUTH_REQUIRED');
    const snapshot = JSON.stringify([[...recipientIds].sort(), body.trim(), campaign]);
    if (pending && pending.snapshot !== snapshot) throw new Error('BROADCAST_SELECTION_CHANGED');
    const request = pending ?? { snapshot, id: newId() };
    setPending(request);
    isStopped.current = false;
    const broadcast = sendToMembers ?? createChatBroadcastClient(postAs(myId));
    const outcome = await broadcast({
      recipientIds,
      body: body.trim(),
      requestId: request.id,
      consent: true,
      campaign,
      retryFailed,
      isCancelled: () => isStopped.current || !isHere(myId),
      onProgress: (reported, reached) => {
        if (!isHere(myId)) return;
        setResults(reported);
        setProgress(reached);
      },
    });
    if (outcome.cancelled) return STOPPED;
    if (!outcome.readbackVerified) throw new Error('BROADCAST_READBACK_FAILED');
    setResults(outcome.results);
    const stored = outcome.results.filter(({ status }) => status === 'stored').length;
    return `${stored}명 서버 저장 확인 · ${outcome.results.length - stored}명 미완료. 수신·읽음 확인과는 달라요.`;
  };

  return {
    results,
    progress,
    isPending: pending !== null,
    /** Resolves with what the member is told of it. The member has seen the message and the recipients, and agreed. */
    send: (message: Message, retryFailed: boolean): Promise<string> =>
      deliver(message, retryFailed).catch((error) => {
        const code = messageOf(error);
        // Nothing was sent: the member may pick others for the same message.
        if (code === 'CAMPAIGN_ELIGIBILITY_UNCONFIRMED') setPending(pending);
        return FAILURES[code] ?? UNCONFIRMED;
      }),
    /** What is on its way ends first. */
    stop() {
      isStopped.current = true;
    },
    forget() {
      setPending(null);
      setResults([]);
      setProgress(NOTHING_YET);
    },
  };
}
