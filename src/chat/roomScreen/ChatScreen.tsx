/*
 * Puts a whole room on screen: a header, the messages, and a composer beneath them.
 * `useRoomHistory` fills the shared `chatListState`, which is read here and handed to
 * `MessageList`, while scrolling to the oldest message asks the same hook for more. Search, draft
 * and gift are held in `Room`, because the parts that show them come and go. While `search` isn't
 * null, the header and the composer give way to the search bars, and each found message is reached
 * through the list's handle.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChatSendContents } from '@/chat/composer/ChatSendContents';
import { useDraft } from '@/chat/composer/drafts';
import { giftIdOf } from '@/chat/gifts/gift';
import { MirvoPreView } from '@/chat/gifts/MirvoPreView';
import { chatListState } from '@/chat/history/shownChats';
import { LEFT_ROOM_TEXT, useHasLeft } from '@/chat/rooms/useHasLeft';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState } from '@/core/atoms/member';
import { hasNobodyElse } from '@/core/chat/rooms';
import { roomType } from '@/core/constants/chat';
import type { ChatRoomInfo, MirvoInfo, Topic } from '@/core/records/chat';
import type { ChatListHandle } from '@/platform/chatList';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import type { AppRoutes, ScreenProps } from '@/ui/navigation/route';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ChatRoomHeader } from './ChatRoomHeader';
import { addOlder, type ConversationSearch, moveHit, NO_SEARCH, searchFor } from './conversationSearch';
import { MessageList } from './MessageList';
import { SearchingText, SearchResult } from './SearchBars';
import { unnamedSubject } from './unnamedSubject';
import { useRoomHistory } from './useRoomHistory';

/**
 * Shown for an empty room that has been written in, or whose record isn't known, so that a missing
 * conversation isn't taken for one that never was.
 */
const NONE_HERE =
  '이 기기에는 아직 메시지가 없어요.\n메시지는 기기에만 저장되어, 다른 기기에서 나눈 대화는 보이지 않아요.';

/** The server notes when something was last said, but for the room in which the member writes to nobody else. */
const isUnused = ({ roomType: type, updatedAt }: ChatRoomInfo) => type !== roomType.own && !updatedAt;

/** How far up from the list's lower edge a found message stands. */
const FOUND_AT = 0.7;

/** Any room: with one friend, with several, or the one in which the member writes to nobody else. */
export default function ChatScreen({ route }: ScreenProps<'Chat' | 'OwnChat'>) {
  // An invitation leads from one room to another on the same screen.
  const { topic, about }: AppRoutes['Chat'] = route.params;
  // The key makes another topic mount a fresh `Room`. Without it, the search and the gift of the
  // former room would carry over into the next.
  return <Room key={topic} topic={topic} about={about} />;
}

/**
 * Expects `topic` to stay the same for as long as it is mounted.
 */
