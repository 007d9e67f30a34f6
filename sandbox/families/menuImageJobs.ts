/*
 * Plays a picture generator that takes its time. start stores a job with the menu's text and its
 * signature, and load counts how often the job was asked for, then draws the dish and keeps it as
 * a photo.
 */
import { createHash, randomUUID } from 'node:crypto';
import { drawDish } from '../pictures/dish.ts';
import { createPhotos, keepBytes } from '../records/photos.ts';
import { type Family, ok, post, refuse, sentText } from '../server/family.ts';

const environment = 'test';

/** Example pictures for what has no photo on an order board. Each is ready when it is asked for the second time. */
export const family: Family = {
  seed(db) {
    createPhotos(db);
    db.exec(
      'CREATE TABLE menu_image_job (job_id TEXT PRIMARY KEY, owner_id INTEGER, menu TEXT, signature TEXT, asked INTEGER)',
    );
  },
  endpoints: [
    post('merchant/kiosk-source/menu-image/start', ({ body, member, db }) => {
      // Turned into text once, so that the menu checked, signed and stored is the same. A missing
      // menu becomes an empty object and fails the name check.
      const menu = JSON.stringify(body.menu ?? {});
      if (!member || !sentText(JSON.parse(menu).name).trim()) return refuse(400, { code: 'MENU_NAME_REQUIRED' });
      const [jobId, sourceSignature] = [randomUUID(), createHash('sha256').update(menu).digest('hex')];
      db.prepare('INSERT INTO menu_image_job VALUES (?, ?, ?, ?, 0)').run(jobId, member.mb_id, menu, sourceSignature);
      return ok({ environment, ownerId: member.mb_id, jobId, sourceSignature });
    }),
    post('merchant/kiosk-source/menu-image/load', ({ body, member, db, origin }) => {
      const [jobId, ownerId] = [sentText(body.jobId), member?.mb_id ?? 0];
      // Counts and reads in one step. The first load sees 1 and answers WORKING, the second sees 2
      // and gets the picture. A job of another owner matches no row and is not counted.
      const job = db
        .prepare('UPDATE menu_image_job SET asked = asked + 1 WHERE job_id = ? AND owner_id = ? RETURNING *')
        .get(jobId, ownerId);
      if (!job) return refuse(404, { code: 'NOT_FOUND' });
      if (Number(job.asked) < 2) return ok({ environment, ownerId, status: 'WORKING' });
      const { id: menuId, name } = JSON.parse(String(job.menu));
      // Named after the job, so every later load answers the same address.
      const imageKey = `menu/${jobId}`;
      keepBytes(db, imageKey, 'image/svg+xml', Buffer.from(drawDish(name)));
      return ok({
        ...{ environment, ownerId, status: 'READY', menuId, sourceSignature: String(job.signature) },
        ...{ imageKey, imageUrl: `${origin}/uploads/${imageKey}`, imageSource: { type: 'ai_generated_example' } },
        ...{ width: 1024, height: 1024, readbackVerified: true },
      });
    }),
  ],
};
