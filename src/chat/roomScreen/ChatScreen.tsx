import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChatSendContents } from '@/chat/composer/ChatSendContents';
import { giftIdOf } from '@/chat/gifts/gift';
import { MirvoPreView } from '@/chat/gifts/MirvoPreView';
import { chatListState } from '@/chat/history/shownChats';
import { chatRoomListState, isChatRoomListOutdatedState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, nicknameState } from '@/core/atoms/member';
import { hasNobodyElse } from '@/core/chat/rooms';
import type { MirvoInfo, Topic } from '@/core/records/chat';
import type { ChatListHandle } from '@/platform/chatList';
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

/** How far up from the list's lower edge a found message stands. */
const FOUND_AT = 0.7;

/** Any room: with one friend, with several, or the one in which the member writes to nobody else. */
export default function ChatScreen({ route }: ScreenProps<'Chat' | 'OwnChat'>) {
  // An invitation leads from one room to another on the same screen.
  const { topic, about }: AppRoutes['Chat'] = route.params;
  return <Room key={topic} topic={topic} about={about} />;
}

function Room({ topic, about }: { topic: Topic; about?: string }) {
  const insets = useSafeAreaInsets();
  const rooms = useAtomValue(chatRoomListState);
  const room = rooms?.[topic];
  const hasLeft = useAtomValue(isChatRoomListOutdatedState) ? false : rooms !== undefined && !room;
  const chats = useAtomValue(chatListState);
  const myId = useAtomValue(idState);
  const myNickname = useAtomValue(nicknameState);
  const list = useRef<ChatListHandle>(null);
  const searchInput = useRef<TextInputInstance>(null);
  const [draft, setDraft] = useState('');
  const [gift, setGift] = useState<MirvoInfo | null>(null);
  /** Null while the member doesn't search. */
  const [search, setSearch] = useState<ConversationSearch | null>(null);
  const { isOpen, isLoading, loadOlder } = useRoomHistory(topic, (older) =>
    setSearch((current) => current && addOlder(current, older)),
  );

  const [newest] = chats;
  const newestOwn = newest && !newest.sendId ? newest.chatId : undefined;
  useEffect(() => {
    // Wherever the member was reading: what they have just sent is where they look next.
    if (newestOwn) list.current?.showNewest();
  }, [newestOwn]);

  const subject = about ? unnamedSubject(about, chats) : '';

  const show = (next: ConversationSearch) => {
    setSearch(next);
    const index = chats.findIndex(({ chatId }) => chatId === next.hits[next.current]);
    if (index >= 0) list.current?.show(index, FOUND_AT);
  };
  const searchChattingLog = (text: string) => {
    if (!search || !text) return;
    const next = searchFor(search, chats, text);
    if (next.hits === search.hits) return setSearch(next);
    searchInput.current?.blur();
    show(next);
  };
  useBackStop(search !== null, () => setSearch(null));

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
      <View style={styles.messages}>
        {isLoading && <ActivityIndicator size="large" color="#FF69B4" style={StyleSheet.absoluteFill} />}
        <MessageList
          ref={list}
          chats={chats}
          isOpen={isOpen}
          chatRoom={room}
          topic={topic}
          myId={myId}
          myNickname={myNickname}
          searchedChatId={search?.hits[search.current]}
          searchChatting={search?.text ?? ''}
          onReachOldest={loadOlder}
        />
        {isOpen && chats.length === 0 && !hasLeft && (
          <Text style={styles.empty}>
            {'이 기기에는 아직 메시지가 없어요.\n메시지는 기기에만 저장되어, 다른 기기에서 나눈 대화는 보이지 않아요.'}
          </Text>
        )}
        {gift && <MirvoPreView adMirvo={giftIdOf(gift)} closePreViewMirvo={() => setGift(null)} />}
      </View>
      {search ? (
        <SearchResult
          searchResultUp={() => show(moveHit(search, 1))}
          searchResultDown={() => show(moveHit(search, -1))}
        />
      ) : hasLeft || (room && hasNobodyElse(room)) ? (
        <Text style={styles.alone}>{hasLeft ? '나간 채팅방이에요.' : '대화 상대가 없어 메시지를 보낼 수 없어요.'}</Text>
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
