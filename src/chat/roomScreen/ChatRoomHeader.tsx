/*
 * Draws the bar above a room's messages, with the way back, the room's title, a search button and,
 * where allowed, a menu button. It holds no state: what it shows comes in as props, and a press
 * either navigates or calls back to the screen. `HeaderButton` is exported so that the search bar
 * that replaces this header can use the same buttons.
 */
import { StyleSheet, View } from 'react-native';
import { roomType as roomTypes } from '@/core/constants/chat';
import type { ChatRoomInfo, Topic } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { BackArrow } from '@/ui/controls/IconButtons';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChatRoomHeaderProps {
  title: string;
  topic: Topic;
  /**
   * False once the member has left the room, which takes the menu button away but leaves search.
   */
  hasMenu: boolean;
  /**
   * Undefined while the room isn't in the list; then no count appears, and the menu button leads
   * to the ordinary menu.
   */
  roomType: ChatRoomInfo['roomType'] | undefined;
  /** How many friends are in the room; groups say so. */
  friendCount: number;
  searchChatting: () => void;
}

/**
 * The count in a group adds the member to their friends, so 3 friends show as 4.
 */
export function ChatRoomHeader({ title, topic, hasMenu, roomType, friendCount, searchChatting }: ChatRoomHeaderProps) {
  const navigation = useNavigation();
  // The room in which the member writes to nobody else has a menu of its own; other types, and an
  // unknown one, share `ChatRoomMenu`.
  const openMenu = () =>
    navigation.navigate(roomType === roomTypes.own ? 'OwnChatRoomMenu' : 'ChatRoomMenu', { topic });
  return (
    <View style={styles.bar}>
      <View style={styles.end}>
        <BackArrow onPress={() => navigation.navigate('Home')} />
      </View>
      <View style={styles.middle}>
        <Text accessibilityRole="header" aria-level={1} numberOfLines={1} style={styles.title}>
          {title.trim()}
        </Text>
        {roomType === roomTypes.group && <Text style={styles.count}>{friendCount + 1}</Text>}
      </View>
      <View style={[styles.end, styles.right]}>
        <HeaderButton name="search" label="대화내용 검색" onPress={searchChatting} />
        {hasMenu && <HeaderButton name="menu" label="채팅방 메뉴" onPress={openMenu} />}
      </View>
    </View>
  );
}

interface HeaderButtonProps {
  /**
   * `close` isn't used in this header, but by the search bar.
   */
  name: 'search' | 'menu' | 'close';
  label: string;
  onPress: () => void;
}

/**
 * The icon carries no words, so `label` is what a screen reader says. `hitSlop` widens the
 * 40-point button by 4 on each side, to 48 for the finger.
 */
export const HeaderButton = ({ name, label, onPress }: HeaderButtonProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    highlightColor="#f4f4f4"
    hitSlop={4}
    style={styles.button}
    onPress={onPress}
  >
    <Icon name={name} />
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;

/**
 * The minimum width of `right` fits two buttons and the gap between them: 40 + 4 + 40 = 84. A
 * change to `button` or to the gap has to change it too.
 */
const styles = StyleSheet.create({
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  // Both ends share what a name leaves, so that it stands in the middle; a long one also takes the room at the left.
  end: { flexGrow: 1, flexBasis: 0, minWidth: 44, flexDirection: 'row', alignItems: 'center' },
  right: { minWidth: 84, justifyContent: 'flex-end', gap: 4 },
  middle: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 25, fontWeight: '700', color: colors.ink },
  count: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.muted },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
});
