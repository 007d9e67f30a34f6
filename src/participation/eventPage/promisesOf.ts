import type { EventPageModel } from '@/event/eventRecord';

type Told = Pick<EventPageModel, 'pledge' | 'copywrite' | 'benefit' | 'isPromise'>;

/** What a candidate says first on their page, and whether that is a pledge. */
export function promisesOf({ pledge, copywrite, benefit, isPromise }: Told) {
  const isListed = copywrite !== '' && benefit.includes(copywrite);
  return {
    text: [pledge, pledge.includes(copywrite) ? '' : copywrite].filter(Boolean).join('\n\n'),
    isPledge: (pledge !== '' && isPromise) || isListed,
  };
}
