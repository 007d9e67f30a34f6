import { menusOf } from '@/advertiser/shopSignup/autoRegister';
import type { Row } from '@/core/values/read';
import { loadPwaMenuImageSessionAsync, ownMenuKey } from '@/kiosk/kioskReview';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** What the menu is made from. */
export type MenuSource =
  | { kind: 'photos'; imageUris: string[]; sourceType: string }
  | { kind: 'text'; text: string }
  /** An assistant has read it from the photos with which the shop was registered. */
  | { kind: 'signup'; menus: Row[] }
  /** Nothing is read: its owner writes every item. */
  | { kind: 'hand' }
  /** The shop has one already, which is changed. */
  | { kind: 'kiosk' }
  | { kind: 'nothing' };

/** What follows on the approved menu: a new event, the step that asked for it, or nothing. */
export type MenuPurpose = 'event' | 'step' | 'shop';

/** What one visit of the page is about. It is settled when the page opens, and never guessed again. */
export interface MenuTask {
  /** Under this the work is kept on the device. */
  runKey: string;
  source: MenuSource;
  purpose: MenuPurpose;
  /** What is read comes to the shop's own menu, instead of beginning another. */
  isAddition: boolean;
}

const purposeOf = ({ returnTo }: EventAddRouteParams): MenuPurpose =>
  returnTo === 'Home' ? 'shop' : returnTo ? 'step' : 'event';

/** How a menu is marked that its owner writes instead of taking photos. */
export const BY_HAND = 'manual_menu_input';

/** What the page was opened with or, after a reload, what it noted then. */
async function findSource(params: EventAddRouteParams): Promise<MenuSource> {
  const { analysisRunKey = '', imageUris = [], sourceType = '', manualMenuText = '', addsToKiosk } = params;
  const brought = { imageUris, sourceType, manualMenuText };
  const isBrought = imageUris.length > 0 || sourceType === BY_HAND;
  const session = isBrought ? brought : analysisRunKey ? await loadPwaMenuImageSessionAsync(analysisRunKey) : null;
  if (session && session.imageUris.length > 0) return { kind: 'photos', ...session };
  if (addsToKiosk) return { kind: 'kiosk' };
  if (session?.sourceType === BY_HAND) {
    return session.manualMenuText ? { kind: 'text', text: session.manualMenuText } : { kind: 'hand' };
  }
  const menus = menusOf(params.analysisPayload ?? {});
  if (menus.length > 0) return { kind: 'signup', menus };
  const isAboutKiosk = purposeOf(params) !== 'event' || params.from === 'kiosk_approved';
  return { kind: isAboutKiosk ? 'kiosk' : 'nothing' };
}

export async function findMenuTask(params: EventAddRouteParams): Promise<MenuTask> {
  const source = await findSource(params);
  const isOwn = source.kind === 'kiosk' || source.kind === 'signup';
  const runKey = isOwn ? ownMenuKey() : (params.analysisRunKey ?? '');
  return { source, runKey, purpose: purposeOf(params), isAddition: !isOwn && params.addsToKiosk === true };
}

/** What the page is about once the photos have been read into the shop's own menu. */
export const ownMenuTask = ({ purpose }: MenuTask): MenuTask => ({
  ...{ purpose, source: { kind: 'kiosk' }, runKey: ownMenuKey(), isAddition: false },
});
