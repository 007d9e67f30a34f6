import { placesAbove, SHORT_CITIES, withWholeCity } from '../regions/districts.ts';
import { COUNTERS } from '../values/numerals.ts';

const REGION =
  '(?:서울|부산|대구|인천|광주|대전|울산|세종|경기|강원|충[남북]|충청[남북]|전[남북]|전라[남북]|경[남북]|경상[남북]|제주)(?:특별자치[시도]|특별시|광역시|도|시)?';
/** 포항, as people say it. */
const SHORT_CITY = `(?:${SHORT_CITIES.join('|')})`;
const CITY = `(?:[가-힣]{1,5}시\\s+|${SHORT_CITY}(?:시\\s*|\\s+))`;
const DISTRICTS = `(?:${REGION}\\s*)?${CITY}?(?:[가-힣]{1,5}[구군]\\s*)?(?:[가-힣]{1,5}[읍면]\\s*)?`;
/** What is counted in a name: "동인동 3대 찜갈비", "정자동 24시 해장국", "명동 2호점". */
const COUNTED = `가|호점|시|년|주년|등|위(?!치)|번?째|번가|번\\s?출구|평|차|(?!번)${COUNTERS}`;
const NUMBER = `[1-9]\\d*(?:-\\d+)?(?![\\d-]|,\\d{3}|\\s*층|[천만]?\\s?원(?![가-힣]*(?:룸|로|길|빌|동))|${COUNTED})(?:번지)?`;
const STREET = `[가-힣A-Za-z0-9·.]{0,20}[가-힣\\d](?:로|길)(?:[^\\S\\n]?\\d+(?:번|가)?길)?[^\\S\\n]*(?:지하[^\\S\\n]*)?${NUMBER}`;
/** The older form: a neighbourhood and the number of the lot. */
const LOT = `[가-힣\\d]{1,20}(?:동|리|가)[^\\S\\n]+(?:산[^\\S\\n]*)?${NUMBER}`;

/** Many name their neighbourhood before the street, too. Without a town before it, "홍길동" may be a person. */
const QUARTER = `(?:(?<=(?:[시군구읍면]|${REGION}|${SHORT_CITY})\\s+)[가-힣\\d]{1,10}(?:동|리|가)\\s+)?`;

const inRegion = (place: string) => new RegExp(`(?<![가-힣])${DISTRICTS}${place}`, 'g');
const ROAD_ADDRESS = inRegion(`${QUARTER}${STREET}`);
const LOT_ADDRESS = inRegion(LOT);

/** A street alone is one only where nothing says which town it is in: "세계로 2027" may be a slogan. */
const NAMES_REGION = new RegExp(`^${REGION}|[시군구읍면]\\s|^${SHORT_CITY}\\s(?!\\S+리\\s)`);
const BEGINS_WITH_REGION = new RegExp(`^${REGION}`);

const METROPOLIS = /(서울|부산|대구|인천|광주|대전|울산)(특별시|광역시)|(세종)특별자치시/g;

/** One address as it is shown: no postcode, short city names, nothing from the floor on. */
export const normalizeAddressLine = (line: string): string =>
  line
    .replace(/\s+/g, ' ')
    .trim()
    .replace(/^(우편번호|우)?\)?\s*[:：]?\s*[([]?\d{5}[)\]]?\s+/, '')
    .replace(METROPOLIS, '$1$3')
    .replace(/,\s*(지하\s*)?\d+층.*$/, '')
    .trim();

export interface FoundAddress {
  /** Up to the number of the house. */
  road: string;
  /** What follows on the same line: building, floor, room. */
  detail: string;
}

interface Place {
  address: string;
  /** What follows on the same line. */
  rest: string;
  namesTown: boolean;
}

/** Shops are named after their place, too: "신림동 1977 포차" goes on with a word that is no part of a building. */
const NAME_GOES_ON = /^\s*[가-힣](?!.*(?:층|호|동|빌딩|타워|센터|플라자|상가|아파트|마을|단지)(?![가-힣]))/;

