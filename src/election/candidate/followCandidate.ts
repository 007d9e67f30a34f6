import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { followInFields } from '@/event/candidates/candidateFields';
import { inSlogans, type NamedCandidate, renameCandidateIn } from '@/event/candidates/namesInTexts';
import { readForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { changeWrittenPledge, forgetPledge, isPledgeOfApp, isPledgeOfRecord } from '../copy/ownPledge';
import { isOwnText, isUnread, noteOwnText, noteRead } from '../copy/ownTexts';
import { pledgeIn } from '../copy/pledgeInForm';
import { changeSlogans, renewTitle } from '../copy/titleSlogan';
import { withoutPledges } from '../copy/withoutPledges';
import {
  buildElectionCandidatePage1CandidateData,
  getElectionCandidateRequiredMissingField,
} from '../identity/candidateData';
import { candidateOfForm, type ElectionCandidateData, regionOfRace } from '../identity/candidateIdentity';
import {
  changeElectionMeta,
  chosenRace,
  type ElectionMeta,
  electionMetaOf,
  forgetWrittenProfile,
  isRecordOf,
  metaOfRace,
  raceOf,
  readElectionBundle,
} from '../identity/electionBundle';
import { followPledges } from '../profile/followPledges';
import { resolveElectionInitialImages } from '../profile/initialImages';
import { promisedNow, renewIntroduction } from '../profile/introduction';
import { curateProfileFromNecMeta } from '../profile/officialProfile';
import { profileText, renewProfile } from '../profile/profileText';
import { writeCandidateIntroduction } from '../profile/writeCandidateIntroduction';
import { followOffice } from '../targeting/zeroTouch';
import { takePartyLogo } from './candidateForm';

/** The candidate as the app's texts name them now: what differs in the form has to be brought into the texts. */
export const electionSubjectState = atom<ElectionCandidateData & { race?: string }>({
  key: 'electionSubjectState',
  lasts: 'member',
  default: buildElectionCandidatePage1CandidateData(null),
});

/** What texts say of a candidate. */
function subjectOf(candidate: ElectionCandidateData & { race?: string }): NamedCandidate {
  const { candidateName, partyName, districtName, candidateAddress, race } = candidate;
  return { candidateName, partyName, region: regionOfRace(districtName, candidateAddress, race).region };
}

/** The texts stay as they were chosen, with the right names in them. */
function renameInTexts(former: NamedCandidate, now: NamedCandidate): void {
  const rename = (text: string) => renameCandidateIn(text, former, now);
  const { title, introduce } = readForm();
  const wasTitleRead = !isUnread('title', title);
  changeSlogans((text) => renameCandidateIn(text, inSlogans(former), inSlogans(now)));
  changeWrittenPledge(rename);
  // It is still the same pledge.
  noteOwnText('followedPledges', promisedNow());
  const profile = profileText();
  const wereRead = [!isUnread('introduce', introduce), !isUnread('profile', profile)];
  if (isOwnText('introduce', introduce)) renewIntroduction(rename(introduce));
  if (isOwnText('profile', profile)) renewProfile(rename(profile));
  // Whoever has corrected a name needn't read the rest again.
  if (wasTitleRead) noteRead('title', readForm().title);
  if (wereRead[0]) noteRead('introduce', readForm().introduce);
  if (wereRead[1]) noteRead('profile', profileText());
}

/** Writes texts anew that tell a former candidate's official pledges or career: a new name wouldn't make them true. */
function replaceTexts(official: ElectionMeta): void {
  const params = readEventAddParams();
  writeForm(withoutPledges(readForm(), official));
  changeWrittenPledge(() => '');
  const form = readForm();
  renewTitle(params);
  // Whoever takes out the official pledges does so for themselves: the next candidate's hold.
  if (!pledgeIn(form) || isPledgeOfApp() || isPledgeOfRecord()) forgetPledge();
  const { intro } = curateProfileFromNecMeta(electionMetaOf(readElectionBundle()));
  if (isOwnText('profile', profileText())) renewProfile(intro);
  if (!isOwnText('introduce', form.introduce)) return;
  // It is true at once, but promises nothing.
  renewIntroduction(intro);
  void writeCandidateIntroduction(params);
}

/**
 * The official record stops counting for a candidate who corrects their party, but they still stand in its race: voters
 * look for them there. Under another name it was somebody else's.
 */
function keepRace(official: ElectionMeta, former: NamedCandidate, now: NamedCandidate): void {
  const race = raceOf(official);
  if (!race || former.candidateName !== now.candidateName || former.region !== now.region) return;
  if (raceOf(electionMetaOf(readElectionBundle()))) return;
  changeElectionMeta(metaOfRace(race));
  // Or else the next step would take it for another correction, and forget the profile that was loaded meanwhile.
  writeAtom(electionSubjectState, (subject) => ({ ...subject, race }));
}

const picturesFor = (meta: ElectionMeta, existingImages = readForm().images.slice(0, 0)) =>
  resolveElectionInitialImages({ meta, existingImages, userDeletedPrimaryImage: false });

/** A photo or a party's logo that was placed for the former candidate isn't the next one's picture. */
function followInPictures(formerMeta: ElectionMeta): void {
  const meta = electionMetaOf(readElectionBundle());
  const fitting = picturesFor(meta).map(({ uri }) => uri);
  const gone = picturesFor(formerMeta).flatMap(({ uri }) => (fitting.includes(uri) ? [] : uri));
  const { images } = readForm();
  const kept = images.filter(({ uri }) => !gone.includes(uri));
  if (kept.length < images.length) writeForm({ images: [...picturesFor(meta, kept)] });
}

/** Whatever the app has written or chosen for the candidate stays true when they change who they are, or where. */
export function followCandidate(): void {
  followPledges();
  const formerCandidate = readAtom(electionSubjectState);
  const candidate = { ...candidateOfForm(readForm()), race: chosenRace() };
  // While a name is still being typed, half of it would be put into every text.
  if (getElectionCandidateRequiredMissingField(candidate)) return;
  const [former, now] = [subjectOf(formerCandidate), subjectOf(candidate)];
  writeAtom(electionSubjectState, candidate);
  const isSameRace = (formerCandidate.race ?? '') === candidate.race;
  if (isSameRace && JSON.stringify(former) === JSON.stringify(now)) return;
  // A meeting begins with the candidate's own data, until they say who holds it, what it is called and for whom it is.
  writeForm(followInFields(readForm(), former, now));
  takePartyLogo(now.partyName);
  if (!former.candidateName) return;

  // No step of a candidate shows it.
  writeForm({ copywrite: renameCandidateIn(readForm().copywrite, former, now) });
  forgetWrittenProfile();
  const official = readElectionBundle()?.official ?? {};
  const wasKnown = isRecordOf(official, formerCandidate, formerCandidate.race);
  const isForeign = wasKnown && !isRecordOf(official, candidate);
  if (isForeign) keepRace(official, former, now);
  if (isForeign && ['pledges', 'career', 'education'].some((name) => official[name])) replaceTexts(official);
  else renameInTexts(former, now);
  followInPictures({ ...(wasKnown && official), partyName: former.partyName });
  if (former.region !== now.region) followOffice();
}
