import { COMPANY_MEDIA_BASE } from '@/core/config/services';
import type { ApiResult } from '@/core/http/answer';
import { askQuietly } from '@/core/http/askQuietly';
import { whileOpen } from '@/core/http/session';
import { type Row, readRows, readText } from '@/core/values/read';
import { wait } from '@/core/wait';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CompanyMediaJobStatus } from '@/core/wire/rest/madeMedia';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { areStoredOf, type CompanyMediaSubject, companyContextKey, isAnimated } from './companyMedia';
import { heard } from './heard';
import { loadMediaCapabilities } from './mediaCapabilities';

export const COMPANY_PICTURES = 10;
const COMPANY_FILMS = 2;
const PICTURE = { width: 1536, height: 864 };
const PAUSE_MS = 4000;
/** How often a job may be heard to be still running: 45 minutes of it. A phone that was offline or asleep asked less. */
const MOST_ROUNDS = (45 * 60_000) / PAUSE_MS;
const WORKFLOW = '/ai/company-event-media';
const TIME_LIMIT_MS = 30_000;

type JobAnswer = ApiResult<Partial<CompanyMediaJobStatus>>;

/** Asks how a job stands that has been started before. */
export const askForMedia = (jobId: string): Promise<JobAnswer> =>
  askQuietly('ai/company-event-media', { action: 'status', jobId }, TIME_LIMIT_MS);

/** Whether the server has stored all pictures and both films of exactly this product. */
export const isWholeSet = (answer: JobAnswer, subject: CompanyMediaSubject): boolean =>
  areStoredOf(answer, subject) &&
  readRows(answer.data, 'images').length === COMPANY_PICTURES &&
  answer.data?.completedGifs === COMPANY_FILMS;

const isPicture = (asset: Row) =>
  asset.width === PICTURE.width &&
  asset.height === PICTURE.height &&
  COMPANY_MEDIA_BASE !== '' &&
  readText(asset, 'uri').startsWith(COMPANY_MEDIA_BASE);

const isRunning = ({ status, data }: JobAnswer) =>
  status === httpStatusCode.ACCEPTED && data?.ok === true && data.status === 'running';

interface CompanyMediaJob {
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
export async function makeCompanyMedia(job: CompanyMediaJob): Promise<EventImageEntry[]> {
  const { subject, title, retry, isWanted, onProgress, onUnreached } = job;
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
  let answer = await untilHeard((isAgain) =>
    heard(askQuietly('ai/company-event-media', { ...order, retry: retry || isAgain }, TIME_LIMIT_MS)),
  );
  for (let round = 0; isRunning(answer); round += 1) {
    const { jobId = '', completedImages = 0 } = answer.data ?? {};
    checkWanted();
    onProgress(completedImages);
    if (round > MOST_ROUNDS) throw new Error('WORKFLOW_TIMEOUT');
    await whileOpen(wait(PAUSE_MS));
    answer = await untilHeard(() => heard(askForMedia(jobId)));
  }
  checkWanted();

  const { ok, data } = answer;
  if (!ok || data?.ok !== true || data.status !== 'succeeded') throw new Error(data?.code || 'COMPANY_MEDIA_FAILED');
  if (!isWholeSet(answer, subject)) throw new Error('MEDIA_READBACK_FAILED');
  const made = readRows(data, 'images');
  if (!made.every(isPicture)) throw new Error('MEDIA_ASSET_INVALID');
  if (!made.slice(0, COMPANY_FILMS).every(isAnimated)) throw new Error('GIF_PROOF_REQUIRED');
  return made.map((asset) => ({
    ...asset,
    kind: 'company_ai_generated',
    companyContextKey: companyContextKey(subject, title),
    workflowJobId: data.jobId,
    serverReadbackVerified: true,
    reviewStatus: 'pending',
  }));
}
