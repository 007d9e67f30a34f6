import { firstPresent, normalizeText, numberOf, readRecord, readText } from '@/core/values/read';
import { parseKoreanAddressParts } from '@/location/address';
import { parseElectionMetaLoose } from './electionRow';

/** The election commission numbers the races. */
export const SG_TYPECODE_KR: Record<string, string> = {
  1: '대통령 후보',
  2: '국회의원 후보',
  3: '시·도지사 후보',
  4: '구·시·군의 장 후보',
  5: '시·도의회의원 후보',
  6: '구·시·군의회의원 후보',
  8: '광역의원 비례대표',
  9: '기초의원 비례대표',
  10: '교육감 후보',
  11: '교육의원 후보',
};

/** What a race is called, officially and in everyday speech, and its number. */
const ELECTION_CATEGORY_TO_SG: Record<string, string> = {
  '국회의원 후보': '2',
  '시·도지사 후보': '3',
  '시장 후보': '3',
  '구·시·군의 장 후보': '4',
  '구청장 후보': '4',
  '시·도의회의원 후보': '5',
  '시의원 후보': '5',
  '도의원 후보': '5',
  '구·시·군의회의원 후보': '6',
  '교육감 후보': '10',
  '교육의원 후보': '11',
};

/** By the exact name of a race; undefined for any other text. */
export const sgTypecodeFromElectionCategoryLabel = (label: string): string | undefined =>
  Object.hasOwn(ELECTION_CATEGORY_TO_SG, label.trim()) ? ELECTION_CATEGORY_TO_SG[label.trim()] : undefined;

/** Codes come as numbers, as text and with leading zeros. */
export const labelFromSgTypecode = (code: unknown): string => SG_TYPECODE_KR[Number(normalizeText(code))] ?? '';

/** The race of a promotion, by the commission's number as the row writes it. */
export function pickSgTypecodeRawFromMetaAndItem(row: unknown): unknown {
  const meta = parseElectionMetaLoose(row);
  return (
    firstPresent(meta, 'sgTypecode', 'electionTypeCode', 'SG_TYPE', 'sg_typecode', 'huboSgTypecode') ??
    firstPresent(readRecord(meta, 'hubo'), 'sgTypecode') ??
    firstPresent(row, 'sgTypecode', 'sg_typecode', 'electionTypeCode')
  );
}

export const getElectionRowSgTypecode = (row: unknown): number | null =>
  numberOf(pickSgTypecodeRawFromMetaAndItem(row));

/** The office that the head of a province or a metropolitan city stands for; empty in any other race. */
export function resolveMetroGovernorDistrictLabel(row: unknown): string {
  const meta = parseElectionMetaLoose(row);
  const either = (name: string) => readText(meta, name) || readText(row, name);
  if (getElectionRowSgTypecode(row) !== 3) return '';
  const office = either('electionType').replace(/\s*후보$/, '');
  const named = [either('sggName'), office].find((text) => /(도지사|특별시장|광역시장|자치시장)$/.test(text));
  if (named) return named;
  const { sido } = parseKoreanAddressParts(either('sdName'));
  return sido && `${sido}${sido.endsWith('도') ? '지사' : '장'}`;
}

/** Of a race that nobody has named. */
const NO_RACE = '기타 후보';

export function resolveElectionTypeLabel(row: unknown): string {
  const meta = parseElectionMetaLoose(row);
  const category = readText(meta, 'electionCategory', 'election_category') || readText(row, 'electionCategory');
  return (
    (sgTypecodeFromElectionCategoryLabel(category) && category) ||
    labelFromSgTypecode(pickSgTypecodeRawFromMetaAndItem(row)) ||
    readText(meta, 'electionTypeLabel', 'election_type_label') ||
    readText(row, 'electionTypeLabel') ||
    NO_RACE
  );
}

export function resolveRegionLabelText(row: unknown): string {
  const meta = parseElectionMetaLoose(row);
  const province = readText(row, 'sdName') || readText(meta, 'sdName', 'sd_name');
  const district = readText(row, 'sggName') || readText(meta, 'sggName', 'sgg_name');
  return (
    readText(row, 'regionLabel') ||
    readText(meta, 'regionLabel') ||
    [province, district].filter(Boolean).join(' ') ||
    readText(row, 'region') ||
    readText(meta, 'region') ||
    '전국'
  );
}

/** On the ballot; empty where it isn't told. */
export const candidateNumberOf = (row: unknown): string =>
  readText(row, 'candidateNumber', 'candidateNum', 'number') ||
  readText(parseElectionMetaLoose(row), 'number', 'candidateNumber', 'giho');

export function formatCandidateNumberLabel(row: unknown): string {
  const number = candidateNumberOf(row);
  return number && `기호 ${number}번`;
}

/** "국회의원 후보 · 부산광역시 해운대구 · 기호 2번" */
export const buildElectionCardSubtitle = (row: unknown): string =>
  [resolveElectionTypeLabel(row), resolveRegionLabelText(row), formatCandidateNumberLabel(row)]
    // Voters know no such race.
    .filter((label) => label && label !== NO_RACE)
    .join(' · ');

/** Whom a promotion speaks to. */
export const votersIn = (region: string): string => region && `${region} 유권자`;
