import { firstPresent, readRows, readText } from '@/core/values/read';
import { resolveElectionCardImageCandidates } from '../eventImages';
import { coverOf } from '../eventPictures';
import { type EventPageModel, readEvent } from '../eventRecord';
import { filterElectionPhotoUrls } from '../photoAddresses';
import { readCandidacy } from './candidacy';
import {
  getElectionCanonicalCandidateName,
  getElectionCanonicalPartyName,
  isNecApiAutoElectionInventoryRow,
  parseElectionMetaLoose,
} from './electionRow';
import { resolveDorvaineCardImageSource } from './pilotCandidate';
import { buildElectionCardSubtitle } from './raceLabels';

/** A candidate's promotion as an event, which is what cards and the event page draw. */
export interface ElectionEventCard extends EventPageModel {
  candidateName: string;
  /** "국회의원 후보 · 부산광역시 해운대구 · 기호 2번" */
  standsFor: string;
  /** Of whom only the election commission tells, nobody knows where they can be met. */
  hasOffice: boolean;
  /** Changes with the promotion: a candidate's new photo often takes the address of the old one. */
  coverKey: string;
}

export const isElectionEventCard = (event: EventPageModel): event is ElectionEventCard => 'candidateName' in event;

export function normalizeElectionRowToEventCard(row: object): ElectionEventCard {
  const meta = parseElectionMetaLoose(row);
  const name = getElectionCanonicalCandidateName(row) || readText(row, 'rm_title', 'title');
  const listed = readText(row, 'candidateName', 'candidate_name');
  // A row may still carry the party of somebody whose place another candidate has taken.
  const party =
    (listed !== '' && listed !== name && getElectionCanonicalPartyName(row)) ||
    readText(row, 'partyShortName', 'party', 'partyName') ||
    readText(meta, 'partyShortName', 'partyName', 'party');
  const subtitle = buildElectionCardSubtitle(row);
  const [photo] = filterElectionPhotoUrls([
    readRows(meta, 'images')[0]?.url,
    meta?.representativeImageUrl,
    ...['representativeImageUrl', 'imageUrl', 'thumbnailUrl', 'rm_img', 'image_url'].map((field) =>
      firstPresent(row, field),
    ),
  ]);
  const named = {
    ...row,
    ...(photo && { imageUrl: photo, thumbnailUrl: photo, rm_img: photo }),
    rm_title: name,
    rm_sdate: firstPresent(row, 'rm_sdate', 'startDate') ?? firstPresent(meta, 'electionStart', 'startDate'),
    rm_edate: firstPresent(row, 'rm_edate', 'endDate') ?? firstPresent(meta, 'electionEnd', 'endDate'),
  };
  const event = readEvent(named);
  const cover = coverOf(named, resolveElectionCardImageCandidates(named));
  const changedAt = readText(row, 'updated_at', 'timestamp', 'election_approved_at');
  return {
    ...event,
    candidateName: name,
    standsFor: subtitle,
    candidacy: event.candidacy ?? readCandidacy(named, event),
    hasOffice: !isNecApiAutoElectionInventoryRow(row),
    // Candidates register in their own name, which stands on the card already.
    businessName: (event.businessName !== name && event.businessName) || party || '선거홍보',
    copywrite: event.copywrite || subtitle,
    productName: event.productName || subtitle,
    // A candidate sells nothing, so nothing of theirs may read as free.
    isExceptProduct: true,
    electionMode: true,
    cover: { ...cover, address: resolveDorvaineCardImageSource(row) ?? cover.address },
    coverKey: readText(row, '__electionCardCacheKey') || [event.rmId, name, changedAt].join('_'),
  };
}
