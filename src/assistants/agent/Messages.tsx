import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { ChatList, type ChatListHandle } from '@/platform/chatList';
import { Text } from '@/ui/controls/Text';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useResponsive } from '@/ui/theme/useResponsive';

interface Row extends AgentMessage {
  place: number;
}

const keyOf = ({ place }: Row) => String(place);
const renderRow = (row: Row) => <Bubble {...row} />;

/** What the agent and the advertiser have said, the newest at the lower end. */
export function Messages({ messages }: { messages: AgentMessage[] }) {
  const list = useRef<ChatListHandle>(null);
  const rows = messages.map((message, place) => ({ ...message, place })).reverse();
  useEffect(() => {
    if (messages.length > 0) list.current?.showNewest();
  }, [messages.length]);
  return (
    <ChatList
      ref={list}
      isBegun
      items={rows}
      keyOf={keyOf}
      renderItem={renderRow}
      onReachOldest={() => {}}
      padding={12}
    />
  );
}

function Bubble({ role, text }: AgentMessage) {
  const { isLandscape } = useResponsive();
  const isOwn = role === 'user';
  return (
    <View style={[styles.row, isOwn && styles.own]}>
      <View style={[styles.bubble, isOwn && styles.ownBubble, { maxWidth: isLandscape ? '60%' : '85%' }]}>
        <Text style={[styles.text, isOwn && styles.ownText]}>{text}</Text>
      </View>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { ...listColumn, flexDirection: 'row', paddingVertical: 4 },
  own: { justifyContent: 'flex-end' },
  bubble: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderBottomLeftRadius: 4,
    backgroundColor: colors.surface,
  },
  ownBubble: { borderBottomLeftRadius: 18, borderBottomRightRadius: 4, backgroundColor: colors.accent },
  text: { fontSize: 15, lineHeight: 22, color: colors.ink },
  ownText: { color: '#fff' },
});
