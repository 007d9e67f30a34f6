import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { type EventPageModel, isEventOver, readEvent } from '@/event/eventRecord';

/** What a member has registered and isn't over; null where the server doesn't say. */
export async function findOpenEvents(): Promise<EventPageModel[] | null> {
  const body = { tag: 'all', myId: readAtom(idState) };
  const reply = await callServer('loadMyEventList', body);
  return reply.is === 'done' ? reply.said.map(readEvent).filter((event) => !isEventOver(event)) : null;
}

/** The same for who only wants to tell of events: none where the server doesn't say. */
export const loadOpenEvents = async () => (await findOpenEvents()) ?? [];

export const isRunning = ({ rm_state }: EventPageModel) => rm_state === 'run';

/** What a member has on without a shop, as candidates do. */
export const loadRunningEvents = async () => (await loadOpenEvents()).filter(isRunning);

/** The promotion of a candidate, who needs no shop; null for everybody else. */
export async function loadOwnPromotion(): Promise<{ title: string; isRunning: boolean } | null> {
  const promotion = (await loadOpenEvents()).find(({ electionMode }) => electionMode);
  return promotion ? { title: promotion.title, isRunning: isRunning(promotion) } : null;
}
