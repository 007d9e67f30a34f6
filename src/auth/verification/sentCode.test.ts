import { toApiResult } from '@/core/http/answer';
import { parseLegacySendAuthResponse } from './sentCode';

test.each<[number, unknown, object]>([
  [409, { ok: true }, { ok: false, reason: 'duplicate_phone' }],
  [200, { success: false, sent: true }, { ok: false }],
  [500, { ok: true }, { ok: false }],
  [200, '<html>', { ok: false }],
  [200, null, { ok: true, channel: 'sms' }],
  [200, { sent: true, bypass: true }, { ok: true, channel: 'sms' }],
  [200, { bypass: true, code: 123456 }, { ok: true, channel: 'devBypass', code: '123456' }],
  [200, { ok: true, channel: 'quilloraChat' }, { ok: true, channel: 'quilloraChat' }],
])('an older answer, %d with %j, reads as %j', (status, data, expected) =>
  expect(parseLegacySendAuthResponse(toApiResult({ status, data }))).toMatchObject(expected),
);
