import { readList, readText } from '@/core/values/read';
import type { Navigation } from '@/ui/navigation/useNavigation';
import type { WayBack } from './routeParams';

/** Makes the shop's page from photos of its menu. */
export const openKioskMenuCreate = (navigation: Navigation, back: WayBack): void =>
  navigation.push('MiniHomepageCreate', back);

/** Opens the shop's page for changes: the given one if it says anything, else the one that this phone keeps. */
export function openKioskMenuEditor(
  navigation: Navigation,
  { previewData, ...back }: WayBack & { previewData?: object },
): void {
  const saysAnything = readList(previewData, 'menuItems', 'items').length > 0 || readText(previewData, 'businessName');
  navigation.push('MiniHomepageStandalone', { ...back, ...(saysAnything && { previewData }) });
}
