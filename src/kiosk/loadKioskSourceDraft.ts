import { boardEnvironment } from '@/core/config/abilities';
import type { APIfetch } from '@/core/http/calls';
import type { MemberId } from '@/core/records/member';
import { isRow, type Row, readRecord, readText, textOf } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kiosk';

interface LoadOptions {
  ownerId: MemberId | null | undefined;
  request: typeof APIfetch;
  /** Which server the draft must come from. */
  environment?: 'test' | 'production';
}

/** Loads the order board that a merchant builds from a web site, a flyer or photos. Fails with a code. */
export async function loadKioskSourceDraft(
  draftId: SourceDraftId,
  { ownerId, request, environment = boardEnvironment }: LoadOptions,
): Promise<Row> {
  if (!ownerId) throw new Error('LOGIN_REQUIRED');
  const { ok, data } = await request('merchant/kiosk-source/draft/load', { myId: ownerId, draftId });
  const draft = readRecord(data, 'draft');
  const isAsked =
    ok &&
    readText(data, 'environment') === environment &&
    isRow(draft) &&
    textOf(draft.ownerId) === textOf(ownerId) &&
    draft.draftId === draftId &&
    Array.isArray(draft.menus);
  if (!isAsked) throw new Error('SERVER_DRAFT_READBACK_FAILED');
  return { ...draft, serverDraftId: draft.draftId, serverVersion: draft.version };
}
