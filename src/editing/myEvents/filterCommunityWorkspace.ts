import type { EventPageModel } from '@/event/eventRecord';

interface WorkspaceFilter {
  /** One of `COMMUNITY_EVENT_TYPES`, "community" for any of them, or "all". */
  type?: string;
  query?: string;
}

type Filed = Pick<EventPageModel, 'isCommunity' | 'communityType' | 'title' | 'productName' | 'host'>;

const inLowerCase = (text: string) => text.toLocaleLowerCase('ko-KR');

/** The member's own events of one type that a search finds. */
export function filterCommunityWorkspace<Event extends Filed>(
  events: Event[],
  { type = 'all', query = '' }: WorkspaceFilter,
): Event[] {
  const wanted = inLowerCase(query.trim());
  return events.filter(({ isCommunity, communityType, title, productName, host }) => {
    const isOfType = type === 'all' || (isCommunity && (type === 'community' || type === communityType));
    return isOfType && inLowerCase([title, productName, host].join(' ')).includes(wanted);
  });
}
