import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoomRow } from '@/chat/lists/RoomRow';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState } from '@/core/atoms/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ContactFriendSync } from './ContactFriendSync';
import { FriendPage } from './FriendPage';
import { FriendRow } from './FriendRow';
import { searchOwnFriends } from './friendSearch';
import { SearchField } from './SearchField';

/** Finds a friend or a room of the member's own. */
export default function SearchFriendScreen() {
  const [query, setQuery] = useState('');
  return (
    <FriendPage
      title="친구·대화 찾기"
      above={
        <SearchField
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
    </FriendPage>
  );
}

function Recommended() {
  const navigation = useNavigation();
  return (
    <>
      <Text role="heading" style={styles.title}>
        아는 친구와 연결해요
      </Text>
      <ContactFriendSync />
      <HighlightPressable style={styles.link} opacity={0.6} onPress={() => navigation.push('AddFriend')}>
        <Text style={styles.linkText}>번호로 다른 친구 추가</Text>
      </HighlightPressable>
    </>
  );
}

function Results({ query }: { query: string }) {
  const navigation = useNavigation();
  const { friends, rooms } = searchOwnFriends(query, useAtomValue(friendListState), useAtomValue(chatRoomListState));
  return (
    <View>
      <Text style={styles.section}>검색결과</Text>
      {friends.length + rooms.length === 0 && (
        <Text aria-live="polite" style={styles.none}>
          일치하는 친구나 대화가 없어요.
        </Text>
      )}
      {friends.length > 0 && <Text style={styles.section}>{`친구 ${friends.length}`}</Text>}
      {friends.map((friend) => (
        <FriendRow key={friend.mb_id} friend={friend} onPress={() => navigation.push('Profile', { friend })} />
      ))}
      {rooms.length > 0 && <Text style={styles.section}>{`채팅방 ${rooms.length}`}</Text>}
      {rooms.map(([topic, room]) => (
        <RoomRow key={topic} topic={topic} room={room} />
      ))}
    </View>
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
