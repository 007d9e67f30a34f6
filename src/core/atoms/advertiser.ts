import type { Coordinate } from '@/core/records/place';
import { type Atom, atom, readAtom, writeAtom } from './store';

/** Empty until the access check after login has answered. */
export const isAdvertiserState = atom<boolean | ''>({ key: 'isAdvertiserState', lasts: 'session', default: '' });
/** Shows the reminder to buy advertising again. */
export const isChargeAlramState = atom({ key: 'isChargeAlramState', lasts: 'session', default: false });

export const advertiserBusinessNameState = atom({ key: 'advertiserBusinessNameState', lasts: 'member', default: '' });
export const advertiserAdressState = atom({ key: 'advertiserAdressState', lasts: 'member', default: '' });
export const advertiserDetailAdressState = atom({ key: 'advertiserDetailAdressState', lasts: 'member', default: '' });
export const advertiserCoordinateState = atom<Coordinate | ''>({
  key: 'advertiserCoordinateState',
  lasts: 'member',
  default: '',
});
export const advertiserHomepageUrlState = atom({ key: 'advertiserHomepageUrlState', lasts: 'member', default: '' });
export const advertiserYoutubeUrlState = atom<string[]>({
  key: 'advertiserYoutubeUrlState',
  lasts: 'member',
  default: [],
});
export const advertiserLogoState = atom({ key: 'advertiserLogoState', lasts: 'member', default: '' });

/**
 * The shop in the form of a registration, whose other fields stand in `eventForm/formFields.ts`. They lie here because
 * two others change them that know nothing of the form, by `writeShopFields`: the map, and the page of the shop itself.
 */
export const shopFields = {
  businessName: advertiserBusinessNameState,
  adress: advertiserAdressState,
  detailAdress: advertiserDetailAdressState,
  coordinate: advertiserCoordinateState,
  logo: advertiserLogoState,
  homepageUrl: advertiserHomepageUrlState,
  youtubeUrl: advertiserYoutubeUrlState,
};

type ShopFieldName = keyof typeof shopFields;
type ShopFields = { [Name in ShopFieldName]: (typeof shopFields)[Name] extends Atom<infer Value> ? Value : never };

const shopFieldNames = Object.keys(shopFields) as ShopFieldName[];

export const readShopFields = (): ShopFields =>
  Object.fromEntries(shopFieldNames.map((name) => [name, readAtom(shopFields[name] as Atom<unknown>)])) as ShopFields;

export function writeShopFields(values: Partial<ShopFields>): void {
  for (const name of shopFieldNames)
    if (name in values) writeAtom(shopFields[name] as Atom<unknown>, () => values[name]);
}

/** Raised by one to make the advertiser screens ask for the reward status again. */
export const advertiserRewardStatusTickState = atom({
  key: 'advertiserRewardStatusTickState',
  lasts: 'session',
  default: 0,
});
