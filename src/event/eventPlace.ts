import type { Coordinate } from '@/core/records/place';
import { namesHouse } from '@/core/text/koreanAddress';
import { townOfAddress, wholeRegionIn } from '@/location/address';
import type { RewardConfig } from './rewardConfig';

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

interface Visited {
  adress: string;
  electionMode: boolean;
  reward: RewardConfig;
}

/**
 * Whether members can go there. Who has no shop names a town alone, and its middle is no place to visit. A visit that is
 * paid for has its own point.
 */
export const hasPlace = ({ adress, electionMode, reward }: Visited): boolean =>
  electionMode || adress === '' || namesHouse(adress) || (reward.reward_point > 0 && reward.reward_type !== 'quiz');
