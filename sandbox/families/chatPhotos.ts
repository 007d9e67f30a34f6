/*
 * Keeps photos and videos sent in a chat under a random key and serves them again by name.
 */
import { randomUUID } from 'node:crypto';
import { createPhotos, keepPhoto, showPhoto } from '../records/photos.ts';
import { type Family, ok, openFile, post, refuse, type SandboxAnswer, type SandboxRequest } from '../server/family.ts';

function keep(
  { db, member, files }: SandboxRequest<unknown>,
  part: 'image' | 'video',
): SandboxAnswer<{ key?: string; message?: string }> {
  const key = randomUUID();
  // The stored name is the key with the sender's id straight after it, but the answer holds the
  // key alone. For key 'ab' and member 1001 the file must be asked for as 'ab1001'.
  const isKept = keepPhoto(db, `chat/${key}${member?.mb_id}`, files, part);
  return isKept ? ok({ key }) : refuse(400, { message: '파일을 읽을 수 없습니다.' });
}

export const family: Family = {
  seed: createPhotos,
  endpoints: [
    post('uploadInChatImage', (request) => keep(request, 'image')),
    post('uploadInChatVideo', (request) => keep(request, 'video')),
    openFile('uploads/inchatimage/:name', ({ db, params }) => showPhoto(db, `chat/${params.name}`)),
  ],
};
