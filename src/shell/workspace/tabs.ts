import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { contents, type TabLabel } from '@/core/constants/tabs';
import type { FeatureTabs, TabInBar, TabOptions } from '@/ui/navigation/tab';
import { TABS } from '../navigation/routes';
import { V207_ROLE_STATES, type WorkspaceRole } from './workspace';

type TabBodyName = keyof typeof TABS;

/** Home's own words in the place of a tab. */
type NoticeName = 'SafeModeNotice' | 'StandingNotice';

type BodyName = TabBodyName | NoticeName;

export interface TabBody extends TabOptions {
  name: BodyName;
}

type Choice = BodyName | TabBody | 'chat' | null;

const preview = (section: TabBody['section']): TabBody => ({ name: 'AdvertiserPreviewTab', section });
const forEveryone = (name: BodyName): Record<WorkspaceRole, Choice> => ({
  hydrating: name,
  consumer: name,
  advertiser: name,
  advertiser_preview: name,
});

/**
 * What stands under which tab, for whom. "chat" is the room list or the friend list, whichever the top bar has chosen;
 * null is no body.
 */
const RENEWED: Partial<Record<TabLabel, Record<WorkspaceRole, Choice>>> = {
  [contents.home]: {
    hydrating: 'HomeDashboardTab',
    consumer: 'HomeDashboardTab',
    advertiser: 'AdvertiserHome',
    advertiser_preview: 'AdvertiserHome',
  },
  [contents.rewardMarket]: forEveryone('RewardMarketTab'),
  [contents.electionBoard]: forEveryone('InfoHubTabBody'),
  [contents.electionPromoBoard]: {
    hydrating: 'StandingNotice',
    consumer: 'LocalCommunityTab',
    advertiser: null,
    advertiser_preview: null,
  },
  [contents.aiHelper]: {
    hydrating: 'StandingNotice',
    consumer: 'AiChatbotTab',
    advertiser: 'AdvertiserAI',
    advertiser_preview: preview('ai'),
  },
  [contents.advertiserManagement]: {
    hydrating: null,
    consumer: null,
    advertiser: 'AdvertiserManagementTab',
    advertiser_preview: preview('events'),
  },
  [contents.advertiserParticipation]: {
    hydrating: null,
    consumer: null,
    advertiser: 'AdvertiserDashboard',
    advertiser_preview: preview('participation'),
  },
  [contents.chatting]: {
    hydrating: 'StandingNotice',
    consumer: 'chat',
    advertiser: { name: 'UnifiedChatTab', advertiserMode: true },
    advertiser_preview: preview('chat'),
  },
  [contents.myWallet]: forEveryone('PointPageTab'),
  [contents.myPage]: forEveryone('MyPageTab'),
  [contents.setting]: { ...forEveryone('SettingPageTab'), advertiser_preview: preview('account') },
  [contents.account]: { hydrating: null, consumer: null, advertiser: 'AdvertiserAccount', advertiser_preview: null },
};

/** The older interface knows no advertiser's workspace: everybody finds the same there. */
const OLDER: Partial<Record<TabLabel, Choice>> = {
  [contents.rewardMarket]: 'RewardMarketTab',
  [contents.informationHub]: 'InfoHubTabBody',
  [contents.electionPromoBoard]: 'ElectionPromoMarketTab',
  [contents.aiHelper]: 'AiChatbotTab',
  [contents.benefit]: 'BenefitTab',
  [contents.chatting]: 'chat',
  [contents.myWallet]: 'PointPageTab',
  [contents.setting]: 'SettingPageTab',
};

export interface Workspace {
  uiRenewal: boolean;
  role: WorkspaceRole;
  /** Only the older interface has a tab of its own for it. */
  showInformationHubTab: boolean;
  /** A build for finding faults leaves the older interface's promotions out. */
  isSafeMode: boolean;
}

/** What stands under a tab; null where the workspace has nothing there. */
export function bodyOf(
  tab: TabLabel,
  { uiRenewal, role, showInformationHubTab, isSafeMode }: Workspace,
  topChatContent: TopChatContent = TOPCHATCONTENT.chat,
): TabBody | null {
  const choice = uiRenewal ? RENEWED[tab]?.[role] : OLDER[tab];
  if (!choice || (tab === contents.informationHub && !showInformationHubTab)) return null;
  if (choice === 'ElectionPromoMarketTab' && isSafeMode) return { name: 'SafeModeNotice' };
  if (choice === 'chat') return { name: topChatContent === TOPCHATCONTENT.chat ? 'ChatRoomListTab' : 'FriendListTab' };
  return typeof choice === 'string' ? { name: choice } : choice;
}

/** What the body's feature says of it; nothing where Home's own words stand. */
export const statedOf = ({ name }: TabBody) => (TABS as FeatureTabs<string>)[name];

export type TabConfigEntry = TabInBar & { key: TabLabel };

const barOf = (role: WorkspaceRole, tabs: readonly TabLabel[]) =>
  tabs.flatMap((key): TabConfigEntry[] => {
    const body = bodyOf(key, { role, uiRenewal: true, showInformationHubTab: false, isSafeMode: false });
    const inBar = body && statedOf(body)?.inBar;
    return inBar ? [{ key, ...inBar }] : [];
  });

/** In the order of the bar; all other tabs are opened from within. */
export const ConsumerTabConfig: readonly TabConfigEntry[] = barOf('consumer', [
  contents.home,
  contents.rewardMarket,
  contents.electionPromoBoard,
  contents.aiHelper,
  contents.chatting,
  contents.myWallet,
  contents.setting,
]);

export const AdvertiserTabConfig: readonly TabConfigEntry[] = [
  ...barOf('advertiser', [
    contents.home,
    contents.advertiserManagement,
    contents.advertiserParticipation,
    contents.chatting,
    contents.aiHelper,
  ]),
  { key: contents.setting, label: '내 정보', icon: 'settings', stack: 'settings' },
];

/** The older interface's. */
export const olderTabs = (showInformationHubTab: boolean): TabLabel[] => [
  contents.rewardMarket,
  ...(showInformationHubTab ? [contents.informationHub] : []),
  contents.benefit,
  contents.chatting,
  contents.myWallet,
  contents.setting,
];

export function getV207Tabs(role: string, { serverConfirmedAdvertiser = false } = {}): readonly TabConfigEntry[] {
  const advertiser =
    role === V207_ROLE_STATES.ADVERTISER_PREVIEW || (role === V207_ROLE_STATES.ADVERTISER && serverConfirmedAdvertiser);
  return advertiser ? AdvertiserTabConfig : ConsumerTabConfig;
}

/** What the member read on the tab that they pressed. */
export const nameInBar = (tab: TabLabel, role: WorkspaceRole, serverConfirmedAdvertiser: boolean): string =>
  getV207Tabs(role, { serverConfirmedAdvertiser }).find(({ key }) => key === tab)?.label ?? tab;

export function defaultTabForRole(role: string): TabLabel {
  const tabs = role === V207_ROLE_STATES.ADVERTISER ? AdvertiserTabConfig : ConsumerTabConfig;
  return tabs[0]?.key ?? contents.home;
}
