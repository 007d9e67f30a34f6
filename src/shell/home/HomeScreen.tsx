import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFriendDiscovery } from '@/chat/friends/useFriendDiscovery';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useWebAppRealtimeSync } from '@/core/sync/useListRefresh';
import { Reward40Onboarding } from '@/participation/startGuide/Reward40Onboarding';
import { ReloadSplash } from '@/ui/controls/ReloadSplash';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useNotifications } from '../notifications/useNotifications';
import { useWorkspaceRole } from '../workspace/useWorkspaceRole';
import { ChargeSheet } from './ChargeSheet';
import { HomeWorkspace } from './HomeWorkspace';
import { useIsLocked } from './ScreenLock';
import { useForeground } from './useForeground';
import { useSessionDuties } from './useSessionDuties';

export default function HomeScreen({ route }: ScreenProps<'Home'>) {
  const navigation = useNavigation<'Home'>();
  const [ownRole, chooseRole] = useWorkspaceRole();
  const askedRole = route.params?.workspaceRole;
  const role = askedRole ?? ownRole;
  useEffect(() => {
    if (!askedRole) return;
    chooseRole(askedRole);
    // From then on it is the member's own choice, which they may change.
    navigation.setParams({ workspaceRole: undefined });
  }, [askedRole]);
  const memberId = useAtomValue(idState);
  const isFocused = useIsFocused();
  const isLocked = useIsLocked();
  useSessionDuties();
  useForeground();
  useNotifications();
  useWebAppRealtimeSync();
  useFriendDiscovery();
  return (
    <>
      {role && <HomeWorkspace role={role} chooseRole={chooseRole} params={route.params} />}
      {memberId !== '' && <Reward40Onboarding accountId={memberId} visible={isFocused && !isLocked} />}
      <ChargeSheet />
      <ReloadSplash />
    </>
  );
}
