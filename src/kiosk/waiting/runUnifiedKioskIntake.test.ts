/*
 * Drives the intake through both of its paths with stub stages. The first table takes a web site
 * from having no analyzer to awaiting submission, each row settling a little more than those
 * before it. The second starts from a flyer whose stages all succeed and spoils one stage or one
 * fact of the context per row. Results are matched in part, so a row names only the fields that
 * matter to it.
 */
import type { GivenSource } from '../intake/kioskIntakeSource';
import type { FlyerStages } from './runPdfFlyerEventWorkflow';
import { type IntakeOptions, type IntakeStages, runUnifiedKioskIntake } from './runUnifiedKioskIntake';

/**
 * Ids and prices both count from 0, so the first menu is free, which still counts as priced.
 */
const menus = (count: number) => Array.from({ length: count }, (_, id) => ({ id, name: `${id}`, price: id }));
const SITE: GivenSource = { type: 'domain', domain: 'cafe.example.kr' };

const run = (menuItems: object[], options: IntakeOptions = {}, prepared?: object) => {
  // Reports truncated: true so that the row with a choice can see it carried into the result.
  const stages: IntakeStages = { analyze_domain: async () => ({ status: 'COMPLETED', menuItems, truncated: true }) };
  // Without prepared facts the stage stays absent, which is how "nobody writes the event" gets its
  // NOT_CONFIGURED.
  if (prepared) stages.prepare_event_steps = async () => ({ status: 'COMPLETED', ...prepared });
  return runUnifiedKioskIntake(SITE, stages, options);
};

const APPROVED = { businessReviewApproved: true };
const CHOSEN = { ...APPROVED, representativeMenuId: '1' };

// The limit is 30, so 31 menus ask for a selection. Choosing "1" and "99" keeps one menu for two
// distinct ids and is blocked; "1" twice is one distinct id, matches one menu and goes on to the
// business review.
test.each<[string, () => ReturnType<typeof run>, object]>([
  ['nobody can read it', () => runUnifiedKioskIntake(SITE, {}), { status: 'NOT_CONFIGURED', next: 'analyze_domain' }],
  ['it has no menus', () => run([]), { status: 'BLOCKED', stage: 'source_analysis' }],
  ['it has too many', () => run(menus(31)), { status: 'AWAITING_MENU_SELECTION', count: 31, maxMenus: 30 }],
  ['a choice names another', () => run(menus(31), { selectedMenuIds: ['1', '99'] }), { stage: 'menu_selection' }],
  [
    'a choice is made',
    () => run(menus(31), { selectedMenuIds: ['1', '1'] }),
    { truncated: true, menuItems: [{ id: 1 }] },
  ],
  ['a price is a text', () => run([{ id: 1, price: '12000' }], APPROVED), { status: 'AWAITING_PRICE_REVIEW' }],
  ['no menu stands for it', () => run(menus(2), APPROVED), { status: 'AWAITING_REPRESENTATIVE_MENU' }],
  ['nobody writes the event', () => run(menus(2), CHOSEN), { status: 'NOT_CONFIGURED', next: 'prepare_event_steps' }],
  ['a step is missing', () => run(menus(2), CHOSEN, { validatedStepCount: 10, draftId: 1 }), { stage: 'event_steps' }],
  ['its pictures were not seen', () => run(menus(2), CHOSEN, { validatedStepCount: 11, draftId: 1 }), { step: 4 }],
  [
    'all is settled',
    () => run(menus(2), CHOSEN, { validatedStepCount: 11, draftId: 1, mediaPreviewVerified: true }),
    { status: 'AWAITING_SUBMISSION', step: 11, draftId: 1, autoSubmit: false },
  ],
])('a site goes only so far when %s', async (_case, start, result) => expect(await start()).toMatchObject(result));

const done = (found: object) => async () => ({ status: 'COMPLETED', ...found });
const page = (number: number, analyzed = true) => ({ page: number, analyzed, method: 'ocr' });
/**
 * Two frames are the fewest that count as moving.
 */
