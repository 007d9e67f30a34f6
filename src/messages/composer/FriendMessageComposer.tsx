import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { blockListState, friendListState, idState } from '@/core/atoms/member';
import { showsBroadcastInbox } from '@/core/config/abilities';
import type { MemberId } from '@/core/records/member';
import { copyText } from '@/platform/clipboard';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useUnsavedWork } from '@/ui/unsavedWork';
import { useOnceAtATime } from '@/ui/useOnce';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import type { SendToMembers } from '../broadcast';
import { campaignTypeOf, canAdvanceMessageStep, type MessagePurpose, type MessageSendMode } from '../messageDraft';
import { MessageButton, Note, StatusLine } from '../parts';
import { useMessageFavorites } from '../useMessageFavorites';
import { ConfirmStep } from './ConfirmStep';
import { type Draft, EMPTY_DRAFT, messageOf, openDraft } from './draft';
import { handOver, NO_SMS } from './handOver';
import { RecipientStep, recipientRows } from './RecipientStep';
import { memberRecipients, recipientsWith } from './recipients';
import { StepBoxes } from './StepBoxes';
import { TestTools } from './TestTools';
import { NOTHING_YET, useBroadcast } from './useBroadcast';
import { usePhoneBook } from './usePhoneBook';
import { WriteStep } from './WriteStep';

interface FriendMessageComposerProps {
  /** Takes the place of the server's own broadcast. */
  sendToMembers?: SendToMembers;
  triggerLabel?: string;
  initialPurpose?: MessagePurpose;
  /** What an invitation begins with. */
  initialInviteText?: string;
}

/** Writes a message to friends, or an advertiser's news to customers, in three steps: write, pick, confirm. */
export function FriendMessageComposer(props: FriendMessageComposerProps) {
  const myId = useAtomValue(idState);
  // Nothing that one member has begun is left to the next.
  return <Composer key={myId} myId={myId} {...props} />;
}

