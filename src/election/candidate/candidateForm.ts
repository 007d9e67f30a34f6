import { faultOfText } from '@/advertiser/shopRules';
import { PARTY_LOGO_BASE_URL } from '@/core/config/services';
import type { Row } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { getPartyThumbnail } from '@/event/candidates/partyBrand';
import { type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { getElectionCandidateRequiredMissingField } from '../identity/candidateData';
import { candidateOfForm, formOfCandidate, isRegionUnclear } from '../identity/candidateIdentity';
import { beginWithKnown } from '../identity/electionBundle';
import { extractNecFormFieldsFromRow, type NecFormFields } from './candidateRow';
import type { FoundCandidate } from './candidateSearch';

const MISSING = {
  candidateName: '후보자 이름을 입력해 주세요.',
  candidateAddress: '선거사무소 주소를 입력해 주세요.',
  partyName: '소속 정당을 입력해 주세요.',
};

/** Beside a place of which there are two, such as 고성군. */
const UNCLEAR_REGION = '선거구를 지역 이름으로 적어 주세요. 예: 경기도 성남시';

const UNKNOWN_PARTY = getPartyThumbnail('', { partyCode: 'DEFAULT' });

/** The party's logo stands for a candidate who has no symbol of their own. A party that isn't known here has none. */
export function takePartyLogo(partyName: string, overrides?: unknown): void {
  const { logo } = readForm();
  if (!partyName || (logo && !logo.startsWith(PARTY_LOGO_BASE_URL))) return;
  const own = getPartyThumbnail(partyName, overrides);
  writeForm({ logo: own !== UNKNOWN_PARTY && /^https?:\/\//i.test(own) ? own : '' });
}

/** Fills the form from a listed promotion; null when it names nobody. */
export function applyNecRowToCandidateUpdate1Form(row: Row): NecFormFields | null {
  const fields = extractNecFormFieldsFromRow(row);
  const { candidateName, partyName, coordinate, homepageUrl, electionMeta } = fields;
  if (!candidateName) return null;
  writeForm({
    ...formOfCandidate({
      ...{ candidateName, partyName, candidateAddress: fields.mainAddress, districtName: fields.districtName },
      ...(homepageUrl && { homepageUrl }),
    }),
    coordinate: coordinate ?? '',
  });
  beginWithKnown(electionMeta);
  takePartyLogo(partyName, electionMeta);
  return fields;
}

/** What the search finds, and how the form asks for it. */
const SEARCHED = {
  candidateName: '이름',
  address: '선거사무소 주소',
  partyName: '정당',
  districtName: '선거구',
  homepage: '홈페이지',
  youtube: '유튜브 채널',
} as const;

type Searched = keyof typeof SEARCHED;

const searchedOf = ({ businessName, adress, partyName, detailAdress, homepageUrl, youtubeUrl }: RegistrationForm) => ({
  ...{ candidateName: businessName, address: adress, partyName, districtName: detailAdress },
  ...{ homepage: homepageUrl, youtube: youtubeUrl[0] ?? '' },
});

/** What the candidate has written themselves, and the search says otherwise: by the names of the fields. */
export function findContradicted(found: FoundCandidate, former: FoundCandidate | null): string[] {
  const written = searchedOf(readForm());
  const isContradicted = (name: Searched) =>
    written[name].trim() !== '' &&
    written[name] !== former?.[name] &&
    found[name] !== '' &&
    written[name].trim() !== found[name];
  return (Object.keys(SEARCHED) as Searched[]).filter(isContradicted).map((name) => SEARCHED[name]);
}

/**
 * Fills the form with what the search found, and answers which candidate stands there then. What the search doesn't
 * know stays, unless it belongs to another candidate: the form never mixes two.
 */
export function applyCandidateSearchToForm(
  found: FoundCandidate,
  former: FoundCandidate | null,
  { keepsOwn = false } = {},
): FoundCandidate | null {
  const form = readForm();
  const written = searchedOf(form);
  const ownOf = (name: Searched) => (written[name] === former?.[name] ? '' : written[name]);
  const ownName = ownOf('candidateName').trim();
  const isOther = ownName !== '' && ownName !== found.candidateName;
  if (isOther && keepsOwn) return former;
  const either = (name: Searched) => {
    const own = isOther ? '' : ownOf(name);
    return keepsOwn ? own || found[name] : found[name] || own;
  };
  const address = either('address');
  // An address and its point belong together.
  const coordinate = address && (address === found.address ? found.coordinate : form.coordinate);
  writeForm({
    ...formOfCandidate({
      candidateName: either('candidateName'),
      candidateAddress: address,
      partyName: either('partyName'),
      districtName: either('districtName'),
      homepageUrl: either('homepage'),
    }),
    coordinate: coordinate || '',
    youtubeUrl: [either('youtube'), ...form.youtubeUrl.slice(1)],
  });
  return found;
}

/** What is still missing of the candidate, as a sentence to them. */
export function candidateRefusal(form: RegistrationForm): string {
  const candidate = candidateOfForm(form);
  const missing = getElectionCandidateRequiredMissingField(candidate);
  if (missing) return MISSING[missing];
  return isRegionUnclear(candidate.districtName, candidate.candidateAddress) ? UNCLEAR_REGION : '';
}

/** How voters will read the `region` of the race, where that isn't what the candidate has written; empty where it is. */
export function tellRegion(form: RegistrationForm, region: string): string {
  const { districtName, candidateAddress } = candidateOfForm(form);
  if (isRegionUnclear(districtName, candidateAddress)) return UNCLEAR_REGION;
  if (!districtName || !region || districtName === region) return '';
  return `유권자에게는 ${withParticle(`‘${region}’`, '으로/로')} 보여요. 다르면 지역 이름으로 적어 주세요.`;
}

/** Why voters would be led nowhere by what the candidate gives as their page or their channel. */
export const pagesRefusal = ({ homepageUrl, youtubeUrl }: RegistrationForm): string =>
  faultOfText('homepage', homepageUrl) || faultOfText('channel', youtubeUrl[0] ?? '');