function Room({ topic, about }: { topic: Topic; about?: string }) {
  const insets = useSafeAreaInsets();
  // Also false while another screen lies over this one, though this one stays mounted.
  const isInFront = useIsFocused();
  // May be undefined, before the list has come or when the room isn't in it; what follows has to
  // bear that.
  const room = useAtomValue(chatRoomListState)?.[topic];
  const hasLeft = useHasLeft(topic);
  const chats = useAtomValue(chatListState);
  const myId = useAtomValue(idState);
  const myNickname = useAtomValue(nicknameState);
  // Scrolling is asked for through this handle rather than through props, as it is a single act
  // and not a state.
  const list = useRef<ChatListHandle>(null);
  const searchInput = useRef<TextInputInstance>(null);
  const [draft, setDraft] = useDraft(topic);
  // The composer sets the gift and the preview over the messages closes it, so the two share it
  // from here.
  const [gift, setGift] = useState<MirvoInfo | null>(null);
  /** Null while the member doesn't search. */
  const [search, setSearch] = useState<ConversationSearch | null>(null);
  // Older messages that arrive during a search add their hits to it. The update works on the
  // current search, since the member may have searched anew or stopped while they loaded; null
  // stays null.
  const { isOpen, failure, isLoading, loadOlder, readAgain } = useRoomHistory(topic, (older) =>
    setSearch((current) => current && addOlder(current, older)),
  );

  // The newest message stands first; in an empty room this is undefined.
  const [newest] = chats;
  // Messages without a `sendId` are the member's own. A friend's message makes this undefined, so
  // it never pulls the list down, and the id rather than the object keeps the effect from running
  // again when the same message is merely replaced.
  const newestOwn = newest && !newest.sendId ? newest.chatId : undefined;
  useEffect(() => {
    // Wherever the member was reading: what they have just sent is where they look next.
    if (newestOwn) list.current?.showNewest();
  }, [newestOwn]);

  // Empty without an `about`, and again once one of the member's own messages begins with it;
  // until then it stands above the messages and goes to the composer.
  const subject = about ? unnamedSubject(about, chats) : '';

  // Makes a search the current one and scrolls to its hit. With hits ['5', '2'] and `current` 1,
  // it looks for the place of message '2' in `chats`. Where there is no hit, or its message isn't
  // in the list, the index is -1 and the list stays put.
  const show = (next: ConversationSearch) => {
    setSearch(next);
    const index = chats.findIndex(({ chatId }) => chatId === next.hits[next.current]);
    if (index >= 0) list.current?.show(index, FOUND_AT);
  };
  const searchChattingLog = (text: string) => {
    // An empty text is no search, so the hits found before remain.
    if (!search || !text) return;
    const next = searchFor(search, chats, text);
    // `searchFor` hands back the very same `hits` array when it finds nothing, and a new one
    // otherwise, so identity tells the two apart. Without a find only the text changes, and the
    // keyboard stays for another try.
    if (next.hits === search.hits) return setSearch(next);
    // Submitting leaves the focus in the field, so the keyboard has to be put away here to uncover
    // the message that was found.
    searchInput.current?.blur();
    show(next);
  };
  // Armed only while a search is open; its handler ends the search.
  useBackStop(search !== null, () => setSearch(null));

  // The foot of the screen goes by rank: an open search first, then the line saying why nothing
  // can be sent, then the composer. As the composer is unmounted during a search, its text and
  // gift have to live above it. The upper arrow moves by 1, towards older hits, and the lower by
  // -1.
  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      {search ? (
        <SearchingText
          searchInputRef={searchInput}
          searchChattingLog={searchChattingLog}
          cancelSearchedChatting={() => setSearch(null)}
        />
      ) : (
        <ChatRoomHeader
          title={room?.roomName ?? ''}
          topic={topic}
          hasMenu={!hasLeft}
          roomType={room?.roomType}
          friendCount={Object.keys(room?.memberListObj ?? {}).length}
          searchChatting={() => setSearch(NO_SEARCH)}
        />
      )}
      {subject !== '' && (
        <Text numberOfLines={2} style={styles.subject}>
          {subject}
        </Text>
      )}
      {failure !== '' && (
        <View aria-live="polite" style={styles.failed}>
          <Text style={styles.failedText}>{failure}</Text>
          <RetryButton onPress={readAgain} />
        </View>
      )}
      <View style={styles.messages}>
        {isLoading && <ActivityIndicator size="large" color={colors.brandPrimary} style={StyleSheet.absoluteFill} />}
        <MessageList
          ref={list}
          chats={chats}
          // What was read aloud before is no news to a member who returns.
          isOpen={isOpen && isInFront}
          chatRoom={room}
          topic={topic}
          myId={myId}
          myNickname={myNickname}
          searchedChatId={search?.hits[search.current]}
          searchChatting={search?.text ?? ''}
          onReachOldest={loadOlder}
        />
        {isOpen && chats.length === 0 && !hasLeft && (
          <Text style={styles.empty}>{room && isUnused(room) ? '아직 메시지가 없어요.' : NONE_HERE}</Text>
        )}
        {gift && <MirvoPreView adMirvo={giftIdOf(gift)} closePreViewMirvo={() => setGift(null)} />}
      </View>
      {search ? (
        <SearchResult
          searchResultUp={() => show(moveHit(search, 1))}
          searchResultDown={() => show(moveHit(search, -1))}
        />
      ) : hasLeft || (room && hasNobodyElse(room)) ? (
        <Text style={styles.alone}>{hasLeft ? LEFT_ROOM_TEXT : '대화 상대가 없어 메시지를 보낼 수 없어요.'}</Text>
      ) : (
        <ChatSendContents
          topic={topic}
          subject={subject}
          text={draft}
          setText={setDraft}
          mirvoPreView={gift}
          setMirvoPreView={setGift}
        />
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * `colors` has to be taken from the tokens before this runs, while the component above reads
 * `styles` only once it renders.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  subject: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.secondary,
  },
  failed: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20, paddingVertical: 10 },
  failedText: { flex: 1, fontSize: 14, lineHeight: 21, color: colors.secondary },
  alone: { padding: 20, fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
  empty: {
    position: 'absolute',
    top: '40%',
    alignSelf: 'center',
    paddingHorizontal: 32,
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
    color: colors.secondary,
  },
  messages: { flex: 1, backgroundColor: '#EEF0F6' },
});
