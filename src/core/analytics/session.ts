import { newId } from '@/core/newId';

const ANALYTICS_SESSION_IDLE_MS = 30 * 60_000;

let sessionId = '';
let lastActivity = 0;

export function touchSessionActivity(): void {
  lastActivity = Date.now();
}

/** The session that something happening now belongs to. */
export function continueSession(): { sessionId: string; isNew: boolean } {
  const isNew = !sessionId || Date.now() - lastActivity > ANALYTICS_SESSION_IDLE_MS;
  if (isNew) sessionId = newId('sess');
  touchSessionActivity();
  return { sessionId, isNew };
}
