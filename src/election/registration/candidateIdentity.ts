import { readText } from '@/core/values/read';
import { votersIn } from '@/event/candidates/raceLabels';
import type { RegistrationForm } from '@/eventForm/formFields';

import { parseKoreanAddressParts, type RegionName, regionIn, regionOfAddress } from '@/location/address';
import { districtsIn, splitConstituency } from '@/location/constituency';

/** What the first page asks of a candidate. */
export type ElectionCandidateData = {
  candidateName: string;
  /** Of the campaign's office. */
  candidateAddress: string;
  partyName: string;
  districtName: string;
  homepageUrl: string;
  officialYoutubeUrl: string;
  subYoutubeUrl: string;
};

/** The form alone says who the candidate is, under the names that it has for a shop. */
export const candidateOfForm = (form: RegistrationForm): ElectionCandidateData => ({
  candidateName: form.businessName.trim(),
  candidateAddress: form.adress.trim(),
  partyName: form.partyName.trim(),
  districtName: form.detailAdress.trim(),
  homepageUrl: form.homepageUrl.trim(),
  officialYoutubeUrl: form.youtubeUrl[0]?.trim() ?? '',
  subYoutubeUrl: form.youtubeUrl[1]?.trim() ?? '',
});

/** Whose district is a whole province. */
const GOVERNOR = /^\S+(도지사|특별시장|광역시장|자치시장)$/;

/** The district by its whole name: candidates write 성남, 성남시장 or 분당구 for where their office is. */
function wholeDistrict(written: string, candidateAddress: string): string {
  const words = written.replace(/(시)장$|(군)수$|(구)청장$/, '$1$2$3').split(' ');
  const last = words.at(-1);
  const office = parseKoreanAddressParts(candidateAddress).sigungu.split(' ');
  const place = office.findIndex((name) => name === last || name.replace(/[시군구]$/, '') === last);
  if (place < 0) return words.join(' ');
  return (words.length === 1 ? office.slice(0, place + 1) : [...words.slice(0, -1), office[place]]).join(' ');
}

/** Where the race is: in the district that the candidate names, or else where their office is. */
export function regionOfRace(written: string, candidateAddress: string): RegionName & { region: string } {
  const { place, constituency } = splitConstituency(written);
  const { region, ...names } = regionOfPlace(place, candidateAddress);
  return { ...names, region: [region, constituency].filter(Boolean).join(' ') };
}

function regionOfPlace(written: string, candidateAddress: string): RegionName & { region: string } {
  const office = regionIn(candidateAddress);
  if (!written) return { ...office, region: regionOfAddress(candidateAddress) };
  const districtName = GOVERNOR.test(written) ? written : wholeDistrict(written, candidateAddress);
  const named = regionIn(districtName);
  const isInOfficesCity = !named.sdName && districtsIn(named.sggName).includes(office.sggName);
  return {
    sdName: named.sdName || office.sdName,
    sggName: named.sggName || (named.sdName ? '' : districtName),
    region: GOVERNOR.test(districtName)
      ? named.sdName
      : [isInOfficesCity && office.sdName, districtName].filter(Boolean).join(' '),
  };
}

/** Who votes for the candidate. */
export function votersOf({ districtName, candidateAddress }: ElectionCandidateData): string {
  return votersIn(regionOfRace(districtName, candidateAddress).region);
}

const agree = (one: string, other: string) => !one || !other || one.replace(/\s/g, '') === other.replace(/\s/g, '');

/**
 * Whether a record speaks of this very candidate. Many people share a name: the party, the region and the race, where
 * the candidate has chosen one, must not say otherwise.
 */
export function isAboutCandidate(record: unknown, candidate: ElectionCandidateData, race: string): boolean {
  const its = (...names: string[]) => readText(record, ...names);
  const parties = [its('partyName'), its('party'), its('partyShortName')].filter(Boolean);
  const region = regionIn(its('region', 'regionName') || `${its('sdName')} ${its('sggName')}`);
  const own = regionOfRace(candidate.districtName, candidate.candidateAddress);
  return (
    candidate.candidateName !== '' &&
    agree(its('candidateName'), candidate.candidateName) &&
    (parties.length === 0 || parties.some((party) => agree(party, candidate.partyName))) &&
    agree(region.sdName, own.sdName) &&
    agree(region.sggName, own.sggName) &&
    agree(its('sgTypecode', 'sgTypeCode', 'electionTypeCode'), race)
  );
}
