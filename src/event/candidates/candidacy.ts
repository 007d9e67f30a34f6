import { withoutBlanks } from '@/core/text/letters';
import { numberOf, readText } from '@/core/values/read';
import { ELECTION_NAME, isElectionOver, NEC_REGISTRATION_SG_ID } from './electionCalendar';
import {
  getElectionCanonicalCandidateName,
  getElectionCanonicalPartyName,
  isNecApiAutoElectionInventoryRow,
  parseElectionMetaLoose,
} from './electionRow';
import { getElectionRowSgTypecode, labelFromSgTypecode } from './raceLabels';

/** Whose words voters read: the election commission's, the candidate's, or the app's that the candidate has agreed to. */
export type Author = 'commission' | 'candidate' | 'draft';

interface CandidateTexts {
  title: string;
  pledge: string;
  introduce: string;
  profile: string;
}

/** Who stands for what, as voters compare it. What isn't known is empty. */
export interface Candidacy {
  name: string;
  party: string;
  /** "구·시·군의 장 후보" */
  office: string;
  district: string;
  /** "2026년 6월 3일 지방선거 · 선거 종료" */
  election: string;
  /** Whether all of it comes from the election commission. */
  isOfficial: boolean;
  authors: Record<keyof CandidateTexts, Author>;
}

/** A president and the national assembly have elections of their own. */
const isLocal = (race: number | null) => race !== null && race > 2 && labelFromSgTypecode(race) !== '';

/** An election by the commission's numbers, as voters read it; empty for any but the one that the app accompanies. */
export function electionNamed(sgId: string, race: number | null, now = Date.now()): string {
  if (numberOf(sgId) !== Number(NEC_REGISTRATION_SG_ID) || !isLocal(race)) return '';
  return isElectionOver(now) ? `${ELECTION_NAME} · 선거 종료` : ELECTION_NAME;
}

/** Empty where nobody has said in which election the candidate stands, too. */
export function electionOf(row: unknown, now = Date.now()): string {
  const meta = parseElectionMetaLoose(row);
  const number = readText(meta, 'sgId', 'electionId') || readText(row, 'sgId', 'electionId');
  return number === readText(meta, 'assumedSgId') ? '' : electionNamed(number, getElectionRowSgTypecode(row), now);
}

function districtOf(row: unknown): string {
  const meta = parseElectionMetaLoose(row);
  const names = [readText(meta, 'sdName'), readText(meta, 'sggName')].filter(Boolean).join(' ');
  const region = readText(meta, 'region', 'regionName') || names || readText(row, 'region');
  // So registrations say that nobody has named a place.
  return region === '지역미입력' ? '' : region;
}

export function readCandidacy(row: unknown, texts: CandidateTexts, now = Date.now()): Candidacy {
  const meta = parseElectionMetaLoose(row);
  const isOfficial = isNecApiAutoElectionInventoryRow(row);
  const authorOf = (text: string, written: string): Author =>
    isOfficial ? 'commission' : text !== '' && text === written ? 'draft' : 'candidate';
  // Only the server can tell that a candidate has left the commission's own words as they are.
  const isRepeated = readText(meta, 'pledgeSource') === 'NEC_API';
  return {
    name:
      getElectionCanonicalCandidateName(row) || readText(row, 'businessName', 'ad_business_name', 'rm_title', 'title'),
    party: readText(meta, 'partyName', 'party') || getElectionCanonicalPartyName(row),
    office: labelFromSgTypecode(getElectionRowSgTypecode(row)),
    district: districtOf(row),
    election: electionOf(row, now),
    isOfficial,
    authors: {
      title: authorOf(texts.title, readText(meta, 'writtenTitle')),
      pledge: isRepeated ? 'commission' : authorOf(texts.pledge, readText(meta, 'writtenPledge')),
      introduce: authorOf(texts.introduce, readText(meta, 'writtenIntroduction')),
      profile: authorOf(texts.profile, readText(meta, 'writtenProfile')),
    },
  };
}

/** What a promotion's title says beside the candidate's name; empty where that is all. */
export const sloganIn = (title: string, name: string): string =>
  withoutBlanks(title).replace(/^\[선거홍보\]|후보$/g, '') === withoutBlanks(name) ? '' : title;
