/*
 * Checks which pictures a promotion starts with, comparing only their addresses: first by what is
 * known of the candidate, then by what is already in the form.
 */
import type { ElectionMeta } from '../identity/electionBundle';
import { resolveElectionInitialImages } from './initialImages';

const page = (number: number) => `https://cdn.example.com/bulletin/${number}.jpg`;
const photo = 'https://cdn.example.com/photo.jpg';
const logo = 'https://cdn.example.com/logo.webp';
const own = [{ uri: 'file:///own.jpg' }];

const picturesOf = (meta: ElectionMeta, existingImages: { uri: string }[] = [], userDeletedPrimaryImage = false) =>
  resolveElectionInitialImages({ meta, existingImages, userDeletedPrimaryImage }).map(({ uri }) => uri);

test('the bulletin comes before the photo, and the photo before the logo', () => {
  // Only the first entry survives: ftp isn't a web address, and the blank and the placeholder are
  // dropped. Without it no page is left, and the photo steps in.
  const pages = [` ${page(1)} `, 'ftp://cdn.example.com/2.jpg', '', 'https://cdn.example.com/placeholder.png'];
  const meta = { imageUrls: pages, profileImage: ' ', photoUrl: photo, partyLogoUrl: logo };
  expect(picturesOf(meta)).toEqual([page(1)]);
  expect(picturesOf({ ...meta, imageUrls: pages.slice(1) })).toEqual([photo]);
  expect(picturesOf({ partyLogoUrl: logo })).toEqual([logo]);
  expect(picturesOf({ partyLogoUrl: 'https://cdn.example.com/nec_default.png' })).toEqual([]);
  expect(picturesOf({})).toEqual([]);
  // Twelve pages are cut to the upload limit.
  expect(picturesOf({ imageUrls: Array.from({ length: 12 }, (_, place) => page(place)) })).toHaveLength(10);
});

test('what the candidate chose or removed stays so, and only a stand-in gives way to the bulletin', () => {
  const meta = { imageUrls: [page(1)], photoUrl: photo };
  expect(picturesOf(meta, own)).toEqual(['file:///own.jpg']);
  expect(picturesOf(meta, [{ uri: photo }])).toEqual([page(1)]);
  expect(picturesOf(meta, [], true)).toEqual([]);
  expect(picturesOf(meta, [{ uri: photo }], true)).toEqual([photo]);
});
