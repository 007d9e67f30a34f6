/*
 * Builds a table of colours by party name and cleans names to look up in it. Later spreads win, so
 * an earlier party would replace a current one of the same name, and the two fixed entries come
 * last. A name without a row finds nothing: `_DEFAULT` has to be asked for by its key.
 */
import { normalizeText } from '@/core/values/read';
import { PARTIES } from '../candidates/partyBrand';

const brandColor = (primary: string, label: string) => ({ primary, text: '#FFFFFF', label });

/** Parties of earlier elections, whose promotions can still be read. */
const EARLIER_PARTIES = {
  국민의당: '#EA5504',
  노동당: '#E2001A',
  미래통합당: '#EF426F',
  민생당: '#0BA95F',
  민주평화당: '#40B14C',
  바른미래당: '#00B1BB',
  새미래민주당: '#45BABD',
  우리공화당: '#009944',
  자유한국당: '#C9151E',
};

/** Each party's colour by its full name. */
export const PARTY_COLORS: Readonly<Record<string, ReturnType<typeof brandColor>>> = {
  ...Object.fromEntries(PARTIES.map(({ partyName, party_color }) => [partyName, brandColor(party_color, partyName)])),
  ...Object.fromEntries(Object.entries(EARLIER_PARTIES).map(([name, color]) => [name, brandColor(color, name)])),
  무소속: brandColor('#666666', '무소속'),
  _DEFAULT: brandColor('#666666', '기타'),
};

export const normalizePartyName = (name: unknown): string => normalizeText(name) || '무소속';
