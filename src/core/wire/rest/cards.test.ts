/*
 * Pairs statuses and bodies of both card-reading calls with their expected outcomes.
 */
import { exampleAnswers, PAGE } from '../exampleAnswers';

// A telling code outranks a 500: VISION_QUOTA gives 'usedUp', not 'broken'. A bare 404 has no
// reason here.
exampleAnswers({
  'ocr/business-card': [
    [200, '{"ok":true}', { ok: true }],
    [200, '{"ok":false,"code":"VISION_NOT_CONFIGURED"}', 'notSetUp'],
    [200, '{"profile":{}}', 'unknown'],
    [500, '{"code":"VISION_QUOTA"}', 'usedUp'],
    [500, '{"grpcCode":8}', 'usedUp'],
    [429, '', 'usedUp'],
    [403, '{}', 'loggedOut'],
    [413, PAGE, 'unreadable'],
    [502, PAGE, 'broken'],
    [404, PAGE, 'unknown'],
  ],
  'auth/business-card-ocr': [[200, '{"ok":true,"source":"other"}', { ok: true, source: 'other' }]],
});
