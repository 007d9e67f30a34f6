import { isComputerFirm } from '@/event/isComputerFirm';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** Whether the computer firm introduces itself: then the first steps are written for it. */
export const isQzCompanyPromotion = ({ contentIntent, companySourceUrl }: EventAddRouteParams = {}): boolean =>
  contentIntent === 'company_promotion' && isComputerFirm(companySourceUrl);
