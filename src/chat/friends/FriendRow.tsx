import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FriendRecord } from '@/core/records/member';
import { nameOf } from '@/core/records/member';
import { HighlightPressable, type HighlightPressableProps } from '@/ui/controls/HighlightPressable';
import { ProfileImage } from '@/ui/controls/ProfileImage';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface FriendRowProps extends Pick<HighlightPressableProps, 'onPressIn' | 'onLongPress' | 'delayLongPress'> {
  friend: Pick<FriendRecord, 'mb_nick' | 'mb_photo' | 'mb_message'>;
  /** In place of the plain nickname. */
  name?: ReactNode;
  /** Right after the name, in sight however long that is. */
  afterName?: ReactNode;
  /** Over the photo's lower right corner. */
  badge?: ReactNode;
  /** At the right: a mark or a button. */
  children?: ReactNode;
  /** What the marks say, for those who can't see them. */
  marks?: string[];
  onPress?: () => void;
  /** For a row that is one of several to choose from. */
  isChecked?: boolean;
}

/** A member in a list: photo, nickname and what they say of themselves. */
export function FriendRow({
  friend,
  name,
  afterName,
  badge,
  children,
  marks = [],
  onPress,
  isChecked,
  ...presses
}: FriendRowProps) {
  const { mb_photo = null, mb_message } = friend;
  const nickname = nameOf(friend);
  const content = (
    <>
      <View>
        <ProfileImage imageUri={mb_photo} isNullPhoto={!mb_photo} style={styles.photo} />
        {badge && <View style={styles.badge}>{badge}</View>}
      </View>
      <View style={styles.texts}>
        <View style={styles.nameLine}>
          <Text numberOfLines={1} style={styles.name}>
            {name ?? nickname}
          </Text>
          {afterName}
        </View>
        {!!mb_message && (
          <Text numberOfLines={1} style={styles.message}>
            {mb_message}
          </Text>
        )}
      </View>
      {children}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <HighlightPressable
      {...presses}
      accessibilityRole={isChecked === undefined ? 'button' : 'checkbox'}
      accessibilityLabel={nickname}
      accessibilityHint={[mb_message, ...marks].filter(Boolean).join(', ')}
      aria-checked={isChecked}
      style={styles.row}
      opacity={0.6}
      onPress={onPress}
    >
      {content}
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingVertical: spacing.sm },
  photo: { width: 48, height: 48, borderRadius: 18 },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
  nameLine: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.xs },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  message: { marginTop: 2, fontSize: 13, lineHeight: 19, color: colors.muted },
});
