import { PLACEHOLDER_MAIL_DOMAINS } from '@/core/config/flags';

const MAIL = /[a-z0-9._%+-]{1,64}@[a-z0-9.-]+\.[a-z]{2,}/gi;
/** Card readers leave blanks around the signs. */
const SPACED_MAIL = /[a-z0-9._%+-]{1,64} ?@ ?[a-z0-9.-]+ ?\. ?[a-z]{2,}/i;

// Without "www." only well-known endings count: "Co.Ltd" and "St.Mary" are no addresses.
const WEB =
  /(?:https?:\/\/|www\.)[^\s,|]+\.[a-z]{2,}[^\s,|]*|(?<![@\w.-])[a-z0-9][a-z0-9-]*(?:\.[a-z0-9-]+)*\.(?:com|net|org|kr|co|io|me|shop|store|app|ai|biz|info|site|page|cafe|art|studio)(?![\w-])(?:\/[^\s,|]*)?/gi;

/** Where many people and shops have their mail or their page: these names are nobody's brand. */
const SHARED_HOSTS = new RegExp(
  `(^|\\.)(${[
    'naver|gmail|daum|kakao|hanmail|nate|yahoo|hotmail|outlook|icloud|me|google|live|msn|aol|proton|protonmail',
    'chol|chollian|empas|empal|paran|dreamwiz|freechal|lycos|korea|hanmir|hanafos|hitel|unitel|netian|nownuri',
    'instagram|facebook|youtube|tistory|modoo',
  ].join('|')})\\.`,
  'i',
);

export const extractEmailFromText = (text: string): string =>
  text.match(MAIL)?.[0] ?? SPACED_MAIL.exec(text)?.[0].replaceAll(' ', '') ?? '';

export const normalizeWebsiteDisplayValue = (address: string): string => address.trim().replace(/^https?:\/\//i, '');

/** The first web address of a text, without its scheme. */
export const extractHomepageFromText = (text: string): string =>
  normalizeWebsiteDisplayValue(text.replace(SPACED_MAIL, ' ').match(WEB)?.[0] ?? '').replace(/[.)\]/]+$/, '');

export const isMailAddress = (text: string): boolean => text.trim().match(MAIL)?.[0] === text.trim();

export const hasMailOrWeb = (text: string): boolean => text.search(MAIL) >= 0 || text.search(WEB) >= 0;

export const withoutMailAndWeb = (text: string): string => text.replace(MAIL, ' ').replace(WEB, ' ');

function brandOf(host: string): string {
  const name = host.replace(/^www\./i, '');
  const [label = ''] = name.split('.');
  return label.length >= 2 && !SHARED_HOSTS.test(`${name}.`) ? label.toUpperCase() : '';
}

export const extractBrandFromDomain = (address: string): string =>
  brandOf(normalizeWebsiteDisplayValue(address).split('/')[0] ?? '');

export const extractBrandFromEmail = (address: string): string => brandOf(address.split('@')[1] ?? '');

/** Whether a mail address only stands in for the one that a member never gave. */
export const isPlaceholderMail = (mail: string): boolean =>
  PLACEHOLDER_MAIL_DOMAINS.some((domain) => mail.toLowerCase().endsWith(`@${domain}`));
