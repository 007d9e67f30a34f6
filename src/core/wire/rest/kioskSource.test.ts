/*
 * Gives each kiosk source call some answers, as status and raw body, and the outcome that its rule
 * must reach. The three records at the top are shared: they stand in the bodies that are sent and
 * again in the results, so a field that a rule drops or rewrites on the way shows as a difference.
 */
import { exampleAnswers } from '../exampleAnswers';

/**
 * `analysis` hands on fields that it doesn't read itself, so these must come back as they went in.
 */
const OWNED = { environment: 'production', ownerId: 7 };
/**
 * The blank before the name has to survive, because a board is compared with what was sent of it.
 * There is no price here, and reading must not add one.
 */
const latte = { id: 'a', name: ' 라떼', source: {}, status: 'pending' };
/**
 * Already in the form that `readBoard` yields, so saving returns it unchanged. The load example
 * overrides it with '12', '3' and 5, which must turn into 12, 3 and '5'.
 */
const board = { draftId: 12, ownerId: 7, version: 3, representativeMenuId: 'a' };

// One menu without a name makes the whole list null, not one item shorter. A saved board without
// `readbackVerified` stays unknown, although the draft is there. A code counts only in capitals,
// digits and underscores: "bad request" falls back to the plain refusal, and "the model is busy"
// becomes REJECTED behind its status.
exampleAnswers({
  'merchant/kiosk-source/domain': [
    [200, JSON.stringify({ ...OWNED, menuItems: [latte] }), { ...OWNED, menuItems: [latte] }],
    [
      201,
      JSON.stringify({ menuItems: [{ id: 5, name: 1988, price: '4,000원', imageVerified: 1, summary: null }] }),
      { menuItems: [{ id: '5', name: '1988', price: 4000, imageVerified: true, summary: null }] },
    ],
    [200, '{"menuItems":[{"id":"a"}]}', { menuItems: null }],
    [200, '', 'unknown'],
    [400, '{"code":"PDF_FLYER_EVENT_NOT_CONFIGURED"}', 'PDF_FLYER_EVENT_NOT_CONFIGURED'],
    [400, '{}', 'refused'],
    [502, '', 'unknown'],
  ],
  'merchant/kiosk-source/photo': [
    [429, '{"code":"AI_RATE_LIMITED"}', 'PHOTO_API_429_AI_RATE_LIMITED'],
    [500, '{"code":"the model is busy"}', 'PHOTO_API_500_REJECTED'],
  ],
  'merchant/kiosk-source/draft/save': [
    [
      200,
      JSON.stringify({ environment: 'test', readbackVerified: 1, draft: { ...board, menus: [latte] } }),
      { environment: 'test', draft: { ...board, menus: [latte] } },
    ],
    [200, JSON.stringify({ environment: 'test', draft: { ...board, menus: [latte] } }), 'unknown'],
    [409, '{"code":"DRAFT_VERSION_CONFLICT"}', 'DRAFT_VERSION_CONFLICT'],
    [503, '{"code":"STORE_CLOSED"}', 'STORE_CLOSED'],
    [400, '{"code":"bad request"}', 'refused'],
  ],
  'merchant/kiosk-source/draft/load': [
    [
      200,
      JSON.stringify({
        draft: {
          ...{
            ...board,
            draftId: '12',
            version: '3',
            representativeMenuId: 5,
            reviewStep: '5',
            menuReviewConfirmed: 1,
          },
          menus: [
            { ...latte, price: '5000' },
            { id: 'b', name: '쿠키', price: '시가' },
          ],
        },
      }),
      {
        draft: {
          ...{ ...board, representativeMenuId: '5', reviewStep: 5, menuReviewConfirmed: true },
          menus: [
            { ...latte, price: 5000 },
            { id: 'b', name: '쿠키', price: null },
          ],
        },
      },
    ],
    [200, '{"draft":{"menus":[null]}}', 'unknown'],
    [404, '{}', 'refused'],
  ],
  'merchant/kiosk-source/menu-image/start': [
    [200, '{"jobId":"j"}', { jobId: 'j' }],
    [200, '{}', 'unknown'],
    [501, '{"code":"IMAGE_API_NOT_ENABLED"}', 'IMAGE_API_NOT_ENABLED'],
  ],
  'merchant/kiosk-source/menu-image/load': [
    [
      200,
      '{"status":"READY","width":"1024","height":1024,"readbackVerified":1}',
      { status: 'READY', width: 1024, height: 1024, readbackVerified: true },
    ],
    [200, '{"status":"WORKING"}', { status: 'WORKING', width: null, height: null, readbackVerified: false }],
    [200, '{"ok":false,"status":"FAILED","code":"IMAGE_API_NOT_ENABLED"}', 'IMAGE_API_NOT_ENABLED'],
    [200, '{"status":"FAILED"}', 'IMAGE_PREPARATION_FAILED'],
    [403, '{}', 'refused'],
  ],
});
