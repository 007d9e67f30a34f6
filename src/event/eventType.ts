import { readText } from '@/core/values/read';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export const EVENT_TYPE = {
  COMMERCIAL: 'commercial',
  PUBLIC: 'public',
  PERSONAL: 'personal',
  CAMPAIGN: 'campaign',
} as const;

export type EventType = (typeof EVENT_TYPE)[keyof typeof EVENT_TYPE];

export const EVENT_TYPE_LABEL: Record<EventType, string> = {
  commercial: '상업',
  public: '공익',
  personal: '개인',
  campaign: '캠페인',
};

/** Text and border of the type's badge. */
export const EVENT_TYPE_COLOR: Record<EventType, string> = {
  commercial: QUILLORA_TOKENS.colors.accentText,
  public: '#2D63E2',
  personal: QUILLORA_TOKENS.colors.successDark,
  campaign: '#945600',
};

export const EVENT_TYPE_BG: Record<EventType, string> = {
  commercial: '#fff0f6',
  public: '#eef2ff',
  personal: '#eafaf2',
  campaign: '#fff7ee',
};

/** How an event of the type comes into the reward market. */
export const EVENT_TYPE_POLICY: Record<EventType, string> = {
  commercial: '상업 이벤트는 등록 후 관리자 검토를 거쳐 보상마켓에 노출됩니다. (일반적으로 1영업일 이내)',
  public: '공익/공공 이벤트는 관리자 검토 후 우선 노출됩니다.',
  personal: '개인 이벤트는 검토 후 보상마켓 노출 여부가 결정됩니다.',
  campaign: '대형 캠페인은 관리자 승인 이후에도 별도 공개 설정이 필요합니다. 자동 노출되지 않습니다.',
};

export const isEventType = (type: string): type is EventType => Object.hasOwn(EVENT_TYPE_LABEL, type);

/** Tried in this order: a campaign for a good cause is a campaign. */
const KEYWORDS: [EventType, RegExp][] = [
  [
    'campaign',
    /캠페인|대형|대규모|후원|연대|협찬|스폰서|파트너십|공동 ?주최|공모전|해커톤|세미나|컨퍼런스|박람회|expo|conference|campaign/i,
  ],
  [
    'public',
    /공익|지자체|구청|시청|군청|복지관|비영리|봉사|기부|나눔|ngo|사회적기업|협동조합|공공|행정|지원사업|주민|취약계층|무료 제공|환경|헌혈/i,
  ],
  ['personal', /중고|개인 판매|직거래|구합니다|팝니다|자취방|이사 정리|동네 모임|같이해요|모집합니다|참가자 모집/],
];

/** Guesses the type from the texts of an event. */
export function classifyEventType(event: unknown): EventType {
  const text = ['title', 'copywrite', 'introduce', 'tag'].map((field) => readText(event, field)).join(' ');
  return KEYWORDS.find(([, words]) => words.test(text))?.[0] ?? 'commercial';
}
