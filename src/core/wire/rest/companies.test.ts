/*
 * Pairs answers about companies and scanned certificates with their expected outcomes.
 */
import { exampleAnswers } from '../exampleAnswers';

// The server's code becomes the reason, under 200 as under 409; the 400 has none and falls back to
// 'refused'.
exampleAnswers({
  'advertiser/companies': [
    [200, '{"ok":true}', { ok: true }],
    [201, '{"ok":true,"company":{"id":1}}', { ok: true, company: { id: 1 } }],
    [200, '{"companies":[]}', 'unknown'],
    [200, '{"ok":false,"code":"VERSION_CONFLICT"}', 'VERSION_CONFLICT'],
    [409, '{"code":"COMPANY_ALREADY_EXISTS"}', 'COMPANY_ALREADY_EXISTS'],
    [400, '', 'refused'],
    [500, '{}', 'unknown'],
  ],
  'ocr/business-registration': [
    [200, '{"ok":true,"profile":{}}', { ok: true, profile: {} }],
    [413, '', 'refused'],
  ],
});
