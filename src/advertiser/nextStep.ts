import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { normalizeMiniHomePayload } from '@/menu/miniHome';
import { findOpenEvents } from './runningEvents';

/**
 * What an owner with a shop does next: an order board, an event, a look at how its review goes, or a word to friends. An
 * owner of whom the server doesn't say whether they have a board looks for it.
 */
export type NextStep = 'board' | 'event' | 'review' | 'notice' | 'search';

/** As it was found last: the button would change under the thumb, if the page always began without it. */
export const nextStepState = atom<NextStep | null>({ lasts: 'session', default: null });

/** Never fails. Where the server doesn't say whether there is a board or an event, what was known stays. */
export async function findNextStep(): Promise<void> {
  const [kiosk, events] = await Promise.all([findOwnedKioskMenu().catch(() => undefined), findOpenEvents()]);
  if ((kiosk === undefined || events === null) && readAtom(nextStepState)) return;
  const hasBoard = kiosk != null && normalizeMiniHomePayload(kiosk).menuItems.length > 0;
  // An owner who is a candidate as well has their promotion beside the shop's events.
  const own = (events ?? []).filter(({ electionMode }) => !electionMode);
  const isRunning = own.some(({ rm_state }) => rm_state === 'run');
  const first = kiosk === undefined ? 'search' : hasBoard ? 'event' : 'board';
  const found = isRunning ? 'notice' : own.length > 0 ? 'review' : first;
  if (found !== readAtom(nextStepState)) writeAtom(nextStepState, found);
}
