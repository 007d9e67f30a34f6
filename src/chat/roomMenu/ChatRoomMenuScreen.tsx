/*
 * Draws a side panel over a chat room and handles leaving that room. The topic from the route
 * picks the room out of the shared chat room list, so a change to that list redraws the title, the
 * notice button and the member rows. Entries of the panel either act in place or replace this
 * screen with the one they open. Leaving runs in a fixed sequence: confirm, ask to exit, go to
 * Home, then take leave. Once the room counts as left, the panel shrinks to a single heading.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FriendRow } from '@/chat/friends/FriendRow';
import { askToExit, takeLeave } from '@/chat/rooms/exitRoom';
import { LEFT_ROOM_TEXT, useHasLeft } from '@/chat/rooms/useHasLeft';
import { chatRoomListState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState, isPhotoState, nicknameState } from '@/core/atoms/member';
import { roomType } from '@/core/constants/chat';
import { confirm, toast } from '@/core/notice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useBackButton } from '@/ui/navigation/useBackButton';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnce } from '@/ui/useOnce';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { changeNoticeState } from './changeNoticeState';
import { MediaStrip } from './MediaStrip';

/**
 * Shared by the menu buttons, the media row and the exit button, so that presses look the same
 * across the panel.
 */
const PRESSED = '#f4f4f4';

