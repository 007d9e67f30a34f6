/*
 * Builds the friends tab around FriendList: title, links, the member's own profile on demand, and
 * a search field. The search text lives here and goes both to the field in the header and to the
 * list that filters by it. Whether the member has friends decides if the contact sync stands above
 * or beneath them. MyProfile feeds the member's own data into the same FriendRow that draws
 * friends.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContactFriendSync } from '@/chat/friends/ContactFriendSync';
import { FriendRow } from '@/chat/friends/FriendRow';
import { PeopleSearch } from '@/chat/friends/PeopleSearch';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState, idState, isPhotoState, nicknameState, profileMessageState } from '@/core/atoms/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { FriendList } from './FriendList';
import { listStyles } from './listStyles';
import { useOutdatedLists } from './useOutdatedLists';

export default function FriendListTab({ setIsScrollDown }: Partial<Pick<TabBodyProps, 'setIsScrollDown'>>) {
  const navigation = useNavigation();
  const [query, setQuery] = useState('');
  // The own profile is mounted only while this is true, so its atoms aren't read by MyProfile
  // before it is opened.
  const [showsMe, setShowsMe] = useState(false);
  // Looks at the unfiltered list, so a search without a match doesn't make the contact sync jump
  // from the footer to the header.
  const hasFriends = useAtomValue(friendListState).length > 0;
  useOutdatedLists();
  // The header is a fragment, so its parts become direct children of the head in FriendList and
  // take their spacing from its gap. A wrapping View would need a gap of its own.
  return (
    <FriendList
      {...scrollCue(setIsScrollDown)}
      query={query}
      header={
        <>
          <View>
            <Text role="heading" style={listStyles.title}>
              친구
            </Text>
            <Text style={listStyles.note}>추천은 퀼로라가, 수락은 내가.</Text>
          </View>
          {!hasFriends && <ContactFriendSync />}
          <View style={styles.links}>
            <HighlightPressable
              aria-expanded={showsMe}
              opacity={0.6}
              style={[listStyles.textButton, styles.link]}
              onPress={() => setShowsMe(!showsMe)}
            >
              <Text style={listStyles.textButtonText}>{showsMe ? '내 프로필 닫기' : '내 프로필 보기'}</Text>
              <Icon name={showsMe ? 'expand-less' : 'expand-more'} size={20} color={colors.secondary} />
            </HighlightPressable>
            <LinkButton icon="person-add-alt" label="번호로 추가" onPress={() => navigation.navigate('AddFriend')} />
            <LinkButton icon="settings" label="설정" onPress={() => navigation.navigate('FriendSetting')} />
          </View>
          {showsMe && <MyProfile />}
          <PeopleSearch
            accessibilityLabel="친구 이름 검색"
            placeholder="친구 이름으로 찾기"
            value={query}
            onChangeText={setQuery}
          />
        </>
      }
      // Whoever has friends comes for them.
      footer={hasFriends ? <ContactFriendSync /> : undefined}
    />
  );
}

function MyProfile() {
  const navigation = useNavigation();
  const myId = useAtomValue(idState);
  // Shapes the member like a friend record. The photo is given as the id in text form, but only if
  // isPhotoState is truthy: id 42 gives '42', otherwise the falsy value itself is passed on. The
  // hook stands left of the &&, so it runs on every render.
  const me = {
    mb_nick: useAtomValue(nicknameState),
    mb_photo: useAtomValue(isPhotoState) && String(myId),
    mb_message: useAtomValue(profileMessageState),
  };
  return <FriendRow friend={me} onPress={() => navigation.navigate('MyProfile')} />;
}

interface LinkButtonProps {
  icon: MaterialIcon;
  label: string;
  onPress: () => void;
}

/**
 * The label is both the visible text and the name for screen readers, so the two can't differ.
 */
const LinkButton = ({ icon, label, onPress }: LinkButtonProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    opacity={0.6}
    style={[listStyles.textButton, styles.link]}
    onPress={onPress}
  >
    <Icon name={icon} size={20} color={colors.secondary} />
    <Text style={listStyles.textButtonText}>{label}</Text>
  </HighlightPressable>
);

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The links have a minimum height greater than their text; the negative margin takes part of that
 * room back from the head's gap.
 */
const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.lg, marginVertical: -spacing.sm },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, alignSelf: 'flex-start' },
});
