/*
 * Checks how picked pictures get into the registration's list: when two batches arrive at once,
 * and when the list is full of pictures that can give way.
 */
import { readAtom, writeAtom } from '@/core/atoms/store';
import { studio } from '@/platform/pictureEncoder.memory';
import { formFields } from '../formFields';
import { addToRegistration, roomForPictures } from './addPictures';

const picked = (...names: string[]) => names.map((name) => ({ uri: `file:///${name}`, width: 40, height: 30 }));

test('pictures join those that came meanwhile; animations stay, and an unreadable one keeps no other out', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  studio.measured = { width: 40, height: 30 };
  studio.unreadable.add('file:///broken.jpg');

  // Neither batch is awaited before the other starts, so their writes mix. A batch that added to a
  // list read at its start would lose what the other one put there.
  const first = addToRegistration(picked('a.jpg', 'broken.jpg', 'party.GIF'));
  const second = addToRegistration(picked(...Array.from({ length: 10 }, (_, place) => `${place}.jpg`)));
  // Only unreadable pictures are counted. The 2 + 10 readable ones make 12, and the two beyond the
  // limit of 10 are dropped without appearing in either number.
  await expect(Promise.all([first, second])).resolves.toEqual([1, 0]);

  const images = readAtom(formFields.images.atom);
  expect(images).toHaveLength(10);
  // The picked picture has no `mimeType` and no `fileName`: the ending of its address decides, in
  // capitals too, and the name falls back to `event.gif`.
  expect(images).toContainEqual({
    uri: 'file:///party.GIF',
    type: 'image/gif',
    mediaType: 'gif',
    fileName: 'event.gif',
  });
  expect(new Set(images.map(({ uri }) => uri)).size).toBe(10);
});

test('what the app has made of the advertiser’s photos makes room for their own', async () => {
  const own = Array.from({ length: 7 }, (_, place) => ({ uri: `own${place}` }));
  const made = Array.from({ length: 3 }, (_, place) => ({ uri: `made${place}`, kind: 'local_template' }));
  writeAtom(formFields.images.atom, [...own, ...made]);
  // The list is full with 7 + 3, but only the 7 own ones count: 10 - 7 = 3.
  expect(roomForPictures()).toBe(3);
  await addToRegistration(picked('new1.jpg', 'new2.jpg'));
  const images = readAtom(formFields.images.atom);
  expect(images).toHaveLength(10);
  // `new1` pushes out `made2`, the last one made here, and `new2` then pushes out `made1`.
  expect(images.filter(({ kind }) => kind).map(({ uri }) => uri)).toEqual(['made0']);
});
