import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { blockListState, friendListState, idState } from '@/core/atoms/member';
import { showsBroadcastInbox } from '@/core/config/abilities';
import { useLoader } from '@/core/loading';
import type { MemberId } from '@/core/records/member';
import { copyText } from '@/platform/clipboard';
import { contacts } from '@/platform/contacts';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useUnsavedWork } from '@/ui/unsavedWork';
import { useOnceAtATime } from '@/ui/useOnce';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import type { SendToMembers } from '../broadcast';
import { openMailApp, openMessagingApp, openShareSheet } from '../leave';
import {
  campaignTypeOf,
  canAdvanceMessageStep,
  type MessagePurpose,
  type MessageSendMode,
  shareOutcomeText,
  subjectOf,
} from '../messageDraft';
import { MessageButton, Note, StatusLine } from '../parts';
import { useMessageFavorites } from '../useMessageFavorites';
import { ConfirmStep } from './ConfirmStep';
import { type Draft, EMPTY_DRAFT, messageOf, openDraft } from './draft';
import { RecipientStep, recipientRows } from './RecipientStep';
import { type MessageRecipient, memberRecipients, phoneRecipients, recipientsWith } from './recipients';
import { StepBoxes } from './StepBoxes';
import { TestTools } from './TestTools';
import { NOTHING_YET, useBroadcast } from './useBroadcast';
import { WriteStep } from './WriteStep';

interface FriendMessageComposerProps {
  /** Takes the place of the server's own broadcast. */
  sendToMembers?: SendToMembers;
  triggerLabel?: string;
  initialPurpose?: MessagePurpose;
  /** What an invitation begins with. */
  initialInviteText?: string;
}

const NO_SMS = {
  chosen: '광고주 문자 발송은 수신 동의 확인 연결 후 사용할 수 있어요. 퀼로라 친구 또는 다른 앱을 선택해 주세요.',
  sent: '광고주 문자 발송은 수신 동의 확인 전에는 진행하지 않아요.',
};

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
  const [phoneBook, setPhoneBook] = useState<MessageRecipient[]>([]);
  const phoneBookLoader = useLoader(setPhoneBook);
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
  const candidates = mode === 'sms' ? phoneBook : members;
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
    phoneBookLoader.forget();
    setPhoneBook([]);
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

  const readPhoneBook = async () => {
    if (await contacts.askPermission()) return phoneRecipients(await contacts.people());
    setStatus('주소록 권한을 허용해야 친구를 선택할 수 있어요.');
    return [];
  };
  const changeMode = (chosen: MessageSendMode) => {
    if (chosen === 'sms' && campaignType) return setStatus(NO_SMS.chosen);
    setMode(chosen);
    select([]);
    setStatus('');
    forgetPhoneBook();
    if (chosen !== 'sms') return;
    phoneBookLoader.load('', readPhoneBook).catch(() => setStatus('주소록을 읽지 못했어요. 다시 시도해 주세요.'));
  };

  const send = async (retryFailed: boolean): Promise<string> => {
    if (mode === 'share') {
      const shared = await openShareSheet(message.trim());
      if (shared === 'copied') return '문장을 복사했어요.';
      return shared === 'failed' ? '공유창을 열지 못했어요.' : shareOutcomeText('android', shared, 'cancelled');
    }
    if (mode === 'email') {
      return (await openMailApp(subjectOf(draft.purpose, message), message))
        ? '이메일 앱을 열었어요. 받을 주소를 넣고 전송해 주세요. 실제 전송 여부는 여기서 확인할 수 없어요.'
        : '이메일 앱을 열지 못했어요. 문장 복사 또는 다른 앱 공유를 이용해 주세요.';
    }
    if (mode === 'sms') {
      if (campaignType) return NO_SMS.sent;
      if (recipientIds.length === 0) return '';
      return (await openMessagingApp(recipientIds, message))
        ? '문자 앱을 열었어요. 수신자를 확인하고 전송해 주세요. 실제 발송 완료는 여기서 확인할 수 없어요.'
        : '문자 앱을 열지 못했어요. 문장 복사 또는 다른 앱 공유를 이용해 주세요.';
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

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1 },
});
