import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { TabOptions } from '@/ui/navigation/tab';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import ChatRoomListTab from './ChatRoomListTab';
import FriendListTab from './FriendListTab';

/** The rooms and the friends under one pair of pills, where no bar above switches between them. */
export default function UnifiedChatTab({ advertiserMode = false }: Pick<TabOptions, 'advertiserMode'>) {
  const [shown, setShown] = useState<TopChatContent>(TOPCHATCONTENT.chat);
  const labels = { chat: advertiserMode ? '고객 대화' : '대화', friend: '친구' };
  return (
    <View style={styles.page}>
      <View role="tablist" style={styles.pills}>
        {([TOPCHATCONTENT.chat, TOPCHATCONTENT.friend] as const).map((content) => {
          const isShown = content === shown;
          return (
            <HighlightPressable
              key={content}
              accessibilityRole="tab"
              aria-selected={isShown}
              opacity={0.8}
              style={[styles.pill, isShown && styles.shown]}
              onPress={() => setShown(content)}
            >
              <Text style={[styles.label, isShown && styles.shownLabel]}>{labels[content]}</Text>
            </HighlightPressable>
          );
        })}
      </View>
      {shown === TOPCHATCONTENT.chat ? <ChatRoomListTab /> : <FriendListTab />}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  pills: {
    width: '100%',
    maxWidth: 760,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: spacing.sm,
    paddingHorizontal: 20,
    paddingTop: spacing.md,
  },
  pill: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  shown: { backgroundColor: colors.brandPrimary },
  label: { fontSize: 15, lineHeight: 22, fontWeight: '800', color: colors.muted },
  shownLabel: { color: '#fff' },
});
