/*
 * Ties the phone's notifications to the component that calls the hook. One effect follows the
 * unread count; the other sets up the handlers once and brings taps from two sources to the same
 * function, which opens pages and then passes on a signup verification.
 */
import { useEffect } from 'react';
import {
  extractSignupVerificationPayload,
  runSignupAuthOtpVerifyFromPushPayload,
} from '@/auth/verification/pushVerification';
import { unconfirmChatIdsState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { countTotalChat } from '@/core/chat/timeline';
import { type NotificationResponse, notificationService } from '@/platform/push';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { isFirstReport } from './isFirstReport';
import { isPlainTap, PUSHES } from './pushData';
import { registerPush } from './registerPush';

const IN_FRONT = { shouldShowAlert: true, shouldPlaySound: true, shouldSetBadge: true };

/** Registers the phone for pushes, counts unread messages on the app's icon, and opens what a tapped one tells of. */
export function useNotifications(): void {
  const navigation = useNavigation();
  const unread = countTotalChat(useAtomValue(unconfirmChatIdsState));

  useEffect(() => {
    notificationService.setBadgeCount(unread).catch(() => {});
  }, [unread]);

  useEffect(() => {
    // Turns false on unmount, since a tap may still be waiting for storage by then.
    let isOpen = true;
    const open = async (response: NotificationResponse | null) => {
      // The order counts: isFirstReport records the tap it is asked about, so other actions must
      // be turned down before it. isOpen comes last because it can change during the wait.
      if (!response || !isPlainTap(response) || !(await isFirstReport(response)) || !isOpen) return;
      for (const { pageOf } of Object.values(PUSHES)) {
        const page = pageOf(response);
        if (!page) continue;
        const [name, params] = page;
        navigation.push(name, params);
      }
      const verification = extractSignupVerificationPayload(response.notification);
      if (verification) await runSignupAuthOtpVerifyFromPushPayload(verification);
    };
    notificationService.setForegroundNotificationHandler(() => IN_FRONT);
    const taps = notificationService.addNotificationResponseReceivedListener(open);
    // May deliver the tap that the listener also gets; isFirstReport lets only one of the two
    // through.
    notificationService.getLastNotificationResponse().then(open, () => {});
    void registerPush();
    return () => {
      isOpen = false;
      taps.remove();
    };
  }, []);
}
