import { type Row, readRecord, readRows } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type MiniHomeMenuItem, readMenuItem } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { proposeForm, type RegistrationForm, readForm } from '../formFields';
import { chooseKioskMenu } from './chooseKioskMenu';
import { chosenMenuOf } from './offerSubject';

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
  return { menus: rows.map(readMenuItem), representative: representative ? readMenuItem(representative) : null };
}

/** The menu that was chosen before the event was about something else, as the kiosk shows it now. */
export async function takeMenuAgain(): Promise<void> {
  const isOpen = (form: RegistrationForm) => form.isExceptProduct === false && form.kioskConfirmedRegularPrice === null;
  const chosen = chosenMenuOf(readForm())?.subjectId;
  if (!chosen || !isOpen(readForm())) return;
  const menu = readApprovedMenus(await loadOwnedKioskMenu()).menus.find(({ id }) => id === chosen);
  if (menu && isOpen(readForm()) && chosenMenuOf(readForm())?.subjectId === chosen) chooseKioskMenu(menu);
}

/** The event is about this menu until the advertiser says otherwise; what they named themselves stays. */
export function proposeMenu(menu: MiniHomeMenuItem | null): void {
  const { eventKind, productName, canonicalSubject } = readForm();
  const isFree = !canonicalSubject && (!productName || productName === menu?.name);
  if (!menu || !isFree || eventKind === 'community') return;
  if (chooseKioskMenu(menu)) proposeForm({ productName: menu.name });
}
