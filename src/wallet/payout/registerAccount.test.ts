import { reloadMember } from '@/auth/session/reloadMember';
import { bankInfoState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { endOfAccount } from '@/core/text/accountNumbers';
import { registerAccount } from './registerAccount';

jest.mock('@/auth/session/reloadMember');

const [MISTYPED, MEANT, OTHER] = ['110-123-456789', '110-132-456789', '110-123-000000'];

/** The server's account, and what it says to a new one: a status, or nothing. */
function server(number: string, status: number | null, takes: boolean) {
  let held = number;
  jest.mocked(reloadMember).mockImplementation(async () => {
    writeAtom(bankInfoState, { bank: '신한은행', number: endOfAccount(held) });
    return true;
  });
  globalThis.fetch = (async () => {
    if (takes) held = MEANT;
    if (status === null) throw new TypeError('Failed to fetch');
    return { status, headers: new Headers(), text: async () => '{}' };
  }) as unknown as typeof fetch;
}

test.each([
  ['taken', OTHER, 200, true, 'registered'],
  ['refused', OTHER, 400, false, 'refused'],
  ['refused, and ends like the one before', MISTYPED, 400, false, 'refused'],
  ['lost on its way, and ends like the one before', MISTYPED, null, false, 'unanswered'],
  ['lost on its way', OTHER, null, false, 'unanswered'],
  ['taken without a word', OTHER, null, true, 'registered'],
  ['taken by a server that fails then', OTHER, 500, true, 'registered'],
])('an account that is %s', async (_, before, status, takes, outcome) => {
  server(before, status, takes);
  writeAtom(bankInfoState, { bank: '신한은행', number: endOfAccount(MEANT) });
  expect(await registerAccount('신한은행', MEANT)).toBe(outcome);
});
