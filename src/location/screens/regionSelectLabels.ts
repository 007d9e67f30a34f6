import type { Coordinate, RegionMode } from '@/core/records/place';
import { uniqueBy } from '@/core/values/uniqueBy';
import { CURRENT_POSITION_LABEL, extractTownDisplayParts } from '../address';
import type { BrowsedRegion } from '../browsedRegion';
import { getSigunguListForSido } from '../koreaRegions';
import {
  filterRecentRegions,
  getShortRegionLabel,
  type RecentRegionEntry,
  resolveNationwideSelection,
  resolveTownSelection,
} from '../regionChoice';
import { isNationwideRegionMode, NATIONWIDE_REGION_HINT, REGION_MODE_TOWN } from '../regionMode';
import type { Drill } from './nationwideDrill';

/** Names a place on the map that has no address. */
export const CHOSEN_POINT_LABEL = '선택한 동네';

/** A town around a point. Without an address it only has a name to show, which must never be stored as one. */
export const townAround = (
  coordinate: Coordinate,
  address: string | null,
  standIn = CURRENT_POSITION_LABEL,
): RecentRegionEntry =>
  address
    ? resolveTownSelection({ address, coordinate })
    : { label: standIn, address: '', regionMode: REGION_MODE_TOWN, coordinate };

/** What a tab starts with: the region that the member browses, as far as it belongs there. */
export function firstSelection(tab: RegionMode, { area, town }: BrowsedRegion): RecentRegionEntry | null {
  if (isNationwideRegionMode(tab)) return resolveNationwideSelection(area ?? '');
  return area === null && town ? townAround(town.coordinate, town.address) : null;
}

/**
 * The town in a word, and what more is known of where it lies. A street address is headed by its street, and a place
 * larger than a town by its own name.
 */
export function describeTown(town: RecentRegionEntry | null): { name: string; lines: string[] } {
  const { dong, secondary, full } = extractTownDisplayParts(town?.address);
  const name = dong || full.slice(full.indexOf(secondary) + secondary.length).trim() || secondary;
  const lines = new Set([secondary, full || (town?.label ?? '')]);
  return { name, lines: [...lines].filter((line) => line && line !== name) };
}

/** The town where there is little room. A whole address would be cut before its last word, which says the most. */
export function townName(town: RecentRegionEntry | null): string {
  const label = getShortRegionLabel(town);
  return (label === town?.address && describeTown(town).name) || label;
}

const isWholeCountry = (region: RecentRegionEntry | null) => !region || region.address === NATIONWIDE_REGION_HINT;

export function describeRegion(region: RecentRegionEntry | null, { sido, sigungu }: Drill): [string, string] {
  if (!region || isWholeCountry(region)) return ['🌏 전국', '전국 이벤트 탐색'];
  const districts = sigungu ? 0 : getSigunguListForSido(sido).length;
  return [getShortRegionLabel(region), districts > 0 ? `${districts}개 시·군·구` : region.address];
}

export function confirmLabel(
  tab: RegionMode,
  selected: RecentRegionEntry | null,
  wanted: '이벤트' | '소식' | '주소',
): string {
  if (wanted === '주소') return selected ? '이 주소 선택' : '주소를 선택해 주세요';
  if (isNationwideRegionMode(tab)) {
    return `${isWholeCountry(selected) ? NATIONWIDE_REGION_HINT : getShortRegionLabel(selected)} ${wanted} 보기`;
  }
  return `${townName(selected) || '이 동네'} ${wanted} 보기`;
}

const SUGGESTED_TOWNS = ['상현동', '죽전동', '정자동', '서현동'];

interface QuickTown {
  name: string;
  /** Absent for a suggestion, whose place has yet to be looked up. */
  entry?: RecentRegionEntry;
  isSelected: boolean;
}

/** The towns that a member finds with one tap: where they have been, then some that others like. */
export function quickTowns(recent: RecentRegionEntry[], selected: RecentRegionEntry | null): QuickTown[] {
  const visited = filterRecentRegions(recent, REGION_MODE_TOWN).map((entry) => ({
    name: getShortRegionLabel(entry),
    entry,
    isSelected: selected?.address === entry.address,
  }));
  const suggested = SUGGESTED_TOWNS.map((name) => ({ name, isSelected: getShortRegionLabel(selected) === name }));
  return uniqueBy<QuickTown>([...visited, ...suggested], ({ name }) => name);
}
