import { serverEnvironment } from '@/core/config/abilities';
import type { APIfetch } from '@/core/http/calls';
import { type MemberId, sameMember } from '@/core/records/member';
import { isRow, readRecord, readText, textOf } from '@/core/values/read';
import type { BoardEnvironment, KioskSourceDraft, KioskSourceMenu, SourceDraftId } from '@/core/wire/rest/kioskSource';

/** Whose order boards are asked for, and which server they must come from. */
export interface BoardOwner {
  ownerId: MemberId | null | undefined;
  environment?: BoardEnvironment;
}

const isText = (value: unknown) => value == null || typeof value === 'string';

/** Whether this is a menu that can be shown and put right. */
export const isSourceMenu = (row: unknown): row is KioskSourceMenu =>
  isRow(row) &&
  textOf(row.id) !== '' &&
  typeof row.name === 'string' &&
  (row.price == null || Number.isFinite(row.price)) &&
  [row.priceLabel, row.priceText, row.description, row.imageUrl, row.productUrl].every(isText);

/** The board in an answer about one; null unless it is this owner's and the right server has it. */
export function readSourceDraft(
  answer: unknown,
  { ownerId, environment = serverEnvironment }: BoardOwner,
): KioskSourceDraft | null {
  const draft = readRecord(answer, 'draft') as KioskSourceDraft | null;
  const isOwned = readText(answer, 'environment') === environment && sameMember(draft?.ownerId, ownerId);
  return isOwned && Array.isArray(draft?.menus) && draft.menus.every(isSourceMenu) ? draft : null;
}

/** Loads the order board that a merchant builds from a web site, a flyer or photos. Fails with a code. */
export async function loadKioskSourceDraft(
  draftId: SourceDraftId,
  { request, ...owner }: BoardOwner & { request: typeof APIfetch },
): Promise<KioskSourceDraft> {
  if (!owner.ownerId) throw new Error('LOGIN_REQUIRED');
  const { ok, data } = await request('merchant/kiosk-source/draft/load', { myId: owner.ownerId, draftId });
  const draft = ok ? readSourceDraft(data, owner) : null;
  if (draft?.draftId !== draftId) throw new Error('SERVER_DRAFT_READBACK_FAILED');
  return { ...draft, serverDraftId: draft.draftId, serverVersion: draft.version };
}
