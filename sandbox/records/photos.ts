import type { DatabaseSync } from 'node:sqlite';
import { refuse, type SandboxAnswer, type SandboxFile } from '../server/family.ts';

const TYPES = { image: /^image\/(jpeg|png|webp|gif|heic)$/, video: /^video\// };

/** What every browser shows as well. */
export const SHOWN_ANYWHERE = /^image\/(jpeg|png|webp|gif)$/;

/** No drawings: those can hold scripts. */
export const isPhoto = ({ type }: SandboxFile): boolean => TYPES.image.test(type);

export const createPhotos = (db: DatabaseSync) =>
  db.exec('CREATE TABLE IF NOT EXISTS photo (name TEXT PRIMARY KEY, type TEXT, bytes BLOB)');

/** Keeps the photo or video that came in the part of this name. False when there was none. */
export function keepPhoto(db: DatabaseSync, name: string, files: SandboxFile[], part: keyof typeof TYPES = 'image') {
  const file = files.find(({ field, type }) => field === part && TYPES[part].test(type));
  if (!file || file.bytes.length === 0) return false;
  keepBytes(db, name, file.type, file.bytes);
  return true;
}

/** The small picture is the large one here. */
export function showPhoto(db: DatabaseSync, name: string): SandboxAnswer {
  const photo = db.prepare('SELECT type, bytes FROM photo WHERE name = ?').get(name.replace(/(_thumb|\.mp4)$/, ''));
  if (!photo) return refuse(404, {});
  return { status: 200, body: Buffer.from(photo.bytes as Uint8Array), type: String(photo.type) };
}

export function keepBytes(db: DatabaseSync, name: string, type: string, bytes: Uint8Array): void {
  db.prepare('INSERT OR REPLACE INTO photo VALUES (?, ?, ?)').run(name, type, bytes);
}
