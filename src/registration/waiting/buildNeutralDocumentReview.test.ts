/*
 * Checks which addresses count as the official source, and which item is reported missing when one
 * detail of an otherwise complete document is wrong.
 */
import { buildNeutralDocumentReview } from './buildNeutralDocumentReview';

const SOURCE = 'https://policy.nec.go.kr/bulletin.pdf';
const summary = { text: '버스 노선을 늘린다.', page: 2, reviewed: true };
const image = {
  assetRef: 'photo-1',
  sourceMatched: true,
  identityReviewed: true,
  alt: '단상에 선 후보자',
  aspectRatio: '16:9',
  layout: 'contain',
};
/**
 * Complete in every item; the cases below replace one field each, so exactly that item should turn
 * up as missing.
 */
const whole = {
  sourceUrl: SOURCE,
  electionScope: 'local',
  documentKind: 'election_bulletin',
  pageCount: 8,
  summaries: [summary],
  image,
};

// Port 443 passes because URL parsing drops the default port of https, while 8443 remains and is
// refused.
test.each([
  ['https://nec.go.kr/a.pdf', true],
  ['https://POLICY.nec.go.kr:443/a.pdf', true],
  ['http://nec.go.kr/a.pdf', false],
  ['https://fakenec.go.kr/a.pdf', false],
  ['https://nec.go.kr.example.com/a.pdf', false],
  ['https://someone@nec.go.kr/a.pdf', false],
  ['https://nec.go.kr:8443/a.pdf', false],
  ['선거공보', false],
])('%s: the official source is %s', (sourceUrl, isOfficial) =>
  expect(buildNeutralDocumentReview({ sourceUrl }).missing.includes('official_source')).toBe(!isOfficial),
);

// Page 9 fails against 8 pages, and the string 'true' isn't the boolean. Without a page count the
// summary still passes, so only the count is missing.
test.each<[string, object, string[]]>([
  ['whole', {}, []],
  ['a page that the document has not', { summaries: [summary, { ...summary, page: 9 }] }, ['source_matched_summary']],
  ['a sentence that nobody compared', { summaries: [{ ...summary, reviewed: 'true' }] }, ['source_matched_summary']],
  ['a photo that was cut', { image: { ...image, layout: 'cover' } }, ['original_image_review']],
  ['no number of pages', { pageCount: undefined }, ['page_count']],
])('%s', (_name, change, missing) =>
  expect(buildNeutralDocumentReview({ ...whole, ...change })).toMatchObject({
    status: missing.length > 0 ? 'AWAITING_DOCUMENT_REVIEW' : 'DOCUMENT_REVIEWED',
    missing,
    autoSubmit: false,
  }),
);
