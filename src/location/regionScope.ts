import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { reverseGeocodingNaver } from '@/core/http/reverseGeocodingNaver';
import type { Coordinate } from '@/core/records/place';
import { toValidDate } from '@/core/values/dates';
import { firstPresent, normalizeText, readNumber, readText } from '@/core/values/read';
import { type AddressParts, isInRegion, parseSdSggEmdFromKoreanAddress } from './address';
import { readCoordinate } from './coordinate';
import { NATIONWIDE_REGION_HINT } from './regionMode';

/** A place that rows can be compared with. */
export interface RegionScope extends AddressParts {
  mode: 'local' | 'nationwide';
  isNationwide: boolean;
  address: string;
  latitude: number | null;
  longitude: number | null;
  /** 서울특별시 > 강남구 > 역삼동, as far as it is known. */
  regionKey: string;
  regionLabel: string;
  coordinate: Coordinate | null;
}

/** Addresses that don't begin with a full province are read word by word. */
function partsOf(address: string): AddressParts {
  const parts = parseSdSggEmdFromKoreanAddress(address);
  if (parts.sdName) return parts;
  for (const word of address.split(' ')) {
    if (!parts.sdName && /(도|특별시|광역시|특별자치시)$/.test(word)) parts.sdName = word;
    else if (!parts.sggName && /[시군구]$/.test(word)) parts.sggName = word;
    else if (!parts.emdName && /[읍면동가]$/.test(word)) parts.emdName = word;
  }
  return parts;
}

interface KnownPlace {
  mode?: unknown;
  address?: string;
  fallbackAddress?: string;
  coordinate?: unknown;
  fallbackCoordinate?: unknown;
}

async function lookUpAddress({ latitude, longitude }: Coordinate): Promise<string> {
  return readAtom(tokenState) ? normalizeText(await reverseGeocodingNaver(latitude, longitude)) : '';
}

/** A coordinate without an address is looked up when the member is logged in. */
export async function resolveRegionScope(known: KnownPlace = {}): Promise<RegionScope> {
  const mode = known.mode === 'nationwide' ? 'nationwide' : 'local';
  const coordinate = readCoordinate(known.coordinate) ?? readCoordinate(known.fallbackCoordinate);
  const given = normalizeText(known.address) || normalizeText(known.fallbackAddress);
  const address = given || (coordinate ? await lookUpAddress(coordinate) : '');
  const parts = partsOf(address);
  const regionKey = [parts.sdName, parts.sggName, parts.emdName].map(normalizeText).filter(Boolean).join(' > ');
  return {
    mode,
    isNationwide: mode === 'nationwide',
    address,
    latitude: coordinate?.latitude ?? null,
    longitude: coordinate?.longitude ?? null,
    ...parts,
    regionKey,
    regionLabel: regionKey || (mode === 'nationwide' ? NATIONWIDE_REGION_HINT : ''),
    coordinate,
  };
}

const ROW_FIELDS = ['region', 'address', 'sdName', 'sggName', 'emdName'];

/** How well a row belongs to a region, 0 to 100; every row belongs to the whole country alike. */
export function matchRegionScope(row: object, scope: RegionScope | null | undefined): number {
  if (!scope || scope.isNationwide) return 1;
  const text = normalizeText(ROW_FIELDS.map((field) => readText(row, field)).join(' '));
  const points = (part: string, worth: number) => (part && text.includes(part) ? worth : 0);
  // Addresses write it in many ways.
  const isOfProvince = scope.sdName !== '' && isInRegion(text, scope.sdName);
  return points(scope.emdName, 40) + points(scope.sggName, 30) + (isOfProvince ? 20 : 0) + points(scope.regionKey, 10);
}

/** The best matches first; among equals the nearest, then the newest, then by title. */
export function sortByRegionAffinity<T extends object>(rows: T[], scope: RegionScope | null | undefined): T[] {
  const ranked = rows.map((row) => ({
    row,
    score: matchRegionScope(row, scope),
    distance: readNumber(row, 'distance', 'distanceKm'),
    createdAt: toValidDate(firstPresent(row, 'createdAt'))?.getTime() ?? 0,
    title: normalizeText(readText(row, 'title', 'name', 'policyTitle')),
  }));
  ranked.sort((one, other) => {
    const byDistance = one.distance !== null && other.distance !== null ? one.distance - other.distance : 0;
    return (
      other.score - one.score ||
      byDistance ||
      other.createdAt - one.createdAt ||
      one.title.localeCompare(other.title, 'ko')
    );
  });
  return ranked.map(({ row }) => row);
}
