/*
 * Edits the texts and days of a revision in a full-screen panel. `opened` is the revision as last
 * received and `changes` is what the fields hold; where they differ, leaving has to be confirmed.
 * Saving first checks what the event has sold, then calls saveRevision, and the revision that
 * comes back becomes the new `opened`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RevisionChanges } from '@/core/wire/rest/ownedRevision';
import type { EventPageModel } from '@/event/eventRecord';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { joinForms } from '@/eventForm/joinForms';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { confirmLoss } from '@/ui/dialog/confirmLoss';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useGuardedChanges } from '@/ui/useGuardedChanges';
import { useOnceAtATime } from '@/ui/useOnce';
import { EventAddBalancedFooterActions } from '@/ui/workflow/EventAddBalancedFooterActions';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { soldAfterEdit, soldRefusal } from '../texts/soldAfterEdit';
import { type OwnedRevision, saveRevision } from './ownedRevision';

/**
 * Drives both the inputs and the search for unsaved changes, so a field that is missing here is
 * neither shown nor noticed.
 */
const FIELDS: { field: keyof RevisionChanges; label: string; spoken: string }[] = [
  { field: 'title', label: '이벤트명', spoken: '수정 이벤트명' },
  { field: 'introduce', label: '소개', spoken: '수정 소개' },
  { field: 'startDate', label: '시작일 YYYY-MM-DD', spoken: '수정 시작일' },
  { field: 'endDate', label: '종료일 YYYY-MM-DD', spoken: '수정 종료일' },
];

const SAVED = '수정본 저장·독립 재조회 완료. 승인 원본은 유지되고 수정본은 검수 대기입니다.';
const NOT_SAVED = '수정본 저장·재조회 미완료. 입력과 승인 원본을 유지합니다.';

interface RevisionSheetProps {
  revision: OwnedRevision;
  /** As it was approved. */
  event?: EventPageModel;
  onClose: () => void;
}

/** Where a revision is written. It stays open when it was saved, to be gone on with. */
export function RevisionSheet({ revision, event, onClose }: RevisionSheetProps) {
  // The prop gives just the first value. Another revision needs a new mount, for instance through
  // a different `key`.
  const [opened, setOpened] = useState(revision);
  const [changes, setChanges] = useState(revision.changes);
  const [message, setMessage] = useState('');
  // Compares texts, so typing a field back to what it was counts as no change.
  const hasChanges = FIELDS.some(({ field }) => changes[field] !== opened.changes[field]);
  useGuardedChanges(hasChanges);

  const [save, isWaiting] = useOnceAtATime(async () => {
    // Without an event there is nothing to compare with and the check is skipped. A result that is
    // certain ends the save before saveRevision is called.
    const sold = event && (await soldAfterEdit(event, event, { ...event, ...changes }));
    if (sold?.isCertain) return setMessage(soldRefusal(sold.text));
    const { isStored, present, reason } = await saveRevision(opened, changes);
    setMessage(isStored ? SAVED : `${NOT_SAVED}\n${reason}`.trim());
    // With no revision in the answer, the fields and their base stay as they are.
    if (!present) return;
    setOpened(present);
    // After a save the fields take the stored texts, which leaves no unsaved changes. Otherwise
    // joinForms gets the typed texts, those they started from and those now received. `opened` is
    // still the old base here, as setOpened takes effect with the next render, and the fields were
    // locked meanwhile, so `changes` is current too.
    setChanges(isStored ? present.changes : joinForms(changes, opened.changes, present.changes));
  });
  // Does nothing during a save. Without changes it closes at once and asks no question.
  const close = async () => {
    if (!isWaiting && (!hasChanges || (await confirmLoss()))) onClose();
  };
  return (
    <FullScreenPanel
      visible
      locked={isWaiting}
      title="이벤트 수정본"
      maxWidth={WORKFLOW_CONTENT_MAX_WIDTH}
      onClose={() => void close()}
    >
      <Text style={styles.text}>문구·기간만 수정합니다. 미디어·주문판·승인 원본은 그대로 보존합니다.</Text>
      <View style={[pageStyles.card, styles.fields]}>
        {FIELDS.map(({ field, label, spoken }) => (
          <StepTextField
            key={field}
            label={label}
            accessibilityLabel={spoken}
            editable={!isWaiting}
            multiline={field === 'introduce'}
            value={changes[field]}
            onChangeText={(text) => setChanges((held) => ({ ...held, [field]: text }))}
          />
        ))}
      </View>
      {message !== '' && (
        <Text aria-live="polite" style={styles.message}>
          {message}
        </Text>
      )}
      <EventAddBalancedFooterActions
        backText="목록으로"
        onBack={() => void close()}
        nextText={isWaiting ? '저장·재조회 중…' : '수정본 저장 · 원본 보존'}
        isNextActive={!isWaiting}
        onNext={save}
      />
    </FullScreenPanel>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  fields: { gap: 20 },
  message: { fontSize: 15, lineHeight: 23, fontWeight: '700', color: colors.ink },
});
