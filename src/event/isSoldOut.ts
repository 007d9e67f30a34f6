import type { EventPageModel } from './eventRecord';

/** The owner has taken what the event offers off their menu, and it runs on. */
export const isSoldOut = ({ productName, menuItems }: Pick<EventPageModel, 'productName' | 'menuItems'>): boolean =>
  menuItems.some(({ name, qtyAvailable }) => name === productName && qtyAvailable === 0);
