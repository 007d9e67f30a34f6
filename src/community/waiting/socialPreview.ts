/*
 * Holds the made-up posts and conversations of the community preview, the masking of contact
 * details in a text, and an adapter that answers in place of a server. The adapter doesn't mask
 * anything itself, so a caller has to run redactCommunityText before submitting.
 */
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
export const COMMUNITY_FILTERS = ['전체', '매장소식', '질문', '추천', '생활정보'] as const;
/**
 * Derived from the list, so a filter added there is part of the type at once.
 */
export type CommunityFilter = (typeof COMMUNITY_FILTERS)[number];

export const CHAT_CATEGORIES = ['매장문의', '이벤트문의', '지역대화', '거래·예약 알림', '퀼로라 알림'] as const;
export const COLLECTIBLE_STICKERS = ['감사', '응원', '단골', '방문완료', '축하'] as const;

export interface CommunityPost {
  key: string;
  authorType: string;
  neighborhood: string;
  relativeTime: string;
  category: CommunityFilter;
  body: string;
  comments: number;
  sponsored: boolean;
  /**
   * Shown as it is, so the sign and the unit belong to the text.
   */
  reward?: string;
}

const HERE = '인증된 현재 동네';

export const ISOLATED_COMMUNITY_POSTS: readonly CommunityPost[] = [
  {
    key: 'resident-tip',
    authorType: '주민',
    neighborhood: HERE,
    relativeTime: '10분 전',
    category: '생활정보',
    body: '주민센터 옆 공원 산책로가 오늘부터 다시 열렸어요.',
    comments: 3,
    sponsored: false,
  },
  {
    key: 'store-event',
    authorType: '매장',
    neighborhood: HERE,
    relativeTime: '1시간 전',
    category: '매장소식',
    body: '이번 주에 매장을 방문하면 포인트를 드려요.',
    comments: 8,
    sponsored: true,
    reward: `+${POINT_PER_PARTICIPANT}P`,
  },
];

/**
 * The const assertion keeps every state and purpose as its literal type and makes the entries
 * readonly.
 */
export const ISOLATED_CONVERSATIONS = [
  { key: 'store-question', category: '매장문의', title: '매장 문의', unread: 2, state: 'read', purpose: 'store' },
  { key: 'event-question', category: '이벤트문의', title: '이벤트 문의', unread: 1, state: 'sent', purpose: 'event' },
  { key: 'local-talk', category: '지역대화', title: '동네 대화', unread: 0, state: 'failed', purpose: 'community' },
  {
    key: 'reservation',
    category: '거래·예약 알림',
    title: '예약 알림',
    unread: 0,
    state: 'sending',
    purpose: 'reservation',
  },
  {
    key: 'promotion',
    category: '퀼로라 알림',
    title: '프로모션 알림',
    unread: 0,
    state: 'sent',
    purpose: 'promotion',
  },
] as const;

/**
 * Applied from top to bottom, each to what the one before has left. The g flag is needed to mask
 * every match, not just the first. The middle group of a phone number may have three or four
 * digits, so '010 123 4567' matches as well. The identifier pattern allows line breaks around its
 * colon or equals sign, and needs a value after it.
 */
const HIDDEN: [pattern: RegExp, standIn: string][] = [
  [/010[- ]?\d{3,4}[- ]?\d{4}/g, '[전화번호 숨김]'],
  [/[\w.%+-]+@[A-Za-z\d.-]+\.[A-Za-z]{2,}/g, '[이메일 숨김]'],
  [/\b(?:fixture|internal)[-_ ]?id\s*[:=]\s*\S+/gi, '[내부 식별자 숨김]'],
];

/** Takes out of a text by what its author could be reached. */
export const redactCommunityText = (text = ''): string =>
  HIDDEN.reduce((shown, [pattern, standIn]) => shown.replace(pattern, standIn), text);

/** Answers like a server would, keeps nothing and sends nothing. */
export const createIsolatedSocialAdapter = () =>
  Object.freeze({
    environment: 'isolated',
    productionWrites: 0,
    customerMessagesSent: 0,
    loadCommunity: async () => ISOLATED_COMMUNITY_POSTS,
    loadConversations: async () => ISOLATED_CONVERSATIONS,
    // Only the text's being blank decides ok. The reply repeats the category but not the text.
    submitCommunityPreview: async ({ text, category }: { text: string; category: CommunityFilter }) => ({
      ok: text.trim() !== '',
      state: 'preview-only',
      category,
      persisted: false,
    }),
    // Checks at run time what the type already demands of callers that are compiled.
    moderate: async (action: 'report' | 'block') => ({
      ok: ['report', 'block'].includes(action),
      localOnly: true,
    }),
    // Takes no message and gives the same answer whatever state a conversation is in.
    retryMessage: async () => ({ ok: true, state: 'sent', deliveredToProduction: false }),
  });
