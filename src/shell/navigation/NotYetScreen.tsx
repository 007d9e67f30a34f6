import type { IconChoice } from '@/platform/glyph';
import type { RouteName } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { BeingPrepared } from '@/ui/workspaceKit/BeingPrepared';
import type { TabConfigEntry } from '@/ui/workspaceKit/workspace';

/** What members call the screens that they can already press for. Whoever builds one takes its name out. */
const COMING: Partial<Record<RouteName, string>> = {
  MiniHomepage: '매장 홈페이지',
  MerchantKioskPreview: '키오스크 초안',
  AdvertiserAgentScreen: 'AI 대화',
  AIEventGenerate: 'AI 이벤트 초안',
  AdEventPageEdit: '이벤트 수정',
  EventAddHybridInput: '메뉴판 등록',
};

interface NotYetScreenProps {
  /** Either a screen of the stack or a tab of Home. */
  route?: RouteName;
  tab?: TabConfigEntry;
  onLeave?: () => void;
}

/** Stands in for the routes and tabs whose feature isn't there yet. */
export function NotYetScreen({ route, tab, onLeave }: NotYetScreenProps) {
  const coming = tab?.label ?? (route && COMING[route]);
  const navigation = useNavigation();
  const icon = { name: tab?.icon ?? 'storefront', family: tab?.iconFamily } as IconChoice;
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : navigation.reset('Splash'));
  return <BeingPrepared name={coming} icon={icon} onLeave={onLeave ?? leave} />;
}
