import { exampleAnswers, PAGE } from '../exampleAnswers';

exampleAnswers({
  'ai/event-media-capabilities': [
    [200, '{}', {}],
    [200, '', 'unknown'],
    [404, 'Cannot POST /ai/event-media', 'refused'],
    [404, PAGE, 'unknown'],
    [503, '{}', 'unknown'],
  ],
  'ai/company-event-media': [
    [200, '{"ok":true}', { ok: true, isRunning: false }],
    [202, '{"ok":true,"status":"running"}', { ok: true, status: 'running', isRunning: true }],
    [200, '{"ok":false,"code":"NO_PHOTO"}', 'NO_PHOTO'],
    [503, '{"status":"failed"}', 'refused'],
    [503, '{"status":503,"code":"UNAVAILABLE"}', 'unknown'],
    [500, '{"code":"NO_PHOTO"}', 'NO_PHOTO'],
    [404, 'Cannot POST /ai/event-media', 'refused'],
    [404, PAGE, 'unknown'],
    [429, '{"ok":false,"code":"RATE_LIMITED"}', 'unknown'],
    [200, 'OK', 'unknown'],
  ],
});
