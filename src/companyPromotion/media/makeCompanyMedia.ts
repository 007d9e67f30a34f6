import { COMPANY_MEDIA_BASE } from '@/core/config/services';
import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import { type Row, readRows, readText } from '@/core/values/read';
import { wait } from '@/core/wait';
import type { CompanyMediaJob } from '@/core/wire/rest/madeMedia';
import type { ReplyOf } from '@/core/wire/rules';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { areStoredOf, type CompanyMediaSubject, companyContextKey, isAnimated } from './companyMedia';
import { loadMediaCapabilities } from './mediaCapabilities';

export const COMPANY_PICTURES = 10;
const COMPANY_FILMS = 2;
const PICTURE = { width: 1536, height: 864 };
const PAUSE_MS = 4000;
/** How often a job may be heard to be still running: 45 minutes of it. A phone that was offline or asleep asked less. */
const MOST_ROUNDS = (45 * 60_000) / PAUSE_MS;
const WORKFLOW = '/ai/company-event-media';
const PATIENTLY = { timeoutMs: 30_000 };

const askForJob = (jobId: string) => callServer('ai/company-event-media', { action: 'status', jobId }, PATIENTLY);

/** How a job stands that has been started before; null where the server doesn't say. */
export async function loadMediaJob(jobId: string): Promise<CompanyMediaJob | null> {
  const reply = await askForJob(jobId);
  return reply.is === 'done' ? reply.said : null;
}

/** Whether the server has stored all pictures and both films of exactly this product. */
export const isWholeSet = (job: CompanyMediaJob | null, subject: CompanyMediaSubject): job is CompanyMediaJob =>
  areStoredOf(job, subject) &&
  readRows(job, 'images').length === COMPANY_PICTURES &&
  job.completedGifs === COMPANY_FILMS;

const isPicture = (asset: Row) =>
  asset.width === PICTURE.width &&
  asset.height === PICTURE.height &&
  COMPANY_MEDIA_BASE !== '' &&
  readText(asset, 'uri').startsWith(COMPANY_MEDIA_BASE);

const FAILED = 'COMPANY_MEDIA_FAILED';

/** Null where the server wasn't heard, and goes on with its work all the same. Fails with the code of a failed job. */
function jobIn(reply: ReplyOf<'ai/company-event-media'>): CompanyMediaJob | null {
  if (reply.is === 'refused') throw new Error(reply.why === 'other' ? FAILED : reply.why);
  return reply.is === 'done' ? reply.said : null;
}

interface CompanyMediaOrder {
  subject: CompanyMediaSubject;
  title: string;
  /** The advertiser has asked again. */
  retry: boolean;
  /** False once the pictures would be for another event than the one that is being registered. */
  isWanted: () => boolean;
  /** Told how many pictures are finished. */
  onProgress: (count: number) => void;
  /** Told while the server can't be reached. The job goes on by itself once it can. */
  onUnreached: () => void;
}

/** Has the pictures of a company's product made, and waits for them. Fails with a code. */
export async function makeCompanyMedia({
  subject,
  title,
  retry,
  isWanted,
  onProgress,
  onUnreached,
}: CompanyMediaOrder): Promise<EventImageEntry[]> {
  const checkWanted = () => {
    if (!isWanted()) throw new Error('DRAFT_CONTEXT_CHANGED');
  };
  const untilHeard = async <Answer>(ask: (isAgain: boolean) => Promise<Answer | null>): Promise<Answer> => {
    let answer = await ask(false);
    while (answer === null) {
      checkWanted();
      onUnreached();
      await whileOpen(wait(PAUSE_MS));
      answer = await ask(true);
    }
    return answer;
  };

  const able = await untilHeard(loadMediaCapabilities);
  const isOffered = able.companyPromotionEnabled === true && able.companyStorageReadback === true;
  if (!isOffered || able.companyWorkflowRoute !== WORKFLOW) throw new Error('COMPANY_MEDIA_NOT_SUPPORTED');

  const order = { sourceDraftId: subject.sourceDraftId, title, count: COMPANY_PICTURES };
  // Without its first answer the job has no name yet. Ordered again, the server goes on with what it has begun.
  let job = await untilHeard(async (isAgain) =>
    jobIn(await callServer('ai/company-event-media', { ...order, retry: retry || isAgain }, PATIENTLY)),
  );
  for (let round = 0; job.isRunning; round += 1) {
    const { jobId = '', completedImages = 0 } = job;
    checkWanted();
    onProgress(completedImages);
    if (round > MOST_ROUNDS) throw new Error('WORKFLOW_TIMEOUT');
    await whileOpen(wait(PAUSE_MS));
    job = await untilHeard(async () => jobIn(await askForJob(jobId)));
  }
  checkWanted();

  if (job.status !== 'succeeded') throw new Error(job.code || FAILED);
  if (!isWholeSet(job, subject)) throw new Error('MEDIA_READBACK_FAILED');
  const made = readRows(job, 'images');
  if (!made.every(isPicture)) throw new Error('MEDIA_ASSET_INVALID');
  if (!made.slice(0, COMPANY_FILMS).every(isAnimated)) throw new Error('GIF_PROOF_REQUIRED');
  return made.map((asset) => ({
    ...asset,
    kind: 'company_ai_generated',
    companyContextKey: companyContextKey(subject, title),
    workflowJobId: job.jobId,
    serverReadbackVerified: true,
    reviewStatus: 'pending',
  }));
}
