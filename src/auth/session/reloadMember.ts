/*
 * Asks the server about the stored session once more and commits its answer under the login type
 * already on the phone.
 */
import { whileOpen } from '@/core/http/session';
import { APIfetchVerifyLoginInfo } from '@/core/http/verification';
import { loadLoginInfo } from '@/core/storage/loginIdentity';
import { loadStoredSession } from '@/core/storage/storedSession';
import { commitVerifiedSession } from './commitSession';

/** Reads again what the server knows of the logged-in member. Answers whether it told. */
export const reloadMember = (): Promise<boolean> => whileOpen(reload());

async function reload(): Promise<boolean> {
  const [stored, login] = await Promise.all([loadStoredSession(), loadLoginInfo()]);
  if (!stored) return false;
  const { reply, sentToken } = await APIfetchVerifyLoginInfo(stored);
  if (reply.is !== 'done') return false;
  // The answer doesn't name the login type, so it comes from storage. A null from the commit
  // counts as not told.
  return (await commitVerifiedSession(reply.said, login?.type ?? 'native', sentToken)) !== null;
}
