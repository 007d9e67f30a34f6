/*
 * Simulates the making of promotional pictures and films for a company's event. Starting a job
 * only stores a row with its start time; no work runs in the background, and each status request
 * works out the progress from the time that has passed. The job's picture addresses lead to the
 * upload endpoint, which draws a picture when it is first asked for and keeps it in memory.
 */
import { COMPUTER_FILM, COMPUTER_PHOTO, drawComputer, filmComputer } from '../pictures/computer.ts';
import { findBoard } from '../records/orderBoards.ts';
import { type Family, ok, openFile, post, refuse, type SandboxRequest, sentText } from '../server/family.ts';

/**
 * The number of pictures in a job, and also the number of different ones: the upload endpoint
 * wraps higher numbers round to these.
 */
const PICTURES = 10;
const FILMS = 2;
/** How long the making takes. */
const WORK_MS = 3000;

/** Large pictures take their time. */
const drawn = new Map<string, Buffer>();

/** How far a member's job is; null for a job of somebody else's, or of a board that isn't there. */
function progressOf({ db, member, origin }: Pick<SandboxRequest, 'db' | 'member' | 'origin'>, jobId: string) {
  // The owner is part of the query, so knowing a job's id isn't enough to see it.
  const job = db
    .prepare('SELECT * FROM company_media WHERE job_id = ? AND owner_id = ?')
    .get(jobId, member?.mb_id ?? 0);
  // The draft id was stored as JSON, so parsing gives it back with its original type for the
  // lookup.
  const board = job && findBoard(db, Number(job.owner_id), JSON.parse(String(job.draft_id)));
  if (!job || !board) return null;
  const { draftId: sourceDraftId, representativeMenuId: menuId } = board;
  // A fraction capped at exactly 1, which the next line relies on. After 1500 ms it is 0.5, which
  // reports 5 of the 10 pictures.
  const done = Math.min((Date.now() - Number(job.started_at)) / WORK_MS, 1);
  const isDone = done === 1;
  const images = Array.from({ length: PICTURES }, (_, number) => ({
    assetKey: `${jobId}-${number + 1}`,
    uri: `${origin}/uploads/company/${number}.png`,
    ...COMPUTER_PHOTO,
    ...(number < FILMS && { gifUri: `${origin}/uploads/company/${number}.gif`, ...COMPUTER_FILM }),
  }));
  const status = isDone ? 'succeeded' : 'running';
  // Pictures are counted up gradually, but the films appear all at once at the end.
  const progress = { completedImages: Math.floor(done * PICTURES), completedGifs: isDone ? FILMS : 0 };
  const source = { sourceDraftId, sourceVersion: Number(job.version), menuId };
  const answer = { ok: true, status, jobId, ...source, ...progress, storageReadbackVerified: isDone };
  return { ...answer, images: isDone ? images : [] };
}

export const family: Family = {
  seed(db) {
    db.exec(
      'CREATE TABLE company_media (job_id TEXT PRIMARY KEY, owner_id INTEGER, draft_id TEXT, version INTEGER, started_at INTEGER)',
    );
  },
  endpoints: [
    post('ai/event-media-capabilities', () =>
      ok({
        ok: true,
        companyPromotionEnabled: true,
        ownedSourceVerification: true,
        companyStorageReadback: true,
        companyWorkflowRoute: '/ai/company-event-media',
        eventStep4Skill: {
          registered: true,
          id: 'event-step4-ai-media',
          environment: 'test',
          autoSubmit: false,
          sha256: '0123456789abcdef'.repeat(4),
          version: '1.0.0',
        },
      }),
    ),
    post('ai/company-event-media', (request) => {
      const { db, member } = request;
      const body: Record<string, unknown> = request.body;
      let jobId = sentText(body.jobId);
      if (body.action !== 'status') {
        // Only a board of the member's own whose representative menu is confirmed can start a job.
        // A status request skips this and is checked by `progressOf` instead.
        const board = member && findBoard(db, member.mb_id, body.sourceDraftId);
        if (!member || !board?.representativeConfirmed)
          return refuse(404, { ok: false, code: 'OWNED_SOURCE_REQUIRED' });
        // A repeated request for the same title goes on with the job that was begun.
        jobId = `media-${member.mb_id}-${board.draftId}-${board.version}-${Buffer.from(sentText(body.title)).toString('hex')}`;
        // The id is the primary key, so a repeated insert is ignored and the first start time
        // stays; replacing the row would set the progress back to zero. A new board version gives
        // a new id and so a new job.
        db.prepare('INSERT OR IGNORE INTO company_media VALUES (?, ?, ?, ?, ?)').run(
          ...([jobId, member.mb_id, JSON.stringify(board.draftId), board.version, Date.now()] as const),
        );
      }
      const progress = progressOf(request, jobId);
      if (!progress) return refuse(404, { ok: false, code: 'NOT_FOUND' });
      // 202 tells the caller to ask again, 200 that the pictures are in the answer.
      return { status: progress.status === 'running' ? 202 : 200, body: progress };
    }),
    openFile('uploads/company/:name', ({ params: { name = '' } }) => {
      // `3.png` and `13.png` both give 3, and a name without a leading number gives 0.
      const number = Number.parseInt(name, 10) % PICTURES || 0;
      const isFilm = name.endsWith('.gif');
      // The film and the still of one number are kept apart, as in `3 true` and `3 false`.
      const key = `${number} ${isFilm}`;
      const body = drawn.get(key) ?? (isFilm ? filmComputer(number) : drawComputer(number));
      drawn.set(key, body);
      return { status: 200, type: isFilm ? 'image/gif' : 'image/png', body };
    }),
  ],
};
