/*
 * Runs the duties of a session from one hook, in effects that don't depend on each other. What was
 * kept for the server is sent under the current member's id, which is also the key handed to
 * `useAskInFront`. Mounting announces the login once, a change of the logout state starts the
 * matching logout, and each return to Home tidies up what other screens left set.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { duplicateLogout, otherTabLogout, refreshVerifyLogout } from '@/auth/session/logout';
import { settleExits } from '@/chat/rooms/exitRoom';
import { nowSeeChatRoomState } from '@/core/atoms/chat';
import { useAtomValue } from '@/core/atoms/hooks';
import { emailState, idState } from '@/core/atoms/member';
import { logOutState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { logoutType } from '@/core/constants/session';
import { useAskInFront } from '@/core/loading';
import { LoginSocketEmit } from '@/core/socket/emit';
import { ownKey } from '@/core/storage/entryKey';
import { removeItem } from '@/core/storage/keyValueStore';
import { sendKeptVisits } from '@/participation/visitProof';
import { initResponsiveUi } from '@/ui/theme/metricsLog';
import { confirmKeptPayments } from '@/wallet/checkout/unconfirmedPayments';
import { logOnboardingState } from './logOnboardingState';

/** How often the server is asked again about visits, payments and left rooms to which it hasn't said anything yet. */
const KEPT_EVERY_MS = 15_000;

/** What Home does for the session as long as it lasts: it stays mounted beneath every other screen. */
export function useSessionDuties(): void {
  const logOut = useAtomValue(logOutState);
  const isFocused = useIsFocused();
  const wasFocused = useRef(false);

  const memberId = useAtomValue(idState);
  useAskInFront(
    memberId ? String(memberId) : null,
    () => {
      void sendKeptVisits(memberId);
      void confirmKeptPayments();
      void settleExits();
    },
    KEPT_EVERY_MS,
  );

  useEffect(() => {
    LoginSocketEmit(readAtom(emailState), 'android');
    initResponsiveUi();
    void logOnboardingState();
  }, []);

  // Depends on the reason alone, so the same reason set twice in a row starts no second logout.
  useEffect(() => {
    if (logOut === logoutType.dup) void duplicateLogout();
    if (logOut === logoutType.refreshVerify) void refreshVerifyLogout();
    if (logOut === logoutType.otherTab) void otherTabLogout();
  }, [logOut]);

  useEffect(() => {
    if (!isFocused) return;
    writeAtom(nowSeeChatRoomState, undefined);
    // The first time in front only sets the ref. From the second time on the entry is removed, so
    // it outlasts the start and goes once the member comes back from another screen.
    if (wasFocused.current) void removeItem(ownKey('newFriends'));
    wasFocused.current = true;
  }, [isFocused]);
}
