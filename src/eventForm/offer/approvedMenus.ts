import { type Row, readRecord, readRows } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { priceText } from '@/menu/menuPrice';
import { type MiniHomeMenuItem, readMenuItem } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { type RegistrationForm, readForm } from '../formFields';
import { chooseKioskMenu } from './chooseKioskMenu';
import { chosenMenuOf, offerKindOf } from './offerSubject';
import { isSoldOnKiosk, proposeProduct, withdrawPrice } from './writeOffer';

const MARKS = ['isRepresentative', 'isPrimary', 'selected'];

export interface ApprovedMenus {
  menus: MiniHomeMenuItem[];
  /** The one that stands for the shop until the advertiser picks another. */
  representative: MiniHomeMenuItem | null;
}

/** The menus of the shop's kiosk, as the registration or the kiosk itself brings them. */
export function readApprovedMenus(source: EventAddRouteParams | Row | null): ApprovedMenus {
  const rows =
    ['menus', 'menuItems', 'items'].map((name) => readRows(source, name)).find(({ length }) => length > 0) ?? [];
  const marked = rows.find((row) => MARKS.some((mark) => row[mark] === true));
  const representative = readRecord(source, 'selectedMainItem', 'heroMenu') ?? marked ?? rows[0];
  const menus = rows.map((row, place) => readMenuItem(row, place));
  return { menus, representative: representative ? readMenuItem(representative) : null };
}

/** The menu that the event is about. Its owner may have named it anew, on the kiosk or for the event. */
export const findEventMenu = (
  menus: MiniHomeMenuItem[],
  { canonicalSubject, productName }: Pick<RegistrationForm, 'canonicalSubject' | 'productName'>,
): MiniHomeMenuItem | undefined =>
  menus.find(({ id }) => id === canonicalSubject?.subjectId) ?? menus.find(({ name }) => name === productName);

/** The menu that was chosen before the event was about something else, as the kiosk shows it now. */
export async function takeMenuAgain(): Promise<void> {
  const isOpen = (form: RegistrationForm) => form.isExceptProduct === false && form.kioskConfirmedRegularPrice === null;
  const chosen = chosenMenuOf(readForm())?.subjectId;
  if (!chosen || !isOpen(readForm())) return;
  const menu = readApprovedMenus(await loadOwnedKioskMenu()).menus.find(({ id }) => id === chosen);
  if (menu && isOpen(readForm()) && chosenMenuOf(readForm())?.subjectId === chosen) chooseKioskMenu(menu);
}

const sellsMenu = (form: RegistrationForm) => offerKindOf(form) === 'menu' && form.kioskConfirmedRegularPrice !== null;

/**
 * The kiosk may have changed since the event's menu was chosen there. Its new price becomes the event's, and one that is
 * sold no more has to give way to another. Answers what is different now, as a sentence to the advertiser.
 */
export async function followKiosk(): Promise<string> {
  const known = readForm();
  const chosen = chosenMenuOf(known)?.subjectId;
  if (!chosen || !sellsMenu(known)) return '';
  const { menus } = readApprovedMenus(await loadOwnedKioskMenu());
  const form = readForm();
  const isSame = form.draftId === known.draftId && chosenMenuOf(form)?.subjectId === chosen && sellsMenu(form);
  if (!isSame || menus.length === 0) return '';
  const { productName, kioskConfirmedRegularPrice: price } = form;
  const menu = menus.find(({ id }) => id === chosen) ?? menus.find(({ name }) => name === productName);
  if (!menu || !isSoldOnKiosk(menu)) {
    withdrawPrice();
    return `키오스크에서 이제 ‘${productName}’ 메뉴를 팔지 않아요. 이벤트에 올릴 다른 메뉴를 골라 주세요.`;
  }
  if (menu.id === chosen && menu.unitPrice === price) return '';
  // Its owner may have given it another name for the event.
  chooseKioskMenu({ ...menu, name: productName });
  if (menu.unitPrice === price) return '';
  return `키오스크에서 ‘${productName}’ 가격이 ${priceText(menu.unitPrice)}으로 바뀌어 이벤트 가격도 고쳤어요. 확인해 주세요.`;
}

/** The event is about this menu until the advertiser says otherwise; what they named themselves stays. */
export function proposeMenu(menu: MiniHomeMenuItem | null): void {
  const { eventKind, productName, canonicalSubject } = readForm();
  const isFree = !canonicalSubject && (!productName || productName === menu?.name);
  if (!menu || !isFree || eventKind === 'community') return;
  if (chooseKioskMenu(menu)) proposeProduct(menu.name);
}
