import { wonOf } from '@/core/values/money';
import type { Offer } from '@/eventForm/offer/offer';
import { nameOf } from '@/eventForm/offer/offerOf';
import { saysNothing } from '@/eventForm/offer/saidOffer';
import { otherDaysIn } from '@/eventForm/period/otherDays';
import { daysIn } from '@/eventForm/period/saidDays';
import { hearTitle } from '@/eventForm/title/hearTitle';
import { isPraise, mayBeForSome } from '@/eventForm/title/titleMeaning';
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

/** Whether a title says nothing but good of the dish, beside what the former one has said already. */
function isStillSold(title: string, former: string, dish: KioskMenu, menus: readonly KioskMenu[]): boolean {
  const known = former.split(/\s+/);
  const added = title.split(/\s+/).filter((word) => !known.includes(word));
  return isPraise(title, dish, menus) || isPraise(added.join(' '), dish, menus);
}

/** What of a new title of an event that sells something may be untrue of it; empty where it plainly fits. */
export function doubtIn(former: TitledEvent, event: TitledEvent, menus: readonly KioskMenu[]): string {
  const { title, productName } = event;
  const [unitPrice, paid] = [wonOf(event.originPrice), wonOf(event.salePrice)];
  if (title === former.title || !productName || unitPrice === null || paid === null) return '';
  const dish = { id: OWN, name: productName, unitPrice };
  const now: Offer = { about: { dish }, off: { paid }, who: 'all', words: '', by: 'said' };
  const others = menus.filter(({ name }) => name !== productName);
  const said = hearTitle(title, now, [dish, ...others]);
  const { offer } = said;
  const isOwn = offer?.who === 'all' && nameOf(offer) === productName;
  const isOpen =
    saysNothing(said) && (!isStillSold(daysIn(title).rest, former.title, dish, others) || mayBeForSome(title, dish));
  return isOwn && !isOpen ? otherDaysIn(title, event, true) : title;
}
