/*
 * Asks, after a shop has been saved, whether to go on to the kiosk, and calls `onKiosk` only on a
 * yes.
 */
import type { AdvertiserSaveResult } from '@/advertiser/shopSignup/saveProfile';
import { ask } from '@/core/notice';
import { writeEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const EVENT_ADD0_KIOSK_ENTRY_NARRATION = '축하합니다! 이제 키오스크 판매판을 만들 차례예요.';

/** Offers the kiosk to somebody whose shop has just been registered. */
export async function promptKioskStepAfterAdvertiserSave(
  { message }: Pick<AdvertiserSaveResult, 'message'>,
  params: EventAddRouteParams,
  onKiosk: (params: EventAddRouteParams) => void,
): Promise<void> {
  // Stored before the question, so the params are kept even when the member chooses later.
  writeEventAddParams(params);
  // A message of blanks alone counts as none.
  const text = message.trim() || EVENT_ADD0_KIOSK_ENTRY_NARRATION;
  const chosen = await ask('등록 완료', text, [{ text: '나중에', style: 'cancel' }, { text: '판매판 만들기' }]);
  if (chosen === 1) onKiosk(params);
}
