/*
 * Gathers what a voter may read about a candidate into one shape: event, election details and
 * quiz. Candidates built into the sandbox are answered from fixed data, and other numbers are
 * looked up as stored events, so both kinds reach the caller alike.
 */
import type { DatabaseSync } from 'node:sqlite';
import type { Row } from '../../src/core/values/read.ts';
import { NEC_REGISTRATION_SG_ID } from '../../src/event/candidates/electionCalendar.ts';
import { type Candidate, candidateOf } from '../town/candidates.ts';
import { promotedBy } from '../town/standing.ts';
import { listRow } from './eventRow.ts';
import { eventFor } from './events.ts';

/** What the election commission says of a candidate whom the service promotes by itself. */
export const officialMeta = ({ rmId, name, party, region }: Candidate): Row => ({
  ...{ candidateName: name, party, region },
  ...{ sgId: NEC_REGISTRATION_SG_ID, sgTypecode: '4' },
  ...{ candidateId: promotedBy(rmId)?.huboId, candidateNumber: promotedBy(rmId)?.giho },
  ...{ source: 'NEC_API', necSynced: true },
});

/** All that voters are told of a candidate, wherever they read it; null where the number is no candidate's. */
export function whatVotersRead(db: DatabaseSync, rmId: unknown, memberId: number | undefined, origin: string) {
  // Tried first, so a built-in candidate's number never gets as far as the database, and memberId
  // plays no part in it.
  const candidate = candidateOf(rmId);
  if (candidate) {
    const { name, pledges, quiz } = candidate;
    return {
      event: { rm_id: candidate.rmId, rm_title: `${name} 후보`, election_mode: true },
      election_meta: {
        ...officialMeta(candidate),
        ...{ pledgeSummary: pledges[0], pledges, pdfUrl: `${origin}/candidates/${candidate.rmId}` },
      },
      quiz: { question: quiz.question, choices: quiz.choices },
    };
  }
  const event = eventFor(db, rmId, memberId);
  // An event that exists but promotes no candidate ends in null as well, just like an unknown
  // number.
  if (!event?.candidate) return null;
  const { introduce, youtubeUrl1, target: rm_target, method: rm_method, benefit } = event;
  // Of the quiz only question and choices are passed on below; the index of the correct choice
  // stays behind, as voters would otherwise receive the answer.
  const { meta, quiz } = event.candidate;
  return {
    event: {
      ...listRow(event, origin),
      ...{ rm_copywrite: introduce, ad_youtube_url1: youtubeUrl1, rm_target, rm_method, benefit },
    },
    election_meta: meta,
    quiz: { question: quiz.question, choices: quiz.choices },
  };
}
