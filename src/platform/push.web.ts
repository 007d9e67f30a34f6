/*
 * Answers for notifications in a browser, where permission reads as denied and there is never a
 * last response. Listeners are kept all the same, in two sets shared by the module. Where
 * `isThisMachine` holds, a global object plays notifications and taps to whoever is in these sets
 * at that moment.
 */
import type { NotificationResponse, NotificationService, ReceivedNotification } from './push';
import { isThisMachine } from './thisMachine.web';

export const CHANNEL_IMPORTANCE_MAX = 7;
/**
 * `tap` below sends this same value, so code that compares with the constant recognises a played
 * tap.
 */
export const TAP_ACTION_IDENTIFIER = 'tap';

const received = new Set<(notification: ReceivedNotification) => void>();
const tapped = new Set<(response: NotificationResponse) => void>();

function listen<T>(listeners: Set<T>, listener: T) {
  // A set holds the same function once: added twice it is still called once, and the first
  // `remove` ends both subscriptions.
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}

/** A page gets no pushes. */
export const notificationService: NotificationService = {
  supported: false,
  getLastNotificationResponse: async () => null,
  addNotificationResponseReceivedListener: (listener) => listen(tapped, listener),
  addReceivedNotificationListener: (listener) => listen(received, listener),
  getNotificationPermission: async () => ({ status: 'denied' }),
  requestNotificationPermission: async () => ({ status: 'denied' }),
  getDevicePushToken: async () => ({ data: '' }),
  getProjectPushToken: async () => ({ data: '' }),
  setNotificationChannel: async () => null,
  setForegroundNotificationHandler: () => {},
  setBadgeCount: async () => false,
  dismissNotification: async () => {},
};

declare global {
  /** Lets the journeys stand in for the push service; only pages of this machine have it. */
  var quilloraPush: { receive(data: Record<string, unknown>): void; tap(data: Record<string, unknown>): void };
}

// The declaration above gives the global its type everywhere, but it is only assigned here: on
// other pages, reading it gives undefined.
if (isThisMachine) {
  const wrap = (data: Record<string, unknown>): ReceivedNotification => ({
    request: { identifier: `push-${Date.now()}`, content: { data } },
  });
  globalThis.quilloraPush = {
    receive: (data) => {
      // `wrap` runs for each listener, so each gets its own notification object, though `data`
      // within is the same one.
      for (const listener of received) listener(wrap(data));
    },
    tap: (data) => {
      for (const listener of tapped) listener({ actionIdentifier: TAP_ACTION_IDENTIFIER, notification: wrap(data) });
    },
  };
}
