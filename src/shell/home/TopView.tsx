/*
 * Draws the bar over a tab from the tab's header kind and, where children are given, puts them in
 * the middle of the title's row. TopView lays out that row in columns, whose outer two stay even
 * when they are empty; for the chat it adds ChatBar as a row below. Bar gives both rows their
 * background and column width. Which chat list is chosen is state of the caller: it comes in as
 * topChatContent, and a press goes back through setTopChatContent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { friendListState, isFriendListOutdatedState } from '@/core/atoms/member';
import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { RouteName } from '@/ui/navigation/route';
import type { FeatureTab } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { width } from '@/ui/theme/legacy';
import { listColumn, pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { marketplaceStyles } from '@/ui/workspaceKit/marketplaceStyles';
import { chatShortcutText, friendsTitle } from './topBarTexts';

interface TopBarProps {
  title: string;
  atHome: boolean;
  /**
   * 'title' and 'shortcut' draw the title, 'shortcut' may add the way to the chat, and 'chat'
   * brings ChatBar; with another value only children can make a row appear.
   */
  header: FeatureTab['header'];
  topChatContent: TopChatContent;
  setTopChatContent: (content: TopChatContent) => void;
  uiRenewal: boolean;
  /** The older interface has no shortcut to the chat. */
  onPressChat?: () => void;
  chatBadgeCount: number;
  /** The way to the other workspace: it shares the title's row, so that a phone keeps its height for the tab. */
  children?: ReactNode;
}

export function TopView({
  title,
  atHome,
  header,
  uiRenewal,
  onPressChat,
  chatBadgeCount,
  children,
  ...chat
}: TopBarProps) {
  // The hook renders again when the window changes, so the columns follow a rotation. Wide, the
  // middle is a fixed 400 and the sides share the rest: of 1000, 300 each. Narrow, the sides are
  // sized first and the middle takes the rest: of 400, 24% is 96 each, which leaves 208; of 500,
  // 120 is cut to 106, which leaves 288.
  const isWide = useWindowDimensions().width >= QUILLORA_TOKENS.layout.tablet;
  // 'chat' is left out, as ChatBar has its own heading; a title here would give the page two of
  // level 1.
  const hasTitle = header === 'title' || header === 'shortcut';
  return (
    <>
      {(hasTitle || children) && (
        <Bar isShared={Boolean(children)}>
          <View style={isWide ? styles.share : styles.side}>
            {hasTitle && (
              <Text
                role="heading"
                aria-level={1}
                numberOfLines={1}
                // Beside the switch there is room for no larger ones.
                maxFontSizeMultiplier={1.15}
                style={[marketplaceStyles.topText, uiRenewal && styles.title]}
              >
                {title}
              </Text>
            )}
          </View>
          {children && <View style={isWide ? styles.middle : styles.share}>{children}</View>}
          <View style={[isWide ? styles.share : styles.side, styles.end]}>
            {header === 'shortcut' && uiRenewal && onPressChat && (
              <HighlightPressable opacity={0.65} style={styles.toChat} onPress={onPressChat}>
                <Text style={atHome ? styles.homeShortcut : styles.shortcut}>{chatShortcutText(chatBadgeCount)}</Text>
              </HighlightPressable>
            )}
          </View>
        </Bar>
      )}
      {header === 'chat' && <ChatBar {...chat} />}
    </>
  );
}

interface BarProps {
  /**
   * Sets the row's top and bottom padding to 8 and 4, over what topView and the column say.
   */
  isShared?: boolean;
  /**
   * Comes after topView in the style list, so its values win where both set one.
   */
  column?: ViewStyle;
  children: ReactNode;
}

/** As wide as the tab's content below it. */
const Bar = ({ isShared = false, column = pageColumn, children }: BarProps) => (
  <View style={styles.bar}>
    <View style={[marketplaceStyles.topView, column, isShared && styles.shared]}>{children}</View>
  </View>
);

function ChatBar({ topChatContent, setTopChatContent }: Pick<TopBarProps, 'topChatContent' | 'setTopChatContent'>) {
  // An empty list reads without a number while isOutdated is set, and as (0) otherwise; 3 friends
  // read (3) either way.
  const friends = useAtomValue(friendListState);
  const isOutdated = useAtomValue(isFriendListOutdatedState);
  // Both titles, both aria-selected values and the buttons on the right hang on this one value, so
  // they can't disagree.
  const onFriends = topChatContent === TOPCHATCONTENT.friend;
  const titleStyle = (selected: boolean) =>
    selected ? marketplaceStyles.topText : marketplaceStyles.topTextNoneSelected;
  return (
    <Bar column={listColumn}>
      {/* The page shows its two lists in the place of a title. */}
      <Text role="heading" aria-level={1} style={styles.spokenTitle}>
        채팅
      </Text>
      <View style={styles.row}>
        <HighlightPressable
          opacity={0.5}
          aria-selected={!onFriends}
          style={styles.list}
          onPress={() => setTopChatContent(TOPCHATCONTENT.chat)}
        >
          <Text style={titleStyle(!onFriends)}>채팅</Text>
        </HighlightPressable>
        <HighlightPressable
          opacity={0.5}
          aria-selected={onFriends}
          style={[marketplaceStyles.topFriendButton, styles.list]}
          onPress={() => setTopChatContent(TOPCHATCONTENT.friend)}
        >
          <Text style={titleStyle(onFriends)}>{friendsTitle(friends.length, isOutdated)}</Text>
        </HighlightPressable>
      </View>
      {/* The conversations have their search and their new one below. */}
      {onFriends && (
        <View style={styles.row}>
          <OpenButton icon="search-outline" label="친구 검색" route="SearchFriend" />
          <OpenButton icon="person-add-outline" label="친구 추가" route="AddFriend" />
        </View>
      )}
    </Bar>
  );
}

interface OpenButtonProps {
  icon: 'search-outline' | 'person-add-outline';
  label: string;
  route: RouteName;
}

/**
 * hitSlop lets a press count up to 10 beyond each edge of the button, without moving its
 * neighbours.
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

/**
 * Read while the module loads, so it has to stand above the styles, which take from it the
 * smallest size of the chat shortcut and the two list titles.
 */
const { layout } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: { backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center' },
  shared: { paddingTop: 8, paddingBottom: 4 },
  // The switch stays where it is and as wide as it is, whatever a tab puts beside it.
  side: { width: '24%', maxWidth: 106 },
  share: { flex: 1 },
  middle: { width: 400 },
  end: { alignItems: 'flex-end' },
  toChat: {
    minWidth: layout.touchTarget,
    minHeight: layout.touchTarget,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  list: { minWidth: layout.touchTarget, minHeight: layout.touchTarget, justifyContent: 'center' },
  spokenTitle: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  title: { fontSize: 20, fontWeight: '800' },
  homeShortcut: { fontSize: 15, fontWeight: '700' },
  shortcut: { fontSize: width * 13, fontWeight: '600' },
});
