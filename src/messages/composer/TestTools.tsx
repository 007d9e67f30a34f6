import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { type MemberId, sameMember } from '@/core/records/member';
import { readText } from '@/core/values/read';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { MessageButton } from '../parts';

interface TestToolsProps {
  myId: MemberId;
  isBusy: boolean;
  /** Does one thing at a time with the composer, and shows the status that it ends with. */
  run: (act: () => Promise<string>) => void;
}

interface InboxMessage {
  id: string;
  body: string;
}

/** For trying a broadcast from both ends. */
export function TestTools({ myId, isBusy, run }: TestToolsProps) {
  const [isOpen, setIsOpen] = useState(false);
  const [inbox, setInbox] = useState<InboxMessage[]>([]);
  const agree = async () => {
    const reply = await callServer('chat/broadcast/consent', { myId, receiveConsent: true });
    if (reply.is === 'unknown' && reply.lost) return '수신 동의 연결을 확인하지 못했어요.';
    return reply.is === 'done' && reply.said
      ? '테스트 메시지 수신 동의를 저장·재조회했어요.'
      : '수신 동의 저장을 확인하지 못했어요.';
  };
  const refresh = async () => {
    const reply = await callServer('chat/broadcast/inbox', { myId });
    if (!sameMember(readAtom(idState), myId)) return '';
    const messages = reply.is === 'done' && reply.said;
    if (!messages) return '내 수신함 재조회 실패. 수신 완료로 처리하지 않습니다.';
    setInbox(
      messages.map((row, place) => ({ id: readText(row, 'messageId') || `${place}`, body: readText(row, 'body') })),
    );
    return `내 테스트 수신함 ${messages.length}건을 재조회했어요.`;
  };
  return (
    <>
      <MessageButton label={`테스트 도구 ${isOpen ? '접기' : '보기'}`} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && (
        <>
          <MessageButton label="테스트 메시지 받기 허용" disabled={isBusy} onPress={() => run(agree)} />
          <MessageButton label="내 테스트 수신함 새로고침" disabled={isBusy} onPress={() => run(refresh)} />
          {inbox.map(({ id, body }) => (
            <Text key={id} style={styles.message}>
              {body}
            </Text>
          ))}
        </>
      )}
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  message: {
    padding: spacing.md,
    borderRadius: 16,
    backgroundColor: colors.infoSurface,
    fontSize: 15,
    lineHeight: 23,
    color: colors.ink,
  },
});
