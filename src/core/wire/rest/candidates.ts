import type { EventId } from '@/core/records/event';
import type { Coordinate } from '@/core/records/place';
import { type Row, readRecord } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { affirms, anySuccess, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';
import { listsPromotions, tellsOfCandidate } from './elections';

export interface CSCandidateList {
  coordinate: Coordinate;
  isNationwide: boolean;
  /** Set unless the member browses the whole country. */
  useLocalElectionListBox: boolean;
  /** Part of a region's name. */
  region?: string;
}

export interface SCCandidateList {
  items: Row[];
}

export interface CSCandidatePromotion {
  rmId: EventId;
}

export interface SCCandidatePromotion {
  event: Row;
  /** What the promotion says of its candidate. */
  election_meta: Row;
  quiz: Row;
}

/** A candidate by the election commission's id, and the race that they stand in by the server's name. */
export interface CSNecCandidate {
  electionCategory: string;
  candidateId: string;
}

export interface SCNecDetail {
  found: boolean;
  election_meta: Row;
}

export interface SCNecAdvertiserDraft {
  election_meta: Row;
  /** The texts of a promotion, ready to be looked through. */
  event_registration_draft: Row;
  quiz_json: Row;
}

interface CandidateCalls {
  'election/list': Call<CSCandidateList, SCCandidateList>;
  'election/detail': Call<CSCandidatePromotion, SCCandidatePromotion>;
  'election/necDetail': Call<CSNecCandidate, SCNecDetail>;
  'election/necAdvertiserDraft': Call<CSNecCandidate, SCNecAdvertiserDraft>;
}

export const candidateRules = {
  'election/list': listsPromotions,
  'election/detail': says((answer) => answer),
  'election/necDetail': tellsOfCandidate,
  'election/necAdvertiserDraft': (answer): Reply<Row, 'none'> => {
    const reply = affirms('ok')(answer);
    const isWritten = reply.is === 'done' && readRecord(reply.said, 'election_meta') !== null;
    return anySuccess(answer).status === httpStatusCode.SUCCESS && !isWritten
      ? { is: 'refused', why: 'none', told: reply.told }
      : reply;
  },
} satisfies RulesOf<CandidateCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends CandidateCalls {}
}
