import type { MemberId } from '@/core/records/member';
import { isEmptyString, textOf } from '@/core/values/read';
import type { CompanyMediaSubject } from '../media/companyMedia';

interface MediaContext {
  ownerId: MemberId | null | undefined;
  subject: CompanyMediaSubject;
  title: string;
}

/** The whole product as a request for its media would describe it, with a key for all of that. */
export function companyEventMediaContext({ ownerId, subject, title }: MediaContext) {
  const isOwned = Boolean(ownerId) && subject.ownerId === textOf(ownerId);
  if (!isOwned || !subject.menuId || !subject.sourceDraftId || isEmptyString(title)) {
    throw new Error('COMPANY_MEDIA_CONTEXT_REQUIRED');
  }
  const { name, menuId, sourceDraftId, version, description, sourceDomain } = subject;
  const body = {
    eventMode: 'company_promotion',
    productName: name,
    copy: title,
    regularPrice: null,
    salePrice: null,
    promotionType: 'company_promotion',
    productContext: {
      catalogType: 'company_product',
      menuId,
      kioskId: sourceDraftId,
      version: textOf(version),
      description,
      sourceDomain,
    },
  };
  return { body, key: JSON.stringify(['owned-company-media-v1', textOf(ownerId), body]) };
}
