import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ask, confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { readForm } from '@/eventForm/formFields';
import { getIsElectionModeFromParams, readEventAddParams } from '@/eventForm/routeParams';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { loadElectionPart } from '../parts/electionPart';
import { putDraftAside } from './ownedDraft';

const { colors } = QUILLORA_TOKENS;

const STATUS = { saving: '저장 중…', saved: '임시 저장 완료', failed: '저장 실패 · 다시 눌러 주세요' };

interface TemporarySaveButtonProps {
  /** Keeps what isn't in the form yet. False when there was nothing to keep. */
  keep?: () => Promise<boolean>;
  /** Whether the member has done so before: what was kept then goes. */
  isKept?: () => Promise<boolean>;
}

const keepForm = () => putDraftAside(readEventAddParams());
const isFormKept = async () => readForm().isPutAside;

/** Puts the registration aside for the member, and says so only when it is really kept. */
export function TemporarySaveButton({ keep = keepForm, isKept = isFormKept }: TemporarySaveButtonProps) {
  const [status, setStatus] = useState<keyof typeof STATUS | null>(null);

  const save = async () => {
    setStatus('saving');
    try {
      if (!(await keep())) {
        setStatus(null);
        return await tell('임시 저장', '아직 저장할 내용이 없어요. 이벤트 제목이나 상품을 먼저 입력해 주세요.');
      }
      setStatus('saved');
      await tell('임시 저장 완료', '현재까지 입력한 내용이 저장됐어요.');
    } catch (error) {
      console.warn('[TEMPORARY_SAVE]', messageOf(error));
      setStatus('failed');
      await tell('임시 저장 실패', '저장되지 않았어요. 다시 시도해 주세요.');
    }
  };
  const press = async () => {
    if (getIsElectionModeFromParams(readEventAddParams())) return saveCandidate();
    const loss = (await isKept()) ? '이 글을 이전에 임시 저장한 내용은 사라집니다. ' : '';
    if (await confirm('임시 저장', `${loss}임시 저장하시겠습니까?`, { yes: '네', no: '아니요' })) await save();
  };

  return (
    <View style={styles.place}>
      <HighlightPressable
        highlightColor={colors.brandSurface}
        hitSlop={6}
        disabled={status === 'saving'}
        style={styles.button}
        onPress={press}
      >
        <Text style={styles.label}>임시저장</Text>
      </HighlightPressable>
      {status && (
        <Text role="status" aria-live="polite" style={[styles.status, status === 'failed' && styles.failed]}>
          {STATUS[status]}
        </Text>
      )}
    </View>
  );
}

async function saveCandidate(): Promise<void> {
  const title = '임시 저장';
  const buttons = [{ text: '저장' }, { text: '취소', style: 'cancel' as const }];
  if ((await ask(title, '현재까지 입력한 선거홍보 등록 내용을 저장합니다.', buttons)) !== 0) return;
  try {
    await (await loadElectionPart()).putDraftAside();
    await tell(title, '선거홍보 등록 내용이 저장되었습니다.\n앱을 다시 실행해도 복원됩니다.');
  } catch (error) {
    console.warn('[TEMPORARY_SAVE]', messageOf(error));
    await tell(title, '저장에 실패했습니다. 다시 시도해 주세요.');
  }
}

const styles = StyleSheet.create({
  place: { alignItems: 'flex-end' },
  button: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: 18,
  },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  status: { marginTop: 2, fontSize: 11, lineHeight: 16, textAlign: 'center', color: colors.muted },
  failed: { color: colors.danger },
});
