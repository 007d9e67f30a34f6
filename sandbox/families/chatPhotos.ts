import { randomUUID } from 'node:crypto';
import { type Family, ok, openFile, post, refuse } from '../family.ts';

const PHOTO = /^image\/(jpeg|png|webp|gif|heic)$/;

export const family: Family = {
  seed: (db) => db.exec('CREATE TABLE chat_photo (name TEXT PRIMARY KEY, type TEXT, bytes BLOB)'),
  endpoints: [
    post('uploadInChatImage', ({ db, member, files }) => {
      const photo = files.find(({ field, type }) => field === 'image' && PHOTO.test(type));
      if (!photo || photo.bytes.length === 0) return refuse(400, { message: '사진을 읽을 수 없습니다.' });
      const key = randomUUID();
      db.prepare('INSERT INTO chat_photo VALUES (?, ?, ?)').run(`${key}${member?.mb_id}`, photo.type, photo.bytes);
      return ok({ key });
    }),
    // The small picture is the large one here.
    openFile('uploads/inchatimage/:name', ({ db, params }) => {
      const name = (params.name ?? '').replace(/_thumb$/, '');
      const photo = db.prepare('SELECT type, bytes FROM chat_photo WHERE name = ?').get(name);
      if (!photo) return refuse(404, {});
      return { status: 200, body: Buffer.from(photo.bytes as Uint8Array), type: String(photo.type) };
    }),
  ],
};
