/*
 * Lets an owner approve a finished board once they have tried it. The menu comes from the route
 * or, failing that, from the review session under the run key. A completed checkout review in the
 * content unlocks the footer's button; its press saves the approval, remembers the board and moves
 * on to the event form. If saving fails, the owner gets a message and stays on the board.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/loading';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { wayToFirstStep } from '@/eventForm/wayToFirstStep';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { loadPwaKioskReviewSession } from '../../kioskReview';
import type { CustomerKioskParams } from '../../routeParams';
import { CustomerKioskScreenContent } from '../CustomerKioskScreenContent';
import { kindOfBoard } from '../catalogue';
import { OwnerFooter } from '../OwnerProgress';
import { approvalFailure, approveKiosk, rememberApproval, wasApproved } from './approveKiosk';

const TRY_AN_ORDER = {
  menu: '메뉴 하나를 ＋로 담아 손님처럼 금액을 확인해 보세요. 그러면 승인할 수 있어요.',
  incentive_package: '패키지 하나를 ‘선택’으로 담아 손님처럼 금액을 확인해 보세요. 그러면 승인할 수 있어요.',
};

/** The finished board as its customers will find it. Its owner tries an order and approves, and the event begins. */
export function KioskApproval({ params }: { params: CustomerKioskParams }) {
  const { analysisRunKey = '', eventAddRouteParams, kioskAlreadyApproved = false } = params;
  const navigation = useNavigation();
  // Starts true for a board that arrives approved. Otherwise the content sets it when the checkout
  // review is complete, and nothing sets it back.
  const [isTried, setIsTried] = useState(kioskAlreadyApproved);
  // A missing list and an empty one count alike. Without a run key there is nothing to load by, so
  // the menu stays empty.
  const needsMenu = !params.menuItems?.length && analysisRunKey !== '';
  const [session] = useAnswer(needsMenu ? analysisRunKey : null, () => loadPwaKioskReviewSession(analysisRunKey));
  const menuItems = params.menuItems?.length ? params.menuItems : (session?.editableMenuItems ?? []);
  // A remembered approval counts as well, but only for a board with the same names and prices in
  // the same order.
  const isReviewed = isTried || wasApproved(menuItems);

  const [approve, isSaving] = useOnceAtATime(async () => {
    // The list is also empty while the session is still loading, and an empty board must not be
    // approved.
    if (menuItems.length === 0) return;
    try {
      await approveKiosk(analysisRunKey);
      // Has to follow the save: remembered earlier, a board whose approval failed would count as
      // reviewed.
      rememberApproval(menuItems);
    } catch (error) {
      console.warn('[KIOSK_APPROVAL]', messageOf(error));
      void tell('저장하지 못했어요', approvalFailure(error));
      return;
    }
    // An owner who has gone back while it was being saved stays where they are.
    if (!navigation.isFocused()) return;
    // Later entries win, so the three fixed values replace those of the same name from the event
    // form. An empty run key falls back to the one that the form brought along.
    const start = {
      ...eventAddRouteParams,
      ...({ from: 'kiosk_approved', eventAddNavDirection: 'forward', resumeEventAddParams: true } as const),
      analysisRunKey: analysisRunKey || eventAddRouteParams?.analysisRunKey,
    };
    // Replaces this screen instead of stacking on it, so going back from the form doesn't lead to
    // the approval again.
    navigation.replace(...wayToFirstStep(start));
  });

  return (
    <CustomerKioskScreenContent
      face="approval"
      params={{ ...params, menuItems }}
      onCheckoutReviewComplete={() => setIsTried(true)}
      footer={
        <OwnerFooter
          eyebrow="최종 확인"
          title="주문·결제·수령 방법까지 준비됐어요"
          text={
            isReviewed
              ? '판매판이 맞으면 승인하고 이벤트 등록을 시작하세요.'
              : TRY_AN_ORDER[kindOfBoard(menuItems, params.catalogType)]
          }
          action={
            isSaving
              ? '저장 중…'
              : isReviewed
                ? '판매판 승인 · 이벤트 등록 시작'
                : '주문·결제 흐름을 먼저 확인해 주세요'
          }
          testID="kiosk-final-approve"
          isActive={isReviewed && !isSaving}
          onPress={approve}
        />
      }
    />
  );
}
