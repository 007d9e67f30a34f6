/*
 * Wraps a page in `AppShell` and supplies its navigation. The shell passes a layout mode to the
 * callback, which builds the bar from that mode, the flags, the role and the advertiser state.
 */
import type { ReactNode } from 'react';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomValue } from '@/core/atoms/hooks';
import { isInformationHubTabEnabled, isUiRenewalV1Enabled } from '@/core/config/flags';
import type { TabLabel } from '@/core/constants/tabs';
import { AppShell } from '@/ui/workspaceKit/AppShell';
import { BottomView } from './BottomView';
import type { WorkspaceRole } from './workspace';

interface WorkspaceFrameProps {
  role: WorkspaceRole;
  tab: TabLabel;
  onPressTab: (tab: TabLabel) => void;
  children: ReactNode;
}

/** What stands under a tab, with the bar of the workspace that the member is in. */
export function WorkspaceFrame({ role, tab, onPressTab, children }: WorkspaceFrameProps) {
  // Anything but true counts as unconfirmed, so while the answer is unknown the role `advertiser`
  // still gets the consumer's tabs in the newer bar.
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  return (
    <AppShell
      renderNavigation={(layoutMode) => (
        <BottomView
          bottomContents={tab}
          onPressContents={onPressTab}
          showInformationHubTab={isInformationHubTabEnabled()}
          uiRenewal={isUiRenewalV1Enabled()}
          layoutMode={layoutMode}
          workspaceRole={role}
          serverConfirmedAdvertiser={isAdvertiser}
        />
      )}
    >
      {children}
    </AppShell>
  );
}
