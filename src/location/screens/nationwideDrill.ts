/*
 * Turns the country's divisions into grids of pressable steps, from province to district to town.
 * A `Drill` says where the member stands; `drillGrids` lists what can be pressed there, and
 * `drillBack` gives the single step up. Nothing is stored: each step carries its selection and the
 * next `Drill`, so the caller applies both and asks again.
 */
import {
  ADMIN_DISTRICT_CUSTOM_EMD,
  ADMIN_DISTRICT_WHOLE_SGG,
  getEmdOptionsForSigungu,
  getNationwideSidoList,
  getSidoShortLabel,
  getSigunguListForSido,
} from '../koreaRegions';
import {
  buildNationwideDrillEntry,
  NATIONWIDE_POPULAR_PICKS,
  type RecentRegionEntry,
  resolveNationwideSelection,
} from '../regionChoice';
import { NATIONWIDE_REGION_HINT } from '../regionMode';

/** How far the member has gone into the country: not at all, into a province, or into a district of it. */
export interface Drill {
  sido?: string;
  /**
   * Counts only together with `sido`; without that, the member is taken to be at the top.
   */
  sigungu?: string;
}

/** A press selects a region and shows what lies inside it. */
export interface DrillStep {
  label: string;
  selects: RecentRegionEntry | null;
  opens: Drill;
}

interface DrillGrid {
  title: string;
  steps: DrillStep[];
}

/**
 * Selects the whole country and returns to the top, whatever the label: the first grid shows it
 * under the country's name, the way back under a province's.
 */
const wholeCountry = (label: string): DrillStep => ({ label, selects: resolveNationwideSelection(), opens: {} });

const intoProvince = (sido: string): DrillStep => ({
  label: getSidoShortLabel(sido),
  selects: resolveNationwideSelection(sido),
  opens: { sido },
});

function townSteps(sido: string, sigungu: string): DrillStep[] {
  const options = getEmdOptionsForSigungu(sido, sigungu).filter(({ value }) => value !== ADMIN_DISTRICT_CUSTOM_EMD);
  return options.map(({ name, value }) => {
    // The whole-district option has no town to pass on, so `emd` stays undefined: in 강남구 it
    // selects '서울특별시 강남구', while 역삼1동 selects '서울특별시 강남구 역삼1동'. Both open the district they are
    // in, so the same grid stays on show.
    const isWhole = value === ADMIN_DISTRICT_WHOLE_SGG;
    return {
      label: isWhole ? '전체' : name,
      selects: buildNationwideDrillEntry({ sido, sigungu, emd: isWhole ? undefined : value }),
      opens: { sido, sigungu },
    };
  });
}

export function drillGrids({ sido, sigungu }: Drill): DrillGrid[] {
  if (!sido) {
    const picks = NATIONWIDE_POPULAR_PICKS.map(({ address }) => intoProvince(address));
    return [
      { title: '🔥 인기 지역', steps: [wholeCountry(NATIONWIDE_REGION_HINT), ...picks] },
      { title: '전체 시·도', steps: getNationwideSidoList().map(intoProvince) },
    ];
  }
  if (sigungu) return [{ title: `${sigungu} 동·읍·면 선택`, steps: townSteps(sido, sigungu) }];
  const districts = getSigunguListForSido(sido).map((name) => ({
    label: name,
    selects: buildNationwideDrillEntry({ sido, sigungu: name }),
    opens: { sido, sigungu: name },
  }));
  return [{ title: `${getSidoShortLabel(sido)} 시·군·구 선택`, steps: districts }];
}

/** The way up, labelled with where the member is; null at the top. */
export function drillBack({ sido, sigungu }: Drill): DrillStep | null {
  if (!sido) return null;
  const province = getSidoShortLabel(sido);
  // From 강남구 the step reads '서울 · 강남구' but selects and opens all of Seoul, as the label is
  // replaced after the spread. From Seoul itself it reads '서울' and selects the country.
  return sigungu ? { ...intoProvince(sido), label: `${province} · ${sigungu}` } : wholeCountry(province);
}
