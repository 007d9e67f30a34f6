import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { readList } from '@/core/values/read';
import { ensureBenefitFive, readForm, writeForm } from '@/registration/form/formFields';
import { readEventAddParams } from '@/registration/funnel/routeParams';
import { contextOfForm, pledgeLine } from '../copy/aiContext';
import { isOwnText, writePledge } from '../copy/ownTexts';
import { renewTitle, sloganInTitle } from '../copy/titleSlogan';
import { renewIntroduction } from '../profile/introduction';
import { curateProfileFromNecMeta } from '../profile/officialProfile';
import { candidateOfForm, regionOfRace, votersOf } from '../registration/candidateIdentity';
import {
  electionMetaOf,
  forgetWrittenProfile,
  isAboutCandidateNow,
  readElectionBundle,
} from '../registration/electionBundle';
import { ownPromoTexts } from '../strategy/promoCopies';
import { followOffice } from '../targeting/zeroTouch';
import { takePartyLogo } from './candidateForm';

interface Subject {
  candidateName: string;
  partyName: string;
  region: string;
  voters: string;
}

const NOBODY: Subject = { candidateName: '', partyName: '', region: '', voters: '' };

/** Of whom the promotion speaks. What the app wrote of them is brought along when they change. */
export const electionSubjectState = atom<Subject>({ key: 'electionSubjectState', lasts: 'member', default: NOBODY });

function subjectOfForm(): Subject {
  const candidate = candidateOfForm(readForm());
  const { candidateName, partyName, districtName, candidateAddress } = candidate;
  const { region } = regionOfRace(districtName, candidateAddress);
  return { candidateName, partyName, region, voters: votersOf(candidate) };
}

/** A meeting begins with the candidate's own data, until they say who holds it, what it is called and for whom it is. */
function followInFields(former: Subject, now: Subject): void {
  const { title, name, host, organizer, target } = readForm();
  const follow = (text: string, field: keyof Subject) => (!text.trim() || text === former[field] ? now[field] : text);
  writeForm({
    title: follow(title, 'candidateName'),
    name: follow(name, 'candidateName'),
    host: follow(host, 'partyName'),
    organizer: follow(organizer, 'partyName'),
    target: follow(target, 'voters'),
  });
}

/** A promotion may have begun with the official pledges of somebody else. */
function dropForeignPledges(): void {
  const official = readElectionBundle()?.official;
  if (!official || isAboutCandidateNow(official)) return;
  const foreign = readList(official, 'pledges').map(pledgeLine);
  const { benefit, copywrite } = readForm();
  writeForm({
    benefit: ensureBenefitFive(benefit.filter((line) => !foreign.includes(line))),
    ...(foreign.includes(copywrite) && { copywrite: '' }),
  });
}

/** Texts name a region by its city alone, too. */
const cityOf = ({ region }: Subject) => region.split(' ').at(-1) ?? '';

function followInTexts(former: Subject, now: Subject): void {
  const gone = [
    former.partyName !== now.partyName && former.partyName,
    former.region !== now.region && cityOf(former),
  ].filter(Boolean) as string[];
  const isOutdated = (text: string) =>
    former.candidateName !== now.candidateName || gone.some((name) => text.includes(name));
  const params = readEventAddParams();
  const { title, introduce, originPrice } = readForm();
  if (sloganInTitle() && isOutdated(title)) renewTitle(params);
  if (isOwnText('pledge', originPrice) && isOutdated(originPrice)) {
    writePledge(ownPromoTexts(contextOfForm(params)).practical, { isStandIn: true });
  }
  if (isOwnText('introduce', introduce) && isOutdated(introduce)) {
    renewIntroduction(curateProfileFromNecMeta(electionMetaOf(readElectionBundle())).intro);
  }
}

/** Whatever the app has written or chosen for the candidate stays true when they change who they are, or where. */
export function followCandidate(): void {
  const former = readAtom(electionSubjectState);
  const now = subjectOfForm();
  if (JSON.stringify(former) === JSON.stringify(now)) return;
  writeAtom(electionSubjectState, now);
  followInFields(former, now);
  takePartyLogo(now.partyName);
  if (!former.candidateName) return;
  forgetWrittenProfile();
  if (former.candidateName !== now.candidateName) dropForeignPledges();
  followInTexts(former, now);
  if (former.region !== now.region) followOffice();
}
