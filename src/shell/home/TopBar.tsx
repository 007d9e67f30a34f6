/*
 * Draws the bar over a tab in one of three shapes: none, the chat's two lists with their buttons,
 * or a title with a possible shortcut to the chat. ChatBar holds no choice of its own: it shows
 * topChatContent and reports a press through setTopChatContent, so the owner of that state decides
 * which list is selected.
 */
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState, isFriendListOutdatedState } from '@/core/atoms/member';
import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { RouteName } from '@/ui/navigation/routeNames';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { width } from '@/ui/theme/legacy';
import { marketplaceStyles } from '@/ui/workspaceKit/marketplaceStyles';
import { chatShortcutText, friendsTitle, topBarOf } from './topBarTexts';

interface TopBarProps {
  tab: TabLabel;
  topChatContent: TopChatContent;
  setTopChatContent: (content: TopChatContent) => void;
  uiRenewal: boolean;
  /** The older interface has no shortcut to the chat. */
  onPressChat?: () => void;
  /**
   * Put into the shortcut's words by chatShortcutText: 0 gives the bare word, 7 adds (7), and 100
   * or more reads 99+.
   */
  chatBadgeCount: number;
}

/**
 * The rest, chat, is just topChatContent and its setter, which go on to ChatBar as they are.
 */
export function TopView({ tab, uiRenewal, onPressChat, chatBadgeCount, ...chat }: TopBarProps) {
  const bar = topBarOf(tab);
  if (bar === 'none') return null;
  if (bar === 'chat') return <ChatBar {...chat} />;
  // Home's title gets its own size with the renewed interface only, whereas the shortcut's style
  // hangs on the tab alone, as the shortcut isn't drawn without uiRenewal.
  const atHome = tab === contents.home;
  return (
    <View style={marketplaceStyles.topView}>
      <Text role="heading" style={[marketplaceStyles.topText, atHome && uiRenewal && styles.homeTitle]}>
        {tab}
      </Text>
      {bar === 'shortcut' && uiRenewal && onPressChat && (
        <HighlightPressable opacity={0.65} hitSlop={12} onPress={onPressChat}>
          <Text style={atHome ? styles.homeShortcut : styles.shortcut}>{chatShortcutText(chatBadgeCount)}</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

function ChatBar({ topChatContent, setTopChatContent }: Pick<TopBarProps, 'topChatContent' | 'setTopChatContent'>) {
  // Only the length is used, and together with isOutdated: friendsTitle leaves the number out when
  // the list is both empty and outdated.
  const friends = useAtomValue(friendListState);
  const isOutdated = useAtomValue(isFriendListOutdatedState);
  // Anything but the friend list counts as the chat, so exactly one of the two titles is selected.
  const onFriends = topChatContent === TOPCHATCONTENT.friend;
  const titleStyle = (selected: boolean) =>
    selected ? marketplaceStyles.topText : marketplaceStyles.topTextNoneSelected;
  return (
    <View style={marketplaceStyles.topView}>
      <View style={styles.row}>
        <HighlightPressable
          opacity={0.5}
          aria-selected={!onFriends}
          hitSlop={10}
          onPress={() => setTopChatContent(TOPCHATCONTENT.chat)}
        >
          <Text style={titleStyle(!onFriends)}>채팅</Text>
        </HighlightPressable>
        <HighlightPressable
          opacity={0.5}
          aria-selected={onFriends}
          hitSlop={10}
          style={marketplaceStyles.topFriendButton}
          onPress={() => setTopChatContent(TOPCHATCONTENT.friend)}
        >
          <Text style={titleStyle(onFriends)}>{friendsTitle(friends.length, isOutdated)}</Text>
        </HighlightPressable>
      </View>
      <View style={styles.row}>
        <OpenButton icon="search-outline" label="친구 검색" route="SearchFriend" />
        {onFriends ? (
          <OpenButton icon="person-add-outline" label="친구 추가" route="AddFriend" />
        ) : (
          <OpenButton icon="create-outline" label="새 채팅" route="AddChatRoom" />
        )}
      </View>
    </View>
  );
}

interface OpenButtonProps {
  icon: 'search-outline' | 'person-add-outline' | 'create-outline';
  label: string;
  route: RouteName;
}

/**
 * Shows an icon without text, so label is what a screen reader has to say. A press pushes the
 * route, which leaves the present screen underneath to come back to.
 */
function OpenButton({ icon, label, route }: OpenButtonProps) {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      opacity={0.5}
      hitSlop={10}
      accessibilityLabel={label}
      style={marketplaceStyles.addFriendView}
      onPress={() => navigation.push(route)}
    >
      <Icon family="ionicons" name={icon} size={width * 24} />
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  homeTitle: { fontSize: 20, fontWeight: '800' },
  homeShortcut: { fontSize: 15, fontWeight: '700' },
  shortcut: { fontSize: width * 13, fontWeight: '600' },
});
