import { exampleAnswers, PAGE } from '../exampleAnswers';
import { RULES } from '../rules';

const SENT = { channel: 'sms', bypass: false, code: '' };
const NOBODY = { id: '', idType: '', createdAt: '' };
const CHECKED = { proof: '', isVerified: false, email: '', account: NOBODY };
const SESSION = '"accessToken":"a","userInfo":{"mb_id":1}';

exampleAnswers({
  sendSignUpPhoneAuth: [
    [200, '', SENT],
    [200, 'OK', SENT],
    [200, '{"sent":true,"bypass":true}', { ...SENT, bypass: true }],
    [200, '{"bypass":true,"code":123456}', { channel: 'devBypass', bypass: true, code: '123456' }],
    [
      200,
      '{"ok":true,"channel":"quilloraChat","message":"invalid numbers are told"}',
      { ...SENT, channel: 'quilloraChat' },
    ],
    [200, '{"message":"duplicate_phone"}', 'duplicate'],
    [409, '', 'duplicate'],
    [404, '{"message":"phone_not_registered"}', 'unregistered'],
    [404, '', 'notOffered'],
    [404, 'Cannot POST /sendSignUpPhoneAuth', 'notOffered'],
    [404, PAGE, 'refused'],
    [403, '', 'rate'],
    [403, PAGE, 'refused'],
    [400, '{"message":"RATE_LIMITED"}', 'rate'],
    [503, '{"message":"sms_provider"}', 'delivery'],
    [200, '{"ok":true,"success":false}', 'refused'],
  ],
  sendFindIDPhoneAuth: [[409, '', 'unregistered']],
  verifyPhoneAuth: [
    [200, '', CHECKED],
    [200, '{"ok":true,"verified":true,"verificationProof":"p"}', { ...CHECKED, proof: 'p', isVerified: true }],
    [200, '{"ok":1,"verified":true,"verificationProof":"  "}', CHECKED],
    [200, '{"verified":false,"verificationProof":"p"}', 'refused'],
    [409, '', 'wrong'],
    [404, '', 'expired'],
    [404, PAGE, 'unknown'],
    [429, '', 'barred'],
    [401, '', 'refused'],
    [500, '{}', 'unknown'],
  ],
  signupQuick: [
    [200, `{${SESSION},"refreshToken":"r"}`, { accessToken: 'a', refreshToken: 'r', userInfo: { mb_id: 1 } }],
    [200, `{${SESSION}}`, 'incomplete'],
    [200, '{"accessToken":"a","refreshToken":"r"}', 'incomplete'],
    [200, `{"ok":false,${SESSION},"refreshToken":"r"}`, 'refused'],
    [403, '{}', 'unproved'],
    [409, '', 'isMember'],
    [502, PAGE, 'unknown'],
  ],
  phonePasswordSetup: [
    [200, '{}', 'unknown'],
    [400, '{"code":"OTP_EXPIRED"}', 'OTP_EXPIRED'],
    [429, '', 'tooMany'],
  ],
  resetPassword: [
    [200, '', 'unknown'],
    [409, '{"message":"same_as_current_password"}', 'same_as_current_password'],
    [404, '{}', 'expired'],
    [401, '{}', 'refused'],
  ],
  'auth/find-id': [
    [200, '{"id":1012345678}', { ...NOBODY, id: '1012345678' }],
    [200, '{}', NOBODY],
    [404, '{}', 'refused'],
    [404, 'Cannot POST /auth/find-id', 'unknown'],
  ],
});

test('a server that has sent enough codes says how long it wants to be left alone', () =>
  expect(RULES.sendSignUpPhoneAuth({ status: 429, data: { retryAfterSec: '30' } })).toMatchObject({
    retryAfterSec: 30,
  }));