function Composer({
  myId,
  sendToMembers,
  triggerLabel = '메시지 쓰기',
  initialPurpose = 'invite',
  initialInviteText = '',
}: FriendMessageComposerProps & { myId: MemberId }) {
  const [isOpen, setIsOpen] = useState(false);
  const [step, setStep] = useState(1);
  const [ownDraft, setDraft] = useState(EMPTY_DRAFT);
  const [ownMode, setMode] = useState<MessageSendMode>('member');
  const [ownSelected, setSelected] = useState<string[]>([]);
  const [isConfirmed, setIsConfirmed] = useState(false);
  const [status, setStatus] = useState('');
  const phoneBook = usePhoneBook(setStatus);
  const [search, setSearch] = useState('');
  const members = memberRecipients(useAtomValue(friendListState), useAtomValue(blockListState), myId);
  const { favorites, save } = useMessageFavorites(isOpen);
  const broadcast = useBroadcast(myId, initialInviteText || initialPurpose, sendToMembers);
  const { begun } = broadcast;
  const [run, isBusy] = useOnceAtATime(async (act: () => Promise<string>) => {
    setStatus('');
    setStatus(await act());
  });

  // A message that has begun to go out stands as it is until the member starts a new one.
  const { draft, selected } = begun ?? { draft: ownDraft, selected: ownSelected };
  const mode = begun ? 'member' : ownMode;
  const message = messageOf(draft);
  // It waits here while the panel is closed.
  useUnsavedWork(Boolean(ownDraft.written || ownDraft.details));
  const campaignType = campaignTypeOf(draft.purpose, message);
  const isLocked = isBusy || begun !== null;
  const candidates = mode === 'sms' ? phoneBook.people : members;
  // Who is no friend any more, or was blocked meanwhile, gets nothing.
  const candidateIds = new Set(candidates.map(({ id }) => id));
  const recipientIds = selected.filter((id) => candidateIds.has(id));
  const isPicking = step === 2 && (mode === 'member' || mode === 'sms');
  const found = recipientsWith(search, candidates);

  const change = (changes: Partial<Draft>, outcome = '') => {
    setDraft({ ...draft, ...changes });
    setIsConfirmed(false);
    setStatus(outcome);
  };
  const select = (ids: string[]) => {
    setSelected(ids);
    setIsConfirmed(false);
  };
  const goTo = (next: number) => {
    setStep(next);
    setIsConfirmed(false);
    setStatus('');
  };
  const open = () => {
    setDraft(openDraft(ownDraft, initialPurpose, initialInviteText));
    if (begun) setStatus(begun.outcome);
    setStep(1);
    setIsOpen(true);
  };
  const forgetPhoneBook = () => {
    phoneBook.forget();
    setSearch('');
  };
  const close = () => {
    setIsOpen(false);
    setIsConfirmed(false);
    forgetPhoneBook();
    if (mode === 'sms') setSelected([]);
  };
  const startAnew = () => {
    broadcast.forget();
    setDraft({ ...draft, details: '', link: '', written: null });
    setSelected([]);
    goTo(1);
    setStatus('새 메시지를 준비해요. 이전 발송은 취소되지 않아요.');
  };

  const changeMode = (chosen: MessageSendMode) => {
    if (chosen === 'sms' && campaignType) return setStatus(NO_SMS.chosen);
    setMode(chosen);
    select([]);
    setStatus('');
    forgetPhoneBook();
    if (chosen === 'sms') phoneBook.load();
  };

  const send = async (retryFailed: boolean): Promise<string> => {
    if (mode !== 'member') {
      const isCampaign = campaignType !== null;
      return handOver(mode, { purpose: draft.purpose, message, recipientIds, isCampaign });
    }
    if (recipientIds.length === 0) return '';
    const campaign = campaignType && { type: campaignType, link: draft.link.trim() };
    const asSent = { ...draft, written: message };
    return broadcast.send({ draft: asSent, selected, recipientIds, body: message, campaign }, retryFailed);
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
  const canGoOn = canAdvanceMessageStep(step, {
    body: message,
    mode,
    selectedCount: recipientIds.length,
    // Whoever was told to press again finds the way there, or they could only send everything anew.
    busy: isBusy || begun?.isFinished === true,
  });

  const ways = (
    <>
      {isPicking && <Note text={`${selected.length}명 선택했어요`} />}
      <StatusLine text={status} />
      <Ways {...{ step, isLocked, canGoOn, goTo }} />
      {begun && <MessageButton label="새 메시지 만들기" disabled={isBusy} onPress={startAnew} />}
    </>
  );
  // Whoever comes back to a message that has left finds everything else locked: how it went must not lie beneath.
  const isBack = step === 1 && begun !== null;

  return (
    <>
      <MessageButton label={triggerLabel} onPress={open} />
      <FullScreenPanel
        visible={isOpen}
        locked={isBusy}
        title={draft.purpose === 'invite' ? '친구 초대장 만들기' : '쉽게 메시지 보내기'}
        maxWidth={760}
        step={step}
        outcome={step === 3 ? status : ''}
        isLong={step === 2}
        footer={step === 2 && ways}
        onClose={close}
      >
        <StepBoxes step={step} />
        {isBack && ways}
        {step === 1 && (
          <WriteStep
            draft={draft}
            change={change}
            locked={isLocked}
            favorites={favorites}
            onSaveFavorite={() => void saveFavorite()}
          />
        )}
        {step === 2 && (
          <RecipientStep
            mode={mode}
            onMode={changeMode}
            candidates={candidates}
            search={search}
            onSearch={setSearch}
            found={found}
            selected={selected}
            onSelect={select}
            isAdvertisement={campaignType !== null}
            locked={isLocked}
          />
        )}
        {isPicking && recipientRows({ found, selected, onSelect: select, locked: isLocked })}
        {step === 3 && (
          <ConfirmStep
            mode={mode}
            message={message}
            selectedCount={recipientIds.length}
            isConfirmed={isConfirmed}
            onConfirm={setIsConfirmed}
            isBusy={isBusy}
            onCopy={() => void copy()}
            onSend={(retryFailed) => run(() => send(retryFailed))}
            onStop={() => {
              broadcast.stop();
              setStatus('지금 처리 중인 결과 확인 후 멈춰요.');
            }}
            results={begun?.results ?? []}
            progress={begun?.progress ?? NOTHING_YET}
            members={members}
          />
        )}
        {step !== 2 && !isBack && ways}
        {showsBroadcastInbox && <TestTools myId={myId} isBusy={isBusy} run={run} />}
      </FullScreenPanel>
    </>
  );
}

interface WaysProps {
  step: number;
  isLocked: boolean;
  canGoOn: boolean;
  goTo: (step: number) => void;
}

const Ways = ({ step, isLocked, canGoOn, goTo }: WaysProps) => (
  <View style={styles.ways}>
    {step > 1 && (
      <View style={styles.way}>
        <MessageButton label="이전" disabled={isLocked} onPress={() => goTo(step - 1)} />
      </View>
    )}
    {step < 3 && (
      <View style={styles.way}>
        <MessageButton
          main
          label={step === 1 ? '친구 고르기 →' : '확인하기 →'}
          disabled={!canGoOn}
          onPress={() => goTo(step + 1)}
        />
      </View>
    )}
  </View>
);

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1 },
});
