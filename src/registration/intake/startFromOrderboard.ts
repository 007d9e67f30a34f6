import { messageOf } from '@/core/values/messageOf';
import type { ReviewedSite } from '@/kiosk/eventForm';
import type { PhotoOrderboardEventDraft } from '@/kiosk/intake/photoOrderboardEvent';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { COMPANY_NEWS } from '../companyPromotion/companyPromotionDraft';
import { prepareDomainGeneralEventSample } from '../companyPromotion/domainSample';
import { persistOwnedEventDraftNow } from '../drafts/ownedDraft';
import { applyAiOnboardingPrefill } from '../form/aiOnboardingPrefill';
import { writeForm } from '../form/formFields';
import { endRegistration } from '../funnel/flowContext';
import { writeEventAddParams } from '../funnel/routeParams';

/**
 * A registration that was under way stays as a draft: it is another event. The new one is kept at once, or a reload of
 * its first step would begin with whatever else the shop sells.
 */
async function begin(fillForm: () => void, params: EventAddRouteParams): Promise<EventAddRouteParams> {
  endRegistration();
  fillForm();
  writeEventAddParams(params);
  await persistOwnedEventDraftNow(params, 'from_kiosk').catch((error) =>
    console.warn('[EVENT_DRAFT]', messageOf(error)),
  );
  return params;
}

/** Begins an event about the kiosk's own menu. */
export const beginKioskEvent = (params: EventAddRouteParams) => begin(() => applyAiOnboardingPrefill(params), params);

/** Begins an event about a finished order board, and answers what its first step is opened with. */
export function startFromOrderboard(event: PhotoOrderboardEventDraft): Promise<EventAddRouteParams> {
  const { title, introduction, representative, routeParams } = event;
  const others = (routeParams.menus ?? []).filter((menu) => menu !== representative);
  // What the steps propose by themselves speaks of the first menu.
  const kioskDraft = { menuItems: [representative, ...others] };
  const form = { eventKind: 'commerce', isExceptProduct: false, title, introduce: introduction } as const;
  return begin(() => writeForm(form), { ...routeParams, kioskDraft });
}

/** The same for a company that introduces itself. Fails with a code, and then nothing was begun. */
export async function startFromCompanySite(site: ReviewedSite): Promise<EventAddRouteParams> {
  const { title, introduction, routeParams } = prepareDomainGeneralEventSample(site);
  const form = { ...COMPANY_NEWS, title, introduce: introduction };
  return begin(() => writeForm(form), routeParams);
}
