import { useState } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { RoomRow } from '@/chat/lists/RoomRow';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState } from '@/core/atoms/member';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import type { FriendRecord } from '@/core/records/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ContactFriendSync } from './ContactFriendSync';
import { FriendColumn, FriendFrame, useFriendColumn } from './FriendPage';
import { FriendRow } from './FriendRow';
import { searchOwnFriends } from './friendSearch';
import { PeopleSearch } from './PeopleSearch';

/** Finds a friend or a room of the member's own. */
export default function SearchFriendScreen() {
  const [query, setQuery] = useState('');
  return (
    <FriendFrame
      title="친구·대화 찾기"
      above={
        <PeopleSearch
          autoFocus
          accessibilityLabel="내 친구 이름 또는 아이디, 대화방 검색"
          placeholder="내 친구 이름·아이디·대화방 찾기"
          maxLength={100}
          value={query}
          onChangeText={setQuery}
        />
      }
    >
      {query.trim() ? <Results query={query} /> : <Recommended />}
    </FriendFrame>
  );
}

function Recommended() {
  const navigation = useNavigation();
  return (
    <FriendColumn>
      <Text role="heading" style={styles.title}>
        아는 친구와 연결해요
      </Text>
      <ContactFriendSync />
      <HighlightPressable style={styles.link} opacity={0.6} onPress={() => navigation.push('AddFriend')}>
        <Text style={styles.linkText}>번호로 다른 친구 추가</Text>
      </HighlightPressable>
    </FriendColumn>
  );
}

type Found = { friend: FriendRecord } | { topic: Topic; room: ChatRoomInfo };

function Results({ query }: { query: string }) {
  const navigation = useNavigation();
  const column = useFriendColumn();
  const { friends, rooms } = searchOwnFriends(query, useAtomValue(friendListState), useAtomValue(chatRoomListState));
  const sections: { title: string; data: Found[] }[] = [
    { title: '친구', data: friends.map((friend) => ({ friend })) },
    { title: '채팅방', data: rooms.map(([topic, room]) => ({ topic, room })) },
  ];
  return (
    <SectionList
      sections={sections.filter(({ data }) => data.length > 0)}
      keyExtractor={(found) => ('friend' in found ? String(found.friend.mb_id) : found.topic)}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={column}
      ListHeaderComponent={<Text style={styles.section}>검색결과</Text>}
      ListEmptyComponent={
        <Text aria-live="polite" style={styles.none}>
          일치하는 친구나 대화가 없어요.
        </Text>
      }
      renderSectionHeader={({ section: { title, data } }) => (
        <Text style={styles.section}>{`${title} ${data.length}`}</Text>
      )}
      renderItem={({ item }) =>
        'friend' in item ? (
          <FriendRow friend={item.friend} onPress={() => navigation.push('Profile', item)} />
        ) : (
          <RoomRow {...item} />
        )
      }
    />
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  title: { fontSize: 22, lineHeight: 32, fontWeight: '900', color: colors.ink },
  link: { minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  linkText: { fontSize: 15, fontWeight: '700', color: colors.secondary, textDecorationLine: 'underline' },
  section: { marginTop: spacing.sm, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.muted },
  none: { marginVertical: spacing.xl, fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
});
