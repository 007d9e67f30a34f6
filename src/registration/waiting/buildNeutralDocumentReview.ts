import { isRow, textOf } from '@/core/values/read';
import { ELECTION_COMMISSION_HOST } from '@/core/waiting/flags';
import { ELECTION_DOCUMENT_SCOPES, NEUTRAL_DOCUMENT_LABEL } from '../frame/documentReview';

/** What somebody says of a public document. Nothing of it has been checked. */
export interface NeutralDocumentReviewInput {
  sourceUrl?: unknown;
  electionScope?: unknown;
  documentKind?: unknown;
  pageCount?: unknown;
  /** Each sentence with the page that it comes from, and whether a person has compared them. */
  summaries?: unknown;
  /** The photo that stands for the document, as it was printed there. */
  image?: unknown;
}

type Missing =
  | 'official_source'
  | 'election_scope'
  | 'document_kind'
  | 'page_count'
  | 'source_matched_summary'
  | 'original_image_review';

interface RefusedSource {
  status: 'AWAITING_SOURCE_REVIEW';
  missing: Missing[];
}

interface ReviewedDocument {
  status: 'AWAITING_DOCUMENT_REVIEW' | 'DOCUMENT_REVIEWED';
  missing: Missing[];
  sourceUrl: string;
  label: string;
  contentIntent: 'neutral_public_document';
  /** A public document is shown to all members, and never goes out by itself. */
  audienceTargeting: null;
  autoSubmit: false;
  applicationSubmitted: false;
  uploadVerified: false;
}

export type NeutralDocumentReview = RefusedSource | ReviewedDocument;

/** The address as the commission itself publishes it; null for anybody else's. */
function officialAddress(address: unknown): string | null {
  let url: URL;
  try {
    url = new URL(textOf(address));
  } catch {
    return null;
  }
  const isOfficial = `.${url.hostname.toLowerCase()}`.endsWith(`.${ELECTION_COMMISSION_HOST}`);
  const isPlain = url.protocol === 'https:' && !url.username && !url.password && !url.port;
  return isOfficial && isPlain ? url.href : null;
}

const isWholeFrom1 = (value: unknown): value is number => Number.isInteger(value) && (value as number) >= 1;

const hasWords = (value: unknown) => typeof value === 'string' && value.trim() !== '';

const isMatched = (summary: unknown, pages: number) =>
  isRow(summary) &&
  hasWords(summary.text) &&
  isWholeFrom1(summary.page) &&
  summary.page <= pages &&
  summary.reviewed === true;

const isOriginal = (image: unknown) =>
  isRow(image) &&
  Boolean(image.assetRef) &&
  image.sourceMatched === true &&
  image.identityReviewed === true &&
  hasWords(image.alt) &&
  image.aspectRatio === '16:9' &&
  image.layout === 'contain';

/** Whether a public document may be summed up: all of it comes from the official source, and a person has checked it. */
export function buildNeutralDocumentReview(input: NeutralDocumentReviewInput = {}): NeutralDocumentReview {
  const { electionScope, documentKind, pageCount, summaries, image } = input;
  const sourceUrl = officialAddress(input.sourceUrl);
  if (!sourceUrl) return { status: 'AWAITING_SOURCE_REVIEW', missing: ['official_source'] };
  // While its length is unknown, that is missing.
  const pages = isWholeFrom1(pageCount) ? pageCount : Number.POSITIVE_INFINITY;
  const checks: [Missing, boolean][] = [
    ['election_scope', ELECTION_DOCUMENT_SCOPES.some(({ id }) => id === electionScope)],
    ['document_kind', documentKind === 'election_bulletin'],
    ['page_count', isWholeFrom1(pageCount)],
    [
      'source_matched_summary',
      Array.isArray(summaries) && summaries.length > 0 && summaries.every((summary) => isMatched(summary, pages)),
    ],
    ['original_image_review', isOriginal(image)],
  ];
  const missing = checks.flatMap(([item, isThere]) => (isThere ? [] : item));
  return {
    status: missing.length === 0 ? 'DOCUMENT_REVIEWED' : 'AWAITING_DOCUMENT_REVIEW',
    missing,
    sourceUrl,
    label: NEUTRAL_DOCUMENT_LABEL,
    contentIntent: 'neutral_public_document',
    audienceTargeting: null,
    autoSubmit: false,
    applicationSubmitted: false,
    uploadVerified: false,
  };
}
