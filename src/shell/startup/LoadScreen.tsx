import { useEffect } from 'react';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { StartProgress } from '@/ui/pictures/StartProgress';
import { loadUserInfo } from './loadUserInfo';

/** Its code, and that of the tab that most members see first, arrives while they wait anyway. */
function fetchHome(): void {
  import('../home/HomeScreen').catch(() => {});
  import('@/market/RewardMarketTab').catch(() => {});
}

/** Stands between a login and Home for as long as it takes to fetch what the member's screens share. */
export default function LoadScreen({ route }: ScreenProps<'Load'>) {
  const navigation = useNavigation();

  useEffect(() => {
    let isOpen = true;
    const leave = () => {
      if (!isOpen) return;
      const initialTab = route.params?.initialTab;
      if (readAtom(tokenState)) navigation.reset('Home', initialTab ? { initialTab } : undefined);
      else navigation.reset('Login');
    };
    loadUserInfo().then(leave, leave);
    fetchHome();
    return () => {
      isOpen = false;
    };
  }, []);

  return <StartProgress />;
}
