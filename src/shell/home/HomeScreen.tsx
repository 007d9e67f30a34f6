import { useWebAppRealtimeSync } from '@/core/sync/useListRefresh';
import { ReloadSplash } from '@/ui/controls/ReloadSplash';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNotifications } from '../notifications/useNotifications';
import { ChargeSheet } from './ChargeSheet';
import { HomeWorkspace } from './HomeWorkspace';
import { ScreenLock } from './ScreenLock';
import { useForeground } from './useForeground';
import { useSessionDuties } from './useSessionDuties';
import { useWorkspaceRole } from './useWorkspaceRole';

export default function HomeScreen({ route }: ScreenProps) {
  const [role, chooseRole] = useWorkspaceRole();
  useSessionDuties();
  useForeground();
  useNotifications();
  useWebAppRealtimeSync();
  return (
    <>
      {role && <HomeWorkspace role={role} chooseRole={chooseRole} params={route.params} />}
      <ChargeSheet />
      <ScreenLock />
      <ReloadSplash />
    </>
  );
}
