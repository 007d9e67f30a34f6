import { useEffect } from 'react';
import { logOutState, tokenState } from '@/core/atoms/session';
import { readAtom, subscribe } from '@/core/atoms/store';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { leadsPastHome } from '../navigation/waitingLink';
import { restoreChosenRole } from '../workspace/useWorkspaceRole';
import { loadUserInfo } from './loadUserInfo';
import { fetchHome } from './screensAhead';

/** Stands between a login and Home for as long as it takes to fetch what the member's screens share. */
export default function LoadScreen({ route }: ScreenProps<'Load'>) {
  const navigation = useNavigation();

  useEffect(() => {
    let isOpen = true;
    const leave = () => {
      if (!isOpen) return;
      isOpen = false;
      const initialTab = route.params?.initialTab;
      if (readAtom(tokenState)) navigation.reset('Home', initialTab ? { initialTab } : undefined);
      else navigation.reset('Login');
    };
    loadUserInfo(leadsPastHome()).then(leave, leave);
    // What a session has asked for never comes once it has ended: Home says why it did.
    const stop = subscribe(() => {
      if (readAtom(logOutState)) leave();
    });
    // Most have come while the member typed.
    fetchHome();
    void restoreChosenRole();
    return () => {
      isOpen = false;
      stop();
    };
  }, []);

  return <StartProgress />;
}
