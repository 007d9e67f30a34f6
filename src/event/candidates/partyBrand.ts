import { PARTY_LOGO_BASE_URL } from '@/core/config/services';
import { withoutBlanks } from '@/core/text/letters';
import { isRow, normalizeText, textOf } from '@/core/values/read';

/** Grows when the parties' logos change, so that no phone keeps showing an old one. */
const LOGO_VERSION = 1;

/** Logos for cards, in the sizes that the server keeps of them. */
export interface PartyLogos {
  logoUrl: string;
  logoUrlThumbnail: string;
  logoUrlOriginal: string;
  logoSourceSvgUrl: string;
  logoVersion: unknown;
}

export interface PartyBrandShape extends PartyLogos {
  partyCode: string;
  partyName: string;
  shortName: string;
  color: string;
  colorDark: string;
  textColor: string;
}

/** A party as a card shows it: what the promotion itself says of it over what is known here. */
export interface PartyBrand extends PartyLogos {
  partyCode: string;
  label: string;
  shortName: string;
  primary: string;
  dark: string;
  text: string;
}

export function logoUrlsForCode(code: string) {
  const stem = `${PARTY_LOGO_BASE_URL}/${code.toLowerCase()}`;
  return {
    logo_url: `${stem}.webp?v=${LOGO_VERSION}`,
    logo_url_thumbnail: `${stem}_thumb.webp?v=${LOGO_VERSION}`,
    logo_url_original: `${stem}_original.webp?v=${LOGO_VERSION}`,
    logo_source_svg_url: `${PARTY_LOGO_BASE_URL}/source-svg/${code.toLowerCase()}.svg`,
    logo_version: LOGO_VERSION,
  };
}

const master = (party_code: string, names: [full: string, short: string], colors: string[]) => {
  const [party_color = '', party_color_dark = '', party_text_color = '#FFFFFF'] = colors;
  const [partyName, shortName] = names;
  return {
    ...{ party_code, partyName, shortName, party_color, party_color_dark, party_text_color },
    ...logoUrlsForCode(party_code),
  };
};

type PartyMaster = ReturnType<typeof master>;

const INDEPENDENT = master('INDEPENDENT', ['무소속', '무소속'], ['#666666', '#444444']);
const DEFAULT = master('DEFAULT', ['정당 미상', '기타'], ['#CCCCCC', '#999999', '#333333']);

/** In the order of the alphabet, which favours none. A part of a name finds the first that holds it. */
export const PARTIES = [
  master('REFORM', ['개혁신당', '개혁'], ['#FF7210', '#C25000']),
  master('PEOPLE_POWER', ['국민의힘', '국힘'], ['#E61E2B', '#A8121C']),
  master('BASIC_INCOME', ['기본소득당', '기본당'], ['#00D2C3', '#00897F', '#111111']),
  master('GREEN', ['녹색당', '녹색'], ['#00A86B', '#00744A']),
  master('DEMOCRATIC', ['더불어민주당', '민주당'], ['#152484', '#0D1857']),
  master('SOCIAL_DEMOCRATIC', ['사회민주당', '사민당'], ['#F58400', '#B05F00', '#111111']),
  master('JUSTICE', ['정의당', '정의'], ['#FFCC00', '#C79F00', '#111111']),
  master('REBUILDING', ['조국혁신당', '혁신당'], ['#0073CF', '#06275E']),
  master('PROGRESSIVE', ['진보당', '진보'], ['#D6001C', '#970014']),
];

export const PARTY_COLOR_MASTER: Readonly<Record<string, PartyMaster>> = Object.fromEntries(
  [...PARTIES, INDEPENDENT, DEFAULT].map((row) => [row.party_code, row]),
);

export const toBrandShape = (row: PartyMaster): PartyBrandShape => ({
  partyCode: row.party_code,
  partyName: row.partyName,
  shortName: row.shortName,
  color: row.party_color,
  colorDark: row.party_color_dark,
  textColor: row.party_text_color,
  logoUrl: row.logo_url,
  logoUrlThumbnail: row.logo_url_thumbnail,
  logoUrlOriginal: row.logo_url_original,
  logoSourceSvgUrl: row.logo_source_svg_url,
  logoVersion: row.logo_version,
});

