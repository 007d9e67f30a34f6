import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';

/** What each of them is opened with. */
interface ChatRoutes {
  AddFriend: undefined;
  SearchFriend: undefined;
  AddChatRoom: undefined;
  OwnChat: { topic: string };
  OwnChatRoomMenu: { topic: string };
  Chat: { topic: string };
  ChatRoomMenu: { topic: string };
  InviteFriend: undefined;
  ChatRoomSetting: undefined;
  InChatImageViewer: undefined;
  EveryInChatMedia: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends ChatRoutes {}
}

export const routes: FeatureRoutes<ChatRoutes> = {
  AddFriend: { screen: lazy(() => import('./friends/AddFriendScreen')) },
  SearchFriend: { screen: lazy(() => import('./friends/SearchFriendScreen')) },
  AddChatRoom: { screen: lazy(() => import('./friends/AddChatRoomScreen')) },
  OwnChat: { screen: lazy(() => import('./roomScreen/ChatScreen')), presentation: 'slide' },
  OwnChatRoomMenu: { presentation: 'overlay' },
  Chat: { screen: lazy(() => import('./roomScreen/ChatScreen')), presentation: 'slide' },
  ChatRoomMenu: { presentation: 'overlay' },
  InviteFriend: {},
  ChatRoomSetting: {},
  InChatImageViewer: {},
  EveryInChatMedia: {},
};

export const tabs: FeatureTabs = {
  ChatRoomListTab: {},
  FriendListTab: {},
};
