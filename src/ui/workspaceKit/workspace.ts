/*
 * Decides which workspace a member sees. After a restart resolveRehydratedRole weighs the stored
 * role against the server's word, getV207Tabs turns a role into one of two fixed tab lists, and
 * defaultTabForRole names the tab to start on. The functions keep no state, so the caller has to
 * pass in role and confirmation each time.
 */
import { contents, type TabLabel } from '@/core/constants/tabs';

export const V207_ROLE_STATES = {
  /** Whether the member is an advertiser hasn't been settled yet. */
  HYDRATING: 'hydrating',
  CONSUMER: 'consumer',
  ADVERTISER: 'advertiser',
  /** The advertiser's workspace as an invitation to a member who isn't one. */
  ADVERTISER_PREVIEW: 'advertiser_preview',
} as const;

export type WorkspaceRole = (typeof V207_ROLE_STATES)[keyof typeof V207_ROLE_STATES];

export interface TabConfigEntry {
  key: TabLabel;
  label: string;
  icon: string;
  iconFamily?: 'ionicons';
  stack: string;
}

/**
 * The key identifies a tab across both lists, while label and stack may differ: contents.chatting
 * leads to 'unified-chat' here and to 'customer-chat' for an advertiser. Home has to stay first,
 * since defaultTabForRole takes the first entry.
 */
export const ConsumerTabConfig: readonly TabConfigEntry[] = [
  { key: contents.home, label: '홈', icon: 'home', stack: 'consumer-home' },
  { key: contents.rewardMarket, label: '보상마켓', icon: 'card-giftcard', stack: 'reward-market' },
  { key: contents.electionPromoBoard, label: '지역소통', icon: 'how-to-vote', stack: 'local-community' },
  { key: contents.aiHelper, label: 'AI 챗봇', icon: 'smart-toy', stack: 'consumer-ai' },
  { key: contents.chatting, label: '채팅', icon: 'chat-bubble-outline', stack: 'unified-chat' },
  { key: contents.myWallet, label: '내 지갑', icon: 'account-balance-wallet', stack: 'wallet' },
  { key: contents.setting, label: '설정', icon: 'ellipsis-horizontal', iconFamily: 'ionicons', stack: 'settings' },
];

export const AdvertiserTabConfig: readonly TabConfigEntry[] = [
  { key: contents.home, label: '홈', icon: 'home', stack: 'advertiser-home' },
  { key: contents.advertiserManagement, label: '이벤트관리', icon: 'event-note', stack: 'advertiser-events' },
  { key: contents.advertiserParticipation, label: '참여현황', icon: 'insights', stack: 'advertiser-participation' },
  { key: contents.chatting, label: '채팅', icon: 'chat-bubble-outline', stack: 'customer-chat' },
  { key: contents.aiHelper, label: 'AI', icon: 'auto-awesome', stack: 'advertiser-ai' },
  { key: contents.setting, label: '내 정보', icon: 'settings', stack: 'settings' },
];

export const V207_NAV_VIEWPORTS = [360, 390, 412, 768, 1440] as const;
export const V207_MIN_TOUCH_TARGET = 48;
export const V207_WORKSPACE_STORAGE_KEY = 'quillora:v207:workspace';

/**
 * The preview needs no confirmation, the real advertiser role does. Any other string, 'hydrating'
 * included, falls through to the consumer's tabs.
 */
export function getV207Tabs(role: string, { serverConfirmedAdvertiser = false } = {}): readonly TabConfigEntry[] {
  const advertiser =
    role === V207_ROLE_STATES.ADVERTISER_PREVIEW || (role === V207_ROLE_STATES.ADVERTISER && serverConfirmedAdvertiser);
  return advertiser ? AdvertiserTabConfig : ConsumerTabConfig;
}

/** The role after a restart. A stored choice never makes anyone an advertiser: only the server's word does. */
export function resolveRehydratedRole(input: {
  storedRole: string | null;
  advertiserEligibility: boolean | '' | null | undefined;
}): WorkspaceRole {
  const { storedRole, advertiserEligibility } = input;
  // Blank, null and undefined all mean that the answer is still open. A plain falsy check would
  // also catch false, which is a settled no.
  if (advertiserEligibility === '' || advertiserEligibility == null) return V207_ROLE_STATES.HYDRATING;
  // Eligibility allows just one advertiser role, and the stored one is kept only if it is that
  // one. Stored 'advertiser' with eligibility false: kept is 'advertiser_preview', the two differ,
  // and the member comes back as 'consumer'.
  const kept = advertiserEligibility === true ? V207_ROLE_STATES.ADVERTISER : V207_ROLE_STATES.ADVERTISER_PREVIEW;
  return storedRole === kept ? kept : V207_ROLE_STATES.CONSUMER;
}

export function defaultTabForRole(role: string): TabLabel {
  const tabs = role === V207_ROLE_STATES.ADVERTISER ? AdvertiserTabConfig : ConsumerTabConfig;
  return tabs[0]?.key ?? contents.home;
}
