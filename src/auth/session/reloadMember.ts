import { whileOpen } from '@/core/http/session';
import { APIfetchVerifyLoginInfo } from '@/core/http/verification';
import { loadLoginInfo } from '@/core/storage/loginIdentity';
import { loadStoredSession } from '@/core/storage/storedSession';
import { commitVerifiedSession } from './commitSession';
import { isAccepted } from './restoreSession';

/** Reads again what the server knows of the logged-in member. Answers whether it told. */
export const reloadMember = (): Promise<boolean> => whileOpen(reload());

async function reload(): Promise<boolean> {
  const [stored, login] = await Promise.all([loadStoredSession(), loadLoginInfo()]);
  if (!stored) return false;
  const answer = await APIfetchVerifyLoginInfo({}, stored.accessToken, stored.refreshToken);
  if (!isAccepted(answer)) return false;
  const verified = { token: answer.sentToken, ...answer.data };
  return (await commitVerifiedSession(verified, login?.type ?? 'native', answer.sentToken)) !== null;
}
