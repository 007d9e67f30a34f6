import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { Row } from '@/core/values/read';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { type CompanyMediaSubject, ownedCompanyMediaSubject } from './companyMedia';

/** The product that the member's order board names for a company promotion. Fails with a code unless it was reviewed. */
export async function loadCompanyProduct(sourceDraftId: unknown): Promise<CompanyMediaSubject> {
  const ownerId = readAtom(idState);
  const request = (path: string, body: Row) => APIfetch(path, body, { silentNetworkAlert: true });
  const draft = await loadKioskSourceDraft(sourceDraftId, { ownerId, request });
  return ownedCompanyMediaSubject(draft, { ownerId, draftId: sourceDraftId });
}
