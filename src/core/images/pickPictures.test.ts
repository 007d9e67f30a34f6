import { isPassableLockPasswordState } from '@/core/atoms/settings';
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { studio } from '@/platform/pictureEncoder.memory';
import { gallery, pictures } from '@/platform/pictures.memory';
import { runtime } from '@/platform/runtime.memory';
import { pickPictures } from './pickPictures';

test('the lock lets the member come back from the picker, and holds again soon after', async () => {
  jest.useFakeTimers();
  gallery.pictures = [{ uri: 'file:///1.jpg' }, { uri: 'file:///2.jpg' }, { uri: 'file:///3.jpg' }];
  const picking = pickPictures('library', { limit: 2 });
  await Promise.resolve();
  expect(readAtom(isPassableLockPasswordState)).toBe(true);
  await expect(picking).resolves.toHaveLength(2);
  const [notice] = readAtom(noticesState);
  expect(notice?.title).toBe('업로드 이미지 수 제한');
  notice?.answer(0);
  jest.runAllTimers();
  expect(readAtom(isPassableLockPasswordState)).toBe(false);
  jest.useRealTimers();
});

test('a refusal is said, and opens nothing', async () => {
  gallery.allowed = false;
  gallery.opened = [];
  const picking = pickPictures('camera');
  await Promise.resolve();
  await Promise.resolve();
  const [notice] = readAtom(noticesState);
  expect(notice?.title).toBe('카메라 권한 거부됨');
  notice?.answer(0);
  await expect(picking).resolves.toEqual([]);
  expect(gallery.opened).toEqual([]);
});

test('a photo behind whose camera the phone closed the app is offered to its member, once', async () => {
  Object.assign(gallery, { allowed: true, pictures: [{ uri: 'file:///new.jpg' }] });
  runtime.native = true;
  jest.spyOn(pictures, 'pick').mockReturnValueOnce(new Promise(() => {}));
  const turn = () => new Promise((resolve) => setTimeout(resolve));
  void pickPictures('camera');
  await turn();
  gallery.leftOver = [{ uri: 'file:///left.jpg' }];

  const picking = pickPictures('camera');
  await turn();
  const [notice] = readAtom(noticesState);
  expect(notice?.title).toBe('고르던 사진이 있어요');
  notice?.answer(1);
  await expect(picking).resolves.toEqual([{ uri: 'file:///left.jpg' }]);
  await expect(pickPictures('camera')).resolves.toEqual([{ uri: 'file:///new.jpg' }]);
  runtime.native = false;
});

test('a phone lightens the photos of who sends them as they come, but nothing that moves', async () => {
  const photo = { uri: 'file:///200-megapixels.heic', mimeType: 'image/heic', fileSize: 60_000_000 };
  const broken = { uri: 'file:///broken.jpg', mimeType: 'image/jpeg' };
  const moving = { uri: 'file:///1.gif', mimeType: 'image/gif' };
  gallery.pictures = [photo, broken, moving];
  studio.measured = { width: 16_320, height: 12_240 };
  studio.unreadable.add(broken.uri);
  const pick = () => pickPictures('library', { limit: 3, quality: 0.85 });
  await expect(pick()).resolves.toEqual(gallery.pictures);
  runtime.native = true;
  const light = { uri: 'file:///cache/1.jpg', width: 4096, height: 3072, mimeType: 'image/jpeg', fileSize: 1000 };
  await expect(pick()).resolves.toEqual([light, broken, moving]);
  expect(studio.encoded).toEqual([{ uri: photo.uri, width: 4096, height: 3072, quality: 0.85 }]);
  runtime.native = false;
});
