import { sameMember } from '@/core/records/member';
import { GENERAL_EVENT_STEPS } from '@/event/generalEventSteps';
import { isComputerFirm } from '@/event/isComputerFirm';
import type { ReviewedSite } from '@/kiosk/eventPart';
import { findKioskRepresentative } from '@/kiosk/ownedKioskBoard';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { buildCompanyPromotionDraft } from '../company/companyPromotionDraft';
import { COMPUTER_FIRM } from '../company/directTrade';

/** What the promotion itself fills; the other steps are the firm's. */
const PREPARED_STEPS = [1, 2, 3, 7, 8];

/** Makes a sample event of the computer firm's web site, for the firm to look through. Fails with a code. */
export function prepareDomainGeneralEventSample({ analysis, domain, ownerId, board }: ReviewedSite) {
  const { menuItems, representativeMenuId } = analysis;
  if (!sameMember(analysis.ownerId, ownerId)) throw new Error('OWNER_MISMATCH');
  const isReviewed = menuItems?.length <= MAX_MENU_ITEMS && findKioskRepresentative(menuItems, representativeMenuId);
  if (!isReviewed) throw new Error('REPRESENTATIVE_REVIEW_REQUIRED');
  if (!isComputerFirm(domain)) throw new Error('COMPANY_PROFILE_REVIEW_REQUIRED');
  const promotion = buildCompanyPromotionDraft({ companyName: COMPUTER_FIRM, domain, menuItems, ownerId });
  const { title, routeParams } = promotion;
  return {
    ...promotion,
    status: 'AWAITING_ADVERTISER_REVIEW',
    autoSubmit: false,
    applicationSubmitted: false,
    routeParams: {
      ...routeParams,
      domainSampleWorkflow: true,
      representativeMenuId,
      sourceDraftId: board.serverDraftId ?? undefined,
      sourceDraftVersion: board.serverVersion ?? undefined,
      sampleEventCard: {
        label: '검수용 샘플 · 미게시',
        title,
        sourceUrl: routeParams.companySourceUrl,
        menuCount: menuItems.length,
        representativeMenuId,
        published: false,
        verifiedSteps: 0,
        totalSteps: GENERAL_EVENT_STEPS.length,
      },
      domainEventSteps: GENERAL_EVENT_STEPS.map(([route, label], place) => ({
        step: place + 1,
        route,
        label,
        verified: false,
        status: PREPARED_STEPS.includes(place + 1) ? 'draft_prepared' : 'requires_review',
      })),
    },
  } as const;
}
