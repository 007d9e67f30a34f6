import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'auth/messenger-otp/request': [
    [200, '{"requestId":31}', '31'],
    [200, '{}', 'incomplete'],
    [429, '{"error":"RATE_LIMIT_60S"}', 'RATE_LIMIT_60S'],
    [400, '{"error":"RATE_LIMIT_60S"}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  'auth/messenger-otp/verify': [
    [200, '{"success":true}', true],
    [200, '{}', 'incomplete'],
    [400, '{"error":"OTP_INVALID"}', 'OTP_INVALID'],
    [409, '{"error":"INVALID_STATE"}', 'INVALID_STATE'],
  ],
  'auth/messenger/requestVerification': [
    [201, '{"requestId":7,"pollKey":"key"}', { requestId: '7', pollKey: 'key' }],
    [200, '{"requestId":7}', 'incomplete'],
  ],
  'auth/messenger/verificationStatus/:requestId': [
    [200, '{"status":"approved","otpCode":482913}', { status: 'approved', otpCode: '482913' }],
    [200, '{"status":"approved"}', 'done'],
    [200, '{"status":"expired"}', { status: 'expired' }],
    [404, '{"ok":false,"status":"expired"}', { status: 'expired' }],
    [200, '{"ok":false,"status":"approved","otpCode":"482913"}', 'refused'],
    [500, '{"status":"rejected"}', 'unknown'],
  ],
  'auth/messenger/approveVerification': [
    [200, '{"success":true}', true],
    [200, '{"ok":1}', true],
    [200, '', 'incomplete'],
    [410, '{"ok":true}', 'refused'],
  ],
  'auth/messenger/rejectVerification': [[204, '', 'done']],
});
