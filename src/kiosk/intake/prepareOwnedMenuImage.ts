import { makesMenuImages, serverEnvironment } from '@/core/config/abilities';
import { askQuietly } from '@/core/http/askQuietly';
import { whileOpen } from '@/core/http/session';
import { type MemberId, sameMember } from '@/core/records/member';
import { wait } from '@/core/wait';
import type { KioskSourceMenu, SCLoadMenuImage } from '@/core/wire/rest/kioskSource';
import type { BoardOwner } from '../loadKioskSourceDraft';
import type { SquareImage } from './squareImageFill';

const PAUSE_MS = 2000;
const MOST_POLLS = 100;

/** The picture of a finished job, if it is this menu's as it was when the job began. */
function readImage(job: Partial<SCLoadMenuImage>, menuId: string, sourceSignature: string | undefined): SquareImage {
  const { imageKey, imageUrl, imageSource, width, height } = job;
  const isAsked = job.menuId === menuId && job.sourceSignature === sourceSignature && job.readbackVerified === true;
  const isExample = imageSource?.type === 'ai_generated_example' && width === 1024 && height === 1024;
  if (!isAsked || !isExample || !imageKey) throw new Error('IMAGE_READBACK_MISMATCH');
  return { imageKey, imageUrl, imageSource, imageVerified: false, width, height, uploadReadbackVerified: true };
}

/** Has an example picture made for a menu, which takes up to a few minutes. Fails with a code. */
export async function prepareOwnedMenuImage(
  menu: KioskSourceMenu,
  { ownerId, environment = serverEnvironment }: BoardOwner,
): Promise<SquareImage> {
  if (!ownerId) throw new Error('LOGIN_REQUIRED');
  if (!makesMenuImages) throw new Error('IMAGE_ENVIRONMENT_NOT_CONFIGURED');
  const isOwned = (data: { environment?: string; ownerId?: MemberId } | null) =>
    data?.environment === environment && sameMember(data.ownerId, ownerId);

  const started = await askQuietly('merchant/kiosk-source/menu-image/start', { myId: ownerId, menu });
  const { jobId, sourceSignature, code } = started.data ?? {};
  if (!started.ok || !isOwned(started.data) || !jobId) throw new Error(code || 'IMAGE_START_FAILED');
  for (let polls = 1; polls <= MOST_POLLS; polls += 1) {
    const { ok, data } = await askQuietly('merchant/kiosk-source/menu-image/load', { myId: ownerId, jobId });
    if (!ok || !data || !isOwned(data)) throw new Error('IMAGE_OWNER_READBACK_FAILED');
    if (data.status === 'FAILED') throw new Error(data.code || 'IMAGE_PREPARATION_FAILED');
    if (data.status === 'READY') return readImage(data, menu.id, sourceSignature);
    if (polls < MOST_POLLS) await whileOpen(wait(PAUSE_MS));
  }
  throw new Error('IMAGE_PREPARATION_PENDING');
}
