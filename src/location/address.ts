import { placesAbove, withWholeCity } from '@/core/regions/districts';
import { splitConstituency } from './constituency';
import { readCoordinate } from './coordinate';
import { getNationwideSidoList, normalizeSidoName } from './koreaRegions';

export interface AddressParts {
  sdName: string;
  sggName: string;
  emdName: string;
}

/** Stands for an address while a position has none. */
export const CURRENT_POSITION_LABEL = '현재 위치';
/** Asks the member for a place where none is known. */
export const NO_PLACE_LABEL = '지도에서 위치 선택하기';
export const OWN_TOWN_LABEL = '내 동네';

const DISTRICT = /^(.+?(?:도|특별시|광역시|특별자치시|특별자치도))\s+(.+?[시군구])(?:\s+|$)/;
const TOWN = /^(.+?[읍면동])(?:\s|$)/;

/** Splits an address that begins with its province in full; anything else has no parts. */
export function parseSdSggEmdFromKoreanAddress(address: string | null | undefined): AddressParts {
  const text = address?.trim() ?? '';
  const [matched = '', sdName = '', sggName = ''] = DISTRICT.exec(text) ?? [];
  const town = matched && TOWN.exec(text.slice(matched.length).trim())?.[1];
  return { sdName: sdName.trim(), sggName: sggName.trim(), emdName: town?.trim() ?? '' };
}

/** The last town named in an address; a building's number (101동) is none. */
export function extractDongLabel(address: string | null | undefined): string {
  const towns = address?.match(/[\dA-Za-z]*[가-힣][가-힣\dA-Za-z]*[동읍면리](?=\s|$)/g) ?? [];
  return towns.findLast((town) => town.endsWith('동')) ?? towns.at(-1) ?? '';
}

const startingProvince = (text: string) => getNationwideSidoList().find((sido) => text.startsWith(sido)) ?? '';

export interface TownDisplayParts {
  dong: string;
  /** What stands before the town, without the province. */
  secondary: string;
  full: string;
}

export function extractTownDisplayParts(address: string | null | undefined): TownDisplayParts {
  const full = address?.trim() ?? '';
  const dong = extractDongLabel(full);
  const start = dong ? full.indexOf(dong) : 0;
  const beforeStreet = full.replace(/(^|\s+)\S*[로길](\s+\d.*)?$/, '');
  const lead = (start > 0 ? full.slice(0, start) : beforeStreet).trim();
  return { dong, secondary: lead.slice(startingProvince(lead).length).trim() || lead, full };
}

/** Provinces that were renamed; people and older maps go on writing these. */
const FORMER_PROVINCES: Record<string, string> = {
  강원도: '강원특별자치도',
  전라북도: '전북특별자치도',
  제주도: '제주특별자치도',
};

/** "서울시", as people write it. 광주시 is a town of 경기도, unless districts follow that only the large one has. */
const METROPOLIS = /^(서울|부산|대구|인천|대전|울산|세종|광주(?=시\s+\S+[구군](?:\s|$)))시(?=\s|$)/;

function splitProvince(address: string): { sido: string; rest: string } {
  const text = withWholeCity(address.replace(/^대한민국\s+/, ''));
  const [first = ''] = text.split(/\s/);
  const written = startingProvince(text) || first;
  const sido = FORMER_PROVINCES[written] ?? normalizeSidoName(METROPOLIS.exec(text)?.[1] ?? written);
  const isProvince = getNationwideSidoList().includes(sido);
  return isProvince ? { sido, rest: text.slice(written.length).trim() } : { sido: '', rest: text };
}

function placesIn(address: string): string[] {
  const { sido, rest } = splitProvince(address.trim());
  const places = rest.split(/[\s(),]+/);
  const above = sido ? [sido] : placesAbove(places[0] ?? '');
  // Sejong is a city and a province in one, and its addresses name it once.
  return [...above, ...places].filter((place) => place !== '' && place !== '세종시');
}

/** Whether an address lies in a region, however each of them writes its province, or leaves it out: "서울시", "강원도", "성남시". */
export function isInRegion(address: string, region: string): boolean {
  const places = placesIn(address);
  return placesIn(region).every((place) => places.includes(place));
}

