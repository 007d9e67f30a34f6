import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import type { SourceDraftId } from '@/core/wire/rest/kioskSource';
import { loadKioskSourceDraft } from '@/kiosk/loadKioskSourceDraft';
import { type CompanyMediaSubject, ownedCompanyMediaSubject } from './companyMedia';

/** The product that the member's order board names for a company promotion. Fails with a code unless it was reviewed. */
export async function loadCompanyProduct(sourceDraftId: SourceDraftId): Promise<CompanyMediaSubject> {
  const ownerId = readAtom(idState);
  const draft = await loadKioskSourceDraft(sourceDraftId, {
    ownerId,
    request: (path, body) => APIfetch(path, body, { silentNetworkAlert: true }),
  });
  return ownedCompanyMediaSubject(draft, { ownerId, draftId: sourceDraftId });
}
