import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { type AskOptions, callServer } from '@/core/http/callServer';
import { createLoader } from '@/core/loader';
import { messageOf } from '@/core/values/messageOf';
import type { AdvertiserSession, Standing } from '@/core/wire/rest/advertiserStanding';
import { saveAdvertiserSession } from './advertiserSession';

/** What the server says of the member. Fails when it can't be told. */
async function askServer(options: AskOptions): Promise<Standing> {
  const myId = readAtom(idState);
  if (!readAtom(tokenState) || !myId) throw new Error('not logged in');
  const reply = await callServer('isSignAdvertiser', { myId }, options);
  if (reply.is !== 'done') throw new Error('unknown standing');
  const { session, isConfirmed } = reply.said;
  session.userId ??= myId;
  if (isConfirmed) await saveAdvertiserSession(session).catch(() => {});
  return reply.said;
}

const standing = createLoader(({ isConfirmed }: Standing) => writeAtom(isAdvertiserState, isConfirmed));

/**
 * Settles whether the member may act as an advertiser: the server's word alone counts. Without it a member whose
 * standing isn't known yet goes on as a plain one, so that chat and the rest stay open. False when the server gave no
 * answer. With `once`, what it has said in this session is enough.
 */
export async function checkAdvertiser(options: AskOptions = {}, { once = false } = {}): Promise<boolean> {
  try {
    await (once ? standing.ensure : standing.load)('', () => askServer(options));
    return true;
  } catch (error) {
    console.log('[ADVERTISER_CHECK] failed', messageOf(error));
    if (readAtom(isAdvertiserState) === '') writeAtom(isAdvertiserState, false);
    return false;
  }
}

/** Asks right after a registration: an answer that was under way before it doesn't know of it. */
export async function readRegisteredAdvertiser(options: AskOptions = {}): Promise<AdvertiserSession | null> {
  let session: AdvertiserSession | null = null;
  standing.forget();
  await standing.load('', async () => {
    const told = await askServer(options);
    session = told.session;
    return told;
  });
  return session;
}
