/*
 * Shows the splash picture while the version gate runs, asks the update question if the gate has
 * one, and then hands over to leaveSplash, which opens the login. Once that stands, the code and
 * data for the next screens are fetched.
 */
import { useEffect, useState } from 'react';
import { isMemberExpected } from '@/auth/session/restoreSession';
import type { AppRoutes } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Splash } from '@/ui/pictures/Splash';
import { AppUpdateModal } from './AppUpdateModal';
import { leaveSplash } from './leaveSplash';
import { fetchHome } from './screensAhead';
import { passVersionGate, type UpdateQuestion } from './versionGate';

/** By then the login form has all that it shows, and the line rests while the member types. */
const FORM_RESTS_MS = 1000;

function fetchWhatFollows(): void {
  import('./LoadScreen').catch(() => {});
  fetchHome();
}

export function SplashAppScreen() {
  const navigation = useNavigation();
  const [question, setQuestion] = useState<UpdateQuestion | null>(null);

  const openLogin = (params?: AppRoutes['Login']) => {
    navigation.reset('Login', params);
    // Comes after the reset: if that throws, nothing is scheduled and leaveSplash can call again.
    setTimeout(fetchWhatFollows, isMemberExpected() ? 0 : FORM_RESTS_MS);
  };

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isOpen = true;
    void passVersionGate(setQuestion).then(() => {
      // The gate may finish after unmount; starting then would leave a link watch that nobody
      // stops.
      if (isOpen) stop = leaveSplash(openLogin);
    });
    return () => {
      isOpen = false;
      stop?.();
    };
  }, [navigation]);

  return (
    <>
      <Splash />
      {question && <AppUpdateModal visible {...question} />}
    </>
  );
}
