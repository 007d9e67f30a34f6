import { randomUUID } from 'node:crypto';
import { type Family, ok, openFile, post, refuse, type SandboxAnswer, type SandboxRequest } from '../family.ts';

const PHOTO = /^image\/(jpeg|png|webp|gif|heic)$/;

function keep(
  { db, member, files }: SandboxRequest<unknown>,
  field: string,
  types: RegExp,
): SandboxAnswer<{ key?: string; message?: string }> {
  const file = files.find((sent) => sent.field === field && types.test(sent.type));
  if (!file || file.bytes.length === 0) return refuse(400, { message: '파일을 읽을 수 없습니다.' });
  const key = randomUUID();
  db.prepare('INSERT INTO chat_photo VALUES (?, ?, ?)').run(`${key}${member?.mb_id}`, file.type, file.bytes);
  return ok({ key });
}

export const family: Family = {
  seed: (db) => db.exec('CREATE TABLE chat_photo (name TEXT PRIMARY KEY, type TEXT, bytes BLOB)'),
  endpoints: [
    post('uploadInChatImage', (request) => keep(request, 'image', PHOTO)),
    post('uploadInChatVideo', (request) => keep(request, 'video', /^video\//)),
    // The small picture is the large one here.
    openFile('uploads/inchatimage/:name', ({ db, params }) => {
      const name = (params.name ?? '').replace(/(_thumb|\.mp4)$/, '');
      const photo = db.prepare('SELECT type, bytes FROM chat_photo WHERE name = ?').get(name);
      if (!photo) return refuse(404, {});
      return { status: 200, body: Buffer.from(photo.bytes as Uint8Array), type: String(photo.type) };
    }),
  ],
};
