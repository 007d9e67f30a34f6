/*
 * Checks how default pictures are cut from the advertiser's photos, when a set may be made, what a
 * removal takes along, and which status the review shows. The crop plan and the list rules are
 * tested as plain functions. Composing a set runs against the in-memory disk and picture encoder,
 * whose shared state is filled inside that test.
 */
import { mediaReviewKey, reviewStatusOf, step4ReviewReadiness, withoutPicture } from '@/eventForm/media/mediaReview';
import { disk } from '@/platform/files.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { composeDefaultEventMedia, sourcesOf } from './composeEventMedia';
import { buildDefaultMediaCropPlan } from './cropPlan';

const landscape = { width: 400, height: 300 };
const portrait = { width: 300, height: 400 };

// Each cut reads as source index, left,top and size, with the card first and then the slides. For
// the last portrait slide, 300 wide gives a height of 168; a zoom of 0.76 makes that 228x127, and
// a focus of 0.84 puts it at 72 * 0.84 = 60 and 273 * 0.84 = 229. With several sources the zoom
// stays 1, and the slides take the sources in turn.
test.each([
  { sources: [portrait], cuts: ['0 0,50 300x300', '0 0,37 300x168', '0 18,126 264x147', '0 60,229 228x127'] },
  { sources: [landscape], cuts: ['0 50,0 300x300', '0 0,12 400x225', '0 24,51 352x198', '0 80,108 304x171'] },
  {
    sources: [{ width: 900, height: 300 }],
    cuts: ['0 300,0 300x300', '0 58,0 533x300', '0 215,18 469x264', '0 415,60 405x228'],
  },
  { sources: [landscape, portrait], cuts: ['0 50,0 300x300', '0 0,12 400x225', '1 0,116 300x168', '0 0,63 400x225'] },
  {
    sources: [landscape, portrait, { width: 192, height: 108 }],
    cuts: ['0 50,0 300x300', '0 0,12 400x225', '1 0,116 300x168', '2 0,0 192x108'],
  },
  { sources: [{ width: 1, height: 1 }], cuts: Array(4).fill('0 0,0 1x1') },
])('the parts that are cut out of $sources', ({ sources, cuts }) => {
  const plan = buildDefaultMediaCropPlan(sources);
  expect(
    plan.map(({ sourceIndex: at, crop }) => `${at} ${crop.left},${crop.top} ${crop.width}x${crop.height}`),
  ).toEqual(cuts);
});

test('a set is cut to the room that is left, and comes whole or not at all', async () => {
  studio.measured = landscape;
  for (const name of [1, 2, 3, 4]) disk.set(`file:///cache/${name}.jpg`, new Blob());
  // The plan has four entries, and a count of 2 keeps the card and the first slide.
  const made = await composeDefaultEventMedia(['file:///bread.jpg'], 2);
  expect(made.map(({ mediaRole, slide }) => [mediaRole, slide])).toEqual([
    ['card', undefined],
    ['media', 1],
  ]);
  studio.stubborn.add('file:///coffee.jpg');
  // Trouble with one of two photos rejects the whole call, so the caller gets no partial set.
  await expect(composeDefaultEventMedia(['file:///bread.jpg', 'file:///coffee.jpg'], 4)).rejects.toThrow();
});

test('only photos are cut, and only for a list without a set and with room', () => {
  const photo = (uri: string) => ({ uri, mediaType: 'image' });
  const gif = { uri: 'dance.gif', mediaType: 'gif' };
  // The GIF is passed over, and the fourth photo falls to the limit of three sources.
  expect(sourcesOf([gif, ...['a', 'b', 'c', 'd'].map(photo)])).toEqual(['a', 'b', 'c']);
  expect(sourcesOf([gif])).toEqual([]);
  // An AI picture is no source, but it doesn't block a set as a "local_template" entry does in the
  // next case.
  expect(sourcesOf([{ uri: 'drawn.png', kind: 'ai_generated' }, photo('a')])).toEqual(['a']);
  expect(sourcesOf([photo('a'), { uri: 'b', kind: 'local_template' }])).toEqual([]);
  const isCut = true;
  expect(sourcesOf([{ ...photo('a'), isCut }])).toEqual([]);
  // One photo that hasn't been cut yet is enough to bring the cut ones back as sources too.
  expect(sourcesOf([{ ...photo('a'), isCut }, photo('b')])).toEqual(['a', 'b']);
  expect(sourcesOf(Array.from({ length: 10 }, (_, place) => photo(`${place}`)))).toEqual([]);
});

test('a photo that is taken out leaves nothing of it behind, and what is cut out of others stays', () => {
  const cut = (uri: string, sourceUri?: string) => ({ uri, kind: 'local_template', sourceUri });
  const images = [{ uri: 'a' }, { uri: 'b' }, cut('a1', 'a'), cut('b1', 'b'), cut('stored')];
  const left = (place: number) => withoutPicture(images, place).map(({ uri }) => uri);
  // Removing "a" takes "a1", which names it as source, and also "stored", which names none.
  // Removing a cut picture takes only that one.
  expect(left(0)).toEqual(['b', 'b1']);
  expect(left(2)).toEqual(['a', 'b', 'b1', 'stored']);

  const photos = [
    { uri: 'a', isCut: true },
    { uri: 'b', isCut: true },
  ];
  // Both photos were marked as cut, yet "b" counts as a source again, so removing "a" with its cut
  // must also clear that mark. Removing only the cut picture, as in the next case, leaves the
  // marks and asks for no new set.
  expect(sourcesOf(withoutPicture([...photos, cut('a1', 'a')], 0))).toEqual(['b']);
  expect(sourcesOf(withoutPicture([...photos, cut('a1', 'a')], 2))).toEqual([]);
});

test.each([
  { count: 0, says: '사진을 한 장 이상 추가해 주세요.' },
  { count: 3, seen: 2, says: '사진 불러오는 중 · 2/3' },
  { count: 3, seen: 2, failed: 1, says: '보이지 않는 사진 1장을 삭제해 주세요.' },
  { count: 3, confirmed: true, busy: true, says: '사진 준비 중이에요.' },
  { count: 3, canConfirm: true, says: '사진과 상품이 맞나요?' },
  { count: 3, confirmed: true, canConfirm: true, canContinue: true, says: '확인 완료 · 다음으로 가세요' },
])('$count photos, $seen of them seen: $says', (step) => {
  // A case names only what departs from these defaults; without `seen`, all of its photos count as
  // loaded.
  const { count, seen = count, failed = 0, confirmed = false, busy = false, says } = step;
  const images = Array.from({ length: count }, (_, place) => ({ uri: `${place}.jpg` }));
  const loadedKeys = images.slice(0, seen).map(mediaReviewKey);
  const readiness = step4ReviewReadiness({ images, loadedKeys, confirmed, busy });
  // Failures reach only the status text, not the readiness. With two of three seen and one failed,
  // the request to delete it wins over the loading count.
  expect(reviewStatusOf(readiness, count, failed)).toBe(says);
  expect(readiness).toMatchObject({ canConfirm: step.canConfirm ?? false, canContinue: step.canContinue ?? false });
});
