import { useEffect, useState } from 'react';
import { userLogOut } from '@/auth/session/logout';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { unconfirmChatIdsState } from '@/core/atoms/chat';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { countTotalChat } from '@/core/chat/timeline';
import { isElectionPromoDisabled, isInformationHubTabEnabled, isUiRenewalV1Enabled } from '@/core/config/flags';
import { TOPCHATCONTENT, type TopChatContent } from '@/core/constants/chat';
import { contents, type TabLabel } from '@/core/constants/tabs';
import { toast } from '@/core/notice';
import { SteadyText } from '@/ui/controls/SteadyText';
import type { AppRoutes } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { firstTab, shownTab } from '../workspace/shownTab';
import { bodyOf, nameInBar, statedOf } from '../workspace/tabs';
import { WorkspaceFrame } from '../workspace/WorkspaceFrame';
import { WorkspaceSwitcher } from '../workspace/WorkspaceSwitcher';
import { V207_ROLE_STATES, type WorkspaceRole } from '../workspace/workspace';
import { MidView } from './MidView';
import { TopView } from './TopView';
import { useAdvertiserCheck } from './useAdvertiserCheck';

const uiRenewal = isUiRenewalV1Enabled();
const showInformationHubTab = isInformationHubTabEnabled();
const isSafeMode = isElectionPromoDisabled();

interface HomeWorkspaceProps {
  role: WorkspaceRole;
  chooseRole: (role: WorkspaceRole) => void;
  params: AppRoutes['Home'];
}

/** The tabs of the workspace that the member is in, and the way to the other one. */
export function HomeWorkspace({ role, chooseRole, params }: HomeWorkspaceProps) {
  const navigation = useNavigation<'Home'>();
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  const chatBadgeCount = countTotalChat(useAtomValue(unconfirmChatIdsState));
  const advertiserCheck = useAdvertiserCheck();
  const [topChatContent, setTopChatContent] = useState<TopChatContent>(TOPCHATCONTENT.chat);

  const [roomyTab, setRoomyTab] = useState<TabLabel | null>(null);

  const workspace = { uiRenewal, role, showInformationHubTab, isSafeMode };
  const [wantedTab, setWantedTab] = useState<TabLabel | undefined>(() => firstTab(params?.initialTab, workspace));
  const tab = shownTab(wantedTab, workspace);
  const body = bodyOf(tab, workspace, topChatContent);

  const selectTab = (wanted: TabLabel) => {
    if (wanted === contents.rewardMarket) console.log('[REWARD_TAB_SELECTED]', { platform: 'android', tab: wanted });
    setWantedTab(wanted);
    // A browser's address names the tab: a reload comes back to it.
    navigation.setParams({ initialTab: wanted });
  };

  // Another screen may lead back to the open Home and name a tab there, also the same one twice.
  const [seenParams, setSeenParams] = useState(params);
  if (params !== seenParams) {
    setSeenParams(params);
    const wanted = params?.initialTab;
    if (wanted) setWantedTab(wanted);
  }
  const [requestedTab, setRequestedTab] = useAtomState(homeTabSwitchRequestState);
  useEffect(() => {
    if (!requestedTab) return;
    selectTab(requestedTab);
    setRequestedTab(null);
  }, [requestedTab]);

  const switchWorkspace = async (chosen: 'consumer' | 'advertiser') => {
    if (chosen === 'advertiser' && advertiserCheck.hasFailed && !(await advertiserCheck.tryAgain())) {
      toast('광고주 권한을 확인하지 못했어요. 잠시 후 다시 시도해 주세요.');
      return;
    }
    const { ADVERTISER, ADVERTISER_PREVIEW, CONSUMER } = V207_ROLE_STATES;
    const asAdvertiser = readAtom(isAdvertiserState) === true ? ADVERTISER : ADVERTISER_PREVIEW;
    chooseRole(chosen === 'advertiser' ? asAdvertiser : CONSUMER);
    setWantedTab(undefined);
    navigation.setParams({ initialTab: undefined });
  };

  const openChats = () => {
    // The preview's own chat page invites shops: conversations are in the consumer's workspace.
    if (role === V207_ROLE_STATES.ADVERTISER_PREVIEW) chooseRole(V207_ROLE_STATES.CONSUMER);
    selectTab(contents.chatting);
  };

  const startAsAdvertiser = () => {
    const myId = readAtom(idState);
    if (!readAtom(tokenState) || !myId) return navigation.push('Login');
    navigation.push('EventAdd0', {
      registrationKind: 'shop',
      source: 'rewardMarketFab',
      submitSource: 'reward_market',
      rm_submit_source: 'reward_market',
      resumeEventAddParams: true,
      myId,
    });
  };

  return (
    <WorkspaceFrame role={role} tab={tab} onPressTab={selectTab}>
      <SteadyText>
        <TopView
          title={nameInBar(tab, role, isAdvertiser)}
          atHome={tab === contents.home}
          header={body ? statedOf(body)?.header : undefined}
          topChatContent={topChatContent}
          setTopChatContent={setTopChatContent}
          uiRenewal={uiRenewal}
          onPressChat={openChats}
          chatBadgeCount={chatBadgeCount}
        >
          {uiRenewal && tab !== roomyTab && (
            <WorkspaceSwitcher
              role={role}
              advertiserAuthorized={isAdvertiser}
              hydrating={role === V207_ROLE_STATES.HYDRATING}
              hydrationFailed={advertiserCheck.hasFailed}
              onSelect={switchWorkspace}
            />
          )}
        </TopView>
      </SteadyText>
      <MidView
        tab={tab}
        body={body}
        authorized={isAdvertiser}
        userLogOut={userLogOut}
        onStartAdvertiser={startAsAdvertiser}
        hasRoom={tab === roomyTab}
        setNeedsRoom={(needsRoom) => setRoomyTab(needsRoom ? tab : null)}
      />
    </WorkspaceFrame>
  );
}
