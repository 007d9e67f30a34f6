/*
 * Lists the member's rooms under a head with title, search and unread choice. Rooms and unread ids
 * come from shared atoms and the filter from local state; filterRooms joins the three into pairs
 * of topic and room, each drawn by a RoomRow. Head reports changes through setFilter, which
 * renders the list anew. Whether there are rooms at all decides where the blocks for finding
 * friends stand, whether scroll handlers are attached, and what fills an empty list.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ContactFriendSync } from '@/chat/friends/ContactFriendSync';
import { PeopleSearch } from '@/chat/friends/PeopleSearch';
import { chatRoomListState, isChatRoomListOutdatedState, unconfirmChatIdsState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { FriendMessageComposer } from '@/messages/composer/FriendMessageComposer';
import { SimpleInviteComposer } from '@/messages/SimpleInviteComposer';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { ChatExtras } from './ChatExtras';
import { listStyles } from './listStyles';
import { MissingList } from './MissingList';
import { OfficialNoticeInbox } from './OfficialNoticeInbox';
import { RoomRow } from './RoomRow';
import { emptyLine, filterRooms, type RoomFilter } from './roomList';
import { useOutdatedLists } from './useOutdatedLists';

/** The member's rooms, in the order in which they were loaded. */
export default function ChatRoomListTab({
  setIsScrollDown,
  advertiserMode = false,
}: Partial<Pick<TabBodyProps, 'setIsScrollDown' | 'advertiserMode'>>) {
  // A list that is null or undefined counts as empty, so the lines below can take its keys.
  const rooms = useAtomValue(chatRoomListState) ?? {};
  const unread = useAtomValue(unconfirmChatIdsState);
  // Query and unread choice share one object, so whoever changes one must carry the other over, as
  // Head does by spreading the old filter.
  const [filter, setFilter] = useState<RoomFilter>({ query: '', unreadOnly: false });
  // Counts the rooms before filtering. A search without a match must not move the friend blocks to
  // the top or pass for a member without rooms.
  const hasRooms = Object.keys(rooms).length > 0;
  // Being outdated isn't enough: with three rooms at hand and the flag set, the three stay in
  // sight; with none, MissingList takes the empty place.
  const isMissing = useAtomValue(isChatRoomListOutdatedState) && !hasRooms;
  useOutdatedLists();
  // The same element goes into the header or the footer, by hasRooms. When the first room arrives
  // it changes parent, so React mounts it anew and local state within it is lost.
  const newFriends = (
    <>
      {!advertiserMode && <SimpleInviteComposer />}
      <ContactFriendSync compact />
    </>
  );
  // The header is passed as an element, not as an inline component. A function made during the
  // render would be a new component type each time, and the search field would be remounted and
  // lose its focus while typing.
  return (
    <FlatList
      {...(hasRooms && scrollCue(setIsScrollDown))}
      data={filterRooms(rooms, unread, filter)}
      keyExtractor={([topic]) => topic}
      renderItem={({ item: [topic, room] }) => <RoomRow topic={topic} room={room} />}
      keyboardShouldPersistTaps="handled"
      style={listStyles.page}
      contentContainerStyle={listStyles.column}
      ListHeaderComponent={
        <View style={listStyles.head}>
          <Head filter={filter} setFilter={setFilter} />
          {advertiserMode && <FriendMessageComposer triggerLabel="고객에게 소식 전하기" initialPurpose="notice" />}
          <ChatExtras>
            <OfficialNoticeInbox />
          </ChatExtras>
          {!hasRooms && newFriends}
        </View>
      }
      // Beneath the conversations, for which most members come; above them only where there are none.
      ListFooterComponent={hasRooms ? <View style={listStyles.foot}>{newFriends}</View> : undefined}
      ListEmptyComponent={
        isMissing ? (
          <MissingList title="대화 목록을 불러오지 못했어요" />
        ) : (
          <Text aria-live="polite" style={listStyles.empty}>
            {hasRooms ? emptyLine(filter) : '친구를 수락하면 대화를 시작할 수 있어요'}
          </Text>
        )
      }
    />
  );
}

/**
 * Keeps no state: the search text and the chosen pill both come from the filter that the tab
 * holds, so they can't drift from what the list shows.
 */
function Head({ filter, setFilter }: { filter: RoomFilter; setFilter: (filter: RoomFilter) => void }) {
  const navigation = useNavigation();
  return (
    <>
      <View style={styles.titleRow}>
        <Text role="heading" style={listStyles.title}>
          대화
        </Text>
        <HighlightPressable style={styles.start} opacity={0.8} onPress={() => navigation.navigate('AddChatRoom')}>
          <Text style={styles.startText}>＋ 새 대화</Text>
        </HighlightPressable>
      </View>
      <PeopleSearch
        accessibilityLabel="대화 검색"
        placeholder="대화 찾기"
        value={filter.query}
        onChangeText={(query) => setFilter({ ...filter, query })}
      />
      <View role="radiogroup" style={styles.choices}>
        {[false, true].map((unreadOnly) => {
          // The two pills stand for the two values of unreadOnly, so exactly one is chosen: with
          // false the first is checked, with true the second.
          const isChosen = filter.unreadOnly === unreadOnly;
          return (
            <HighlightPressable
              key={String(unreadOnly)}
              accessibilityRole="radio"
              aria-checked={isChosen}
              opacity={0.7}
              style={[styles.choice, isChosen && styles.chosen]}
              onPress={() => setFilter({ ...filter, unreadOnly })}
            >
              <Text style={[styles.choiceText, isChosen && styles.chosenText]}>{unreadOnly ? '안 읽음' : '전체'}</Text>
            </HighlightPressable>
          );
        })}
      </View>
    </>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  start: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
    backgroundColor: colors.accent,
  },
  startText: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: '#fff' },
  choices: { flexDirection: 'row', gap: spacing.sm },
  choice: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.ink, backgroundColor: colors.ink },
  choiceText: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.secondary },
  chosenText: { color: '#fff' },
});
