import { PARTY_LOGO_BASE_URL } from '@/core/config/services';
import type { Row } from '@/core/values/read';
import { getPartyThumbnail } from '@/event/candidates/partyBrand';
import { type RegistrationForm, readForm, writeForm } from '@/eventForm/formFields';
import { getElectionCandidateRequiredMissingField } from '../registration/candidateData';
import { candidateOfForm } from '../registration/candidateIdentity';
import { beginWithKnown } from '../registration/electionBundle';
import { extractNecFormFieldsFromRow, type NecFormFields } from './candidateRow';
import type { FoundCandidate } from './candidateSearch';

const MISSING = {
  candidateName: '후보자 이름을 입력해 주세요.',
  candidateAddress: '선거사무소 주소를 입력해 주세요.',
  partyName: '소속 정당을 입력해 주세요.',
};

const UNKNOWN_PARTY = getPartyThumbnail('', { partyCode: 'DEFAULT' });

/** The party's logo stands for a candidate who has no symbol of their own. One that isn't known here has none. */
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
    businessName: candidateName,
    partyName,
    adress: fields.mainAddress,
    detailAdress: fields.districtName,
    coordinate: coordinate ?? '',
    ...(homepageUrl && { homepageUrl }),
  });
  beginWithKnown(electionMeta);
  takePartyLogo(partyName, electionMeta);
  return fields;
}

/** Fills the form with what the search found. What it doesn't know stays, unless it was found of somebody else. */
export function applyCandidateSearchToForm(found: FoundCandidate, former: FoundCandidate | null): void {
  const { adress, coordinate, partyName, detailAdress, homepageUrl, youtubeUrl } = readForm();
  const [link = '', ...links] = youtubeUrl;
  const either = (name: 'address' | 'partyName' | 'districtName' | 'homepage' | 'youtube', written: string) =>
    found[name] || (written === former?.[name] ? '' : written);
  const address = either('address', adress);
  writeForm({
    businessName: found.candidateName,
    adress: address,
    // An address and its point belong together.
    coordinate: (found.address ? found.coordinate : address && coordinate) || '',
    partyName: either('partyName', partyName),
    detailAdress: either('districtName', detailAdress),
    homepageUrl: either('homepage', homepageUrl),
    youtubeUrl: [either('youtube', link), ...links],
  });
}

/** What is still missing of the candidate, as a sentence to them. */
export function candidateRefusal(form: RegistrationForm): string {
  const missing = getElectionCandidateRequiredMissingField(candidateOfForm(form));
  return missing ? MISSING[missing] : '';
}
