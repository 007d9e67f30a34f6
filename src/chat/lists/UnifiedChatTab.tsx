/*
 * Switches between the room list and the friend list with a pair of pills. Only the chosen tab is
 * mounted, and neither gets setIsScrollDown here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import type { TabOptions } from '@/ui/navigation/tab';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PillTabs } from '@/ui/workspaceKit/PillTabs';
import ChatRoomListTab from './ChatRoomListTab';
import FriendListTab from './FriendListTab';

/** The rooms and the friends under one pair of pills, where no bar above switches between them. */
export default function UnifiedChatTab({ advertiserMode = false }: Pick<TabOptions, 'advertiserMode'>) {
  // Switching unmounts the other tab, so its search text and unread choice are gone on return. The
  // choice starts at the rooms each time this page is mounted.
  const [shown, setShown] = useState<TopChatContent>(TOPCHATCONTENT.chat);
  const labels = { chat: advertiserMode ? '고객 대화' : '대화', friend: '친구' };
  return (
    <View style={styles.page}>
      <PillTabs labels={labels} shown={shown} onShow={setShown} />
      {shown === TOPCHATCONTENT.chat ? <ChatRoomListTab advertiserMode={advertiserMode} /> : <FriendListTab />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.background } });
