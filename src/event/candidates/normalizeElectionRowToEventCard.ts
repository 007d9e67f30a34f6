import { firstPresent, type Row, readRows, readText } from '@/core/values/read';
import { filterElectionPhotoUrls } from '../photoAddresses';
import { getElectionCanonicalCandidateName, parseElectionMetaLoose } from './electionRow';
import { buildElectionCardSubtitle } from './raceLabels';

/** A candidate's promotion in the fields of an event, which is what cards and the event page draw. */
export interface ElectionEventCard extends Row {
  __electionSource: true;
  candidateName: string;
  /** The party. */
  ad_business_name: string;
  rm_title: string;
  rm_copywrite: string;
  rm_product_name: string;
  rm_is_except_product: true;
}

export function normalizeElectionRowToEventCard(row: Row): ElectionEventCard {
  const meta = parseElectionMetaLoose(row);
  const name = getElectionCanonicalCandidateName(row) || readText(row, 'rm_title', 'title');
  const party =
    readText(row, 'partyShortName', 'party', 'partyName') ||
    readText(meta, 'partyShortName', 'partyName', 'party') ||
    readText(row, 'ad_business_name') ||
    '선거홍보';
  const subtitle = buildElectionCardSubtitle(row);
  const [picture] = filterElectionPhotoUrls([
    readRows(meta, 'images')[0]?.url,
    meta?.representativeImageUrl,
    ...['representativeImageUrl', 'imageUrl', 'thumbnailUrl', 'rm_img', 'image_url'].map((field) => row[field]),
  ]);
  return {
    ...row,
    ...(picture && { imageUrl: picture, thumbnailUrl: picture, rm_img: picture }),
    __electionSource: true,
    candidateName: name,
    displayName: name,
    partyName: party,
    ad_business_name: readText(row, 'ad_business_name') || party,
    rm_title: name,
    rm_copywrite: readText(row, 'rm_copywrite') || subtitle,
    rm_product_name: readText(row, 'rm_product_name') || subtitle,
    // A candidate sells nothing, so nothing of theirs may read as free.
    rm_is_except_product: true,
    rm_sdate: firstPresent(row, 'rm_sdate', 'startDate') ?? firstPresent(meta, 'electionStart', 'startDate'),
    rm_edate: firstPresent(row, 'rm_edate', 'endDate') ?? firstPresent(meta, 'electionEnd', 'endDate'),
  };
}
