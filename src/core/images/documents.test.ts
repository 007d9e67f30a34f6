import { disk } from '@/platform/files.memory';
import { studio } from '@/platform/pictureEncoder.memory';
import { appendDocumentImage, ownPhotoForm } from './documents';

test('only a readable picture gets into a form', async () => {
  const form = new FormData();
  disk.set('blob:menu', new Blob(['x'], { type: 'image/png' }));
  disk.set('blob:note', new Blob(['x'], { type: 'text/plain' }));
  disk.set('blob:empty', new Blob([], { type: 'image/png' }));

  await appendDocumentImage(form, 'image', 'blob:menu', '메뉴판.png');
  expect(form.get('image')).toMatchObject({ name: '메뉴판.png', type: 'image/png', size: 1 });

  await expect(appendDocumentImage(form, 'image', 'blob:note', 'a')).rejects.toThrow('DOCUMENT_IMAGE_INVALID');
  await expect(appendDocumentImage(form, 'image', 'blob:empty', 'a')).rejects.toThrow('DOCUMENT_IMAGE_INVALID');
  await expect(appendDocumentImage(form, 'image', 'blob:gone', 'a')).rejects.toThrow('DOCUMENT_IMAGE_READ_FAILED');
});

test('a photo leaves the phone drawn anew, without the place that its camera noted; what may move stays as it is', async () => {
  studio.measured = { width: 6000, height: 8000 };
  disk.set('file:///cache/1.jpg', new Blob(['drawn'], { type: 'image/jpeg' }));
  disk.set('file:///2.gif', new Blob(['moving'], { type: 'image/gif' }));
  const photo = await ownPhotoForm({ uri: 'file:///1.heic', mimeType: 'image/heic', width: 8000, height: 6000 });
  expect(studio.encoded).toMatchObject([{ uri: 'file:///1.heic', width: 3464, height: 4619 }]);
  expect(photo.get('image')).toMatchObject({ name: expect.stringMatching(/\.jpeg$/), type: 'image/jpeg' });
  expect((photo.get('image') as File).size).toBe('drawn'.length);
  expect(disk.has('file:///cache/1.jpg')).toBe(false);
  const animation = await ownPhotoForm({ uri: 'file:///2.gif', mimeType: 'image/gif' });
  expect((animation.get('image') as File).size).toBe('moving'.length);
});

test('a long screenshot stays as wide as it can be drawn', async () => {
  studio.encoded.length = 0;
  studio.measured = { width: 1080, height: 16_000 };
  disk.set('file:///cache/1.jpg', new Blob(['drawn'], { type: 'image/jpeg' }));
  await ownPhotoForm({ uri: 'file:///long.png', mimeType: 'image/png' });
  expect(studio.encoded).toMatchObject([{ width: 1039, height: 15_396 }]);
});
