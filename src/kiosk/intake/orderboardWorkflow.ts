import type { KioskSourceAnalysis, KioskSourceMenu, OrderboardWorkflowDraft } from '@/core/wire/rest/kioskSource';
import { GENERAL_EVENT_STEPS } from '@/event/generalEventSteps';
import { isComputerFirm } from '@/event/isComputerFirm';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import type { KioskIntakeSource } from './kioskIntakeSource';

export const KIOSK_ORDERBOARD_WORKFLOW = Object.freeze({
  id: 'kiosk-orderboard-workflow',
  steps: ['domain_input', 'source_analysis', 'menu_review', 'representative_review', 'orderboard_review'],
  maxMenus: MAX_MENU_ITEMS,
  representativeMenuCount: 1,
  autoSubmit: false,
} as const);

/** The merchant has to choose among more menus than a board holds. */
export interface MenuSelection {
  status: 'AWAITING_MENU_SELECTION';
  maxMenus: number;
  count: number;
}

/** Of equal ones the first. */
const bestOf = (menus: readonly KioskSourceMenu[], scoreOf: (menu: KioskSourceMenu) => number) =>
  menus.reduce((best, menu) => (scoreOf(menu) > scoreOf(best) ? menu : best));

const evidence = ({ description, source }: KioskSourceMenu) => (description ? 1 : 0) + (source?.url ? 1 : 0);

function firstMenu(item: KioskSourceMenu): KioskSourceMenu {
  if (!item.id || !item.name || !item.source) throw new Error('SOURCE_EVIDENCE_REQUIRED');
  const price = item.price ?? null;
  const priceLabel = price === null ? '가격 미정' : `${price}원`;
  return { ...item, status: 'pending', price, priceLabel, imageReviewRequired: true };
}

/** How far the board and its event are once a source was read. */
export const workflowSteps = () => ({
  kioskSteps: [
    { step: 2, status: 'drafted' },
    { step: 3, status: 'pending_review' },
    { step: 4, status: 'proposed' },
    { step: 5, status: 'awaiting_advertiser_edit' },
  ],
  eventSteps: GENERAL_EVENT_STEPS.map(([route, label], place) => ({
    step: place + 1,
    route,
    label,
    status: 'requires_event_authoring',
    validated: false,
  })),
});

/** Makes an order board of what was read, and proposes its representative menu. Fails with a code. */
export function prepareFirstDomainDraft({
  menuItems,
}: Pick<KioskSourceAnalysis, 'menuItems'>): OrderboardWorkflowDraft | MenuSelection {
  const { maxMenus } = KIOSK_ORDERBOARD_WORKFLOW;
  const count = Array.isArray(menuItems) ? menuItems.length : 0;
  if (count === 0) throw new Error('SOURCE_CANDIDATES_REQUIRED');
  if (count > maxMenus) return { status: 'AWAITING_MENU_SELECTION', maxMenus, count };
  const menus = menuItems.map(firstMenu);
  return {
    status: 'AWAITING_KIOSK_REVIEW',
    menus,
    representativeMenuId: bestOf(menus, (menu) => evidence(menu) + (menu.imageVerified === true ? 2 : 0)).id,
    representativeReason: '출처·설명·사진 확인 정보가 풍부한 항목 우선, 동점은 원본 순서',
    ...workflowSteps(),
    autoSubmit: false,
    serverSaved: false,
    readbackVerified: false,
  };
}

type Analyze<Analysis> = (source: KioskIntakeSource) => Promise<Analysis>;

/** Reads a web site and makes sure that an order board can be made of it. Fails with a code. */
export async function startKioskOrderboardWorkflow<Analysis extends KioskSourceAnalysis>(
  source: KioskIntakeSource,
  analyze: Analyze<Analysis>,
) {
  if (source.type !== 'domain') throw new Error('DOMAIN_ADAPTER_REQUIRED');
  const analysis = await analyze(source);
  if ('count' in prepareFirstDomainDraft(analysis)) throw new Error('MENU_SELECTION_REQUIRED');
  return { ...analysis, workflowId: KIOSK_ORDERBOARD_WORKFLOW.id as string, reviewStep: 3, autoSubmit: false } as const;
}

/** The same for a company that only introduces itself: others hear so before they look through their products. */
export async function startDomainGeneralEventSampleWorkflow<Analysis extends KioskSourceAnalysis>(
  source: KioskIntakeSource,
  analyze: Analyze<Analysis>,
) {
  if (source.type === 'domain' && !isComputerFirm(source.domain)) throw new Error('COMPANY_PROFILE_REVIEW_REQUIRED');
  return {
    ...(await startKioskOrderboardWorkflow(source, analyze)),
    workflowId: 'domain-general-event-sample-workflow',
    workflowStage: 'menu_review',
    eventStepsPrepared: false,
  };
}

/** The merchant is content with the menus (step 3) or with the representative one (step 4). Fails with a code. */
export function confirmKioskReview(draft: OrderboardWorkflowDraft, step: number): OrderboardWorkflowDraft {
  const { menus, representativeMenuId } = draft;
  if (menus.length === 0 || menus.some(({ name }) => !name?.trim())) throw new Error('MENU_REVIEW_REQUIRED');
  if (step === 3) {
    return {
      ...draft,
      reviewStep: 4,
      menuReviewConfirmed: true,
      representativeConfirmed: false,
      representativeMenuId: bestOf(menus, (menu) => evidence(menu) + (menu.imageUrl ? 2 : 0)).id,
      representativeReason:
        '실제 상품 사진·제품 설명·출처가 있는 메뉴를 우선 제안합니다. 동점이면 사이트 표시 순서입니다.',
    };
  }
  const isChosen = draft.menuReviewConfirmed === true && menus.some(({ id }) => id === representativeMenuId);
  if (step !== 4 || !isChosen) throw new Error('REPRESENTATIVE_REVIEW_REQUIRED');
  return { ...draft, reviewStep: 5, representativeConfirmed: true };
}
