import { KOREA_SIDO_SIGUNGU_TREE, type Province } from '@/core/regions/districts';

const names = (text: string) => text.split(' ');

/** Names repeat across provinces (중구, 고성군), so a district is known by both. */
export const buildSigunguKey = (sido: string | undefined, sigungu: string | undefined): string =>
  `${sido?.trim() ?? ''}|${sigungu?.trim() ?? ''}`;

/** The towns of the districts where most members live; elsewhere a member names the town. */
export const SIGUNGU_EMD_NAMES: Record<string, string[]> = {
  '강원특별자치도|춘천시': names(
    '효자1동 효자2동 효자3동 석사동 후평1동 후평2동 후평3동 퇴계동 신북읍 동면 동산면 신동면 남면 서면 북산면 사북면',
  ),
  '서울특별시|강남구': names('역삼1동 역삼2동 삼성1동 삼성2동 대치1동 대치2동 대치4동 청담동 논현1동 논현2동'),
  '경기도|수원시': names('영통동 매탄동 광교동 장안구 팔달구 영통구'),
  '경기도|성남시': names('분당동 정자동 서현동 수내동 야탑동 판교동'),
  '경기도|용인시': names('상현동 죽전동 동천동 풍덕천동 기흥동 보정동 신갈동'),
  '경기도|고양시': names('일산동 주엽동 화정동 행신동 대화동'),
  '경기도|화성시': names('동탄동 병점동 봉담읍 향남읍'),
};

const provinceOf = (name: string) => KOREA_SIDO_SIGUNGU_TREE.find(({ sido, short }) => name === sido || name === short);

export const fromProvinces = <T>(entry: (province: Province) => [string, T]): Record<string, T> =>
  Object.fromEntries(KOREA_SIDO_SIGUNGU_TREE.map(entry));
export const SIDO_CENTER_BY_NAME = fromProvinces(({ sido, centre }) => [sido, centre]);

/** Stands for a town when the whole district is meant. */
export const ADMIN_DISTRICT_WHOLE_SGG = '__whole_sigungu__';
/** Stands for a town that the member types. */
export const ADMIN_DISTRICT_CUSTOM_EMD = '__custom_emd__';

export const getNationwideSidoList = (): string[] => KOREA_SIDO_SIGUNGU_TREE.map(({ sido }) => sido);

/** 서울 becomes 서울특별시; what is no province stays as it is. */
export function normalizeSidoName(name: string | undefined): string {
  const given = name?.trim() ?? '';
  return provinceOf(given)?.sido ?? given;
}

export function getSidoShortLabel(name: string | undefined): string {
  const given = name?.trim() ?? '';
  // Provinces that were renamed live on in older addresses.
  const shortened = given.replace(/특별자치시|특별자치도|특별시|광역시/g, '').replace(/도$/, '');
  return provinceOf(given)?.short ?? (shortened.trim() || given);
}

export const getSigunguListForSido = (sido: string | undefined): string[] => [
  ...(provinceOf(sido?.trim() ?? '')?.sigungu ?? []),
];

export interface SigunguSection {
  title: string;
  data: { sido: string; sigungu: string; key: string; label: string }[];
}

export const getSigunguSections = (): SigunguSection[] =>
  KOREA_SIDO_SIGUNGU_TREE.map(({ sido, sigungu: districts }) => ({
    title: sido,
    data: districts.map((sigungu) => ({
      sido,
      sigungu,
      key: buildSigunguKey(sido, sigungu),
      label: `${sido} ${sigungu}`,
    })),
  }));

export interface EmdOption {
  name: string;
  value: string;
}

export const getEmdOptionsForSigungu = (sido: string, sigungu: string): EmdOption[] => [
  ...(SIGUNGU_EMD_NAMES[buildSigunguKey(sido, sigungu)] ?? []).map((name) => ({ name, value: name })),
  { name: '시·군·구 전체', value: ADMIN_DISTRICT_WHOLE_SGG },
  { name: '읍·면·동 직접 입력', value: ADMIN_DISTRICT_CUSTOM_EMD },
];

interface ChosenTown {
  sdName?: string;
  sggName?: string;
  emdName?: string;
  /** The value of the chosen option. */
  emdMode?: string;
}

export function formatMyTownLabel({ sdName, sggName, emdName, emdMode }: ChosenTown): string {
  const district = [sdName, sggName].map((name) => name?.trim()).filter(Boolean);
  if (district.length === 0) return '';
  const town = emdMode === ADMIN_DISTRICT_WHOLE_SGG ? '' : emdName?.trim();
  return [...district, town].filter(Boolean).join(' ');
}
