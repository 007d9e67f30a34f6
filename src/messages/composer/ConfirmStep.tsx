import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { BroadcastProgress, BroadcastRecipientResult } from '../broadcast';
import type { MessageSendMode } from '../messageDraft';
import { CheckRow, Heading, MessageButton, Note } from '../parts';
import type { MessageRecipient } from './recipients';

const SEND_LABELS: Record<MessageSendMode, string> = {
  member: '확인하고 보내기',
  sms: '문자 앱 열기',
  share: '공유 앱 열기',
  email: '이메일 앱 열기',
};

const NOTES: Record<MessageSendMode, string | null> = {
  member: null,
  sms: '문자 앱에서 한 번 더 전송해요. 문자 요금이 발생할 수 있어요.',
  share: '공유 앱에서 친구를 선택하고 전송해요.',
  email: '이메일 앱에서 받을 주소를 넣고 전송해요.',
};

const OUTCOMES: Record<BroadcastRecipientResult['status'], string> = {
  stored: '서버 저장 확인',
  blocked: '보낼 수 없음',
  unagreed: '수신 동의 없음 · 보내지 않음',
  failed: '실패',
  pending: '확인 중',
};

function recipientLine(mode: MessageSendMode, count: number): string {
  if (mode === 'share') return '다른 앱에서 친구 선택';
  if (mode === 'email') return '이메일 앱에서 받는 사람 입력';
  return `${mode === 'sms' ? '문자' : '퀼로라 친구'} · ${count}명`;
}

interface ConfirmStepProps {
  mode: MessageSendMode;
  message: string;
  selectedCount: number;
  isConfirmed: boolean;
  onConfirm: (isConfirmed: boolean) => void;
  isBusy: boolean;
  onCopy: () => void;
  onSend: (retryFailed: boolean) => void;
  onStop: () => void;
  results: BroadcastRecipientResult[];
  progress: BroadcastProgress;
  /** Knows the recipients' names. */
  members: MessageRecipient[];
}

export function ConfirmStep(props: ConfirmStepProps) {
  const { mode, message, selectedCount, isConfirmed, onConfirm, isBusy, onSend, results, progress, members } = props;
  const isReady = isConfirmed && !isBusy && message.trim() !== '';
  const note = NOTES[mode];
  const nameOf = (id: string) => members.find((member) => member.id === id)?.name ?? '선택한 친구';
  return (
    <>
      <Heading text="맞으면 체크해 주세요" />
      <View style={styles.summary}>
        <Text style={styles.recipients}>{recipientLine(mode, selectedCount)}</Text>
        <Text selectable style={styles.message}>
          {message}
        </Text>
      </View>
      <MessageButton label="문장 복사" disabled={isBusy} onPress={props.onCopy} />
      <CheckRow
        label={mode === 'share' ? '보낼 문장이 맞아요' : '내용과 받는 사람이 맞아요'}
        checked={isConfirmed}
        disabled={isBusy}
        onPress={() => onConfirm(!isConfirmed)}
      />
      {note && <Note text={note} />}
      <MessageButton
        main
        label={isBusy ? '보내고 있어요…' : SEND_LABELS[mode]}
        disabled={!isReady}
        onPress={() => onSend(false)}
      />
      {progress.total > 0 && (
        <Text aria-live="polite" style={styles.progress}>
          {`결과 확인 ${progress.completed}/${progress.total}명`}
        </Text>
      )}
      {isBusy && mode === 'member' && <MessageButton label="발송 멈추기" onPress={props.onStop} />}
      {results.some(({ status }) => status === 'failed') && (
        <MessageButton label="실패한 친구만 다시 보내기" disabled={!isReady} onPress={() => onSend(true)} />
      )}
      {results.map(({ recipientId, status }) => (
        <Text key={recipientId} style={styles.result}>
          {`${nameOf(recipientId)} · ${OUTCOMES[status]}`}
        </Text>
      ))}
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  summary: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  recipients: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  message: { fontSize: 16, lineHeight: 25, color: colors.ink },
  progress: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  result: { fontSize: 16, lineHeight: 24, color: colors.secondary },
});
