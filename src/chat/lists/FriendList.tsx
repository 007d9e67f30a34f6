/*
 * Shows the friends in sections, with the caller's header above and footer beneath in the same
 * scroll. Three atoms supply the lists, friendSections narrows them by the query, and
 * FriendListType and Profile draw the headings and rows. The list itself remembers which single
 * row offers to block its friend, and each Profile reads and changes that through isHeld and
 * setIsHeld. Where the friends are missing, the heading of their section gives way to MissingList.
 */
import { type ReactElement, useState } from 'react';
import { type ScrollViewProps, SectionList, StyleSheet, View } from 'react-native';
import { askToBlock } from '@/chat/friends/blockFriend';
import { FriendRow } from '@/chat/friends/FriendRow';
import { useAtomValue } from '@/core/atoms/hooks';
import { favorListState, friendListState, isFriendListOutdatedState, newFriendListState } from '@/core/atoms/member';
import { type FriendRecord, nameOf } from '@/core/records/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type FriendSection, friendSections } from './friendSections';
import { listStyles } from './listStyles';
import { MissingList } from './MissingList';

interface FriendListProps extends Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'> {
  /**
   * Owned by the caller, whose search field stands in the header; the list only filters by it.
   */
  query: string;
  /** They scroll along above and beneath the friends. */
  header: ReactElement;
  footer?: ReactElement;
}

export function FriendList({ query, header, footer, ...scroll }: FriendListProps) {
  const lists = {
    newFriend: useAtomValue(newFriendListState),
    favor: useAtomValue(favorListState),
    friend: useAtomValue(friendListState),
  };
  /** The row whose friend can be blocked, by its section and place there. */
  const [held, setHeld] = useState('');
  // The 'friend' section is there even when empty, so its heading is still drawn and can carry the
  // placeholder or MissingList.
  const sections = friendSections(lists, query);
  // A blank query never counts as a failed search: two spaces trim to '' and give false, while a
  // name that leaves all sections empty gives true.
  const isNobody = query.trim() !== '' && sections.every(({ data }) => data.length === 0);
  return (
    <SectionList
      {...scroll}
      sections={sections}
      keyExtractor={({ mb_id }) => String(mb_id)}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      style={listStyles.page}
      contentContainerStyle={listStyles.column}
      ListHeaderComponent={
        <View style={listStyles.head}>
          {header}
          {isNobody && (
            <Text aria-live="polite" style={listStyles.note}>
              찾는 친구가 없어요. 이름을 바꾸거나 전화번호·이메일로 추가해 주세요.
            </Text>
          )}
        </View>
      }
      ListFooterComponent={footer && <View style={listStyles.foot}>{footer}</View>}
      renderSectionHeader={({ section }) => <FriendListType section={section} />}
      renderItem={({ item, section }) => {
        // The id alone isn't enough, as a friend may stand in several sections. With id 7, 'favor
        // 7' and 'friend 7' are two places, and holding one row doesn't open the button on the
        // other.
        const place = `${section.key} ${item.mb_id}`;
        return (
          <Profile
            friend={item}
            isFavourite={section.key === 'favor'}
            isHeld={held === place}
            setIsHeld={(isHeld) => setHeld(isHeld ? place : '')}
          />
        );
      }}
    />
  );
}

/**
 * Draws the heading with the number of friends that passed the filter, so the count follows the
 * search.
 */
function FriendListType({ section: { key, title, data } }: { section: FriendSection }) {
  // Reads the whole list, not the section's data, which a search may have emptied. Otherwise an
  // outdated list with friends in it would look missing as soon as a name didn't match.
  const hasFriends = useAtomValue(friendListState).length > 0;
  const isMissing = useAtomValue(isFriendListOutdatedState) && !hasFriends;
  if (key === 'friend' && isMissing) return <MissingList title="친구 목록을 불러오지 못했어요" />;
  return (
    <>
      <Text role="heading" style={styles.section}>{`${title} ${data.length}`}</Text>
      {key === 'friend' && data.length === 0 && <NoFriend />}
    </>
  );
}

const NoFriend = () => (
  <View style={styles.nobody}>
    <Text style={styles.nobodyTitle}>친구와 함께할 준비 중이에요</Text>
    <Text style={listStyles.note}>추천 친구를 수락하면 여기에 보여요.</Text>
  </View>
);

/**
 * The row doesn't hold this state itself. Since the list keeps one place for all rows, opening the
 * button on one closes it on another, and setIsHeld(false) clears the place whichever row had it.
 */
interface ProfileProps {
  friend: FriendRecord;
  isFavourite: boolean;
  isHeld: boolean;
  setIsHeld: (isHeld: boolean) => void;
}

/** Opens the friend's page; held down, it offers to block them. */
function Profile({ friend, isFavourite, isHeld, setIsHeld }: ProfileProps) {
  // A touch first closes an open button, on this row or another; only a hold of 600 ms then opens
  // it here.
  const navigation = useNavigation();
  return (
    <View>
      <FriendRow
        friend={friend}
        marks={['길게 누르면 차단할 수 있어요']}
        badge={isFavourite && <Icon name="star" size={16} color="#F5A400" />}
        delayLongPress={600}
        onPressIn={() => setIsHeld(false)}
        onLongPress={() => setIsHeld(true)}
        onPress={() => navigation.navigate('Profile', { friend })}
      />
      {isHeld && (
        <HighlightPressable
          accessibilityLabel={`${nameOf(friend)} 차단`}
          opacity={0.8}
          style={styles.block}
          onPress={() => {
            // The button goes away before the question is asked, so it is gone whatever the
            // answer; nothing here waits for the outcome.
            setIsHeld(false);
            void askToBlock(friend);
          }}
        >
          <Text style={styles.blockText}>차단</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The block button is placed absolutely over the right end of the row, so showing it neither
 * shifts nor resizes what is beneath.
 */
const styles = StyleSheet.create({
  section: { marginTop: spacing.md, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.muted },
  nobody: {
    alignItems: 'center',
    gap: spacing.xs,
    marginTop: spacing.sm,
    padding: spacing.xl,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  nobodyTitle: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  block: {
    position: 'absolute',
    top: spacing.sm,
    right: 0,
    bottom: spacing.sm,
    width: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#D92D3A',
  },
  blockText: { fontSize: 15, fontWeight: '800', color: '#fff' },
});
