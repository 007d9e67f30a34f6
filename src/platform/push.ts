/*
 * Puts the phone's notifications behind one interface with types of its own. Notifications and
 * responses are handed on as the package gives them, only under narrower types, so nothing checks
 * their shape at run time. Requests for permission run through `answerTo`, which counts them as
 * open questions until they are settled. Foreground display and the badge count are adapted on the
 * way to the package.
 */
import { isDevice } from 'expo-device';
import * as Notifications from 'expo-notifications';
import { answerTo } from './question';

export interface ReceivedNotification {
  /** When it came, in milliseconds. */
  date?: number;
  request: {
    identifier: string;
    content: { data?: Record<string, unknown> | null; title?: string | null; body?: string | null };
    /**
     * Each level may be missing or null, so whoever looks for the channel has to try `channelId`
     * here and both places in `remoteMessage`.
     */
    trigger?: {
      channelId?: string | null;
      payload?: Record<string, unknown>;
      /** As it was sent, where the app itself has shown it: its channel stands only in here. */
      remoteMessage?: { notification?: { channelId?: string | null } | null; data?: { channelId?: string } };
    } | null;
  };
}

export interface NotificationResponse {
  actionIdentifier: string;
  notification: ReceivedNotification;
}

export interface ChannelSettings {
  name: string;
  id: string;
  importance: number;
  vibrationPattern: number[];
  lightColor: string;
}

export interface ForegroundPresentation {
  shouldShowAlert: boolean;
  shouldPlaySound: boolean;
  shouldSetBadge: boolean;
}

export interface Subscription {
  remove(): void;
}

export interface NotificationService {
  /** False where no push can ever arrive, so that nobody is asked to allow it. */
  readonly supported: boolean;
  getLastNotificationResponse(): Promise<NotificationResponse | null>;
  addNotificationResponseReceivedListener(listener: (response: NotificationResponse) => void): Subscription;
  addReceivedNotificationListener(listener: (notification: ReceivedNotification) => void): Subscription;
  getNotificationPermission(): Promise<{ status: string }>;
  requestNotificationPermission(): Promise<{ status: string }>;
  getDevicePushToken(): Promise<{ data: string }>;
  getProjectPushToken(options: { projectId: string }): Promise<{ data: string }>;
  setNotificationChannel(id: string, settings: ChannelSettings): Promise<unknown>;
  /**
   * The handler is asked again for each notification, so its answer may depend on what the app
   * shows at that moment.
   */
  setForegroundNotificationHandler(handler: () => ForegroundPresentation): void;
  setBadgeCount(count: number): Promise<unknown>;
  dismissNotification(identifier: string): Promise<unknown>;
}

export const CHANNEL_IMPORTANCE_MAX: number = Notifications.AndroidImportance.MAX;
/**
 * Marks a tap on the notification itself, as opposed to one of its action buttons.
 */
export const TAP_ACTION_IDENTIFIER = Notifications.DEFAULT_ACTION_IDENTIFIER;

export const notificationService: NotificationService = {
  supported: isDevice,
  // The package answers at once; `async` turns that into the promise the interface wants, and a
  // throw into a rejection.
  getLastNotificationResponse: async () =>
    Notifications.getLastNotificationResponse() as unknown as NotificationResponse | null,
  addNotificationResponseReceivedListener: (listener) =>
    Notifications.addNotificationResponseReceivedListener((response) =>
      listener(response as unknown as NotificationResponse),
    ),
  addReceivedNotificationListener: (listener) =>
    Notifications.addNotificationReceivedListener((notification) =>
      listener(notification as unknown as ReceivedNotification),
    ),
  getNotificationPermission: () => Notifications.getPermissionsAsync(),
  // Unlike the getter above, this may bring up the system's dialog. `isQuestionOpen` stays true
  // until the answer is there, and is released on a failure too.
  requestNotificationPermission: () => answerTo(Notifications.requestPermissionsAsync()),
  // Only the token's `data` is passed on, as a string; its type is dropped.
  getDevicePushToken: async () => ({ data: String((await Notifications.getDevicePushTokenAsync()).data) }),
  getProjectPushToken: (options) => Notifications.getExpoPushTokenAsync(options),
  setNotificationChannel: (id, settings) => Notifications.setNotificationChannelAsync(id, settings),
  setForegroundNotificationHandler: (handler) =>
    Notifications.setNotificationHandler({
      handleNotification: async () => {
        // The one alert flag decides both the banner and the list: `shouldShowAlert: false` gives
        // false for both, while sound and badge pass through unchanged.
        const { shouldShowAlert, ...rest } = handler();
        return { ...rest, shouldShowBanner: shouldShowAlert, shouldShowList: shouldShowAlert };
      },
    }),
  // For a count of none the package takes every notification out of the tray, and does nothing else.
  setBadgeCount: async (count) => count > 0 && Notifications.setBadgeCountAsync(count),
  dismissNotification: (identifier) => Notifications.dismissNotificationAsync(identifier),
};
