import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { SearchedText } from '@/chat/SearchedText';
import type { FriendRecord } from '@/core/records/member';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { ChosenFriends } from './ChosenFriends';
import { FriendChoice } from './FriendChoice';
import { FriendFrame, useFriendColumn } from './FriendPage';
import { isIn } from './favourite';
import { addInviteList, cancelInviteList, friendsNamed, NOBODY_PICKED, searchFriends } from './friendPicks';
import { PeopleSearch } from './PeopleSearch';

interface FriendPickerProps {
  title: string;
  placeholder: string;
  friends: FriendRecord[];
  /** Stands above the friends. */
  header?: ReactNode;
  /** What the button says, before it is pressed and until `onPicked` has ended. */
  labels: [action: string, underWay: string];
  onPicked: (picked: FriendRecord[]) => Promise<void>;
}

/** Lets the member pick some of these friends. */
export function FriendPicker({ title, placeholder, friends, header, labels, onPicked }: FriendPickerProps) {
  const [picks, setPicks] = useState(NOBODY_PICKED);
  const column = useFriendColumn();
  const { picked, query, results } = picks;
  const isFound = results.length > 0;
  const isNobody = !isFound && friends.length > 0 && friendsNamed(friends, query).length === 0;

  // Without an answer the member has been told already.
  const [finish, isUnderWay] = useOnceAtATime(() => onPicked(picked).catch(() => {}));

  return (
    <FriendFrame
      title={title}
      isRightButton
      num={picked.length}
      text={labels[isUnderWay ? 1 : 0]}
      onPress={finish}
      above={
        <>
          {picked.length > 0 && (
            <ChosenFriends chosen={picked} onRemove={(friend) => setPicks(cancelInviteList(picks, friend))} />
          )}
          <PeopleSearch
            placeholder={placeholder}
            value={query}
            onChangeText={(text) => setPicks(searchFriends(picks, friends, text))}
          />
        </>
      }
    >
      <FlatList
        data={isFound ? results : friends}
        keyExtractor={({ mb_id }) => String(mb_id)}
        renderItem={({ item }) => (
          <FriendChoice
            friend={item}
            name={isFound ? <SearchedText chatting={item.mb_nick} searchChatting={query} /> : undefined}
            isChosen={isIn(picked, item)}
            onPress={() => setPicks(addInviteList(picks, item))}
          />
        )}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={column}
        ListHeaderComponent={
          <View style={styles.head}>
            {header}
            {isNobody && (
              <Text aria-live="polite" style={styles.note}>
                일치하는 친구가 없어요.
              </Text>
            )}
            <Text style={styles.section}>{isFound ? '검색결과' : '내 친구 목록'}</Text>
          </View>
        }
      />
    </FriendFrame>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  head: { gap: spacing.md },
  section: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.muted },
  note: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: colors.secondary },
});
