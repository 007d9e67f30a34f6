/*
 * Pairs a status and a body with the outcome expected for three candidate calls.
 */
import { exampleAnswers } from '../exampleAnswers';

// With status 200, `found` being false means 'nobody' even beside `ok` being false, and a draft
// without `election_meta` means 'none'.
exampleAnswers({
  'election/detail': [
    [200, '{"event":{}}', { event: {} }],
    [200, '', {}],
    [404, '{}', 'refused'],
  ],
  'election/necDetail': [
    [200, '{"ok":true,"found":1,"election_meta":{}}', { ok: true, found: 1, election_meta: {} }],
    [200, '{"ok":true,"found":false}', 'nobody'],
    [200, '{"ok":false,"found":false}', 'nobody'],
    [200, '{"ok":false}', 'refused'],
    [500, '', 'unknown'],
  ],
  'election/necAdvertiserDraft': [
    [200, '{"ok":true,"election_meta":{}}', { ok: true, election_meta: {} }],
    [200, '{"ok":true}', 'none'],
    [200, '{"ok":false,"election_meta":{}}', 'none'],
    [404, '', 'refused'],
    [500, '', 'unknown'],
  ],
});
