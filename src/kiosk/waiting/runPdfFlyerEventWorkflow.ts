/*
 * Runs the stages of a PDF flyer one after another and stops at the first that is missing, fails
 * or finds too little. Each stage gets the shared state, and its record is stored there under its
 * name for later stages to read. A stage's own "COMPLETED" isn't enough: its entry in CHECKS must
 * agree before the next one starts. Every outcome is a result with a status and a stage, and even
 * a full run ends waiting for the advertiser's approval.
 */
import type { MemberId } from '@/core/records/member';
import { isRow, type Row, readList, readRecord, readRows, readText, textOf } from '@/core/values/read';
import { type KioskIntakeSource, PDF_FLYER_WORKFLOW } from '../intake/kioskIntakeSource';
import { type FlyerStage, STAGES } from '../intake/pdfFlyerWorkflow';

export interface FlyerContext {
  ownerId?: MemberId | null;
  environment?: string;
  authenticated?: boolean;
}

/** What a stage works on: the flyer, who gave it, and what each stage before it has found, under that stage's name. */
export type FlyerWorkflowState = { input: KioskIntakeSource; context: FlyerContext } & { [Stage in FlyerStage]?: Row };

/** Each answers with its own record, whose `status` is "COMPLETED" once it has done its work. */
export type FlyerStages = { [Stage in FlyerStage]?: (state: FlyerWorkflowState) => Promise<unknown> };

export interface FlyerResult {
  status: string;
  stage: string;
  workflowTarget: typeof PDF_FLYER_WORKFLOW;
  autoSubmit: false;
  pageCount?: unknown;
  pageCoverage?: { page: unknown; analyzed: unknown; method: unknown }[];
  step?: 11;
  draftId?: unknown;
}

/**
 * Takes numbers only: the text "3", NaN and 2.5 all fail.
 */
const isWhole = (value: unknown, from: number, to = Number.POSITIVE_INFINITY): value is number =>
  Number.isInteger(value) && Number(value) >= from && Number(value) <= to;

/** Whether each number from 1 to the last is there, and no other. */
const areAll = (numbers: unknown[], last: number) =>
  new Set(numbers).size === last && numbers.every((number) => isWhole(number, 1, last));

type Check = (found: Row, pageCount: number, context: FlyerContext) => boolean;

/**
 * Pages may come in any order, and a repeated one does no harm. With 3 pages of which the second
 * wasn't analyzed, {1, 3} has size 2 and fails.
 */
const coversAllPages: Check = (found, pageCount) => {
  const read = readRows(found, 'pages').filter(({ analyzed }) => analyzed === true);
  const pages = read.map(({ page }) => page);
  return isWhole(pageCount, 1) && areAll(pages, pageCount);
};

/**
 * A discount needs its facts verified, a general event doesn't. Both need evidence, and each piece
 * must name a page within the flyer.
 */
const isProven: Check = (found, pageCount) => {
  const { eventKind, discountFactsVerified } = found;
  const isKnown = eventKind === 'general' || (eventKind === 'product_discount' && discountFactsVerified === true);
  const evidence = readList(found, 'evidence');
  const isTraced = evidence.length > 0 && evidence.every((one) => isRow(one) && isWhole(one.page, 1, pageCount));
  return isKnown && isTraced && readList(found, 'features').length > 0 && readText(found, 'introduction') !== '';
};

/**
 * Four finite numbers: the first two may be 0, the last two must be greater.
 */
const isRegion = (region: unknown) =>
  Array.isArray(region) &&
  region.length === 4 &&
  region.every((side, place) => Number.isFinite(side) && (place < 2 ? side >= 0 : side > 0));

/**
 * One unusable capture fails the whole stage, as does an empty list.
 */
const isCaptured: Check = (found, pageCount) => {
  const captures = readList(found, 'captures');
  const isUsable = (one: unknown) =>
    isRow(one) && isWhole(one.page, 1, pageCount) && isRegion(one.region) && one.assetRef && one.verified === true;
  return captures.length > 0 && captures.every(isUsable);
};

/**
 * A step that isn't validated becomes null, which areAll refuses. The length check also rules out
 * repeats, so exactly the steps 1 to 11 pass.
 */
const isWritten: Check = (found) => {
  const steps = readList(found, 'steps').map((step) => (isRow(step) && step.validated === true ? step.step : null));
  return steps.length === 11 && areAll(steps, 11) && readList(found, 'missingFields').length === 0;
};

/**
 * Gives the slot's number if both its pictures pass, else a value that is no whole number, so that
 * areAll in isPictured fails.
 */
