import { ask, toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { withParticle } from '@/core/values/withParticle';
import { copyText } from '@/platform/clipboard';
import { readCoordinate } from './coordinate';
import { directionsTo, type MapService, openMapLink } from './mapApps';
import { type ReturnContext, saveReturnAfterNavigation } from './returnAfterNavigation';
import type { VisitTarget } from './visitTarget';

/** A place, and which shop of the public register it is. */
type NavigationTarget = VisitTarget & { shopId?: string };

type NavigationAction = MapService | 'copy';

const CHOICES: { text: string; action: NavigationAction }[] = [
  { text: '네이버지도', action: 'naver' },
  { text: '카카오맵', action: 'kakao' },
  { text: '구글맵', action: 'google' },
  { text: '주소 복사', action: 'copy' },
];

export async function copyNavigationAddress(address: string): Promise<boolean> {
  if (!address) return false;
  try {
    await copyText(address);
    console.log('[NAV_COPY_ADDRESS]', { length: address.length });
    return true;
  } catch (error) {
    console.warn('[NAV_COPY_ADDRESS] failed', messageOf(error));
    return false;
  }
}

/** Does what one of the picker's buttons says; false when nothing was opened or copied. */
export async function openNavigationApp(
  action: NavigationAction,
  target: NavigationTarget,
  context?: ReturnContext,
): Promise<boolean> {
  if (action === 'copy') return copyNavigationAddress(target.address ?? '');
  const coordinate = readCoordinate(target);
  if (!coordinate) return false;
  if (context) {
    await saveReturnAfterNavigation({
      ...context,
      shopId: context.shopId || target.shopId,
      bizesNm: context.bizesNm || target.businessName,
    });
  }
  const isOpen = await openMapLink(directionsTo(coordinate, '')[action]);
  console.log('[NAV_OPEN]', { provider: action, isOpen });
  return isOpen;
}

/**
 * Lets the member choose a map app for the way to a place, which must have a coordinate. A context is what they
 * were looking at: the reward market shows it again when they come back.
 */
export async function showNavigationChooser(target: NavigationTarget, context?: ReturnContext): Promise<void> {
  if (!readCoordinate(target)) return console.warn('[NAV_CHOOSER] skipped — coordinate required');
  const buttons = [...CHOICES.map(({ text }) => ({ text })), { text: '취소', style: 'cancel' as const }];
  const pressed = CHOICES[await ask('어떤 지도로 길찾기를 하시겠습니까?', undefined, buttons)];
  if (!pressed) return;
  const isDone = await openNavigationApp(pressed.action, target, context);
  if (pressed.action === 'copy') toast(isDone ? '주소를 복사했어요.' : '주소를 복사하지 못했어요.');
  else if (!isDone) toast(`${withParticle(pressed.text, '을/를')} 열지 못했어요. 다른 지도를 골라 주세요.`);
}
