export function chatShortcutText(unread: number): string {
  if (unread <= 0) return '채팅';
  return `채팅(${unread > 99 ? '99+' : unread})`;
}

/** An empty list that the server couldn't be asked for doesn't mean that the member has no friends. */
export const friendsTitle = (count: number, isOutdated: boolean): string =>
  isOutdated && count === 0 ? '친구' : `친구(${count})`;
