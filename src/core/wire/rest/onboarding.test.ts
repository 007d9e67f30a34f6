import { exampleAnswers } from '../exampleAnswers';

exampleAnswers({
  'api/auth/verify-otp': [
    [200, '', 'done'],
    [204, '', 'done'],
    [400, '{"message":"otp_mismatch"}', 'otp_mismatch'],
    [200, '{"ok":false,"message":"locked"}', 'locked'],
    [400, '{"message":"번호를 확인해 주세요."}', 'refused'],
    [500, '{}', 'unknown'],
  ],
  'complete-onboarding': [
    [200, '', 'done'],
    [400, '{}', 'refused'],
  ],
});
