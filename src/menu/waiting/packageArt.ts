/*
 * Draws a 720 by 540 SVG card for an incentive package and hands it to svgAddress. The name in the
 * row picks the colours and becomes the title, while price and limit become lines of text, or a
 * Korean wording where they are null. The card is built as a plain string, so the row's texts go
 * through the text helper, which escapes them.
 */
import { firstUnits } from '@/core/text/letters';
import { wonText } from '@/core/values/money';
import { type Row, readNumber, readText } from '@/core/values/read';
import { escapeXml, fitText, svgAddress } from '../pictures/svg';

interface Look {
  dark: string;
  accent: string;
  light: string;
  /**
   * Shown only where the row brings no badge text of its own.
   */
  badge: string;
}

/**
 * Looked up by the exact name, so a tier name with another word beside it gets the look of OTHER.
 */
const LOOKS: Readonly<Record<string, Look>> = {
  스타터: { dark: '#0F766E', accent: '#14B8A6', light: '#CCFBF1', badge: 'PACKAGE' },
  베이직: { dark: '#6D28D9', accent: '#8B5CF6', light: '#EDE9FE', badge: '추천' },
  스탠다드: { dark: '#BE185D', accent: '#EC4899', light: '#FCE7F3', badge: 'BEST' },
  프리미엄: { dark: '#92400E', accent: '#F59E0B', light: '#FEF3C7', badge: 'PACKAGE' },
};
const OTHER: Look = { dark: '#1E3A8A', accent: '#3B82F6', light: '#DBEAFE', badge: 'PACKAGE' };

/**
 * Only the content is escaped. Fill and anchor go into the markup as they are, so they have to
 * come from this code and not from a row.
 */
const text = (x: number, y: number, size: number, weight: number, fill: string, content: string, anchor = 'start') =>
  `<text x="${x}" y="${y}" text-anchor="${anchor}" font-family="Arial, sans-serif" font-size="${size}" font-weight="${weight}" fill="${fill}">${escapeXml(content)}</text>`;

/** A card that shows an incentive package by its name, price and limit. */
export function buildGeneratedPackageArtUri(row: Row = {}): string {
  const name = readText(row, 'name', 'packageName') || '패키지';
  // Only null leads to the wording for an unknown price, so a 0 is still written as an amount.
  const price = readNumber(row, 'unitPrice', 'price');
  const limit = readNumber(row, 'participationLimit', 'maxParticipations');
  // Object.hasOwn keeps a name such as "constructor" from finding what every object inherits,
  // which would be truthy but have no colours.
  const { dark, accent, light, badge } = (Object.hasOwn(LOOKS, name) && LOOKS[name]) || OTHER;
  // A name of 14 stays whole. The 18 characters of "단골 손님만을 위한 봄맞이 패키지" are cut to 13 and an
  // ellipsis, so the title is no longer than 14 either way.
  const title = name.length > 14 ? `${firstUnits(name, 13)}…` : name;
  return svgAddress(`<svg xmlns="http://www.w3.org/2000/svg" width="720" height="540" viewBox="0 0 720 540">
    <defs>
      <linearGradient id="packageBg" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="0.58" stop-color="#FFFFFF"/><stop offset="1" stop-color="${accent}" stop-opacity="0.18"/></linearGradient>
      <filter id="packageShadow" x="-20%" y="-20%" width="140%" height="150%"><feDropShadow dx="0" dy="16" stdDeviation="18" flood-color="#0F172A" flood-opacity="0.16"/></filter>
    </defs>
    <rect width="720" height="540" rx="52" fill="url(#packageBg)"/>
    <circle cx="632" cy="82" r="64" fill="${accent}" opacity="0.10"/>
    <circle cx="84" cy="454" r="82" fill="${accent}" opacity="0.08"/>
    <g filter="url(#packageShadow)">
      <rect x="112" y="94" width="496" height="320" rx="38" fill="#FFFFFF"/>
      <rect x="112" y="94" width="496" height="88" rx="38" fill="${dark}"/>
      <rect x="112" y="144" width="496" height="38" fill="${dark}"/>
      <rect x="154" y="218" width="154" height="118" rx="24" fill="${light}" stroke="${accent}" stroke-width="4"/>
      <path d="M196 274h70M231 239v70" stroke="${accent}" stroke-width="16" stroke-linecap="round"/>
      <circle cx="231" cy="274" r="47" fill="none" stroke="${accent}" stroke-width="8" opacity="0.35"/>
    </g>
    <rect x="150" y="120" width="138" height="38" rx="19" fill="${accent}"/>
    ${text(219, 146, 18, 900, '#FFFFFF', readText(row, 'badge') || badge, 'middle')}
    ${text(568, 146, 18, 800, '#FFFFFF', 'QUILLORA', 'end')}
    ${text(344, 248, fitText(title, 42, 250), 900, '#111827', title)}
    ${text(344, 302, 31, 900, dark, price === null ? '가격 확인' : wonText(price))}
    ${text(344, 348, 21, 700, '#64748B', limit === null ? '참여 한도 확인' : `최대 ${limit.toLocaleString('ko-KR')}회 참여`)}
    <rect x="150" y="446" width="420" height="48" rx="24" fill="${dark}"/>
    ${text(360, 478, 18, 800, '#FFFFFF', '인센티브 운영 패키지', 'middle')}
  </svg>`);
}
