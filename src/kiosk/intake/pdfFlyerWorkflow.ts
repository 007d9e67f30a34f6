import type { MemberId } from '@/core/records/member';
import { isRow, type Row, readList, readRecord, readRows, readText, textOf } from '@/core/values/read';
import { type KioskIntakeSource, PDF_FLYER_WORKFLOW } from './kioskIntakeSource';

const STAGES = {
  analyze_all_pages: '페이지 분석',
  summarize_flyer: '내용 요약',
  capture_images: '사진 추출',
  draft_event_steps: '행사 초안',
  prepare_media: '사진·영상 준비',
  save_and_readback: '초안 저장',
};

export type FlyerStage = keyof typeof STAGES;

/** What a member reads in place of a stage's name. */
export const stageLabelOf = (stage: string): string =>
  Object.hasOwn(STAGES, stage) ? STAGES[stage as FlyerStage] : '분석';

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

const isWhole = (value: unknown, from: number, to = Number.POSITIVE_INFINITY): value is number =>
  Number.isInteger(value) && Number(value) >= from && Number(value) <= to;

const isEachOnce = (values: unknown[], count: number) => values.length === count && new Set(values).size === count;

const isRegion = (region: unknown) =>
  Array.isArray(region) &&
  region.length === 4 &&
  region.every((side, place) => Number.isFinite(side) && (place < 2 ? side >= 0 : side > 0));

function isPlayable(slot: Row): boolean {
  const [image, gif] = [readRecord(slot, 'image'), readRecord(slot, 'gif')];
  const areWide = image?.aspectRatio === '16:9' && gif?.aspectRatio === '16:9';
  const moves = isWhole(gif?.frameCount, 2) && Number.isFinite(gif.durationMs) && Number(gif.durationMs) > 0;
  return areWide && moves && image.verified === true && gif.playbackVerified === true;
}

/** Whether a stage has found all that the next one needs, and what its owner waits for when it hasn't. */
const CHECKS: Record<
  FlyerStage,
  [isDone: (found: Row, pages: number, context: FlyerContext) => boolean, wait: string]
> = {
  analyze_all_pages: [
    (found) => {
      const { pageCount } = found;
      const read = readRows(found, 'pages').flatMap(({ page, analyzed }) => (analyzed === true ? [page] : []));
      const isComplete = isWhole(pageCount, 1) && new Set(read).size === pageCount;
      return isComplete && read.every((page) => isWhole(page, 1, pageCount));
    },
    'AWAITING_PAGE_ANALYSIS',
  ],
  summarize_flyer: [
    (found, pages) => {
      const evidence = readList(found, 'evidence');
      const isProven = evidence.length > 0 && evidence.every((one) => isRow(one) && isWhole(one.page, 1, pages));
      const isKnown =
        found.eventKind === 'general' ||
        (found.eventKind === 'product_discount' && found.discountFactsVerified === true);
      return isKnown && isProven && readList(found, 'features').length > 0 && readText(found, 'introduction') !== '';
    },
    'AWAITING_FACT_REVIEW',
  ],
  capture_images: [
    (found, pages) => {
      const captures = readList(found, 'captures');
      const isUsable = (one: unknown) =>
        isRow(one) && isWhole(one.page, 1, pages) && isRegion(one.region) && one.assetRef && one.verified === true;
      return captures.length > 0 && captures.every(isUsable);
    },
    'AWAITING_MEDIA_REVIEW',
  ],
  draft_event_steps: [
    (found) => {
      const steps = readRows(found, 'steps');
      const areValid = steps.every(({ step, validated }) => isWhole(step, 1, 11) && validated === true);
      const isEach = isEachOnce(
        steps.map(({ step }) => step),
        11,
      );
      return areValid && isEach && readList(found, 'missingFields').length === 0;
    },
    'AWAITING_FACT_REVIEW',
  ],
  prepare_media: [
    (found) => {
      const slots = readRows(found, 'slots');
      const isBoth =
        isEachOnce(
          slots.map(({ slot }) => slot),
          2,
        ) && slots.every(({ slot }) => isWhole(slot, 1, 2));
      return found.previewVerified === true && found.readbackVerified === true && isBoth && slots.every(isPlayable);
    },
    'AWAITING_MEDIA_REVIEW',
  ],
  save_and_readback: [
    (found, _pages, { ownerId }) =>
      Boolean(found.draftId) && found.readbackVerified === true && textOf(found.ownerId) === textOf(ownerId),
    'BLOCKED',
  ],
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
  for (const stage of Object.keys(STAGES) as FlyerStage[]) {
    if (!mayKeep(stage, context)) return result('BLOCKED', 'authentication');
    const run = stages[stage];
    if (!run) return result('NOT_CONFIGURED', stage);
    const found = await run(state).catch(() => null);
    if (!isRow(found)) return result('BLOCKED', stage);
    state[stage] = found;
    const status = textOf(found.status);
    if (status !== 'COMPLETED') {
      const isTold = status === 'NOT_CONFIGURED' || status.startsWith('AWAITING_');
      return result(isTold ? status : 'BLOCKED', stage);
    }
    const [isDone, wait] = CHECKS[stage];
    if (!isDone(found, Number(state.analyze_all_pages?.pageCount), context)) return result(wait, stage);
  }
  const { draftId } = state.save_and_readback ?? {};
  return { ...result('AWAITING_ADVERTISER_APPROVAL', 'step11'), step: 11, draftId };
}