export interface RegistrationAddress {
  address: string;
  sido: string;
  sigungu: string;
  dong: string;
  lat: number | null;
  lng: number | null;
}

export function parseKoreanAddressParts(given: string, coordinate?: unknown): RegistrationAddress {
  const address = given.trim();
  const { sido, rest } = splitProvince(address);
  const [district = ''] = /^(\S+시\s+\S+구|\S+[시군구])(?=\s|$)/.exec(rest) ?? [];
  const point = readCoordinate(coordinate);
  return {
    address,
    sido,
    // Sejong has no districts: its addresses go on with the street.
    sigungu: sido === '세종특별자치시' ? '세종시' : district.replace(/\s+/, ' '),
    dong: extractDongLabel(address),
    lat: point?.latitude ?? null,
    lng: point?.longitude ?? null,
  };
}

/** An address as far as its town, without the street and the house; empty where it names no town. */
export function townOfAddress(address: string): string {
  const { sido, sigungu, dong } = parseKoreanAddressParts(address);
  return dong && [sido, sigungu, dong].filter(Boolean).join(' ');
}

/** "분당구 정자동": a town alone, of which there is one in the country. */
export function namesTownAlone(address: string): boolean {
  const town = extractDongLabel(address);
  return town !== '' && address.trim().endsWith(` ${town}`) && wholeRegionIn(address).sdName !== '';
}

export type RegionName = Pick<AddressParts, 'sdName' | 'sggName'>;

/** The province and the city that a text names; empty where it names none. */
export function regionIn(text: string): RegionName {
  const { sido, sigungu } = parseKoreanAddressParts(splitConstituency(text).place);
  const [city = ''] = sigungu.split(' ');
  // Sejong is a city and a province in one.
  return { sdName: sido, sggName: city === '세종시' ? '' : city };
}

/** The same where an address leaves out what its city or district lies in: "목포시 산정로 5", "분당구 정자일로 95". */
export function wholeRegionIn(address: string): RegionName {
  const { sdName, sggName } = regionIn(address);
  const [province = '', city = sggName] = sdName ? [sdName] : placesAbove(sggName);
  return { sdName: province, sggName: city };
}

/** Voters look for their city, not for an office's street. */
export function regionOfAddress(address = ''): string {
  const { sdName, sggName } = wholeRegionIn(address);
  return [sdName, sggName].filter(Boolean).join(' ') || address.trim();
}

/** Whether a text leads through a building: "3층", "정자빌딩 502호". */
export const isWithinBuilding = (text: string): boolean =>
  /\d\s?(?:층|호)(?![가-힣])|빌딩|타워|상가|오피스텔/.test(text);

/** The region block that a registration carries; the server reads the point under either pair of names. */
export interface EventAddRegionPayload extends RegistrationAddress {
  latitude: number | null;
  longitude: number | null;
}

export function buildEventAddRegionPayload(address: string, coordinate: unknown): EventAddRegionPayload {
  const parts = parseKoreanAddressParts(address, coordinate);
  return { ...parts, latitude: parts.lat, longitude: parts.lng };
}

/** What may stand as an address: older versions kept messages to the member in its place. */
export function sanitizeRewardMarketAddressBody(address: string | null | undefined): string {
  const text = address?.trim() ?? '';
  if (text.includes('주소를 불러오지 못했습니다')) return CURRENT_POSITION_LABEL;
  return !text || /위치를 설정해 주세요|서비스 지역이 아닙니다/.test(text) ? NO_PLACE_LABEL : text;
}

export interface KnownTown {
  emdName?: string;
  dong?: string;
}

export function extractLbsNeighborhoodName(address: string | null | undefined, known?: KnownTown | null): string {
  const { sggName, emdName } = parseSdSggEmdFromKoreanAddress(address);
  const name = known?.emdName?.trim() || known?.dong?.trim() || emdName || sggName;
  if (name) return name;
  const text = sanitizeRewardMarketAddressBody(address);
  const isName = text !== NO_PLACE_LABEL && text !== CURRENT_POSITION_LABEL && text.length <= 8;
  return isName && !/특별|광역|도/.test(text) ? text : OWN_TOWN_LABEL;
}
