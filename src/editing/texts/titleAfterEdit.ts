import { wonOf } from '@/core/values/money';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf } from '@/eventForm/offer/offerOf';
import { otherDaysIn } from '@/eventForm/period/otherDays';
import { readTitle } from '@/eventForm/title/hearTitle';
import type { KioskMenu } from '@/menu/miniHome';

interface TitledEvent {
  title: string;
  productName: string;
  originPrice: unknown;
  salePrice: unknown;
  startDate: string;
  endDate: string;
}

/** Stands for the event's own dish, which may have left the kiosk. */
const OWN = 'event';

/** What of a new title of an event that sells something may be untrue of it; empty where it plainly fits. */
export function doubtIn(former: TitledEvent, event: TitledEvent, menus: readonly KioskMenu[]): string {
  const { title, productName } = event;
  const [unitPrice, paid] = [wonOf(event.originPrice), wonOf(event.salePrice)];
  if (title === former.title || !productName || unitPrice === null || paid === null) return '';
  const dish = { id: OWN, name: productName, unitPrice };
  const now: Offer = { about: { dish }, off: { paid }, who: 'all', words: '', by: 'said' };
  const others = menus.filter(({ name }) => name !== productName);
  const { offer } = readTitle(title, now, [dish, ...others]);
  const isOwn = offer?.who === 'all' && nameOf(offer) === productName;
  return isOwn ? otherDaysIn(title, event, true) : title;
}
