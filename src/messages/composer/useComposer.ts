import { useState } from 'react';
import type { MemberId } from '@/core/records/member';
import { webAddressOf } from '@/core/webAddress';
import { copyText } from '@/platform/clipboard';
import { useUnsavedWork } from '@/ui/unsavedWork';
import { useOnceAtATime } from '@/ui/useOnce';
import type { SendToMembers } from '../broadcast';
import { campaignTypeOf, canAdvanceMessageStep, type MessagePurpose, type MessageSendMode } from '../messageDraft';
import { useMessageFavorites } from '../useMessageFavorites';
import { type Draft, openDraft, textOfDraft } from './draft';
import { handOver, NO_SMS } from './handOver';
import { useOwnDraft } from './ownDrafts';
import { useBroadcast } from './useBroadcast';
import { useRecipients } from './useRecipients';

interface Beginning {
  purpose: MessagePurpose;
  inviteText: string;
  sendToMembers?: SendToMembers;
}

/** A message on its way through the three steps, from its first word to how the sending went. */
export function useComposer(myId: MemberId, { purpose, inviteText, sendToMembers }: Beginning) {
  const [isOpen, setIsOpen] = useState(false);
  const [step, setStep] = useState(1);
  const [isConfirmed, setIsConfirmed] = useState(false);
  const [status, setStatus] = useState('');
  const { favorites, save } = useMessageFavorites(isOpen);
  const place = inviteText || purpose;
  const [ownDraft, setDraft] = useOwnDraft(place);
  const broadcast = useBroadcast(myId, place, sendToMembers);
  const { begun } = broadcast;
  const recipients = useRecipients(myId, begun, setStatus);
  const { mode, recipientIds } = recipients;
  const [run, isBusy] = useOnceAtATime(async (act: () => Promise<string>) => {
    setStatus('');
    setStatus(await act());
  });

  // A message that has begun to go out stands as it is until the member starts a new one.
  const draft = begun?.draft ?? ownDraft;
  const message = textOfDraft(draft);
  const campaignType = campaignTypeOf(draft.purpose, message);
  // It waits here while the panel is closed.
  useUnsavedWork(Boolean(ownDraft.written || ownDraft.details));

  const change = (changes: Partial<Draft>, outcome = '') => {
    setDraft({ ...draft, ...changes });
    setIsConfirmed(false);
    setStatus(outcome);
  };
  const select = (ids: string[]) => {
    recipients.select(ids);
    setIsConfirmed(false);
  };
  const changeMode = (chosen: MessageSendMode) => {
    if (chosen === 'sms' && campaignType) return setStatus(NO_SMS.chosen);
    setIsConfirmed(false);
    setStatus('');
    recipients.changeMode(chosen);
  };
  const goTo = (next: number) => {
    setStep(next);
    setIsConfirmed(false);
    setStatus('');
  };

  const open = () => {
    setDraft(openDraft(ownDraft, purpose, inviteText));
    if (begun) setStatus(begun.outcome);
    setStep(1);
    setIsOpen(true);
  };
  const close = () => {
    setIsOpen(false);
    setIsConfirmed(false);
    recipients.leave();
  };
  const startAnew = () => {
    broadcast.forget();
    setDraft({ ...draft, details: '', link: '', written: null });
    recipients.select([]);
    goTo(1);
    setStatus('새 메시지를 준비해요. 이전 발송은 취소되지 않아요.');
  };

  const deliver = async (retryFailed: boolean): Promise<string> => {
    if (mode !== 'member') {
      const isCampaign = campaignType !== null;
      return handOver(mode, { purpose: draft.purpose, message, recipientIds, isCampaign });
    }
    if (recipientIds.length === 0) return '';
    const campaign = campaignType && { type: campaignType, link: webAddressOf(draft.link) ?? draft.link.trim() };
    const asSent = { ...draft, written: message };
    return broadcast.send({ draft: asSent, recipientIds, body: message, campaign }, retryFailed);
  };
  const stop = () => {
    broadcast.stop();
    setStatus('지금 처리 중인 결과 확인 후 멈춰요.');
  };

  const copy = () =>
    copyText(message).then(
      () => setStatus('문장을 복사했어요.'),
      () => setStatus('복사하지 못했어요.'),
    );
  const saveFavorite = () =>
    save(message).then(
      () => setStatus('이 문장을 즐겨찾기에 저장했어요.'),
      () =>
        setStatus(
          message.trim()
            ? '문장을 저장하지 못했어요. 기기의 저장 공간을 확인해 주세요.'
            : '저장할 문장을 먼저 만들어 주세요.',
        ),
    );

  return {
    isOpen,
    open,
    close,
    step,
    goTo,
    /** Only a message that still waits for somebody's result, or for another try, leads back to the last step. */
    canGoOn: canAdvanceMessageStep(step, {
      body: message,
      mode,
      selectedCount: recipientIds.length,
      busy: isBusy || begun?.isFinished === true,
    }),
    draft,
    change,
    message,
    isAdvertisement: campaignType !== null,
    favorites,
    saveFavorite,
    copy,
    recipients: { ...recipients, select, changeMode },
    isConfirmed,
    setIsConfirmed,
    begun,
    send: (retryFailed: boolean) => run(() => deliver(retryFailed)),
    stop,
    startAnew,
    status,
    run,
    isBusy,
    isLocked: isBusy || begun !== null,
  };
}
