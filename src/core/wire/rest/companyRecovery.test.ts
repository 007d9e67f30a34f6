/*
 * Expects a recovered board to count as done once `readbackVerified` is affirmed.
 */
import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'merchant/kiosk-menu/recover-approved': [
    [200, '{"readbackVerified":true}', { readbackVerified: true }],
    [200, '{"kiosk":{}}', 'unknown'],
    [403, '{}', 'refused'],
  ],
});