/** The menu at the side of a room. In the member's own room nobody can be invited, silenced or listed. */
export default function ChatRoomMenuScreen({ route }: ScreenProps<'ChatRoomMenu' | 'OwnChatRoomMenu'>) {
  const { topic } = route.params;
  const navigation = useNavigation();
  // The top inset pads the whole screen, the bottom one only the exit button, whose background
  // thus reaches down to the screen's edge.
  const insets = useSafeAreaInsets();
  // Undefined while the list isn't there or has no such topic. Everything below must allow for
  // that, hence the optional chaining.
  const room = useAtomValue(chatRoomListState)?.[topic];
  const hasLeft = useHasLeft(topic);
  const { run, isWaiting: isLeaving } = useOnce();
  // A room that isn't known counts as an ordinary one here, so the notice and invite buttons are
  // shown for it.
  const isOwnRoom = room?.roomType === roomType.own;
  // The member is taken not to be in this list: the Me row stands apart from it and the heading
  // adds one. Three entries give a count of 4, an unknown room gives 1.
  const members = Object.values(room?.memberListObj ?? {});

  // A browser knows by itself only how to leave a page, not that Escape closes what lies over one.
  useBackButton(() => {
    navigation.goBack();
    return true;
  });

  // The room is the one from the render that made this handler. The question to the member stays
  // outside wait; only the request to exit goes through it.
  const exitChatRoom = () =>
    run(async (wait) => {
      const message = '정말 채팅방에서 퇴장하시겠습니까?\n모든 채팅 내역이 삭제됩니다.';
      // Declining ends here, before anything has been asked of askToExit or changed on screen.
      if (!(await confirm('채팅방 나가기', message, { destructive: true }))) return;
      // Taken once, so that askToExit and takeLeave work with the same members. Empty where the
      // room isn't known.
      const others = Object.keys(room?.memberListObj ?? {});
      // Hides the outer hasLeft within this handler. It has three outcomes: true for left, null
      // for not known, and otherwise not left.
      const hasLeft = await wait(askToExit(topic, others));
      if (hasLeft) {
        // Home comes first, so the member is already on the way out of the room when takeLeave
        // starts.
        navigation.popTo('Home');
        // Returned so that the work given to run ends only when takeLeave has.
        return takeLeave(topic, others);
      }
      // Reached only without a confirmed exit: the menu stays open, and null gets a text of its
      // own because the exit may still have happened.
      toast(
        hasLeft === null
          ? '채팅방에서 나갔는지 확인하지 못했어요. 연결되면 다시 확인할게요.'
          : '채팅방에서 나가지 못했어요. 잠시 후 다시 시도해 주세요.',
      );
    });

  // Fills the width the panel leaves free and closes the menu on a press. Both returns below use
  // it, so a left room's menu can be closed the same way.
  const outside = <Pressable accessibilityLabel="메뉴 닫기" style={styles.room} onPress={navigation.goBack} />;
  // Must stay below all the hooks above: an earlier return would change their number between
  // renders.
  if (hasLeft) {
    return (
      <View style={[styles.screen, { paddingTop: insets.top }]}>
        {outside}
        <View style={styles.panel}>
          <Text role="heading" aria-level={1} style={styles.name}>
            {LEFT_ROOM_TEXT}
          </Text>
        </View>
      </View>
    );
  }
  // What the menu opens takes its place, and so lies over the room.
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      {outside}
      <View style={styles.panel}>
        <Text role="heading" aria-level={1} numberOfLines={2} style={styles.name}>
          {room?.roomName.trim()}
        </Text>
        <View style={styles.buttons}>
          {!isOwnRoom && (
            <>
              <MenuButton
                icon={room?.roomNoty ? 'notifications-active' : 'notifications-off'}
                label={room?.roomNoty ? '알림끄기' : '알림켜기'}
                onPress={() => changeNoticeState(topic)}
              />
              <MenuButton
                icon="person-add-alt"
                label="친구초대"
                onPress={() => navigation.replace('InviteFriend', { topic })}
              />
            </>
          )}
          <MenuButton icon="settings" label="설정" onPress={() => navigation.replace('ChatRoomSetting', { topic })} />
        </View>
        <ScrollView style={styles.content} contentContainerStyle={styles.rows}>
          <HighlightPressable
            highlightColor={PRESSED}
            style={styles.media}
            onPress={() => navigation.replace('EveryInChatMedia')}
          >
            <Icon name="photo-library" size={22} />
            <Text style={[styles.heading, styles.grow]}>사진, 동영상</Text>
            <Text style={styles.all}>전체 보기</Text>
            <Icon name="chevron-right" size={20} color={colors.muted} />
          </HighlightPressable>
          <MediaStrip onOpen={(index) => navigation.replace('InChatImageViewer', { index })} />
          <View style={styles.members}>
            <Icon name="people-outline" size={22} />
            <Text style={styles.heading}>
              {isOwnRoom ? '내 프로필' : '멤버 '}
              {!isOwnRoom && <Text style={styles.count}>{members.length + 1}</Text>}
            </Text>
          </View>
          <Me onPress={() => navigation.replace('MyProfile')} />
          {members.map((friend) => (
            <FriendRow
              key={friend.mb_id}
              friend={{ ...friend, mb_message: '' }}
              onPress={() => navigation.replace('Profile', { friend })}
            />
          ))}
        </ScrollView>
        <HighlightPressable
          disabled={isLeaving}
          highlightColor={PRESSED}
          style={[styles.exit, { paddingBottom: insets.bottom }]}
          onPress={exitChatRoom}
        >
          <Icon name="logout" size={20} color={colors.secondary} />
          <Text style={styles.exitText}>채팅방 나가기</Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

interface MenuButtonProps {
  icon: MaterialIcon;
  label: string;
  onPress: () => void;
}

/**
 * Buttons share their row equally through flex: three in an ordinary room, while the settings
 * button alone takes the full width in an own room.
 */
const MenuButton = ({ icon, label, onPress }: MenuButtonProps) => (
  <HighlightPressable highlightColor={PRESSED} style={styles.button} onPress={onPress}>
    <Icon name={icon} size={28} />
    <Text style={styles.label}>{label}</Text>
  </HighlightPressable>
);

function Me({ onPress }: { onPress: () => void }) {
  const myId = useAtomValue(idState);
  // The hook stands left of the && and so runs on each render. With a photo the row gets the id as
  // text, 42 becoming '42'; without one it gets the falsy flag itself.
  const mb_photo = useAtomValue(isPhotoState) && String(myId);
  return (
    <FriendRow
      friend={{ mb_nick: useAtomValue(nicknameState), mb_photo }}
      badge={<Text style={styles.me}>나</Text>}
      onPress={onPress}
    />
  );
}

/**
 * The components above read these only when they render, after the module has loaded. The styles
 * below read them at once, so this line must come before them.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The panel takes 294/360 of the width, about 81.7%, up to 400. A screen 360 wide leaves 66 beside
 * it; one 600 wide would give 490, is held to 400 and leaves 200.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row' },
  room: { flex: 1, backgroundColor: 'rgba(18,18,18,0.2)' },
  panel: { width: `${(294 / 360) * 100}%`, maxWidth: 400, backgroundColor: colors.surface },
  name: { padding: spacing.lg, fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  buttons: {
    flexDirection: 'row',
    paddingBottom: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  button: { flex: 1, minHeight: 64, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
  label: { fontSize: 13, lineHeight: 19, color: colors.ink },
  content: { flex: 1 },
  rows: { padding: spacing.lg, paddingTop: spacing.sm },
  media: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  grow: { flex: 1 },
  heading: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.ink },
  all: { fontSize: 13, lineHeight: 19, color: colors.muted },
  members: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.sm },
  count: { color: colors.accent },
  me: {
    width: 18,
    height: 18,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: colors.ink,
    fontSize: 11,
    lineHeight: 18,
    fontWeight: '800',
    textAlign: 'center',
    color: '#fff',
  },
  exit: {
    minHeight: 58,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  exitText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
});
