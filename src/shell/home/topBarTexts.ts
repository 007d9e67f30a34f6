import { contents, type TabLabel } from '@/core/constants/tabs';

/** What stands at the top of a tab: its title, with or without the shortcut to the chat, the chat's own bar, nothing. */
export type TopBarKind = 'shortcut' | 'title' | 'chat' | 'none';

const KINDS: Partial<Record<TabLabel, TopBarKind>> = {
  [contents.chatting]: 'chat',
  [contents.home]: 'shortcut',
  [contents.electionBoard]: 'shortcut',
  [contents.myPage]: 'shortcut',
  [contents.informationHub]: 'title',
  [contents.benefit]: 'title',
  [contents.aiHelper]: 'title',
  [contents.myWallet]: 'title',
  [contents.setting]: 'title',
};

/** Tabs that aren't listed bring a header of their own. */
export const topBarOf = (tab: TabLabel): TopBarKind => KINDS[tab] ?? 'none';

export function chatShortcutText(unread: number): string {
  if (unread <= 0) return '채팅';
  return `채팅(${unread > 99 ? '99+' : unread})`;
}

/** An empty list that the server couldn't be asked for doesn't mean that the member has no friends. */
export const friendsTitle = (count: number, isOutdated: boolean): string =>
  isOutdated && count === 0 ? '친구' : `친구(${count})`;
