import { idState, pointState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';

/** Asks for the member's points, and every screen that shows them follows. Null where the server doesn't tell them. */
export async function loadPointBalance(): Promise<number | null> {
  const reply = await callServer('loadMyPoint', { myId: readAtom(idState) });
  if (reply.is !== 'done') return null;
  writeAtom(pointState, reply.said);
  return reply.said;
}

export async function loadQuizPointBalance(label: '[POINT_BEFORE]' | '[POINT_AFTER]'): Promise<number | null> {
  const balance = await loadPointBalance();
  console.log(label, balance);
  return balance;
}
