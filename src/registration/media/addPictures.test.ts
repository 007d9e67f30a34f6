/*
 * Runs two additions at once against an in-memory encoder and checks what the form holds in the
 * end.
 */
import { readAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { studio } from '@/platform/pictureEncoder.memory';
import { formFields } from '../form/formFields';
import { addToRegistration } from './addPictures';

const picked = (...names: string[]) => names.map((name) => ({ uri: `file:///${name}`, width: 40, height: 30 }));

test('pictures join those that came meanwhile; animations stay, and an unreadable one keeps no other out', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  studio.measured = { width: 40, height: 30 };
  // Makes one of the first three pictures fail, so that its neighbours can be seen to come
  // through.
  studio.unreadable.add('file:///broken.jpg');

  // Not awaited yet: the second addition has to start while this one is under way.
  const first = addToRegistration(picked('a.jpg', 'broken.jpg', 'party.GIF'));
  const second = addToRegistration(picked(...Array.from({ length: 10 }, (_, place) => `${place}.jpg`)));
  await second;
  const [notice] = readAtom(noticesState);
  expect(notice?.message).toContain('사진 1장');
  // The notice about the one unreadable picture is answered before the first addition is awaited.
  notice?.answer(0);
  await first;

  const images = readAtom(formFields.images.atom);
  // Twelve of the thirteen pictures are readable, yet ten are expected: the limit holds across
  // both additions.
  expect(images).toHaveLength(10);
  expect(images).toContainEqual({
    uri: 'file:///party.GIF',
    type: 'image/gif',
    mediaType: 'gif',
    fileName: 'event.gif',
  });
  // No picture may take two places.
  expect(new Set(images.map(({ uri }) => uri)).size).toBe(10);
});
