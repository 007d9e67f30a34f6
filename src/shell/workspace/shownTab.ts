import { contents, type TabLabel } from '@/core/constants/tabs';
import { bodyOf, ConsumerTabConfig, defaultTabForRole, getV207Tabs, type TabConfigEntry, type Workspace } from './tabs';

/** Links and screens of the older interface may still name its tabs. */
const SUCCESSORS: Record<string, TabLabel> = {
  [contents.benefit]: contents.rewardMarket,
  [contents.informationHub]: contents.electionBoard,
};

/** The tab that Home shows when another is wanted: the same, unless this workspace has nothing there. */
export function shownTab(wanted: string | undefined, workspace: Workspace): TabLabel {
  const named = (workspace.uiRenewal && SUCCESSORS[wanted ?? '']) || wanted;
  const tab = Object.values(contents).find((label) => label === named);
  if (tab && bodyOf(tab, workspace)) return tab;
  return workspace.uiRenewal ? defaultTabForRole(workspace.role) : contents.rewardMarket;
}

/**
 * The tab that a new Home opens with. Every login asks for the members' market, which isn't where an advertiser
 * goes on working.
 */
export function firstTab(wanted: string | undefined, workspace: Workspace): TabLabel {
  const tab = shownTab(wanted, workspace);
  const isIn = (tabs: readonly TabConfigEntry[]) => tabs.some(({ key }) => key === tab);
  const isOfMembers = workspace.uiRenewal && isIn(ConsumerTabConfig);
  const offered = getV207Tabs(workspace.role, { serverConfirmedAdvertiser: true });
  return isOfMembers && !isIn(offered) ? shownTab(undefined, workspace) : tab;
}
