import {
  advertiserAdressState,
  advertiserBusinessNameState,
  advertiserCoordinateState,
  advertiserDetailAdressState,
  advertiserHomepageUrlState,
  advertiserLogoState,
  advertiserProductImageState,
  advertiserYoutubeUrlState,
} from '@/core/atoms/advertiser';
import { type Atom, resetAtom } from '@/core/atoms/store';
import { KEYS } from '@/core/storage/keys';
import { removeItem } from '@/core/storage/keyValueStore';
import { isEmptyString } from '@/core/values/read';
import { readCoordinate } from '@/location/coordinate';

const FIELDS = [
  advertiserBusinessNameState,
  advertiserAdressState,
  advertiserDetailAdressState,
  advertiserCoordinateState,
  advertiserLogoState,
  advertiserProductImageState,
  advertiserHomepageUrlState,
  advertiserYoutubeUrlState,
];

export function resetAdvertiserInfo(): void {
  for (const field of FIELDS) resetAtom(field as Atom<unknown>);
  void removeItem(KEYS.companySignup);
}

export const isAdvertiserRegistLocationReady = (businessName: string, adress: string, coordinate: unknown): boolean =>
  !isEmptyString(businessName) && !isEmptyString(adress) && readCoordinate(coordinate) !== null;

export const PROMOTION_LINKS = [0, 1, 2];

/** Each address keeps its place, whatever stands before it. */
export const withLink = (links: string[], place: number, text: string): string[] =>
  Array.from({ length: Math.max(links.length, place + 1) }, (_, other) =>
    other === place ? text : (links[other] ?? ''),
  );
