import type { ComponentType } from 'react';

/** What can stand under the tabs of Home. Which one does, for whom, the shell decides. */
export type TabBodyName =
  | 'AdvertiserAccount'
  | 'AdvertiserAI'
  | 'AdvertiserDashboard'
  | 'AdvertiserHome'
  | 'AdvertiserManagementTab'
  | 'AdvertiserPreviewTab'
  | 'AiChatbotTab'
  | 'BenefitTab'
  | 'ChatRoomListTab'
  | 'ElectionPromoMarketTab'
  | 'FriendListTab'
  | 'HomeDashboardTab'
  | 'InfoHubTabBody'
  | 'LocalCommunityTab'
  | 'MyPageTab'
  | 'PointPageTab'
  | 'RewardMarketTab'
  | 'SettingPageTab'
  | 'UnifiedChatTab';

/** What the choice of a body may ask of it. */
export interface TabOptions {
  /** Which of the advertiser's tabs a preview stands for. */
  section?: 'events' | 'participation' | 'chat' | 'ai' | 'account';
  advertiserMode?: boolean;
}

/** What Home hands to every tab; each takes what it needs. */
export interface TabBodyProps extends TabOptions {
  /** Told whether the content has been scrolled away from its top. */
  setIsScrollDown: (isScrolledDown: boolean) => void;
  /** Told whether the content could use the room of the switch between member and advertiser. */
  setNeedsRoom: (needsRoom: boolean) => void;
  /** Whether it has that room. */
  hasRoom: boolean;
  /** When this tab last loaded its list; outlives the tab itself. */
  lastLoadTime?: number;
  setLastLoadTime: (time: number) => void;
  userLogOut: () => Promise<void>;
  onStartAdvertiser: () => void;
  /** Whether the server confirmed the member as an advertiser. */
  authorized: boolean;
}

interface FeatureTab {
  /** Loaded when it is first opened: see ui/lazy.tsx. Without one the tab says that it is being prepared. */
  body?: ComponentType<TabBodyProps>;
  /** The tab's bar above it would repeat its name, or switch between lists that it doesn't show. */
  hasOwnHeader?: boolean;
}

/** The tab bodies of one feature. */
export type FeatureTabs = Partial<Record<TabBodyName, FeatureTab>>;
