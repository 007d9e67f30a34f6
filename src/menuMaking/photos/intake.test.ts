/** @jest-environment node */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { disk } from '@/platform/files.memory';
import { gallery } from '@/platform/pictures.memory';
import { photosOf, pickPhotos } from './stagedPhotos';

/** Photos whose bytes are their name without its digits. */
const photos = (...names: string[]) =>
  names.map((name) => {
    const uri = `file:///${name}.jpg`;
    // Dropping the digits makes `front` and `front2` two URIs with the same bytes, which is how a
    // test stages a duplicate.
    disk.set(uri, new Blob([name.replace(/\d/g, '')]));
    return { uri, mimeType: 'image/jpeg' };
  });
/**
 * Names URIs without writing to the disk, unlike `photos`.
 */
const urisOf = (...names: string[]) => names.map((name) => `file:///${name}.jpg`);

test('several photos of a menu add up, each once, while others take the place of what was staged', async () => {
  gallery.pictures = photos('front', 'back', 'front2');
  // What was staged came from the camera, so `front3` is replaced rather than added to; `front2`
  // falls away as a copy of `front`.
  const menu = await pickPhotos('gallery_multi', photosOf({ imageUris: urisOf('front3'), sourceType: 'camera' }));
  expect(menu).toEqual({ imageUris: urisOf('front', 'back'), sourceType: 'gallery_multi' });
  // `gone` has no bytes on the disk to compare, yet it is kept, while `back2` is dropped as a copy
  // of `back`.
  gallery.pictures = [{ uri: 'file:///gone.jpg' }, ...photos('back2', 'prices')];
  const more = await pickPhotos('gallery_multi', menu);
  expect(more?.imageUris).toEqual(urisOf('front', 'back', 'gone', 'prices'));
  gallery.pictures = photos('poster');
  expect(await pickPhotos('promo_image', more)).toEqual({ imageUris: urisOf('poster'), sourceType: 'promo_image' });
  // An empty pick gives null, not the photos staged before.
  gallery.pictures = [];
  expect(await pickPhotos('gallery_multi', more)).toBeNull();
});

test('more photos than can be read, and files that are none, are refused as a whole', async () => {
  // 23 letters, so 15 staged and 8 picked photos, all with different bytes; none can be merged
  // away to get under the limit.
  const letters = 'abcdefghijklmnopqrstuvw';
  const staged = { imageUris: photos(...letters.slice(0, 15)).map(({ uri }) => uri), sourceType: 'gallery_multi' };
  gallery.pictures = photos(...letters.slice(15));
  await expect(pickPhotos('gallery_multi', staged)).rejects.toThrow('MAX_IMAGE_COUNT_EXCEEDED');
  gallery.pictures = [...photos('menu'), { uri: 'file:///dance.gif', mimeType: 'image/gif' }];
  const picking = pickPhotos('gallery_multi', staged);
  // Lets the pick run as far as its notice. Awaiting `picking` here instead would wait for an
  // answer that is given further down.
  await new Promise((resolve) => setTimeout(resolve));
  const [notice] = readAtom(noticesState);
  expect(notice?.title).toBe('읽을 수 없는 사진이 있어요');
  notice?.answer(0);
  // The readable `menu` photo is not taken on its own either.
  expect(await picking).toBeNull();
});
