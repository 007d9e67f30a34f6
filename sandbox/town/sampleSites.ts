import { LOCAL_CLIENT } from '../../scripts/localClient.ts';
import type { KioskSourceMenu } from '../../src/core/wire/rest/kioskSource.ts';
import { BUSINESSES, type Business } from './businesses.ts';
import { firmMenus } from './computerFirm.ts';

const DOMAIN = 'quillora.example';

/** The web sites of the town that a merchant may give, by their hosts: cafe.quillora.example and its neighbours. */
export function menusOfSite(host: string, origin: string): KioskSourceMenu[] | null {
  const name = host.replace(/^www\./, '');
  if (name === LOCAL_CLIENT.EXPO_PUBLIC_QZ_COMPANY_WEB_HOST) return firmMenus();
  // All shops of the town on one page: more than an order board holds.
  const shops =
    name === `town.${DOMAIN}`
      ? Object.entries<Business>(BUSINESSES)
      : Object.entries<Business>(BUSINESSES).filter(([shop]) => name === `${shop}.${DOMAIN}`);
  if (shops.length === 0) return null;
  return shops.flatMap(([shop, { name: shopName, menu }]) =>
    menu.map(([dish, price], place) => {
      const url = `https://${shop}.${DOMAIN}/menu/${place + 1}`;
      return {
        id: `${shop}-${place + 1}`,
        name: dish,
        price,
        description: `${shopName}의 ${dish}`,
        source: { url },
        productUrl: url,
        imageUrl: `${origin}/uploads/dishes/${encodeURIComponent(dish)}`,
        status: 'pending',
      };
    }),
  );
}
