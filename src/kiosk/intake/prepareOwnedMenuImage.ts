import { makesMenuImages } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { whileOpen } from '@/core/http/session';
import { wait } from '@/core/wait';
import type { KioskSourceMenu } from '@/core/wire/rest/kioskSource';
import type { SaidBy } from '@/core/wire/rules';
import { type BoardOwner, isAbout } from '../loadKioskSourceDraft';
import type { SquareImage } from './squareImageFill';

const PAUSE_MS = 2000;
const MOST_POLLS = 100;

/** The picture of a finished job, if it is this menu's as it was when the job began. */
function readImage(
  job: SaidBy<'merchant/kiosk-source/menu-image/load'>,
  menuId: string,
  sourceSignature: string,
): SquareImage {
  const { imageKey, imageUrl, imageSource, width, height } = job;
  const isAsked = job.menuId === menuId && job.sourceSignature === sourceSignature && job.readbackVerified;
  const isExample = imageSource?.type === 'ai_generated_example' && width === 1024 && height === 1024;
  if (!isAsked || !isExample || !imageKey) throw new Error('IMAGE_READBACK_MISMATCH');
  return { imageKey, imageUrl, imageSource, imageVerified: false, width, height, uploadReadbackVerified: true };
}

/** Has an example picture made for a menu, which takes up to a few minutes. Fails with a code. */
export async function prepareOwnedMenuImage(menu: KioskSourceMenu, owner: BoardOwner): Promise<SquareImage> {
  const { ownerId } = owner;
  if (!ownerId) throw new Error('LOGIN_REQUIRED');
  if (!makesMenuImages) throw new Error('IMAGE_ENVIRONMENT_NOT_CONFIGURED');
  const started = await callServer('merchant/kiosk-source/menu-image/start', { myId: ownerId, menu });
  const begun = saidOrFail(started, 'IMAGE_START_FAILED');
  if (!isAbout(owner, begun)) throw new Error('IMAGE_START_FAILED');
  const { jobId, sourceSignature } = begun;
  for (let polls = 1; polls <= MOST_POLLS; polls += 1) {
    const reply = await callServer('merchant/kiosk-source/menu-image/load', { myId: ownerId, jobId });
    const job = saidOrFail(reply, 'IMAGE_OWNER_READBACK_FAILED');
    if (!isAbout(owner, job)) throw new Error('IMAGE_OWNER_READBACK_FAILED');
    if (job.status === 'READY') return readImage(job, menu.id, sourceSignature);
    if (polls < MOST_POLLS) await whileOpen(wait(PAUSE_MS));
  }
  throw new Error('IMAGE_PREPARATION_PENDING');
}
