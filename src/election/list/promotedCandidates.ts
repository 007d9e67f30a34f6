import { callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import { type Row, readFlag, readList, readRecord, readText, textOf } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import type { CSCandidateList } from '@/core/wire/rest/candidates';
import { type Author, type Candidacy, electionOf, sloganIn } from '@/event/candidates/candidacy';
import { parseElectionMetaLoose } from '@/event/candidates/electionRow';
import {
  formatCandidateNumberLabel,
  getElectionRowSgTypecode,
  labelFromSgTypecode,
} from '@/event/candidates/raceLabels';
import { aboutReward } from '@/event/candidates/rewardLock';
import type { SloganProps } from '@/event/candidates/Slogan';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { eventIdOf } from '@/event/eventKind';
import { type ElectionQuiz, type EventPageModel, readElectionQuiz, readEvent } from '@/event/eventRecord';
import { itemsOf } from '@/event/summaries';
import { DEFAULT_COORDINATE } from '@/location/browsedPlace';
import { t } from '@/ui/copy/t';
import { inNeutralOrder } from './neutralOrder';

/** A candidate who promotes themselves, as the list of a region shows them. */
export interface PromotedCandidate {
  rmId: string;
  /** Null for none. */
  picture: string | null;
  name: string;
  /** Whether the election commission's data stand behind it. */
  isFromCommission: boolean;
  /** Party and region. */
  subtitle: string;
  /** "구·시·군의 장 후보 · 기호 2번"; empty where the row doesn't say. */
  office: string;
  electionName: string;
  rewardPolicy: string;
  summary: string;
  /** Whose words the summary is. */
  author: Author;
}

function authorOf(row: Row, summary: string): Author {
  if (readFlag(row, 'electionBadgeNec')) return 'commission';
  const meta = parseElectionMetaLoose(row);
  const written = ['writtenTitle', 'writtenCopywrite', 'writtenPledge', 'writtenIntroduction'];
  return written.some((name) => readText(meta, name) === summary) ? 'draft' : 'candidate';
}

export function readPromotedCandidate(row: Row): PromotedCandidate {
  const summary = readText(row, 'pledgeSummary', 'rm_copywrite');
  const party = readText(row, 'party') || t('RM_ELECTIONLIST_769CF4C9');
  return {
    rmId: eventIdOf(row),
    picture:
      textOf(readList(row, 'imageUrls')[0]) || resolveRewardMarketImageUri(readText(row, 'thumbnailUrl', 'rm_images')),
    name: readText(row, 'candidateName', 'rm_title') || t('RM_ELECTIONLIST_92191FE3'),
    isFromCommission: readFlag(row, 'electionBadgeNec'),
    subtitle: [party, readText(row, 'region')].filter(Boolean).join(' · '),
    office: [labelFromSgTypecode(getElectionRowSgTypecode(row)), formatCandidateNumberLabel(row)]
      .filter(Boolean)
      .join(' · '),
    // The server's name of an election doesn't tell that it is over.
    electionName: electionOf(row) || readText(row, 'electionName'),
    rewardPolicy: aboutReward(readText(row, 'rewardPolicyNote') || t('RM_ELECTIONLIST_C5CA7F39')),
    summary,
    author: authorOf(row, summary),
  };
}

/** A blank filter is none. Without a place of their own, members see the region in which all begin. */
export function candidateListRequest(
  place: Pick<CSCandidateList, 'isNationwide'> & { coordinate: CSCandidateList['coordinate'] | null },
  filter: string,
): CSCandidateList {
  const { isNationwide, coordinate } = place;
  const region = filter.trim();
  return {
    coordinate: {
      latitude: coordinate?.latitude || DEFAULT_COORDINATE.latitude,
      longitude: coordinate?.longitude || DEFAULT_COORDINATE.longitude,
    },
    isNationwide,
    useLocalElectionListBox: !isNationwide,
    ...(region && { region }),
  };
}

/** Null when the server doesn't say, or nothing of it can be read. An empty list says that there are none. */
export async function loadPromotedCandidates(
  request: CSCandidateList,
  address: string,
  tellsLoss = true,
): Promise<PromotedCandidate[] | null> {
  const reply = await callServer('election/list', request, { tellsLoss });
  if (reply.is !== 'done') return null;
  const { rows } = reply.said;
  const candidates = inNeutralOrder(rows, address)
    .map(readPromotedCandidate)
    .filter(({ rmId }) => rmId);
  return candidates.length > 0 || rows.length === 0 ? candidates : null;
}

/** What voters are invited to; null for a promotion of policies. */
interface Meeting {
  name: string;
  /** When and where, as far as the candidate tells. The promotion's own days and their office say neither. */
  about: { name: string; text: string }[];
}

export interface CandidatePromotion {
  candidacy: Candidacy;
  /** The promotion's title, or what it says in one line. */
  slogan: SloganProps;
  meeting: Meeting | null;
  pledges: string[];
  /** The booklet of the candidate's pledges; null for none. */
  pdfUrl: string | null;
  videoUrl: string | null;
  quiz: Pick<ElectionQuiz, 'question' | 'choices'> | null;
  /** By what the election commission knows the race and the candidate; empty where the promotion doesn't say. */
  sgTypecode: string;
  candidateId: string;
}

function meetingOf(event: EventPageModel, candidate: string): Meeting | null {
  // A promotion of policies goes under the candidate's own name.
  if (!event.name || event.name === candidate) return null;
  const notices = event.benefit.map((text) => ({ name: '안내', text }));
  const about = [{ name: t('RM_EVENTPAGE_JSX_A3054B04'), text: event.method }, ...notices];
  return { name: event.name, about: about.filter(({ text }) => text) };
}

function sloganOf(
  event: EventPageModel,
  { name, isOfficial, authors }: Candidacy,
  pledges: string[],
  meta: Row | null,
): SloganProps {
  const title = sloganIn(event.title, name);
  if (title) return { text: title, author: authors.title };
  // The commission publishes pledges, and nobody's slogan.
  if (isOfficial) return { text: '', author: 'commission' };
  // The summary has keywords in front, which are no sentence.
  const summary = readText(meta, 'pledgeImpactLine', 'pledgeSummary');
  const text = summary || event.copywrite;
  const isTold = pledges.some((pledge) => pledge.startsWith(text.replace(/…$/, '')));
  return { text: isTold ? '' : text, author: summary ? authors.pledge : authors.introduce };
}

/** Null where the answer tells of nobody. */
export function readCandidatePromotion(answer: unknown): CandidatePromotion | null {
  const meta = readRecord(answer, 'election_meta');
  const event = readEvent({ ...readRecord(answer, 'event'), election_meta: meta, election_mode: true });
  const { candidacy } = event;
  if (!candidacy?.name) return null;
  const quiz = readElectionQuiz(readRecord(answer, 'quiz'));
  const pledges = readList(meta, 'pledges').map(textOf).flatMap(itemsOf);
  return {
    candidacy,
    slogan: sloganOf(event, candidacy, pledges, meta),
    meeting: meetingOf(event, candidacy.name),
    pledges,
    pdfUrl: webAddressOf(readText(meta, 'pdfUrl')),
    videoUrl: webAddressOf(readText(readRecord(answer, 'event'), 'ad_youtube_url1')),
    sgTypecode: readText(meta, 'sgTypecode', 'electionTypeCode'),
    candidateId: readText(meta, 'candidateId', 'necCandidateId', 'huboId'),
    quiz: quiz && { question: quiz.question, choices: quiz.choices },
  };
}

export async function loadCandidatePromotion(rmId: EventId, tellsLoss: boolean): Promise<CandidatePromotion | null> {
  const reply = await callServer('election/detail', { rmId }, { tellsLoss });
  return reply.is === 'done' ? readCandidatePromotion(reply.said) : null;
}
