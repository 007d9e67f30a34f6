import { tellMissingCode } from '@/ui/newerClient';
import { loadEventPart } from './eventPart';

/** Asks whether the event that is being registered shall be given up, and calls `leave` before its form is emptied. */
export async function giveUpEvent(leave: () => void): Promise<void> {
  const form = await loadEventPart().catch(tellMissingCode);
  await form?.giveUpRegistration(leave);
}
