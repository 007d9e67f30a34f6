/*
 * Places a message on its side of the room and puts its side information next to it. Both rows
 * take the bubble as children and an optional card above it, and know nothing of what the bubble
 * holds. Own messages stand at the right with the information before the bubble; those of others
 * stand at the left with it after, so in both it faces the middle of the room.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFriendInfo, isExistProfilePhoto } from '@/chat/rooms/roomMembers';
import type { ChatMessage, ChatRoomInfo, Topic } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FriendChatSideInfo, MyChatSideInfo } from './MessageSideInfo';

interface MessageRowProps {
  chat: ChatMessage;
  topic: Topic;
  /** Stands above the message, such as a card of the page that it links to. */
  above?: ReactNode;
  children: ReactNode;
}

/** The place of everything that the member has sent, with its readers and time. */
export const OwnMessageRow = ({ chat, topic, above, children }: MessageRowProps) => (
  <View style={[styles.own, !chat.isOverlapped && styles.first]}>
    {above}
    <View style={[styles.line, styles.ownLine]}>
      <MyChatSideInfo chat={chat} topic={topic} />
      {children}
    </View>
  </View>
);

interface FriendMessageRowProps extends MessageRowProps {
  /**
   * May be undefined; the row is still drawn then, with the nickname it was given.
   */
  chatRoom: ChatRoomInfo | undefined;
  nickname: string;
}

/** The place of everything that others have sent. Who it was stands at the first message of a run. */
export function FriendMessageRow({ chat, topic, chatRoom, nickname, above, children }: FriendMessageRowProps) {
  const navigation = useNavigation();
  // isOverlapped marks a message that continues a run. Photo and nickname are left out then, but
  // the photo's column stays, so that the bubbles of a run keep one left edge.
  const { sendId = '', isOverlapped } = chat;
  // Without a friend found for this id, a press on the photo does nothing, as the profile page
  // needs the record.
  const friend = getFriendInfo(chatRoom, sendId);
  return (
    <View style={[styles.friend, !isOverlapped && styles.first]}>
      <View style={styles.photoColumn}>
        {!isOverlapped && (
          <HighlightPressable
            accessibilityLabel={`${nickname} 프로필`}
            opacity={0.6}
            onPress={() => friend && navigation.navigate('Profile', { friend })}
          >
            <ProfileImage
              imageUri={String(sendId)}
              isNullPhoto={!isExistProfilePhoto(chatRoom, sendId)}
              style={styles.photo}
            />
          </HighlightPressable>
        )}
      </View>
      <View style={styles.content}>
        {!isOverlapped && (
          <Text numberOfLines={1} style={styles.nickname}>
            {nickname}
          </Text>
        )}
        {above}
        <View style={styles.line}>
          {children}
          <FriendChatSideInfo chat={chat} topic={topic} />
        </View>
      </View>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * What stands later in a style array wins, so first raises the gap above a new run from 4 to 10,
 * and ownLine narrows the line from 100% to 88%. listColumn is spread first so that the values
 * after it hold. The minWidth of 0 lets the content shrink beside the photo instead of being
 * pushed wider by a long text.
 */
const styles = StyleSheet.create({
  first: { marginTop: 10 },
  own: { ...listColumn, alignItems: 'flex-end', marginTop: 4 },
  friend: { ...listColumn, flexDirection: 'row', marginTop: 4 },
  photoColumn: { width: 48 },
  photo: { width: 40, height: 40, borderRadius: 15 },
  content: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  nickname: { marginBottom: 4, fontSize: 13, lineHeight: 18, color: colors.secondary },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  ownLine: { maxWidth: '88%', justifyContent: 'flex-end' },
});
