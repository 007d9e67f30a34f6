import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { gallery, pictures } from '@/platform/pictures.memory';
import { pickCardPhoto, takeLeftCardPhoto } from './cardPhoto';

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
  expect(await takeLeftCardPhoto()).toBe(PHOTO.uri);
  gallery.leftOver = [PHOTO];
  expect(await takeLeftCardPhoto()).toBeNull();
});

test('no other picture is taken for a card, and nobody else’s', async () => {
  gallery.pictures = [PHOTO];
  expect(await pickCardPhoto('library')).toBe(PHOTO.uri);
  gallery.leftOver = [PHOTO];
  expect(await takeLeftCardPhoto()).toBeNull();
  await loseApp();
  writeAtom(idState, 8);
  expect(await takeLeftCardPhoto()).toBeNull();
});
