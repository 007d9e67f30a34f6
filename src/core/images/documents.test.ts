import { disk } from '@/platform/files.memory';
import { appendDocumentImage } from './documents';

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
