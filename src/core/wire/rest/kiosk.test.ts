import { exampleAnswers, PAGE } from '../exampleAnswers';

const kiosk = { items: [] };

exampleAnswers({
  analyzeBusinessImage: [
    [200, '{"ok":true,"rawText":""}', { ok: true, rawText: '' }],
    [200, '{"success":1}', { success: 1 }],
    [200, '{"message":"글씨가 흐려요"}', '글씨가 흐려요'],
    [500, '{"code":"BUSY"}', 'BUSY'],
    [502, '', 'MENU_OCR_REQUEST_FAILED'],
  ],
  'merchant/kiosk-preview': [
    [200, '{"ok":true,"confirmationStatus":"advertiser_confirmed"}', { kiosk: null, isConfirmed: true }],
    [201, JSON.stringify({ ok: 1, kiosk_json: kiosk }), { kiosk, isConfirmed: false }],
    [200, '{"ok":false}', 'refused'],
    [200, '{}', 'unknown'],
    [500, '{}', 'unknown'],
    [409, '{}', 'refused'],
    [404, 'Cannot POST /merchant/kiosk-preview', 'notOffered'],
    [404, PAGE, 'unknown'],
  ],
  'merchant/kiosk-menu/photo': [
    [200, '{"readbackVerified":true}', { readbackVerified: true }],
    [200, '{"ok":true}', 'unknown'],
  ],
  'merchant/kiosk-menu/load': [
    [200, JSON.stringify({ kiosk }), { environment: '', kiosk }],
    [200, '{"ok":true}', 'none'],
    [200, '{"ok":true,"kiosk":null}', 'none'],
    [200, '{"ok":true,"kiosk":"?"}', 'unknown'],
    [404, '{"code":"NOT_FOUND"}', 'none'],
    [200, '{"ok":false,"code":"NOT_FOUND"}', 'none'],
    [403, '{"code":"KIOSK_MENU_OWNERSHIP_REQUIRED"}', 'foreign'],
    [404, '{}', 'none'],
    [404, 'Cannot POST /merchant/kiosk-menu/load', 'none'],
    [501, '', 'none'],
    [404, PAGE, 'unknown'],
    [200, '{"ok":false}', 'refused'],
    [503, '{"kiosk":null}', 'unknown'],
  ],
  'event/auto-draft': [
    [200, '{"ok":true}', { ok: true }],
    [500, '', 'unknown'],
  ],
});
