import { writeForm } from '@/eventForm/formFields';
import { ownsComputerFirm } from '@/eventForm/prefill/ownsComputerFirm';
import type { ReviewedSite } from '@/kiosk/eventPart';
import { beginFromKiosk } from '@/registration/entry/beginFromKiosk';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { COMPANY_NEWS, FIRM_REACH } from '../company/companyPromotionDraft';
import { prepareDomainGeneralEventSample } from './domainSample';

/** Begins the promotion of a company with what its web site shows. Fails with a code, and then nothing was begun. */
export async function startFromSite(site: ReviewedSite): Promise<EventAddRouteParams> {
  const { title, introduction, routeParams } = prepareDomainGeneralEventSample(site);
  // Or another company would introduce itself with the firm's name and texts.
  if (!(await ownsComputerFirm())) throw new Error('COMPANY_OWNER_UNCONFIRMED');
  // The firm introduces itself, whatever the shop of its owner sells.
  const { category } = FIRM_REACH;
  return beginFromKiosk(() => writeForm({ ...COMPANY_NEWS, category, title, introduce: introduction }), routeParams);
}
