import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MiniHomePayload } from '@/menu/miniHome';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { WayBack } from './routes';

/** Makes the shop's menu from photos, for the registration step that asked for it. */
export const openKioskMenuCreate = (navigation: Navigation, back: WayBack): void =>
  navigation.navigate('MiniHomepageCreate', { ...back, funnel: 'event_add', userId: readAtom(idState) });

/** Opens the given menu for changes; without anything in it, the editor takes the member's own draft. */
export function openKioskMenuEditor(navigation: Navigation, back: WayBack, menu?: MiniHomePayload | null): void {
  const previewData = menu && (menu.menuItems.length > 0 || menu.businessName) ? menu : undefined;
  navigation.navigate('MiniHomepageStandalone', { ...back, mode: 'standalone', showEventContinue: true, previewData });
}
