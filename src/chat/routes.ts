import { contents } from '@/core/constants/tabs';
import { lazy } from '@/ui/lazy';
import type { Address, FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';

/** What each of them is opened with. */
interface ChatRoutes {
  AddFriend: undefined;
  SearchFriend: undefined;
  AddChatRoom: undefined;
  OwnChat: { topic: string };
  OwnChatRoomMenu: { topic: string };
  /** `about`: what the member has come to ask about, such as a shop's event. */
  Chat: { topic: string; about?: string };
  ChatRoomMenu: { topic: string };
  InviteFriend: { topic: string };
  ChatRoomSetting: { topic: string };
  InChatImageViewer: { index: number };
  EveryInChatMedia: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ChatRoutes {}
}

const ROOM: Address<'Chat' | 'OwnChat'> = {
  query: { topic: /^[\w.:-]{1,100}$/ },
  needs: 'topic',
  beneath: ['Home', { initialTab: contents.chatting }],
};

export const routes: FeatureRoutes<ChatRoutes> = {
  AddFriend: { screen: lazy(() => import('./friends/AddFriendScreen')) },
  SearchFriend: { screen: lazy(() => import('./friends/SearchFriendScreen')) },
  AddChatRoom: { screen: lazy(() => import('./friends/AddChatRoomScreen')) },
  OwnChat: { screen: lazy(() => import('./roomScreen/ChatScreen')), presentation: 'slide', address: ROOM },
  OwnChatRoomMenu: { screen: lazy(() => import('./roomMenu/ChatRoomMenuScreen')), presentation: 'overlay' },
  Chat: { screen: lazy(() => import('./roomScreen/ChatScreen')), presentation: 'slide', address: ROOM },
  ChatRoomMenu: { screen: lazy(() => import('./roomMenu/ChatRoomMenuScreen')), presentation: 'overlay' },
  InviteFriend: { screen: lazy(() => import('./roomMenu/InviteFriendScreen')) },
  ChatRoomSetting: { screen: lazy(() => import('./roomMenu/ChatRoomSettingScreen')) },
  InChatImageViewer: { screen: lazy(() => import('./media/InChatImageViewerScreen')) },
  EveryInChatMedia: { screen: lazy(() => import('./media/EveryInChatMediaScreen')) },
};

export const tabs: FeatureTabs<'ChatRoomListTab' | 'FriendListTab' | 'UnifiedChatTab'> = {
  ChatRoomListTab: {
    body: lazy(() => import('./lists/ChatRoomListTab')),
    inBar: { label: '채팅', icon: 'chat-bubble-outline', stack: 'unified-chat' },
    header: 'chat',
  },
  FriendListTab: { body: lazy(() => import('./lists/FriendListTab')), header: 'chat' },
  UnifiedChatTab: {
    body: lazy(() => import('./lists/UnifiedChatTab')),
    inBar: { label: '채팅', icon: 'chat-bubble-outline', stack: 'customer-chat' },
  },
};
