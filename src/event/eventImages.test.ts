/*
 * Pins down how the many ways of naming a picture turn into addresses. The two mocked hosts reveal
 * the route taken: upload paths lead to the API, bare keys to the bucket. Order matters wherever
 * candidates are compared, because the first displayable one is shown.
 */
import {
  getFirstDisplayableImageUri,
  normalizeRewardMarketImageList,
  resolveElectionCardImageCandidates,
  resolveRewardMarketEventThumbnailUri,
  resolveRewardMarketImageCandidates,
  resolveRewardMarketImageUri,
} from './eventImages';

// The API address has no slash at its end and the bucket has one, as the resolver adds a slash
// only to the former.
jest.mock('@/core/config/services', () => ({ API_URL: 'https://api.kr', REWARD_S3_BASE: 'https://bucket.kr/' }));

// In the case with backslashes, they become slashes, the leading one is dropped, and
// `eventimg/a.png` then gets `uploads/` put before it. In records, an unusable name such as
// `null.jpg` is passed over and the search goes on to the next field.
test.each([
  ['https://cdn.kr/a.png', 'https://cdn.kr/a.png'],
  ['file:///cache/a.jpg', 'file:///cache/a.jpg'],
  ['uploads/a.png', 'https://api.kr/uploads/a.png'],
  ['/uploads/a.png', 'https://api.kr/uploads/a.png'],
  ['\\eventimg\\a.png', 'https://api.kr/uploads/eventimg/a.png'],
  ['ev/1/a', 'https://bucket.kr/ev/1/a'],
  [{ uri: '', images: [null, { objectKey: 'ev/2' }] }, 'https://bucket.kr/ev/2'],
  [{ uri: 'null.jpg', image: false, thumbnail: 'ev/3' }, 'https://bucket.kr/ev/3'],
  ['null.jpg', null],
  ['undefined', null],
  ['https://cdn.kr/null', null],
  ['https://cdn.kr/NEC_DEFAULT.png', null],
  ['', null],
  [undefined, null],
])('%j is shown from %s', (value, address) => expect(resolveRewardMarketImageUri(value)).toBe(address));

test('each picture of an event is looked for under its own number first', () => {
  const row = { thumbnailUrl: 'https://cdn.kr/first.png', rm_images: 'ev/1', imageUrls: ['null.jpg', 'ev/second'] };
  const bucket = (names: string) => names.split(' ').map((name) => `https://bucket.kr/ev/${name}`);
  // The `null.jpg` in first place of imageUrls is dropped. The key `ev/1` has no underscore before
  // its digit, so it isn't taken for a numbered file and its bare form comes near the end.
  expect(resolveRewardMarketImageCandidates(row)).toEqual([
    'https://cdn.kr/first.png',
    ...bucket('1_1 1_1.jpg 1_1.jpeg 1_1.png 1_1.webp 1 1.jpg'),
  ]);
  // The thumbnail belongs to picture 1 only, so for picture 2 the second entry of imageUrls leads.
  expect(resolveRewardMarketImageCandidates(row, 2)).toEqual(
    bucket('second 1_2 1_2.jpg 1_2.jpeg 1_2.png 1_2.webp 1 1.jpg'),
  );
  expect(resolveRewardMarketImageCandidates({})).toEqual([]);
});

// One or two digits after an underscore are a picture's number and the name is tried as it is; a
// longer number is part of the key, which gets `_1` first.
test.each([
  [{ thumbnail: 'uploads/ev/a.svg' }, 'https://api.kr/uploads/ev/a.svg'],
  [{ rm_images: 'ev/a_3' }, 'https://bucket.kr/ev/a_3'],
  [{ rm_images: 'ev/a_1767225600' }, 'https://bucket.kr/ev/a_1767225600_1'],
])('%j names a file or a key, and is looked for as such', (row, address) =>
  expect(resolveRewardMarketImageCandidates(row)[0]).toBe(address),
);

test.each([
  [{ rm_images: 'ev/a' }, 'https://bucket.kr/ev/a_1'],
  [{ rm_images: 'ev/a_3' }, 'https://bucket.kr/ev/a_3'],
  [{ rm_images: 'https://cdn.kr/a.png' }, 'https://cdn.kr/a.png'],
  [{}, null],
])('%j has the thumbnail %s', (row, address) => expect(resolveRewardMarketEventThumbnailUri(row)).toBe(address));

// An imageUrls list wins even when it is empty, hence no pictures in the second case. The
// bracketed text in the third isn't parsed as JSON: brackets and quotes are stripped and the rest
// is split at commas.
test.each([
  [{ images: 'ev/a', imageNum: '2' }, ['https://bucket.kr/ev/a_1', 'https://bucket.kr/ev/a_2']],
  [{ imageUrls: [], rm_images: 'ev/a', rm_image_num: 2 }, []],
  [{ rm_images: '["ev/a","null.jpg","ev/b"]' }, ['https://bucket.kr/ev/a', 'https://bucket.kr/ev/b']],
  [{ image: 'data:image/png;base64,AA' }, ['data:image/png;base64,AA']],
])('%j has the pictures %j', (row, addresses) => expect(normalizeRewardMarketImageList(row)).toEqual(addresses));

test('an approved promotion shows the picture that its candidate chose, once', () => {
  const row = {
    election_mode: 'TRUE',
    election_status: 'approved',
    rm_state: 'run',
    rm_submit_source: 'election_manual',
    election_meta: JSON.stringify({ images: [{ url: 'https://cdn.kr/chosen.png' }] }),
    imageUrls: ['https://cdn.kr/other.png', 'https://cdn.kr/chosen.png'],
  };
  // Only picture 1 is asked for, so imageUrls contributes just its first entry, after the chosen
  // picture.
  expect(resolveElectionCardImageCandidates(row)).toEqual(['https://cdn.kr/chosen.png', 'https://cdn.kr/other.png']);
  // Once stopped, the promotion no longer brings its own picture, and the general candidates
  // remain.
  expect(resolveElectionCardImageCandidates({ ...row, rm_state: 'stop' })).toEqual(['https://cdn.kr/other.png']);
});

test('keys and placeholders are not displayable', () => {
  // The bare key isn't a whole address and the placeholder is blocked; the third is returned
  // without its surrounding spaces.
  expect(getFirstDisplayableImageUri(['ev/a', 'https://cdn.kr/placeholder.png', ' https://cdn.kr/a.png '])).toBe(
    'https://cdn.kr/a.png',
  );
});
