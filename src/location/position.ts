import type { Coordinate } from '@/core/records/place';
import { messageOf } from '@/core/values/messageOf';
import { wait, withTimeout } from '@/core/wait';
import { type Accuracy, type LocationPermission, locationService } from '@/platform/location';

const LAST_KNOWN_MAX_AGE_MS = 180_000;
const FIX_TIMEOUT_MS = 25_000;
const RETRY_PAUSE_MS = 400;

/** Asks the member only when the answer isn't known yet; go on with the status "granted" alone. */
export async function ensureForegroundLocationPermission(): Promise<LocationPermission> {
  const known = await locationService.permission();
  console.log('permission status:', known.status);
  if (known.status === 'granted') return known;
  const answer = await locationService.requestPermission();
  console.log('permission status:', answer.status);
  return answer;
}

async function tryFix(tag: string, accuracy: Accuracy): Promise<Coordinate | null> {
  try {
    const fix = await withTimeout(locationService.current(accuracy), FIX_TIMEOUT_MS, `${accuracy}_timeout`);
    console.log(`[${tag}] currentPosition`, accuracy, 'ok');
    return fix;
  } catch (error) {
    console.log(`[${tag}] currentPosition`, accuracy, 'fail', messageOf(error));
    return null;
  }
}

async function lastKnownFix(tag: string): Promise<Coordinate | null> {
  try {
    const fix = await locationService.lastKnown(LAST_KNOWN_MAX_AGE_MS);
    console.log(`[${tag}] lastKnownPosition`, fix ? 'hit' : 'null');
    return fix;
  } catch (error) {
    console.log(`[${tag}] lastKnownPosition error`, messageOf(error));
    return null;
  }
}

/**
 * Where the member is, as well as the phone can tell; null after every try has failed. The permission must be there.
 * A low accuracy comes last: indoors it often is the only one that answers.
 */
export async function getCurrentPositionRobust(tag = 'Location'): Promise<Coordinate | null> {
  const lastKnown = await lastKnownFix(tag);
  if (lastKnown) return lastKnown;
  await locationService.switchOn();
  let fix = await tryFix(tag, 'Balanced');
  for (const accuracy of ['Highest', 'Low'] as const) {
    if (fix) return fix;
    console.log(`[${tag}] retry enter`, `${RETRY_PAUSE_MS}ms → ${accuracy}`);
    await wait(RETRY_PAUSE_MS);
    fix = await tryFix(tag, accuracy);
  }
  if (!fix) console.log(`[${tag}] no position after all tries`);
  return fix;
}

/** Where the member is, unless they would have to be asked first. */
export async function knownPosition(tag: string): Promise<Coordinate | null> {
  const permission = await locationService.permission().catch(() => null);
  return permission?.status === 'granted' ? getCurrentPositionRobust(tag) : null;
}

/** The same for what shows by itself: it doesn't ask the member to switch the phone's location on either. */
export async function positionAtHand(tag: string): Promise<Coordinate | null> {
  const permission = await locationService.permission().catch(() => null);
  return permission?.status === 'granted' ? ((await lastKnownFix(tag)) ?? tryFix(tag, 'Balanced')) : null;
}

/** Asks for the permission where it is missing, then for the position. */
export async function findMember(tag: string): Promise<{ isAllowed: boolean; position: Coordinate | null }> {
  const { status } = await ensureForegroundLocationPermission();
  const isAllowed = status === 'granted';
  return { isAllowed, position: isAllowed ? await getCurrentPositionRobust(tag) : null };
}

/** Where the member is at this moment. A visit must not be proved by an earlier position from down the road. */
export async function getFreshPosition(tag: string): Promise<Coordinate | null> {
  await locationService.switchOn();
  return tryFix(tag, 'High');
}
