import type { EventPageModel } from '@/event/eventRecord';
import { itemsOf } from '@/event/summaries';

type Told = Pick<EventPageModel, 'pledge' | 'copywrite' | 'benefit' | 'isPromise'>;

interface Promises {
  /** One for each row. */
  pledges: string[];
  /** What the candidate says beside them. */
  text: string;
  /** What they tell of a meeting. */
  notices: string[];
}

/** What a candidate says first on their page, and what of that is a pledge. */
export function promisesOf({ pledge, copywrite, benefit, isPromise }: Told): Promises {
  // Older promotions have their pledges where an event has its benefits, and begin with the first of them.
  const isListed = copywrite !== '' && benefit.includes(copywrite);
  const promised = isPromise ? itemsOf(pledge) : [];
  const others = [isPromise ? '' : pledge, isListed || pledge.includes(copywrite) ? '' : copywrite];
  return {
    pledges: promised.length === 0 && isListed ? benefit.filter(Boolean) : promised,
    text: others.filter(Boolean).join('\n\n'),
    notices: isListed ? [] : benefit,
  };
}
