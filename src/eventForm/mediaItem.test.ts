/*
 * Checks that mixed input becomes a clean list of items, and that a list which is one already
 * stays the same.
 */
import { normalizeEventImagesArray } from './mediaItem';

test('whatever a producer puts into the list comes out as one shape of item', () => {
  const slide = { uri: 'file:///s.jpg', kind: 'local_template', slide: 2, page: 0, serverReadbackVerified: false };
  const media = normalizeEventImagesArray([
    null,
    '  ',
    42,
    ' file:///a.jpg ',
    { url: 'https://a.example/b.jpg', bytes: 12, id: 1, type: '' },
    { uri: '', url: 'https://a.example/never.jpg' },
    { uri: '', asset: 7 },
    { ...slide, sourceUri: 'file:///source.jpg' },
  ]);
  // An empty `uri` still hides the `url` beside it, since `??` passes over null and undefined
  // only. `page: 0` and `false` stay, while the empty `type` and `sourceUri` go.
  expect(media).toEqual([{ uri: 'file:///a.jpg' }, { uri: 'https://a.example/b.jpg' }, { asset: 7 }, slide]);
  expect(normalizeEventImagesArray(media)).toEqual(media);
  expect(normalizeEventImagesArray(slide)).toEqual([]);
});
