import { useEffect, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { emailState, nameState, phoneNumberState } from '@/core/atoms/member';
import { currentSession, isOpen } from '@/core/http/session';
import { useAnswer } from '@/core/loading';
import { type LoginInfo, loadLoginInfo } from '@/core/storage/loginIdentity';
import { loadSignupProfile, type SignupProfile, saveSignupProfile } from '@/core/storage/signupProfile';
import { hasPayoutPassword } from '@/wallet/payout/payoutPassword';
import { identityOf, missingInProfile } from './identity';

interface Kept {
  profile: SignupProfile | null;
  login?: LoginInfo;
}

/** Who the member is as far as the server and this phone know. What the stored profile lacks is added to it. */
export function useAccountIdentity() {
  const ownerName = useAtomValue(nameState);
  const phone = useAtomValue(phoneNumberState);
  const email = useAtomValue(emailState);
  const [{ profile, login }, setKept] = useState<Kept>({ profile: null });
  useEffect(() => {
    const session = currentSession();
    const recoverAccountIdentity = async () => {
      const [profile, login] = [await loadSignupProfile(), await loadLoginInfo()];
      setKept({ profile, login });
      const missing = missingInProfile(profile, identityOf({ ownerName, phone, email }, profile, login));
      // An account that has ended meanwhile leaves no profile behind.
      if (Object.keys(missing).length === 0 || !session.token || !isOpen(session)) return;
      await saveSignupProfile({ ...missing, source: profile?.source ?? 'account_screen_recovery' });
    };
    void recoverAccountIdentity();
  }, [ownerName, phone, email]);
  const [hasPassword] = useAnswer('account password', hasPayoutPassword);
  return {
    ...identityOf({ ownerName, phone, email }, profile, login),
    cameByKakao: login?.type === 'kakao' || Boolean(login?.kakaoId),
    /** Who came by number has just used it. Undefined while nobody can say. */
    hasPassword: login?.type === 'native' || (hasPassword ?? (profile?.passwordSet || undefined)),
  };
}
