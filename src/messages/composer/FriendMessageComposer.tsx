import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { showsBroadcastInbox } from '@/core/config/abilities';
import type { MemberId } from '@/core/records/member';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import type { SendToMembers } from '../broadcast';
import type { MessagePurpose } from '../messageDraft';
import { MessageButton, Note, StatusLine } from '../parts';
import { ConfirmStep } from './ConfirmStep';
import { RecipientStep, recipientRows } from './RecipientStep';
import { StepBoxes } from './StepBoxes';
import { TestTools } from './TestTools';
import { NOTHING_YET } from './useBroadcast';
import { useComposer } from './useComposer';
import { WriteStep } from './WriteStep';

export interface ComposerHandle {
  open: () => void;
}

interface FriendMessageComposerProps {
  /** For another button that opens the same message. */
  ref?: Ref<ComposerHandle>;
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
  ref,
  myId,
  sendToMembers,
  triggerLabel = '메시지 쓰기',
  initialPurpose = 'invite',
  initialInviteText = '',
}: FriendMessageComposerProps & { myId: MemberId }) {
  const composer = useComposer(myId, {
    purpose: initialPurpose,
    inviteText: initialInviteText,
    sendToMembers,
  });
  useImperativeHandle(ref, () => ({ open: composer.open }));
  const { step, draft, recipients, begun, status, isBusy, isLocked } = composer;
  const { mode, found, selected } = recipients;
  const isPicking = step === 2 && (mode === 'member' || mode === 'sms');
  // Opened again after the sending, the first step is locked and long: how it went stands above it.
  const isBack = step === 1 && begun !== null;

  const ways = (
    <>
      {isPicking && <Note text={`${selected.length}명 선택했어요`} />}
      <StatusLine text={status} />
      <Ways step={step} isLocked={isLocked} canGoOn={composer.canGoOn} goTo={composer.goTo} />
      {begun && <MessageButton label="새 메시지 만들기" disabled={isBusy} onPress={composer.startAnew} />}
    </>
  );

  return (
    <>
      <MessageButton label={triggerLabel} onPress={composer.open} />
      <FullScreenPanel
        visible={composer.isOpen}
        locked={isBusy}
        title={draft.purpose === 'invite' ? '친구 초대장 만들기' : '쉽게 메시지 보내기'}
        maxWidth={760}
        step={step}
        outcome={step === 3 ? status : ''}
        isLong={step === 2}
        footer={step === 2 && ways}
        onClose={composer.close}
      >
        <StepBoxes step={step} />
        {isBack && ways}
        {step === 1 && (
          <WriteStep
            draft={draft}
            change={composer.change}
            locked={isLocked}
            favorites={composer.favorites}
            onSaveFavorite={() => void composer.saveFavorite()}
          />
        )}
        {step === 2 && (
          <RecipientStep
            mode={mode}
            onMode={recipients.changeMode}
            candidates={recipients.candidates}
            search={recipients.search}
            onSearch={recipients.setSearch}
            found={found}
            selected={selected}
            onSelect={recipients.select}
            isAdvertisement={composer.isAdvertisement}
            locked={isLocked}
          />
        )}
        {isPicking && recipientRows({ found, selected, onSelect: recipients.select, locked: isLocked })}
        {step === 3 && (
          <ConfirmStep
            mode={mode}
            message={composer.message}
            selectedCount={recipients.recipientIds.length}
            isConfirmed={composer.isConfirmed}
            onConfirm={composer.setIsConfirmed}
            isBusy={isBusy}
            onCopy={() => void composer.copy()}
            onSend={composer.send}
            onStop={composer.stop}
            results={begun?.results ?? []}
            progress={begun?.progress ?? NOTHING_YET}
            members={recipients.members}
          />
        )}
        {step !== 2 && !isBack && ways}
        {showsBroadcastInbox && <TestTools myId={myId} isBusy={isBusy} run={composer.run} />}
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
