import { APIfetch } from '@/core/http/calls';
import type { EventId } from '@/core/records/event';
import { messageOf } from '@/core/values/messageOf';
import { isRow, type Row, readFlag, readList, readRecord, readRows, readText, textOf } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSCandidateList } from '@/core/wire/rest/candidates';
import { aboutReward } from '@/event/candidates/rewardLock';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { type ElectionQuiz, readElectionQuiz } from '@/event/eventRecord';
import { itemsOf } from '@/event/summaries';
import { DEFAULT_COORDINATE } from '@/location/browsedPlace';
import { t } from '@/ui/copy/t';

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
  electionName: string;
  rewardPolicy: string;
  summary: string;
}

export function readPromotedCandidate(row: Row): PromotedCandidate {
  const party = readText(row, 'party') || t('RM_ELECTIONLIST_769CF4C9');
  return {
    rmId: readText(row, 'rm_id'),
    picture:
      textOf(readList(row, 'imageUrls')[0]) || resolveRewardMarketImageUri(readText(row, 'thumbnailUrl', 'rm_images')),
    name: readText(row, 'candidateName', 'rm_title') || t('RM_ELECTIONLIST_92191FE3'),
    isFromCommission: readFlag(row, 'electionBadgeNec'),
    subtitle: [party, readText(row, 'region')].filter(Boolean).join(' · '),
    electionName: readText(row, 'electionName'),
    rewardPolicy: aboutReward(readText(row, 'rewardPolicyNote') || t('RM_ELECTIONLIST_C5CA7F39')),
    summary: readText(row, 'pledgeSummary', 'rm_copywrite'),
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

const warn = (screen: string) => (error: unknown) => {
  console.warn(`[${screen}]`, messageOf(error));
  return null;
};

/** Null when the server doesn't say, or nothing of it can be read. An empty list says that there are none. */
export async function loadPromotedCandidates(request: CSCandidateList): Promise<PromotedCandidate[] | null> {
  const reply = await APIfetch('election/list', request).catch(warn('ElectionList'));
  if (reply?.status !== httpStatusCode.SUCCESS || !Array.isArray(reply.data?.items)) return null;
  const candidates = readRows(reply.data, 'items')
    .map(readPromotedCandidate)
    .filter(({ rmId }) => rmId);
  return candidates.length > 0 || reply.data.items.length === 0 ? candidates : null;
}

export interface CandidatePromotion {
  name: string;
  party: string;
  region: string;
  summary: string;
  pledges: string[];
  /** The booklet of the candidate's pledges; null for none. */
  pdfUrl: string | null;
  videoUrl: string | null;
  quiz: Pick<ElectionQuiz, 'question' | 'choices'> | null;
  /** By what the election commission knows the race and the candidate; empty where the promotion doesn't say. */
  sgTypecode: string;
  candidateId: string;
}

/** Null where the answer tells of nobody. */
export function readCandidatePromotion(answer: unknown): CandidatePromotion | null {
  const event = readRecord(answer, 'event');
  const meta = readRecord(answer, 'election_meta');
  const name = readText(meta, 'candidateName') || readText(event, 'rm_title');
  if (!name) return null;
  const quiz = readElectionQuiz(readRecord(answer, 'quiz'));
  const pledges = readList(meta, 'pledges').map(textOf).flatMap(itemsOf);
  // The summary has keywords in front, which are no sentence.
  const summary = readText(meta, 'pledgeImpactLine', 'pledgeSummary') || readText(event, 'rm_copywrite');
  return {
    name,
    party: readText(meta, 'party', 'partyName'),
    region: readText(meta, 'region'),
    summary: pledges.some((pledge) => pledge.startsWith(summary.replace(/…$/, ''))) ? '' : summary,
    pledges,
    pdfUrl: webAddressOf(readText(meta, 'pdfUrl')),
    videoUrl: webAddressOf(readText(event, 'ad_youtube_url1')),
    sgTypecode: readText(meta, 'sgTypecode', 'electionTypeCode'),
    candidateId: readText(meta, 'candidateId', 'necCandidateId', 'huboId'),
    quiz: quiz && { question: quiz.question, choices: quiz.choices },
  };
}

export async function loadCandidatePromotion(rmId: EventId): Promise<CandidatePromotion | null> {
  const reply = await APIfetch('election/detail', { rmId }).catch(warn('ElectionDetail'));
  return reply?.status === httpStatusCode.SUCCESS && isRow(reply.data) ? readCandidatePromotion(reply.data) : null;
}
