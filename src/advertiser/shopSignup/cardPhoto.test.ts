import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery, pictures } from '@/platform/pictures.memory';
import { lightCardPhoto, pickCardPhoto, takeLeftCardPhoto } from './cardPhoto';

const PHOTO = { uri: 'file:///card.jpg' };

/** The app is gone before the camera has answered, and starts anew. */
async function loseApp(): Promise<void> {
  jest.spyOn(pictures, 'pick').mockReturnValueOnce(new Promise(() => {}));
  void pickCardPhoto('camera');
  await new Promise((resolve) => setTimeout(resolve));
  gallery.leftOver = [PHOTO];
}

beforeEach(() => writeAtom(idState, 7));

test('a photo for which the phone closed the app is read when its member comes back, once', async () => {
  await loseApp();
  expect(await takeLeftCardPhoto()).toEqual(PHOTO);
  gallery.leftOver = [PHOTO];
  expect(await takeLeftCardPhoto()).toBeNull();
});

test('no other picture is taken for a card, and nobody else’s', async () => {
  gallery.pictures = [PHOTO];
  expect(await pickCardPhoto('library')).toEqual(PHOTO);
  gallery.leftOver = [PHOTO];
  expect(await takeLeftCardPhoto()).toBeNull();
  await loseApp();
  writeAtom(idState, 8);
  expect(await takeLeftCardPhoto()).toBeNull();
});

test('a photo of 50 megapixels reaches its reader no larger than it takes, and a drawing as it is', async () => {
  studio.measured = { width: 8160, height: 6120 };
  expect(await lightCardPhoto(PHOTO)).not.toBe(PHOTO.uri);
  expect(studio.encoded).toMatchObject([{ width: 4096, height: 3072 }]);
  expect(await lightCardPhoto({ uri: 'blob:1', mimeType: 'image/svg+xml' })).toBe('blob:1');
});
