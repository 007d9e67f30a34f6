import { loadLastPushNoty, saveLastPushNoty } from '@/core/storage/pushRecords';
import type { NotificationResponse } from '@/platform/push';

let lastTapped: string | undefined;

/** The phone reports the last tap again to every new Home, and after a restart of the app. */
export async function isFirstReport({ notification }: NotificationResponse): Promise<boolean> {
  const { identifier } = notification.request;
  if (identifier === lastTapped) return false;
  lastTapped = identifier;
  const stored = await loadLastPushNoty();
  await saveLastPushNoty({ identifier });
  return stored?.identifier !== identifier;
}
