import type { ShopRecord } from '@/advertiser/profile/shopRecord';
import { findAddresses } from '@/core/text/koreanAddress';
import type { FormPart } from '@/eventForm/formFields';
import { pointOfAddress } from '@/location/geocoding';

/** "정자동", "성남시 분당구": where the customers live, or where the shop is known to stand. */
const AREA = /^(?:[가-힣\d]+(?:도|시|군|구|읍|면|동|리)\s*)+$/;
const OWN_SHOP = /매장|가게|본점/;

/** The street and the number of the house: each source writes the town in its own way. */
const streetIn = (text: string) => findAddresses(text)[0]?.road.split(' ').slice(-2).join(' ');

function isAtShop(place: string, { businessName, address, detailAddress }: ShopRecord): boolean {
  const street = streetIn(place);
  return (
    AREA.test(place) ||
    OWN_SHOP.test(place) ||
    `${address} ${detailAddress}`.includes(place) ||
    (businessName !== '' && place.includes(businessName)) ||
    (street !== undefined && street === streetIn(address))
  );
}

/**
 * Where the event is, for an event that isn't at its shop. A place that the map doesn't know keeps its name and gets no
 * point: the shop's own would send customers to the wrong door, and the application asks for the address.
 */
export async function locateEvent(place: string, shop: ShopRecord): Promise<FormPart> {
  if (!place || isAtShop(place, shop)) return {};
  const [address] = findAddresses(place);
  const coordinate = address ? await pointOfAddress(address.road) : null;
  if (!address || !coordinate) return { adress: '', detailAdress: place, coordinate: '' };
  return { adress: address.road, detailAdress: address.detail, coordinate };
}