function placesIn(text: string): Place[] {
  const matches = [...text.matchAll(ROAD_ADDRESS), ...text.matchAll(LOT_ADDRESS)];
  const places = matches.map(({ 0: address, index }) => {
    const rest = text.slice(index + address.length).split(/[\n|]/)[0] ?? '';
    return { address, rest, namesTown: NAMES_REGION.test(address) };
  });
  return places.filter(({ namesTown, rest }) => namesTown || !NAME_GOES_ON.test(rest));
}

const detailOf = (rest: string): string => rest.replace(/^[\s,]*(\([가-힣\d]+동[^)]*\))?[\s,]*/, '').trim();

/** An address as it was typed, without what leads through its building: "정자일로 45 1층". The map knows no floors. */
export function splitAddress(address: string): FoundAddress {
  const typed = address.trim();
  const [{ rest } = { rest: '' }] = placesIn(typed);
  const detail = detailOf(rest);
  return detail ? { road: typed.slice(0, typed.length - rest.length), detail } : { road: typed, detail };
}

/** The addresses that a text holds, each once, wherever they stand among names and numbers. */
export function findAddresses(text: string): FoundAddress[] {
  const places = placesIn(text);
  const inTown = places.filter(({ namesTown }) => namesTown);
  const found = inTown.length > 0 ? inTown : places.slice(0, 1);
  const addresses = new Map<string, FoundAddress>();
  for (const { address, rest } of found) {
    const road = normalizeAddressLine(address);
    if (!addresses.has(road)) addresses.set(road, { road, detail: detailOf(rest) });
  }
  return [...addresses.values()];
}

/** Whether a text that was read as a name is an address. A region in a shop's name (서울식당) makes it none. */
export const isAddressLikeText = (text: string): boolean => placesIn(text).length > 0;

/** The same for a name that its owner wrote: a shop may be called 을지로 88, but none after its town, street and number. */
export const isAddressInTown = (text: string): boolean => placesIn(text).some(({ namesTown }) => namesTown);

/** Whether an address says which town it is in. Several cities have a 중구, and nobody finds a shop by that alone. */
export const isInOneTown = (text: string): boolean =>
  placesIn(text).some(({ address, namesTown }) => {
    const [first = ''] = withWholeCity(address).split(/\s/);
    return namesTown && (BEGINS_WITH_REGION.test(address) || placesAbove(first).length > 0);
  });

const HOUSE = new RegExp(
  `[가-힣\\d](?:로|길|동|리|가)\\s*(?:\\d+(?:번|가)?길\\s*)?(?:지하\\s*|산\\s*)?${NUMBER}(?!번?길)`,
);

/** Whether an address leads to a door, and not only to the middle of a quarter. */
export const namesHouse = (address: string): boolean => HOUSE.test(address);

/** "1202호", but neither "2호선" nor "정자 2호점". */
const ROOM = '\\d\\s*호(?![선점차])';
/** "305-1202", but no telephone number. */
const SHORT_ROOM = '(?<![\\d-])\\d{2,4}\\s*[-–]\\s*\\d{3,4}(?![\\d-])';
/** "305동 1202", but neither "305동 앞" nor "정자1동 3번 출구". */
const ROOM_IN_BLOCK = '(?:\\d{3,4}|(?<![가-힣\\d])(?:\\d{1,2}|[A-Za-z]))\\s*동\\s*\\d+(?!\\d|\\s*번)';
const ROOMS = new RegExp([ROOM, SHORT_ROOM, ROOM_IN_BLOCK].join('|'));

/** Whether a place is somebody's door, and not only where people meet. */
export const leadsHome = (place: string): boolean => namesHouse(place) || ROOMS.test(place);

/** How names are told from addresses on a card: beside its whole address, a street and a number alone name the shop. */
export const addressTestFor = (card: string): ((text: string) => boolean) =>
  card.split('\n').some(isAddressInTown) ? isAddressInTown : isAddressLikeText;
