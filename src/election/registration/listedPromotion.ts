import { type Row, readList, readRecord, readText } from '@/core/values/read';
import { parseElectionMetaLoose } from '@/event/candidates/electionRow';
import { normalizeElectionRowToEventCard } from '@/event/candidates/normalizeElectionRowToEventCard';
import { isEventOver } from '@/event/eventRecord';
import { formOfCandidate } from '../identity/candidateIdentity';

/** A promotion that stands in a list already, as the draft of the candidate's next one. */
export function normalizeElectionRowToEventDraft(row: Row): Row {
  const card = normalizeElectionRowToEventCard(row);
  const meta = parseElectionMetaLoose(row);
  const party = readText(meta, 'partyName') || card.businessName;
  const bundle = readRecord(row, 'electionNecBundle');
  return {
    ...formOfCandidate({ candidateName: card.candidateName, partyName: party, candidateAddress: card.adress }),
    name: card.candidateName,
    host: card.candidateName,
    organizer: card.candidateName,
    title: readText(row, 'rm_title', 'title'),
    copywrite: card.copywrite,
    target: readText(meta, 'regionLabel') || readText(row, 'regionLabel') || '유권자',
    method: '선거 홍보 및 공약 안내',
    images: readList(row, 'imageUrls'),
    isExceptProduct: true,
    // Days that have gone by would only have to be corrected.
    ...(!isEventOver(card) && { startDate: card.startDate, endDate: card.endDate }),
    ...((meta || bundle) && { electionNecBundle: { ...bundle, ...(meta && { official: meta }) } }),
  };
}
