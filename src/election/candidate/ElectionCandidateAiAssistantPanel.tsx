/*
 * Runs a small chat in which a member types a candidate's name and gets back what a search finds.
 * A sent message is added to the talk, the name is drawn out of it, and the search runs through a
 * loader whose callback adds the reply and hands a found candidate to the parent. One search runs
 * at a time: while it is busy the field is read-only and sending is off. When the form closes, the
 * pending search is forgotten, so that a late answer can't change it.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import {
  type CandidateSearchResult,
  extractCandidateNameFromChatMessage,
  type FoundCandidate,
  fetchCandidateSearchByName,
} from './candidateSearch';

/**
 * Messages without isOwn come from the assistant and stand on the left; the member's own stand on
 * the right.
 */
interface Message {
  isOwn?: boolean;
  text: string;
}

const GREETING = '안녕하세요. AI 비서입니다. 후보자 이름을 입력해 주시면 프로필을 자동으로 찾아 폼을 채워 드립니다.';

interface ElectionCandidateAiAssistantPanelProps {
  /** Once the candidate has gone on, no answer changes their form any more. */
  isFormOpen: boolean;
  /**
   * Called before the reply appears in the talk, and only when the search brought a candidate.
   */
  onFound: (candidate: FoundCandidate) => void;
}

/** Asks for a candidate's name and finds what is known of them. */
export function ElectionCandidateAiAssistantPanel({ isFormOpen, onFound }: ElectionCandidateAiAssistantPanelProps) {
  // The talk only ever grows, which is why a message's place can serve as its key.
  const [messages, setMessages] = useState<Message[]>([{ text: GREETING }]);
  const [typed, setTyped] = useState('');
  const [isBusy, setIsBusy] = useState(false);
  const scroller = useRef<ScrollViewInstance>(null);
  // Adds to the latest talk rather than the one this render saw. Sending a message without a
  // usable name calls this twice in a row, and the second call would otherwise wipe out the first.
  const say = (message: Message) => setMessages((said) => [...said, message]);

  // Every answer ends the waiting and gets a reply, with or without a candidate.
  const search = useLoader<CandidateSearchResult>(({ candidate, reply }) => {
    setIsBusy(false);
    if (candidate) onFound(candidate);
    say({ text: reply });
  });
  const isReady = typed.trim() !== '' && !isBusy;
  const send = () => {
    // The button is disabled in this case, but the keyboard's send key gets here as well.
    if (!isReady) return;
    const name = extractCandidateNameFromChatMessage(typed);
    // The talk shows the whole message, though only the name drawn from it is searched for.
    say({ isOwn: true, text: typed.trim() });
    setTyped('');
    // Leaves before the busy state is set, since no answer would come to end it.
    if (!name) return say({ text: '후보자 이름을 2글자 이상 입력해 주세요.' });
    setIsBusy(true);
    void search.load(name, () => fetchCandidateSearchByName(name));
  };
  // Once the search is forgotten, its callback can't end the waiting any more, so that has to be
  // done here.
  useEffect(() => {
    if (isFormOpen) return;
    search.forget();
    setIsBusy(false);
  }, [isFormOpen, search]);
  // Follows new messages; the scroller's own size handler covers growth that comes without one,
  // such as the spinner.
  useEffect(() => scroller.current?.scrollToEnd(), [messages]);

  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          AI 비서
        </Text>
        <Text style={styles.subtitle}>후보자 이름으로 자동 검색 · 폼 채우기</Text>
      </View>
      <ScrollView
        ref={scroller}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        style={styles.messages}
        contentContainerStyle={styles.list}
        onContentSizeChange={() => scroller.current?.scrollToEnd()}
      >
        {messages.map(({ isOwn, text }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing is ever taken out of the talk.
          <View key={place} style={[styles.bubble, isOwn && styles.own]}>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
        {isBusy && <ActivityIndicator accessibilityLabel="후보자를 찾고 있어요" color={colors.accent} />}
      </ScrollView>
      <View style={styles.composer}>
        <TextInput
          accessibilityLabel="후보자 이름으로 검색"
          placeholder="예: 홍길동"
          readOnly={isBusy}
          returnKeyType="send"
          enterKeyHint="send"
          submitBehavior="submit"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={send}
          style={styles.input}
        />
        <HighlightPressable
          style={[styles.send, !isReady && styles.inactive]}
          opacity={0.8}
          disabled={!isReady}
          onPress={send}
        >
          <Text style={[styles.sendText, !isReady && styles.inactiveText]}>전송</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

/**
 * Used by the component above only at render time, but by the styles below as soon as the module
 * loads, hence its place before them.
 */
const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  panel: {
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  head: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md, backgroundColor: colors.aiSurface },
  title: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: '#6D4AFF' },
  subtitle: { marginTop: 2, fontSize: 13, lineHeight: 19, color: colors.secondary },
  messages: { maxHeight: 180, backgroundColor: colors.neutralSurface },
  list: { gap: spacing.sm, padding: spacing.md },
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '88%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  own: { alignSelf: 'flex-end', borderColor: colors.infoSurface, backgroundColor: colors.infoSurface },
  text: { fontSize: 14, lineHeight: 21, color: colors.ink },
  composer: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
  input: {
    flex: 1,
    minWidth: 0,
    height: layout.touchTarget,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  send: {
    minWidth: 64,
    height: layout.touchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#6D4AFF',
  },
  inactive: { backgroundColor: colors.disabledSurface },
  sendText: { fontSize: 15, fontWeight: '700', color: colors.surface },
  inactiveText: { color: colors.disabledText },
});
