import { normalizeText } from '@/core/values/read';

/** Certificates set their labels wide: 업 태, 개 업 연 월 일. */
export const wide = (word: string) => [...word].join('\\s*');

const DATE = '[\\s:：]*(?:(\\d{4})\\s*[년./-]\\s*(\\d{1,2})\\s*[월./-]\\s*(\\d{1,2})|(\\d{4})(\\d\\d)(\\d\\d))';
const OPENED = new RegExp(
  `(?:${wide('개업')}(?:\\s*(?:${wide('연월일')}|${wide('년월일')}|${wide('일자')}|일))?|${wide('설립연월일')})${DATE}`,
);

/** The opening date as eight digits; empty when the text has none. */
export function extractBusinessOpenDateFromText(text: string): string {
  const [, ...parts] = OPENED.exec(text) ?? [];
  return parts
    .filter(Boolean)
    .map((part) => part.padStart(2, '0'))
    .join('');
}

const SIGNS = new RegExp(
  [
    ...['사업자등록', '국세청', '개업연월일', '개업일', '업태', '종목'].map(wide),
    `${wide('등록번호')}\\s*[:：]?\\s*\\d{3}`,
    'BUSINESS\\s*REG',
  ].join('|'),
  'i',
);

export const detectBizRegDocumentContext = (text: string): boolean => SIGNS.test(text);

export interface BizRegTypeAndItem {
  /** 업태, such as 음식점업. */
  bizRegType: string;
  /** 종목, such as 한식. */
  bizRegItem: string;
}

function valueBehind(label: string, text: string, longest: number): string {
  const value = new RegExp(`${wide(label)}[\\s:：]*([^\\n]{2,${longest}})`).exec(text)?.[1] ?? '';
  return normalizeText(value.replace(new RegExp(`${wide('종목')}.*$`), ''));
}

/** What kind of business a registration certificate names. */
export const parseBizRegTypeAndItem = (text: string): BizRegTypeAndItem => ({
  bizRegType: valueBehind('업태', text, 40),
  bizRegItem: valueBehind('종목', text, 80),
});
