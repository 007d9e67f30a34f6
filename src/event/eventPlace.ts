import type { Coordinate } from '@/core/records/place';
import { townOfAddress, wholeRegionIn } from '@/location/address';
import { hasShopToVisit } from './shopToVisit';

interface Place {
  adress: string;
  detailAdress: string;
  coordinate: Coordinate | null;
}

const FLAT = /\d\s*동\s*\d+\s*호/;

/** Neighbours once had to give an address like a shop's to tell their news: nobody else reads more of it than the town. */
export function withoutHome(place: Place): Place {
  const { adress, detailAdress } = place;
  if (!FLAT.test(`${adress} ${detailAdress}`)) return place;
  const { sdName, sggName } = wholeRegionIn(adress);
  const town = townOfAddress(adress) || `${sdName} ${sggName}`.trim();
  return { adress: town, detailAdress: '', coordinate: null };
}

/** Whether members are shown the way there. */
export const hasPlace = ({ adress, electionMode }: { adress: string; electionMode: boolean }): boolean =>
  electionMode || hasShopToVisit(adress);
