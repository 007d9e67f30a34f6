import { newPasswordProblem, PASSWORD_RULE, resetPassword } from './resetPassword';

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));

test.each([
  [200, '{"ok":true}', 'changed'],
  [200, '{"ok":false}', 'refused'],
  // The password may have changed before the answer got damaged or lost.
  [200, '{"ok":tr', 'unclear'],
  [200, '', 'unclear'],
  [502, '', 'unclear'],
  // The page of a Wi-Fi that wants a login: the server has heard nothing.
  [200, '<html>', 'offline'],
  [400, '{"ok":false,"message":"invalid_password"}', 'refused'],
  [404, '{"ok":false}', 'expired'],
  [409, '{"ok":false,"message":"same_as_current_password"}', 'sameAsBefore'],
])('an answer of %s %s means "%s"', async (status, body, outcome) => {
  globalThis.fetch = async () => ({ status, headers: new Headers(), text: async () => body }) as Response;
  const proof = { phone: '01010000001', value: 'proof' };
  expect(await resetPassword(proof, 'haneul-2028!', 'haneul-2028!')).toBe(outcome);
});

test.each([
  ['haneul-2028!', ''],
  ['haneul2028', PASSWORD_RULE],
  ['haneul-2028! ', '비밀번호 앞뒤의 빈칸을 지워주세요.'],
])('what keeps "%s" from being a password is said', (text, problem) => expect(newPasswordProblem(text)).toBe(problem));
