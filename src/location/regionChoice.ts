import type { Coordinate, RegionMode } from '@/core/records/place';
import { savedRecord } from '@/core/storage/savedRecord';
import { anything } from '@/core/storage/storedShapes';
import { isRow, readList, readText } from '@/core/values/read';
import { extractDongLabel } from './address';
import { readCoordinate } from './coordinate';
import { getNationwideSidoList, normalizeSidoName, SIDO_CENTER_BY_NAME } from './koreaRegions';
import {
  isNationwideRegionMode,
  KOREA_MAP_CENTER,
  NATIONWIDE_REGION_HINT,
  REGION_MODE_NATIONWIDE,
  REGION_MODE_TOWN,
} from './regionMode';

/** One region that a member has chosen or may choose. */
export interface RecentRegionEntry {
  /** What chips show. */
  label: string;
  /** What becomes the browsing address. */
  address: string;
  regionMode: RegionMode;
  /** Null until somebody has looked the address up. */
  coordinate: Coordinate | null;
}

/** A label and an address stand in for each other. */
export function buildRecentRegionEntry(given: Partial<RecentRegionEntry>): RecentRegionEntry {
  const label = given.label?.trim() ?? '';
  const address = given.address?.trim() ?? '';
  return {
    label: label || address,
    address: address || label,
    regionMode: isNationwideRegionMode(given.regionMode) ? REGION_MODE_NATIONWIDE : REGION_MODE_TOWN,
    coordinate: given.coordinate ?? null,
  };
}

export const NATIONWIDE_POPULAR_PICKS = ['서울', '경기', '인천', '부산', '대구', '광주', '대전', '울산', '세종'].map(
  (label) => ({ label, address: normalizeSidoName(label) }),
);

export function isNationwideAddress(address: string | undefined): boolean {
  const name = normalizeSidoName(address);
  return name === '' || name === NATIONWIDE_REGION_HINT || getNationwideSidoList().includes(name);
}

const CITY_LABELS: Record<string, string> = { 서울특별시: '서울', 인천광역시: '인천' };

/** Searches by street answer with a bare house number, which names no town. */
const isNumber = (label: string) => /^\d+(-\d+)?$/.test(label);

/** What a chip shows of a region. */
export function getShortRegionLabel(entry: RecentRegionEntry | null): string {
  if (!entry) return '';
  const { label, address, regionMode } = buildRecentRegionEntry(entry);
  if (isNationwideRegionMode(regionMode)) return CITY_LABELS[label] ?? label;
  return extractDongLabel(address) || (isNumber(label) ? address : label);
}

/** The whole country, or a province of it. */
export function resolveNationwideSelection(sido?: string): RecentRegionEntry {
  const address = normalizeSidoName(sido) || NATIONWIDE_REGION_HINT;
  const coordinate = SIDO_CENTER_BY_NAME[address] ?? KOREA_MAP_CENTER;
  return { label: CITY_LABELS[address] ?? address, address, regionMode: REGION_MODE_NATIONWIDE, coordinate };
}

export function resolveTownSelection(town: Omit<Partial<RecentRegionEntry>, 'regionMode'>): RecentRegionEntry {
  const entry = buildRecentRegionEntry({ ...town, regionMode: REGION_MODE_TOWN });
  return { ...entry, label: getShortRegionLabel(entry) };
}

interface DrilledRegion {
  sido: string;
  sigungu?: string;
  emd?: string;
}

/** A region picked step by step: a town is browsed around, anything larger is browsed as a whole. */
export function buildNationwideDrillEntry({ sido, sigungu, emd }: DrilledRegion): RecentRegionEntry | null {
  const province = normalizeSidoName(sido);
  if (!province) return null;
  const whole = resolveNationwideSelection(province);
  if (!sigungu) return whole;
  // The province's centre is no place to browse a town from: its coordinate is looked up when it is applied.
  if (emd) return resolveTownSelection({ address: `${province} ${sigungu} ${emd}`, label: emd });
  return { ...whole, label: sigungu, address: `${province} ${sigungu}` };
}

export const MAX_RECENT_REGIONS = 5;

const storedRegions = savedRecord('rewardMarketRecentRegions', anything, null, {
  save: '[rewardMarketRegionSelect] pushRecentRegion error',
  load: '[rewardMarketRegionSelect] loadRecentRegions error',
});

/** Reads an entry in any shape that was ever stored; null when it names no place. */
function normalizeStoredRecentEntry(stored: unknown): RecentRegionEntry | null {
  const fields = isRow(stored) ? stored : { address: stored };
  const entry = buildRecentRegionEntry({
    label: readText(fields, 'label'),
    address: readText(fields, 'address'),
    coordinate: readCoordinate(fields.coordinate),
  });
  if (!entry.address) return null;
  const isNationwide = isRow(stored) ? isNationwideRegionMode(stored.regionMode) : isNationwideAddress(entry.address);
  return isNationwide ? resolveNationwideSelection(entry.address) : entry;
}

/** The newest first. */
export async function loadRecentRegions(): Promise<RecentRegionEntry[]> {
  const stored = await storedRegions.load();
  const entries = Array.isArray(stored) ? stored : readList(stored, 'recentRegions');
  return entries.flatMap((entry) => normalizeStoredRecentEntry(entry) ?? []).slice(0, MAX_RECENT_REGIONS);
}

export async function pushRecentRegion(chosen: RecentRegionEntry): Promise<void> {
  const entry = normalizeStoredRecentEntry(chosen);
  if (!entry) return;
  const others = (await loadRecentRegions()).filter(
    ({ label, address }) => label !== entry.label && address !== entry.address,
  );
  await storedRegions.save({ recentRegions: [entry, ...others].slice(0, MAX_RECENT_REGIONS) });
}

export const filterRecentRegions = (entries: RecentRegionEntry[], mode: RegionMode): RecentRegionEntry[] =>
  entries.filter(({ regionMode }) => isNationwideRegionMode(regionMode) === isNationwideRegionMode(mode));
