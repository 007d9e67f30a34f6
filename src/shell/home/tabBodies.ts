import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { contents, type TabLabel } from '@/core/constants/tabs';
import type { TabBodyName, TabOptions } from '@/ui/navigation/tab';
import {
  ConsumerTabConfig,
  defaultTabForRole,
  getV207Tabs,
  type TabConfigEntry,
  type WorkspaceRole,
} from '@/ui/workspaceKit/workspace';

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

/** "chat" is the room list or the friend list, whichever the top bar has chosen; null is no body. */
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

/** Links and screens of the older interface may still name its tabs. */
const SUCCESSORS: Record<string, TabLabel> = {
  [contents.benefit]: contents.rewardMarket,
  [contents.informationHub]: contents.electionBoard,
};

/** The tab that Home shows when another is wanted: the same, unless this workspace has nothing there. */
export function shownTab(wanted: string | undefined, workspace: Workspace): TabLabel {
  const named = (workspace.uiRenewal && SUCCESSORS[wanted ?? '']) || wanted;
  const tab = Object.values(contents).find((label) => label === named);
  if (tab && bodyOf(tab, workspace)) return tab;
  return workspace.uiRenewal ? defaultTabForRole(workspace.role) : contents.rewardMarket;
}

/**
 * The tab that a new Home opens with. Every login asks for the members' market, which isn't where an advertiser
 * goes on working.
 */
export function firstTab(wanted: string | undefined, workspace: Workspace): TabLabel {
  const tab = shownTab(wanted, workspace);
  const isIn = (tabs: readonly TabConfigEntry[]) => tabs.some(({ key }) => key === tab);
  const isOfMembers = workspace.uiRenewal && isIn(ConsumerTabConfig);
  const offered = getV207Tabs(workspace.role, { serverConfirmedAdvertiser: true });
  return isOfMembers && !isIn(offered) ? shownTab(undefined, workspace) : tab;
}
