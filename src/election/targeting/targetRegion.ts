import { readText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { type AddressParts, parseKoreanAddressParts, parseSdSggEmdFromKoreanAddress } from '@/location/address';
import { formatMyTownLabel } from '@/location/koreaRegions';
import type { ElectionCandidateData } from '../identity/candidateIdentity';
import type { ElectionMeta } from '../identity/electionBundle';

/** The region whose voters see a promotion first. */
export interface ElectionTargetRegion {
  sdName: string;
  sggName: string;
  /** Empty where the whole district is meant. */
  emdName: string;
  displayLabel: string;
  /** Who found it: "user_picker" for the candidate; empty while there is none. */
  source: string;
}

export function targetRegionOf({ sdName, sggName, emdName }: AddressParts, source: string): ElectionTargetRegion {
  const names = { sdName, sggName, emdName: emdName.trim() };
  return { ...names, source, displayLabel: formatMyTownLabel(names) };
}

/** The region as the registration holds it, and sends it. */
export const targetRegionIn = (meta: ElectionMeta): ElectionTargetRegion => ({
  sdName: readText(meta, 'targetSdName'),
  sggName: readText(meta, 'targetSggName'),
  emdName: readText(meta, 'targetEmdName'),
  displayLabel: readText(meta, 'targetRegionLabel'),
  source: readText(meta, 'zeroTouchSource'),
});

const GOVERNOR = /^(.+?(?:도|특별시|광역시|특별자치시|특별자치도))지사/;

/** People write 서울 where a map says 서울특별시. */
function withFullProvince(address: string): string {
  const { sido } = parseKoreanAddressParts(address);
  return !sido || address.startsWith(sido) ? address : address.replace(/^\S+/, sido);
}

/** The region that the candidate's office and district speak of; null where they name none. */
export function resolveElectionTargetingFromCandidate({
  candidateAddress,
  districtName: district,
}: Pick<ElectionCandidateData, 'candidateAddress' | 'districtName'>): ElectionTargetRegion | null {
  const office = parseSdSggEmdFromKoreanAddress(withFullProvince(candidateAddress));
  if (office.sdName) return targetRegionOf(office, 'candidate_address');

  const province = GOVERNOR.exec(district)?.[1];
  if (province) return targetRegionOf({ sdName: province, sggName: '', emdName: '' }, 'candidate_district_governor');
  if (!district) return null;

  const parts = parseSdSggEmdFromKoreanAddress(district.replace(/\(.*\)/, ''));
  if (parts.sdName) return targetRegionOf(parts, 'candidate_district');
  return { ...targetRegionOf(parts, 'candidate_district_label'), displayLabel: district };
}

/** 강남구 and 강남 are one district. */
const bareDistrict = ({ sggName }: ElectionTargetRegion): string =>
  sggName.replace(/\s+/g, '').replace(/[시군구]$/, '');

/** The phone's position only finds the town within the candidate's district: it never moves a promotion to another. */
export function mergeCandidateAndLbsElectionRegions(
  candidate: ElectionTargetRegion | null,
  position: ElectionTargetRegion | null,
): ElectionTargetRegion | null {
  if (!candidate || !position) return candidate ?? position;
  const isSameDistrict =
    candidate.sdName === position.sdName &&
    candidate.sggName !== '' &&
    bareDistrict(candidate) === bareDistrict(position);
  if (isSameDistrict && position.emdName) {
    return targetRegionOf({ ...candidate, emdName: position.emdName }, 'ai_lbs_candidate_merge');
  }
  return candidate.sdName ? candidate : position;
}

export const isSameRegion = (one: ElectionTargetRegion, other: ElectionTargetRegion): boolean =>
  (['displayLabel', 'sdName', 'sggName', 'emdName'] as const).every((name) => one[name] === other[name]);

/** The town where there is one, as the candidate is told of it. */
export const formatZeroTouchEmdLabel = ({ emdName, displayLabel }: ElectionTargetRegion): string =>
  emdName || displayLabel;

/** The district without its town, for a headline. */
export const formatZeroTouchPromoRegionLabel = ({ displayLabel }: ElectionTargetRegion): string =>
  displayLabel.replace(/\s+[\d가-힣]+[읍면동]$/, '');

export const buildZeroTouchTrustMessage = (region: ElectionTargetRegion): string =>
  `후보님, 입력하신 주소를 기준으로 홍보 범위를 ${withParticle(formatZeroTouchEmdLabel(region), '으로/로')} 최적 설정했습니다. 믿고 맡겨주십시오!`;
