import { loadLastPushNoty, saveLastPushNoty } from '@/core/storage/pushRecords';
import type { NotificationResponse } from '@/platform/push';

let lastTapped: string | undefined;

/** The phone reports the last tap again to every new Home, and after a restart of the app. */
export async function isFirstReport({ notification }: NotificationResponse): Promise<boolean> {
  // A push may be shown under the identifier of the one before it, whose place it takes.
  const { request, date = 0 } = notification;
  const tapped = `${request.identifier} ${date}`;
  if (tapped === lastTapped) return false;
  lastTapped = tapped;
  const stored = await loadLastPushNoty();
  await saveLastPushNoty({ identifier: request.identifier, date });
  return `${stored?.identifier} ${stored?.date ?? 0}` !== tapped;
}
