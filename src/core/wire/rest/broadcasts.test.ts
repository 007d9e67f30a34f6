import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'chat/broadcast/eligibility': [
    [201, '{"ok":true,"requestId":"r"}', { ok: true, requestId: 'r' }],
    [200, '{"requestId":"r"}', 'unknown'],
    [403, '{}', 'refused'],
  ],
  'chat/broadcast/send': [
    [202, '{"ok":true}', { ok: true }],
    [200, '{}', 'unknown'],
    [200, '{"ok":false}', 'refused'],
    [501, '{}', 'BROADCAST_NOT_CONFIGURED'],
    [500, '{}', 'unknown'],
  ],
  'chat/broadcast/status': [
    [200, '{"ok":true,"requestId":"r","results":[]}', { ok: true, requestId: 'r', results: [] }],
    [200, '{"results":[]}', 'unknown'],
  ],
  'chat/broadcast/consent': [
    [200, '{"receiveConsent":true}', true],
    [200, '{"ok":true}', false],
  ],
  'chat/broadcast/inbox': [
    [200, '{"messages":[{"messageId":1,"body":"안녕"}]}', [{ messageId: 1, body: '안녕' }]],
    [200, '{}', 'unknown'],
  ],
});
