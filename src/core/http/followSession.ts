import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { logoutType } from '@/core/constants/session';
import { sameMember } from '@/core/records/member';
import { type KnownSession, type StoredSession, withStoredSession } from '@/core/storage/storedSession';
import { askForLogout, currentSession, isOpen, renewTokens, type Session } from './session';

/**
 * Goes on with the stored session, whichever tab has renewed it. Null when it has ended there, or is another member's:
 * then it ends here as well.
 */
export function takeOver(session: Session, stored: KnownSession): StoredSession | null {
  if (stored === undefined) throw new Error('SESSION_UNREADABLE');
  const myId = readAtom(idState);
  if (!stored || (myId && stored.memberId && !sameMember(stored.memberId, myId))) {
    askForLogout(session, logoutType.otherTab);
    return null;
  }
  if (session.token) renewTokens(stored);
  return stored;
}

/** Follows what another tab has made of the session. True when this one goes on with newer tokens. */
export function followStoredSession(): Promise<boolean> {
  const session = currentSession();
  return withStoredSession(async (stored) => {
    const isNews = session.token && isOpen(session) && stored !== undefined && stored?.accessToken !== session.token;
    return isNews ? takeOver(session, stored) !== null : false;
  });
}
