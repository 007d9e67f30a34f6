const REGION =
  '(?:서울|부산|대구|인천|광주|대전|울산|세종|경기|강원|충[남북]|충청[남북]|전[남북]|전라[남북]|경[남북]|경상[남북]|제주)(?:특별자치[시도]|특별시|광역시|도|시)?';
const DISTRICTS = `(?:${REGION}\\s*)?(?:[가-힣]{1,5}시\\s+)?(?:[가-힣]{1,5}[구군]\\s*)?(?:[가-힣]{1,5}[읍면]\\s*)?`;
const NUMBER = '[1-9]\\d*(?:-\\d+)?(?![\\d-]|\\s*층|가|호점)(?:번지)?';
const STREET = `[가-힣A-Za-z0-9·.]{0,20}[가-힣\\d](?:로|길)(?:[^\\S\\n]?\\d+(?:번|가)?길)?[^\\S\\n]*(?:지하[^\\S\\n]*)?${NUMBER}`;
/** The older form: a neighbourhood and the number of the lot. */
const LOT = `[가-힣\\d]{1,20}(?:동|리|가)[^\\S\\n]+(?:산[^\\S\\n]*)?${NUMBER}`;

const inRegion = (place: string) => new RegExp(`(?<![가-힣])${DISTRICTS}${place}`, 'g');
const ROAD_ADDRESS = inRegion(STREET);
const LOT_ADDRESS = inRegion(LOT);

/** A street alone is one only where nothing says which town it is in: "세계로 2027" may be a slogan. */
const NAMES_REGION = new RegExp(`^${REGION}|[시군구읍면]\\s`);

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

/** The addresses that a text holds, each once, wherever they stand among names and numbers. */
export function findAddresses(text: string): FoundAddress[] {
  const matches = [...text.matchAll(ROAD_ADDRESS), ...text.matchAll(LOT_ADDRESS)];
  const inTown = matches.filter(([address]) => NAMES_REGION.test(address));
  const found = inTown.length > 0 ? inTown : matches.slice(0, 1);
  const addresses = new Map<string, FoundAddress>();
  for (const match of found) {
    const road = normalizeAddressLine(match[0]);
    const rest = text.slice(match.index + match[0].length).split(/[\n|]/)[0] ?? '';
    const detail = rest.replace(/^[\s,]*(\([가-힣\d]+동[^)]*\))?[\s,]*/, '').trim();
    if (!addresses.has(road)) addresses.set(road, { road, detail });
  }
  return [...addresses.values()];
}

/** Whether a text that should be a name is an address. A region in a shop's name (서울식당) makes it none. */
export const isAddressLikeText = (text: string): boolean =>
  /[가-힣](?:로|길)(?:\s?\d+(?:번|가)?길)?\s*\d+(?:-\d+)?(?:번지)?(?![\d가-힣])/.test(text) ||
  text.search(LOT_ADDRESS) >= 0;