function numberOfPlayable(slot: unknown): unknown {
  const [image, gif] = [readRecord(slot, 'image'), readRecord(slot, 'gif')];
  const areWide = image?.aspectRatio === '16:9' && gif?.aspectRatio === '16:9';
  const moves = isWhole(gif?.frameCount, 2) && Number.isFinite(gif.durationMs) && Number(gif.durationMs) > 0;
  return areWide && moves && image.verified === true && gif.playbackVerified === true && isRow(slot) && slot.slot;
}

const isPictured: Check = (found) => {
  const slots = readList(found, 'slots').map(numberOfPlayable);
  const isKept = found.previewVerified === true && found.readbackVerified === true;
  return isKept && slots.length === 2 && areAll(slots, 2);
};

/**
 * Owners are compared as texts, so 7 and "7" are the same member.
 */
const isSaved: Check = ({ draftId, readbackVerified, ownerId }, _pageCount, context) =>
  Boolean(draftId) && readbackVerified === true && textOf(ownerId) === textOf(context.ownerId);

/** Whether a stage has found all that the next one needs, and what the flyer waits for when it hasn't. */
const CHECKS: Record<FlyerStage, [isDone: Check, otherwise: string]> = {
  analyze_all_pages: [coversAllPages, 'AWAITING_PAGE_ANALYSIS'],
  summarize_flyer: [isProven, 'AWAITING_FACT_REVIEW'],
  capture_images: [isCaptured, 'AWAITING_MEDIA_REVIEW'],
  draft_event_steps: [isWritten, 'AWAITING_FACT_REVIEW'],
  prepare_media: [isPictured, 'AWAITING_MEDIA_REVIEW'],
  save_and_readback: [isSaved, 'BLOCKED'],
};

/** Only the test server keeps what these make, and only for a member who has logged in. */
const mayKeep = (stage: FlyerStage, { ownerId, environment, authenticated }: FlyerContext) =>
  (stage !== 'prepare_media' && stage !== 'save_and_readback') ||
  Boolean(ownerId && environment === 'test' && authenticated === true);

/** Turns a flyer into the draft of an event, stage by stage, as far as it gets without its merchant. */
export async function runPdfFlyerEventWorkflow(
  input: KioskIntakeSource,
  stages: FlyerStages = {},
  context: FlyerContext = {},
): Promise<FlyerResult> {
  const state: FlyerWorkflowState = { input, context };
  const result = (status: string, stage: string): FlyerResult => {
    // Read anew at each call, so page facts appear in a result only once the first stage has
    // stored its record.
    const analysis = state.analyze_all_pages;
    const pageCoverage = readRows(analysis, 'pages').map(({ page, analyzed, method }) => ({ page, analyzed, method }));
    return {
      status,
      stage,
      workflowTarget: PDF_FLYER_WORKFLOW,
      autoSubmit: false,
      ...(analysis && { pageCount: analysis.pageCount, pageCoverage }),
    };
  };
  if (input.type !== 'pdf') return result('BLOCKED', 'input');
  // The key order of STAGES is the order of the run; changing it there changes which findings a
  // stage can rely on.
  for (const stage of Object.keys(STAGES) as FlyerStage[]) {
    // Asked before the stage is called, so a member without permission causes no upload or draft
    // here.
    if (!mayKeep(stage, context)) return result('BLOCKED', 'authentication');
    const run = stages[stage];
    if (!run) return result('NOT_CONFIGURED', stage);
    // A rejected promise becomes null and ends as "BLOCKED" instead of failing the caller.
    const found = await run(state).catch(() => null);
    if (!isRow(found)) return result('BLOCKED', stage);
    // Stored before the checks, so that a result for unread pages can still show which ones they
    // are.
    state[stage] = found;
    const status = textOf(found.status);
    if (status !== 'COMPLETED') {
      // Statuses that tell what is awaited pass through unchanged; any other becomes "BLOCKED".
      const isTold = status === 'NOT_CONFIGURED' || status.startsWith('AWAITING_');
      return result(isTold ? status : 'BLOCKED', stage);
    }
    const [isDone, otherwise] = CHECKS[stage];
    // Without a usable page count this is NaN or out of range, which the page checks refuse.
    if (!isDone(found, Number(state.analyze_all_pages?.pageCount), context)) return result(otherwise, stage);
  }
  const { draftId } = state.save_and_readback ?? {};
  return { ...result('AWAITING_ADVERTISER_APPROVAL', 'step11'), step: 11, draftId };
}
