/*
 * Pairs a status and a raw body with what the kiosk history rules must make of them: the value
 * read, or the word or sentence that says why there is none.
 */
import { exampleAnswers } from '../exampleAnswers';

// A page that has more to come but names no offset gets 0, as null means there is no next page. A
// `completeHistory` of 0 counts as false, a missing one doesn't.
exampleAnswers({
  'merchant/kiosk-menu/history': [
    [200, '{"ok":true,"records":[]}', { records: [], nextOffset: null, isPartial: false }],
    [
      200,
      '{"ok":1,"records":[{"draftId":3}],"hasMore":1,"nextOffset":"20","completeHistory":0}',
      { records: [{ draftId: 3 }], nextOffset: 20, isPartial: true },
    ],
    [200, '{"ok":true,"records":[],"hasMore":true}', { records: [], nextOffset: 0, isPartial: false }],
    [200, '{"ok":true}', '조회 응답 확인 필요 · HTTP 200 · READ_FAILED'],
    [403, '{"code":"OWNER_MISMATCH"}', '현재 계정의 소유 권한 확인 필요 · HTTP 403 · OWNER_MISMATCH'],
  ],
  'merchant/kiosk-menu/revision': [
    [200, '{"ok":true,"record":{"draftId":13}}', 13],
    [201, '{"ok":true,"record":{"draftId":"13"}}', '13'],
    [200, '{"ok":true}', 'unknown'],
    [409, '{}', 'refused'],
  ],
  'merchant/kiosk-draft/load': [
    [200, '{"draft":{"draftId":13}}', { draftId: 13 }],
    [200, '{}', 'unknown'],
    [401, '{}', 'foreign'],
    [404, '{}', 'refused'],
  ],
});
