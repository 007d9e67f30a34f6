import { serverEnvironment } from '@/core/config/abilities';
import { type AskOptions, callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { type MemberId, sameMember } from '@/core/records/member';
import type { BoardEnvironment, KioskSourceDraft, SourceDraftId } from '@/core/wire/rest/kioskSource';

/** Whose order boards are asked for, and which server they must come from. */
export interface BoardOwner {
  ownerId: MemberId | null | undefined;
  environment?: BoardEnvironment;
}

/** Whether the right server speaks of this very owner. */
export const isAbout = (
  { ownerId, environment = serverEnvironment }: BoardOwner,
  said: { environment?: string; ownerId?: MemberId },
): boolean => said.environment === environment && sameMember(said.ownerId, ownerId);

/** Loads the order board that a merchant builds from a web site, a flyer or photos. Fails with a code. */
export async function loadKioskSourceDraft(
  draftId: SourceDraftId,
  owner: BoardOwner,
  options?: AskOptions,
): Promise<KioskSourceDraft> {
  if (!owner.ownerId) throw new Error('LOGIN_REQUIRED');
  const reply = await callServer('merchant/kiosk-source/draft/load', { myId: owner.ownerId, draftId }, options);
  const failed = 'SERVER_DRAFT_READBACK_FAILED';
  const { environment, draft } = saidOrFail(reply, failed);
  const isAsked = isAbout(owner, { environment, ownerId: draft.ownerId }) && draft.draftId === draftId;
  if (!isAsked) throw new Error(failed);
  return { ...draft, serverDraftId: draft.draftId, serverVersion: draft.version };
}
