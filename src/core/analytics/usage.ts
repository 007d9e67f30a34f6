import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { isUsageLoggingEnabled } from '@/core/config/flags';
import { bearer, postJson } from '@/core/http/request';
import { messageOf } from '@/core/values/messageOf';
import { analyticsRules } from '@/core/wire/rest/analytics';
import { appLaunch } from '@/platform/appLaunch';
import { lockAcrossTabs } from '@/platform/otherTabs';
import { newId } from '../newId';
import { addToRetryQueue, type EventLogEntry, loadRetryQueue, removeFromRetryQueue } from './retryQueue';
import { continueSession } from './session';

const EVENT_LOG_BATCH_SIZE = 10;
const EVENT_LOG_FLUSH_DELAY_MS = 5_000;
const EVENT_LOG_DRAIN_BATCH_CAP = 200;
const EVENT_LOG_TIMEOUT_MS = 10_000;

const queue: EventLogEntry[] = [];
/** Taken for sending, and not answered yet. */
const underWay = new Set<EventLogEntry[]>();
/** What also lies in the store, because the app was left before it had arrived. */
const kept = new WeakSet<EventLogEntry>();
let flushTimer: ReturnType<typeof setTimeout> | undefined;

/** 0 while nobody is logged in. */
export function getUserIdForLogging(): number | null {
  const id = readAtom(idState);
  return id == null ? null : Number(id);
}

/** The id of the current analytics session; a new session reports itself. */
export function getSessionId(): string {
  const { sessionId, isNew } = continueSession();
  // The event that opened the session goes first.
  if (isNew) queueMicrotask(logAppOpen);
  return sessionId;
}

function logAppOpen(): void {
  logEvent('app_open', {
    device_id: appLaunch.id || appLaunch.deviceName || 'unknown',
    app_version: appLaunch.version || 'unknown',
    platform: 'android',
    is_first_open_today: false,
    source: 'organic',
  });
}

/** Reports how the app is used. A standard field that the caller gives replaces the one filled in here. */
export function logEvent(event: string, fields: Record<string, unknown> = {}): void {
  if (!isUsageLoggingEnabled()) return;
  queue.push({
    event_id: newId('evt'),
    timestamp: new Date().toISOString(),
    session_id: fields.session_id || getSessionId(),
    user_id: getUserIdForLogging(),
    ...fields,
    event,
  });
  if (queue.length >= EVENT_LOG_BATCH_SIZE) void flush();
  else flushTimer ??= setTimeout(flush, EVENT_LOG_FLUSH_DELAY_MS);
}

async function post(events: EventLogEntry[]): Promise<boolean> {
  const token = readAtom(tokenState)?.trim();
  try {
    const headers = token ? bearer(token) : {};
    const answer = await postJson('api/log/event', { events }, EVENT_LOG_TIMEOUT_MS, { headers, isUnawaited: true });
    if (analyticsRules['api/log/event'](answer).is === 'done') return true;
    throw new Error(String(answer.status));
  } catch (error) {
    console.warn('[eventLogger] flush failed', messageOf(error));
    return false;
  }
}

async function keep(entries: EventLogEntry[]): Promise<void> {
  const added = entries.filter((entry) => !kept.has(entry));
  if (added.length === 0) return;
  for (const entry of added) kept.add(entry);
  await addToRetryQueue(added).catch((error) => {
    for (const entry of added) kept.delete(entry);
    console.warn('[eventLogger] retry save failed', messageOf(error));
  });
}

/** Sends the oldest batch. Batches that fail are kept for the next start. */
export async function flush(): Promise<boolean> {
  clearTimeout(flushTimer);
  flushTimer = undefined;
  const batch = queue.splice(0, EVENT_LOG_BATCH_SIZE);
  if (batch.length === 0) return true;
  underWay.add(batch);
  const hasArrived = await post(batch);
  underWay.delete(batch);
  if (!hasArrived) await keep(batch);
  else if (batch.some((entry) => kept.has(entry))) await removeFromRetryQueue(batch);
  return hasArrived;
}

/**
 * The phone may end the app before an answer comes, so all events without one are stored first, and removed once they
 * have arrived.
 */
export async function flushOnBackground(): Promise<void> {
  await keep([...underWay, queue].flat());
  await flush();
}

/** Sends what earlier runs could not; of several tabs that start together, one does. */
export async function drainRetryQueue(): Promise<void> {
  if (isUsageLoggingEnabled()) await lockAcrossTabs('usage-drain', drain);
}

/** Each batch leaves the store only once it has arrived. */
async function drain(): Promise<void> {
  try {
    const waiting = await loadRetryQueue();
    if (waiting.length === 0) return;
    let batches = 0;
    let sent = 0;
    while (batches < EVENT_LOG_DRAIN_BATCH_CAP && batches * EVENT_LOG_BATCH_SIZE < waiting.length) {
      const batch = waiting.slice(batches * EVENT_LOG_BATCH_SIZE, ++batches * EVENT_LOG_BATCH_SIZE);
      if (!(await post(batch))) continue;
      await removeFromRetryQueue(batch);
      sent += batch.length;
    }
    const requeued = waiting.length - sent;
    console.log('[eventLogger] drainRetryQueue 완료', { attempted: waiting.length, requeued, batches });
  } catch (error) {
    console.warn('[eventLogger] drainRetryQueue failed', messageOf(error));
  }
}
