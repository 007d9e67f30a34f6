import type { FriendRecord } from '@/core/records/member';
import { lazy } from '@/ui/lazy';
import type { FeatureRoutes } from '@/ui/navigation/route';
import type { FeatureTabs } from '@/ui/navigation/tab';
import type { UserText } from './profile/profileChanges';

/** What each of them is opened with. */
interface SettingsRoutes {
  Profile: { friend: FriendRecord };
  MyProfile: undefined;
  ChangeUserText: { type: UserText };
  AccountInfoManage: undefined;
  LockSetting: undefined;
  NoticeSetting: undefined;
  FriendSetting: undefined;
  BanFriendManage: undefined;
  ChattingSetting: undefined;
  OperatorNotice: undefined;
  ServiceCenter: undefined;
  TermAndPolicy: undefined;
  PasswordSetting: undefined;
}

declare module '@/ui/navigation/route' {
  interface AppRoutes extends SettingsRoutes {}
}

export const routes: FeatureRoutes<SettingsRoutes> = {
  Profile: { screen: lazy(() => import('./profile/ProfileScreen')) },
  MyProfile: { screen: lazy(() => import('./profile/MyProfileScreen')) },
  ChangeUserText: { screen: lazy(() => import('./profile/ChangeUserTextScreen')) },
  AccountInfoManage: { screen: lazy(() => import('./account/AccountInfoManageScreen')) },
  LockSetting: { screen: lazy(() => import('./LockSettingScreen')) },
  NoticeSetting: { screen: lazy(() => import('./NoticeSettingScreen')) },
  FriendSetting: { screen: lazy(() => import('./FriendSettingScreen')) },
  BanFriendManage: { screen: lazy(() => import('./BanFriendManageScreen')) },
  ChattingSetting: { screen: lazy(() => import('./ChattingSettingScreen')) },
  OperatorNotice: { screen: lazy(() => import('./OperatorNoticeScreen')) },
  ServiceCenter: { screen: lazy(() => import('./ServiceCenterScreen')) },
  TermAndPolicy: { screen: lazy(() => import('./TermAndPolicyScreen')) },
  PasswordSetting: { screen: lazy(() => import('./PasswordSettingScreen')) },
};

export const tabs: FeatureTabs<'SettingPageTab'> = {
  SettingPageTab: {
    body: lazy(async () => ({ default: (await import('./SettingsTab')).SettingsTab })),
    inBar: { label: '설정', icon: 'ellipsis-horizontal', iconFamily: 'ionicons', stack: 'settings' },
    header: 'title',
  },
};
