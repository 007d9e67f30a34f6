import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { Row } from '@/core/values/read';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { type CompanyMediaSubject, ownedCompanyMediaSubject } from './companyMedia';

interface CompanySource {
  /** The member's own order board. */
  board: Row;
  /** The product that it names for the promotion. */
  subject: CompanyMediaSubject;
}

/** What a company promotion shows. Fails with a code unless its owner has reviewed it. */
export async function loadCompanySource(sourceDraftId: SourceDraftId): Promise<CompanySource> {
  const ownerId = readAtom(idState);
  const board = await loadKioskSourceDraft(sourceDraftId, { ownerId });
  return { board, subject: ownedCompanyMediaSubject(board, { ownerId, draftId: sourceDraftId }) };
}

export const loadCompanyProduct = async (sourceDraftId: SourceDraftId): Promise<CompanyMediaSubject> =>
  (await loadCompanySource(sourceDraftId)).subject;