const slot = (number: number) => ({
  slot: number,
  image: { aspectRatio: '16:9', verified: true },
  gif: { aspectRatio: '16:9', frameCount: 2, durationMs: 900, playbackVerified: true },
});
const summary = { eventKind: 'general', features: ['a'], introduction: 'b', evidence: [{ page: 2 }] };
/**
 * A full set that passes every check. The pages come in reverse to show that order doesn't matter,
 * the menu ids 0 to 10 become the steps 1 to 11, and the owner is the text "7" where the context
 * has the number 7.
 */
const STAGES: FlyerStages = {
  analyze_all_pages: done({ pageCount: 2, pages: [page(2), page(1)] }),
  summarize_flyer: done(summary),
  capture_images: done({ captures: [{ page: 1, region: [0, 0, 9, 9], assetRef: 'a', verified: true }] }),
  draft_event_steps: done({ steps: menus(11).map(({ id }) => ({ step: id + 1, validated: true })), missingFields: [] }),
  prepare_media: done({ previewVerified: true, readbackVerified: true, slots: [slot(1), slot(2)] }),
  save_and_readback: done({ draftId: 5, readbackVerified: true, ownerId: '7' }),
};
const KEEPER = { ownerId: 7, environment: 'test', authenticated: true };

const waiting = (status: string, stage: string) => ({ status, stage });

// The second column replaces stages and the third replaces context. In production the run ends
// before prepare_media, whose permission check reports "authentication" as the stage. Owner 8 gets
// past that check but doesn't match the saved draft's "7". Slot 1 twice has the right length but
// only one distinct number.
test.each<[string, FlyerStages, IntakeOptions, object]>([
  [
    'all is settled',
    {},
    {},
    { ...waiting('AWAITING_ADVERTISER_APPROVAL', 'step11'), step: 11, draftId: 5, pageCount: 2 },
  ],
  ['its server keeps no drafts', {}, { environment: 'production' }, waiting('BLOCKED', 'authentication')],
  ['its draft is another member’s', {}, { ownerId: 8 }, waiting('BLOCKED', 'save_and_readback')],
  [
    'a page was not read',
    { analyze_all_pages: done({ pageCount: 3, pages: [page(1), page(2, false), page(3)] }) },
    {},
    { status: 'AWAITING_PAGE_ANALYSIS', pageCount: 3, pageCoverage: [page(1), page(2, false), page(3)] },
  ],
  [
    'nobody has checked its discount',
    { summarize_flyer: done({ ...summary, eventKind: 'product_discount' }) },
    {},
    waiting('AWAITING_FACT_REVIEW', 'summarize_flyer'),
  ],
  [
    'a stage asks for its owner',
    { summarize_flyer: async () => ({ status: 'AWAITING_OWNER' }) },
    {},
    waiting('AWAITING_OWNER', 'summarize_flyer'),
  ],
  ['a stage is missing', { capture_images: undefined }, {}, waiting('NOT_CONFIGURED', 'capture_images')],
  ['a stage breaks', { capture_images: () => Promise.reject(new Error()) }, {}, waiting('BLOCKED', 'capture_images')],
  [
    'one of its two pictures came twice',
    { prepare_media: done({ previewVerified: true, readbackVerified: true, slots: [slot(1), slot(1)] }) },
    {},
    waiting('AWAITING_MEDIA_REVIEW', 'prepare_media'),
  ],
])('a flyer goes only so far when %s', async (_case, stages, context, result) => {
  // No target is given here; the workflowTarget expected below shows that this PDF took the flyer
  // path.
  const flyer: GivenSource = { type: 'pdf', assets: [{ uri: 'file:///a.pdf', mimeType: 'application/pdf' }] };
  // Spread last, a row's entries win, and an explicit undefined removes the stage.
  const found = await runUnifiedKioskIntake(
    flyer,
    { flyer_event: { ...STAGES, ...stages } },
    { ...KEEPER, ...context },
  );
  // Whatever the outcome, a flyer's result names its workflow and is never submitted by itself.
  expect(found).toMatchObject({ ...result, workflowTarget: 'pdf_flyer_event', autoSubmit: false });
});