/** Whoever stands for no party, as those who want to head the schools, may say so in other words. */
const isIndependent = (partyName: string): boolean =>
  /^(?:무소속|무당적|(?:소속|정당|소속\s?정당|해당)?\s?없음)$/.test(partyName.trim());

/** A candidate's party as voters read it. */
export const partyOf = (written: string): string => (isIndependent(written) ? INDEPENDENT.partyName : written.trim());

/** Whose name stands for a candidate's meetings: an independent holds them in their own. */
export const holderOf = (partyName: string, candidateName: string): string =>
  isIndependent(partyName) ? candidateName : partyName;

export function getPartyMasterByCode(code: unknown): PartyBrandShape | null {
  const known = normalizeText(code).toUpperCase();
  return Object.hasOwn(PARTY_COLOR_MASTER, known) ? toBrandShape(PARTY_COLOR_MASTER[known] as PartyMaster) : null;
}

/** People write a party's name with blanks, in short or with a word around it. */
export function getPartyMasterByName(name: unknown): PartyBrandShape {
  const key = withoutBlanks(textOf(name));
  if (!key || isIndependent(key)) return toBrandShape(INDEPENDENT);
  // A party's own short name may be a part of another one's name.
  const found =
    PARTIES.find(({ shortName }) => key === shortName) ??
    PARTIES.find(({ partyName }) => key.includes(partyName) || partyName.includes(key));
  return toBrandShape(found ?? DEFAULT);
}

export const getPartyBrand = (codeOrName: unknown): PartyBrandShape =>
  getPartyMasterByCode(codeOrName) ?? getPartyMasterByName(codeOrName);

/** What a promotion says itself; older servers use the second names. */
function said(overrides: unknown, ...names: string[]): string {
  if (!isRow(overrides)) return '';
  return String(names.map((name) => overrides[name]).find(Boolean) ?? '');
}

export const getPartyThumbnail = (name: unknown, overrides?: unknown): string =>
  said(overrides, 'partyLogoUrlThumbnail', 'logo_url_thumbnail') ||
  getPartyBrand(said(overrides, 'partyCode') || name).logoUrlThumbnail;

export function resolvePartyBranding(name: unknown, overrides?: unknown): PartyBrand {
  const known = getPartyMasterByCode(said(overrides, 'partyCode')) ?? getPartyMasterByName(name);
  const { logoVersion, logo_version } = isRow(overrides) ? overrides : ({} as Record<string, unknown>);
  return {
    partyCode: known.partyCode,
    label: known.partyName,
    shortName: known.shortName,
    primary: said(overrides, 'partyColor', 'party_color') || known.color,
    dark: said(overrides, 'partyColorDark', 'party_color_dark') || known.colorDark,
    text: said(overrides, 'partyTextColor', 'party_text_color') || known.textColor,
    logoUrl: said(overrides, 'partyLogoUrl', 'logo_url') || known.logoUrl,
    logoUrlThumbnail: said(overrides, 'partyLogoUrlThumbnail', 'logo_url_thumbnail') || known.logoUrlThumbnail,
    logoUrlOriginal: said(overrides, 'partyLogoUrlOriginal', 'logo_url_original') || known.logoUrlOriginal,
    logoSourceSvgUrl: said(overrides, 'logoSourceSvgUrl', 'logo_source_svg_url') || known.logoSourceSvgUrl,
    logoVersion: logoVersion ?? logo_version ?? known.logoVersion,
  };
}

export function getPartyColor(name: unknown, overrides?: unknown) {
  const { primary, dark, text, label, shortName, partyCode, logoUrl, logoUrlThumbnail } = resolvePartyBranding(
    name,
    overrides,
  );
  return { primary, dark, text, label, shortName, partyCode, logoUrl, logoUrlThumbnail };
}
