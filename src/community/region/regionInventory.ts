import { loadOfficialInformation } from '@/election/official/officialInformation';
import { parseKoreanAddressParts } from '@/location/address';
import type { BrowsedPlace } from '@/location/browsedPlace';
import { NATIONWIDE_REGION_HINT } from '@/location/regionMode';
import { type RegionScope, resolveRegionScope, sortByRegionAffinity } from '@/location/regionScope';
import { matchesRewardMarketLbsScope } from '@/market/discoveryScope';
import { type CommonRegionItem, itemOfEvent, itemOfOfficial } from './commonRegionItem';
import { mixRegionCommunicationFeed } from './feedMix';
import { loadRegionCommunicationUserEvents } from './regionUserEvents';

/** What there is to tell of a region. */
export interface RegionCommunicationInventory {
  /** The feed: some of every kind where there is more than it holds. */
  items: CommonRegionItem[];
  /** What members tell couldn't be had, or not all of it. */
  isIncomplete: boolean;
  /** No region's elected officials could be read. A region that has none is no failure. */
  lacksOfficials: boolean;
}

const LIMIT = 100;

/** A part of the country is a region like a town, but the member has no position in it. */
const scopeOfPlace = ({ isNationwide, address, coordinate }: BrowsedPlace): Promise<RegionScope> =>
  resolveRegionScope({
    mode: address === NATIONWIDE_REGION_HINT ? 'nationwide' : 'local',
    address,
    coordinate: isNationwide ? null : coordinate,
  });

/** An official stands for a region and all its parts. */
function isOfRegion({ region }: CommonRegionItem, { isNationwide, address }: RegionScope): boolean {
  const here = parseKoreanAddressParts(address);
  const there = parseKoreanAddressParts(region);
  const isPart = there.sigungu.startsWith(here.sigungu) || here.sigungu.startsWith(there.sigungu);
  return isNationwide || (here.sido === there.sido && isPart);
}

/** Members' own news come first: the election commission may take its time. */
export async function loadRegionCommunicationInventory(
  place: BrowsedPlace,
  early: (inventory: RegionCommunicationInventory) => void,
): Promise<RegionCommunicationInventory> {
  // Asked first: the commission's catalogue takes all the connections that a browser opens to one server.
  const news = loadRegionCommunicationUserEvents(place.coordinate, place.isNationwide);
  const official = loadOfficialInformation();
  const [scope, told] = await Promise.all([scopeOfPlace(place), news]);
  // The server knows the whole country or the surroundings of a point, but no region by its name.
  const events = place.isNationwide
    ? told.events.filter((event) => matchesRewardMarketLbsScope(event, { ...place, radiusKm: 0 }))
    : told.events;
  const ofMembers = events.map((event) => itemOfEvent(event, scope));
  const withOfficials = (officials: CommonRegionItem[], lacksOfficials: boolean): RegionCommunicationInventory => {
    return {
      items: mixRegionCommunicationFeed(sortByRegionAffinity([...ofMembers, ...officials], scope), LIMIT),
      isIncomplete: !told.ok,
      lacksOfficials,
    };
  };
  if (ofMembers.length > 0) early(withOfficials([], false));

  const { items, lacksWinners } = await official;
  return withOfficials(
    items.map(itemOfOfficial).filter((item) => isOfRegion(item, scope)),
    lacksWinners,
  );
}
