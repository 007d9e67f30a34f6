/*
 * Draws the chosen friends in a row that scrolls sideways. It keeps no choice itself: a press
 * hands the friend to `onRemove`, and the picture goes when the parent passes a list without them.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { FriendRecord } from '@/core/records/member';
import { nameOf } from '@/core/records/member';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChosenFriendsProps {
  /**
   * Each friend may stand here only once, as `mb_id` is the key of the row's items.
   */
  chosen: FriendRecord[];
  /**
   * Reached by the first tap even while the keyboard is up, thanks to `keyboardShouldPersistTaps`;
   * without it that tap would only close the keyboard.
   */
  onRemove: (friend: FriendRecord) => void;
}

/** Whom the member has chosen so far, in that order; a press takes a friend out again. */
export const ChosenFriends = ({ chosen, onRemove }: ChosenFriendsProps) => (
  <ScrollView horizontal keyboardShouldPersistTaps="handled" showsHorizontalScrollIndicator={false}>
    {chosen.map((friend) => (
      <HighlightPressable
        key={friend.mb_id}
        accessibilityLabel={`${nameOf(friend)} 빼기`}
        opacity={0.6}
        style={styles.chosen}
        onPress={() => onRemove(friend)}
      >
        <ProfileImage imageUri={friend.mb_photo ?? null} isNullPhoto={!friend.mb_photo} style={styles.photo} />
        <View style={styles.cancel}>
          <Icon name="close" size={14} color="#fff" />
        </View>
        <Text numberOfLines={1} style={styles.chosenName}>
          {nameOf(friend)}
        </Text>
      </HighlightPressable>
    ))}
  </ScrollView>
);

const { colors } = QUILLORA_TOKENS;

/**
 * The photo lies centred in the 68, from 10 to 58. The cross spans 44 to 64, so it covers the
 * photo's upper corner and stands out by 6.
 */
const styles = StyleSheet.create({
  chosen: { width: 68, alignItems: 'center', paddingTop: 4 },
  photo: { width: 48, height: 48, borderRadius: 18 },
  cancel: {
    position: 'absolute',
    top: 0,
    right: 4,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.secondary,
  },
  chosenName: { marginTop: 4, fontSize: 13, lineHeight: 19, color: colors.ink },
});
