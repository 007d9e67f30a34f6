import { callServer } from '@/core/http/callServer';
import type { EventId } from '@/core/records/event';
import { messageOf } from '@/core/values/messageOf';
import { type Row, readFlag, readList, readRecord, readText, textOf } from '@/core/values/read';
import { webAddressOf } from '@/core/webAddress';
import type { Reply } from '@/core/wire/reply';
import type { CSInformationList } from '@/core/wire/rest/information';
import { inNeutralOrder } from '@/election/list/neutralOrder';
import { type CandidatePromotion, readCandidatePromotion } from '@/election/list/promotedCandidates';
import { filterCandidatesForLocalInventory } from '@/election/promotions/promotionRegion';
import type { Author } from '@/event/candidates/candidacy';
import { shouldExcludeFromRewardMarketTab } from '@/event/candidates/electionRow';
import { aboutReward } from '@/event/candidates/rewardLock';
import { resolveRewardMarketImageUri } from '@/event/eventImages';
import { readEvent } from '@/event/eventRecord';
import { isInRegion, regionIn } from '@/location/address';

/** What the server says of an entry beside its own texts; empty where it says nothing. */
interface InformationHubInfo {
  typeBadge: string;
  rewardPolicy: string;
  subline: string;
  uxBanner: string;
}

export interface InformationHubRow {
  rmId: string;
  title: string;
  /** Null for none. */
  picture: string | null;
  /** Nobody is paid for looking at one. */
  isCandidate: boolean;
  /** For which office a candidate stands, and in which election, as far as it is told. */
  standsFor: string[];
  /** Who tells of a candidate; null for all other entries. */
  author: Author | null;
  info: InformationHubInfo;
}

export interface InformationHubDetailResult {
  name: string;
  party: string;
  region: string;
  info: InformationHubInfo;
  /** A shop's own event has a page, on which members take part. */
  hasEventPage: boolean;
  /** What a candidate's entry says of them; null for all other entries. */
  promotion: CandidatePromotion | null;
  summary: string;
  pledges: string[];
  /** The candidate's document; null for none. */
  pdfUrl: string | null;
}

function readInfo(row: unknown, isElection: boolean): InformationHubInfo {
  const rewardPolicy = readText(readRecord(row, 'rewardPolicy'), 'label');
  return {
    typeBadge: readText(readRecord(row, 'typeBadge'), 'label'),
    rewardPolicy: isElection ? aboutReward(rewardPolicy) : rewardPolicy,
    subline: readText(row, 'subline'),
    uxBanner: readText(row, 'uxBanner'),
  };
}

export function readInformationRow(row: Row): InformationHubRow {
  const isCandidate = shouldExcludeFromRewardMarketTab(row);
  const info = readInfo(row.informationHub, isCandidate);
  const { candidacy } = readEvent(row);
  const first = textOf(readList(row, 'imageUrls')[0]);
  return {
    rmId: readText(row, 'rm_id'),
    title: readText(row, 'rm_title') || '제목',
    picture: first || resolveRewardMarketImageUri(readText(row, 'thumbnailUrl', 'rm_images')),
    isCandidate,
    standsFor: [candidacy?.office ?? '', candidacy?.election ?? ''].filter(Boolean),
    author: candidacy && (candidacy.isOfficial ? 'commission' : 'candidate'),
    info: { ...info, subline: info.subline || readText(row, 'ad_adress') },
  };
}

/** Null where the answer holds no entry. */
export function readInformationDetail(answer: unknown): InformationHubDetailResult | null {
  const event = readRecord(answer, 'event');
  if (!event) return null;
  const candidate = readRecord(answer, 'election_meta');
  const isElection = readFlag(event, 'election_mode');
  return {
    name: readText(candidate, 'candidateName') || readText(event, 'rm_title'),
    party: readText(candidate, 'party', 'partyName'),
    region: readText(candidate, 'region'),
    info: readInfo(readRecord(answer, 'information'), isElection),
    hasEventPage: readText(event, 'rm_type') === 'commercial' && !isElection,
    promotion: isElection ? readCandidatePromotion(answer) : null,
    summary: readText(event, 'rm_introduce', 'rm_copywrite'),
    pledges: readList(candidate, 'pledges').map((pledge) =>
      typeof pledge === 'string' ? pledge : JSON.stringify(pledge),
    ),
    pdfUrl: webAddressOf(readText(candidate, 'pdfUrl')),
  };
}

function warn(screen: string, reply: Reply<unknown, string>): null {
  if (reply.is === 'unknown' && reply.lost) console.warn(`[${screen}]`, messageOf(reply.failure));
  return null;
}

/**
 * The server knows the whole country or the surroundings of a point, but no region by its name, and finds candidates
 * wherever they stand.
 */
function isOfRegion(row: Row, address: string, isNationwide: boolean): boolean {
  if (shouldExcludeFromRewardMarketTab(row)) {
    return filterCandidatesForLocalInventory([row], { ...regionIn(address), emdName: '' }).length > 0;
  }
  const event = readEvent(row);
  return !isNationwide || event.adress === '' || event.isNationwide || isInRegion(event.adress, address);
}

/** Null when the server doesn't say: that isn't the same as nothing. Without an `address` all that it found counts. */
export async function loadInformationList(
  request: CSInformationList,
  address = '',
  tellsLoss = true,
): Promise<InformationHubRow[] | null> {
  const reply = await callServer('information/list', request, { tellsLoss });
  if (reply.is !== 'done') return warn('InformationHubList', reply);
  const rows = reply.said.filter((row) => !address || isOfRegion(row, address, request.isNationwide));
  const candidates = rows.filter(shouldExcludeFromRewardMarketTab);
  const others = rows.filter((row) => !candidates.includes(row));
  return [...inNeutralOrder(candidates, address), ...others].map(readInformationRow);
}

export async function loadInformationDetail(
  rmId: EventId,
  tellsLoss: boolean,
): Promise<InformationHubDetailResult | null> {
  const reply = await callServer('information/detail', { rmId }, { tellsLoss });
  return reply.is === 'done' ? readInformationDetail(reply.said) : warn('InformationHubDetail', reply);
}
