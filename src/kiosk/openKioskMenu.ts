import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MiniHomePayload } from '@/menu/miniHome';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { addToMiniHomeDraft } from './miniHome/miniHomeDraft';
import type { WayBack } from './routeParams';

/** Makes the shop's page from photos of its menu. */
export const openKioskMenuCreate = (navigation: Navigation, back: WayBack): void =>
  navigation.push('MiniHomepageCreate', back);

/** Opens the shop's page for changes, with the dishes of the given menu that it lacks. */
export async function openKioskMenuEditor(
  navigation: Navigation,
  { menu, ...back }: WayBack & { menu?: MiniHomePayload },
): Promise<void> {
  if (menu) await addToMiniHomeDraft(readAtom(idState), menu);
  if (navigation.isFocused()) navigation.push('MiniHomepageStandalone', back);
}
