/*
 * Puts a page outside Home into the workspace's frame with its tab marked. A press on another tab
 * stores that tab as a request and then navigates to Home.
 */
import type { ReactNode } from 'react';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { writeAtom } from '@/core/atoms/store';
import type { TabLabel } from '@/core/constants/tabs';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useWorkspaceRole } from './useWorkspaceRole';
import { WorkspaceFrame } from './WorkspaceFrame';
import { V207_ROLE_STATES } from './workspace';

/** A page outside Home that belongs to one of its tabs. The others lead back into Home. */
export default function UnderTab({ tab, children }: { tab: TabLabel; children: ReactNode }) {
  const navigation = useNavigation();
  // Until there is a role, the newer bar shows the consumer's tabs.
  const [role = V207_ROLE_STATES.HYDRATING] = useWorkspaceRole();
  const openTab = (pressed: TabLabel) => {
    if (pressed === tab) return;
    // Stored before navigating, so the request is already there when Home opens.
    writeAtom(homeTabSwitchRequestState, pressed);
    navigation.navigate('Home');
  };
  return (
    <WorkspaceFrame role={role} tab={tab} onPressTab={openTab}>
      {children}
    </WorkspaceFrame>
  );
}
