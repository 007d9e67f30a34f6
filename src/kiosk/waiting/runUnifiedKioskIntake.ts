import { type Row, readRows, readText, textOf } from '@/core/values/read';
import { MAX_MENU_ITEMS } from '@/menu/miniHome';
import { KIOSK_DRAFT_MODE } from '../draftMode';
import {
  type GivenSource,
  type KioskIntakeSource,
  normalizeKioskIntake,
  PDF_FLYER_WORKFLOW,
} from '../intake/kioskIntakeSource';
import {
  type FlyerContext,
  type FlyerResult,
  type FlyerStages,
  runPdfFlyerEventWorkflow,
} from './runPdfFlyerEventWorkflow';

/** What the merchant has settled by now. */
export interface IntakeOptions extends FlyerContext {
  selectedMenuIds?: readonly string[];
  businessReviewApproved?: boolean;
  representativeMenuId?: string;
}

type Analyze = (source: KioskIntakeSource, options: IntakeOptions) => Promise<Row>;

interface ReviewedBoard {
  analyzed: Row;
  representative: Row;
  workflowMode: typeof KIOSK_DRAFT_MODE;
}

/** The caller brings the stages. One that is missing ends the intake with a message instead of being skipped. */
export interface IntakeStages {
  analyze_domain?: Analyze;
  analyze_pdf?: Analyze;
  analyze_menu_photo?: Analyze;
  prepare_event_steps?: (board: ReviewedBoard, options: IntakeOptions) => Promise<Row>;
  flyer_event?: FlyerStages;
}

/** How far a source has come, and what it waits for. */
export interface KioskIntakeResult {
  status: string;
  stage?: string;
  /** The stage that is missing. */
  next?: string;
  step?: number;
  menuItems?: Row[];
  count?: number;
  maxMenus?: number;
  pages?: unknown;
  truncated?: boolean;
  draftId?: unknown;
  autoSubmit?: false;
}

const ANALYZED = ['COMPLETED', 'AWAITING_BUSINESS_REVIEW'];

const isPriced = ({ requiresPriceReview, unitPrice, price }: Row) => {
  const won = unitPrice ?? price;
  return !requiresPriceReview && typeof won === 'number' && Number.isFinite(won) && won >= 0;
};

/** The menus that the merchant has kept, which is all without a choice; null when the choice names another. */
function chooseMenus(items: Row[], selected: readonly string[] | undefined): Row[] | null {
  if (!selected) return items;
  const kept = items.filter(({ id }) => selected.includes(textOf(id)));
  return kept.length > 0 && kept.length === new Set(selected).size ? kept : null;
}

/**
 * Takes a web site, a PDF or photos as far towards a registration as its merchant has settled, and never sends it. Only
 * a source that can't be one fails.
 */
export async function runUnifiedKioskIntake(
  given: GivenSource,
  stages: IntakeStages,
  options: IntakeOptions = {},
): Promise<KioskIntakeResult | FlyerResult> {
  const source = normalizeKioskIntake(given);
  if (source.type === 'pdf' && source.workflowTarget === PDF_FLYER_WORKFLOW) {
    return runPdfFlyerEventWorkflow(source, stages.flyer_event, options);
  }
  const next = `analyze_${source.type}` as const;
  const analyze = stages[next];
  if (!analyze) return { status: 'NOT_CONFIGURED', next, stage: 'source_analysis' };
  const analysis = await analyze(source, options);
  const [found, pages, autoSubmit] = [readRows(analysis, 'menuItems'), analysis.pages ?? [], false] as const;
  if (!ANALYZED.includes(readText(analysis, 'status')) || found.length === 0) {
    return { status: 'BLOCKED', stage: 'source_analysis', pages, autoSubmit };
  }

  const menuItems = chooseMenus(found, options.selectedMenuIds);
  if (!menuItems) return { status: 'BLOCKED', stage: 'menu_selection', autoSubmit };
  const count = menuItems.length;
  if (count > MAX_MENU_ITEMS) {
    return { status: 'AWAITING_MENU_SELECTION', menuItems, count, maxMenus: MAX_MENU_ITEMS, pages, autoSubmit };
  }
  if (options.businessReviewApproved !== true) {
    return { status: 'AWAITING_BUSINESS_REVIEW', menuItems, pages, truncated: analysis.truncated === true, autoSubmit };
  }
  if (!menuItems.every(isPriced)) return { status: 'AWAITING_PRICE_REVIEW', menuItems, autoSubmit };
  const representative = menuItems.find(({ id }) => textOf(id) && textOf(id) === options.representativeMenuId);
  if (!representative) return { status: 'AWAITING_REPRESENTATIVE_MENU' };

  if (!stages.prepare_event_steps) return { status: 'NOT_CONFIGURED', next: 'prepare_event_steps' };
  const board: ReviewedBoard = { analyzed: { ...analysis, menuItems }, representative, workflowMode: KIOSK_DRAFT_MODE };
  const { status, validatedStepCount, draftId, mediaPreviewVerified } = await stages.prepare_event_steps(
    board,
    options,
  );
  if (status !== 'COMPLETED' || validatedStepCount !== 11 || !draftId)
    return { status: 'BLOCKED', stage: 'event_steps' };
  if (mediaPreviewVerified !== true) return { status: 'AWAITING_MEDIA_REVIEW', step: 4 };
  return { status: 'AWAITING_SUBMISSION', step: 11, draftId, autoSubmit };
}
