import { type Family, ok, post, refuse } from '../family.ts';
import { BUSINESSES } from '../town/businesses.ts';

export const family: Family = {
  endpoints: [
    post('merchant/kiosk-menu/load', ({ member }) => {
      const shop = Object.values(BUSINESSES).find(({ ownerId }) => ownerId === member?.mb_id);
      if (!shop) return refuse(404, { ok: false, code: 'NOT_FOUND' });
      const menuItems = shop.menu.map(([name, unitPrice], place) => {
        const id = `menu-${place + 1}`;
        return { id, menuId: id, name, unitPrice, price: unitPrice, isRepresentative: place === 0 };
      });
      const { ownerId, name: businessName, adress: address, phone } = shop;
      const kiosk = { kioskId: `kiosk-${ownerId}`, ownerId, businessName, address, phone, menuItems };
      return ok({ ok: true, kiosk: { ...kiosk, representativeMenuId: 'menu-1' } });
    }),
  ],
};
