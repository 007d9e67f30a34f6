import type { MenuBoardAnalysis } from './analyzeMenuBoard';
import { normalizeMenuItemsForDisplay } from './menuName';
import { type MiniHomePayload, normalizeMiniHomePayload } from './miniHome';

/** The shop's page as its photo tells it. */
export function buildMiniHomeFromScan({
  homepageData,
  menuItems,
  incentivePackages,
}: Pick<MenuBoardAnalysis, 'homepageData' | 'menuItems' | 'incentivePackages'>): MiniHomePayload {
  const { businessName, address } = homepageData;
  const offers = menuItems.length > 0 ? menuItems : incentivePackages;
  return normalizeMiniHomePayload({
    ...{ businessName, address, categoryKey: 'food' },
    menuItems: normalizeMenuItemsForDisplay(offers),
  });
}
