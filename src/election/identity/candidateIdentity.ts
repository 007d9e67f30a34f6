import { districtsCalled, KOREA_SIDO_SIGUNGU_TREE } from '@/core/regions/districts';
import { POLITE } from '@/core/text/polite';
import { readText } from '@/core/values/read';
import { partyOf } from '@/event/candidates/partyBrand';
import type { RegistrationForm } from '@/eventForm/formFields';
import { isWithinBuilding, type RegionName, regionIn, regionOfAddress, wholeRegionIn } from '@/location/address';
import { splitConstituency } from '@/location/constituency';
import { getNationwideSidoList } from '@/location/koreaRegions';

/** What the first page asks of a candidate. */
export type ElectionCandidateData = {
  candidateName: string;
  /** Of the campaign's office. */
  candidateAddress: string;
  partyName: string;
  districtName: string;
  homepageUrl: string;
  officialYoutubeUrl: string;
  subYoutubeUrl: string;
};

/** The form alone says who the candidate is, under the names that it has for a shop. */
export const candidateOfForm = (form: RegistrationForm): ElectionCandidateData => ({
  candidateName: form.businessName.trim(),
  candidateAddress: form.adress.trim(),
  partyName: partyOf(form.partyName),
  districtName: form.detailAdress.trim(),
  homepageUrl: form.homepageUrl.trim(),
  officialYoutubeUrl: form.youtubeUrl[0]?.trim() ?? '',
  subYoutubeUrl: form.youtubeUrl[1]?.trim() ?? '',
});

const FORM_NAMES = {
  candidateName: 'businessName',
  candidateAddress: 'adress',
  partyName: 'partyName',
  districtName: 'detailAdress',
  homepageUrl: 'homepageUrl',
} as const;

type FormNames = typeof FORM_NAMES;
type NamedInForm = keyof FormNames;

/** The other way round: what is given of a candidate, as the form holds it. Its list of channels may hold others, too. */
export const formOfCandidate = (
  given: { [Name in NamedInForm]?: string },
): { [Name in FormNames[NamedInForm]]?: string } =>
  Object.fromEntries(
    (Object.keys(FORM_NAMES) as NamedInForm[]).flatMap((name) =>
      given[name] === undefined ? [] : [[FORM_NAMES[name], given[name]]],
    ),
  );

/** What candidates write behind a place, or instead of it: 성남시장, 서울시의원, 도지사, 국회의원. */
const OFFICE = /(?:(?<=시)장|(?<=군)수|(?<=구)청장|지사|교육감|교육의원|국회의원|(?:의회)?의원|의회|국회)$/;

const CANDIDATE = /\s*(?:예비)?후보자?$/;

const LETTERS = '가나다라마바사아자차카타파하';
const IN_CHINESE: Record<string, string> = { 甲: '갑', 乙: '을', 丙: '병', 丁: '정', 戊: '무' };

/** What is written of an office and a place without what only holds it together: 국회의원 (강남구갑), 강남갑 지역구이요. */
const tidy = (written: string): string =>
  written
    .replace(/[()[\]]|-(?=[갑을병정무])/g, ' ')
    .replace(/[甲乙丙丁戊]/g, (letter) => IN_CHINESE[letter] ?? letter)
    .trim()
    .replace(new RegExp(`${POLITE}[\\s.!]*$`), '')
    .replace(CANDIDATE, '')
    // 라 선거구, 제 6 선거구
    .replace(new RegExp(`(?<!\\S)(제?)\\s?(\\d{1,2}|[${LETTERS}])\\s+(?=선거구)`), '$1$2')
    .replace(/\s*(?:(?:재|보궐|재보궐)?\s*선거|지역구|(?<![\d가나다라마바사아자차카타파하]\s?)선거구)$/, '');

const PRESIDENT = /^(?:대통령|대선)$/;
/** Elected by everybody, wherever their office is. */
const OF_NATION = new RegExp(
  `${PRESIDENT.source}|^전국(?:\\s?비례(?:대표)?)?$|^국회의원\\s?비례(?:대표)?$|^비례(?:대표)?\\s?국회의원$`,
);
/** A party has lists for the nation, for provinces and for cities: which one this is, only the candidate knows. */
const OF_LIST = /^비례(?:대표)?$/;

/** Whose voters are those of a whole province. */
const OF_PROVINCE = /(?:지사|교육감)$/;

/** The place alone, wherever the office stands in what was written: 강남구갑 국회의원 is 강남구갑. */
const withoutOffice = (written: string): string =>
  written
    .split(/\s+/)
    .filter((word) => word.replace(CANDIDATE, ''))
    // What is left of 도지사 or 시장 names nothing.
    .map((word) => word.replace(OFFICE, '').replace(/^[도시군구]$/, ''))
    .filter(Boolean)
    .join(' ');

type RaceRegion = RegionName & { region: string };

/** 서울시 and 충북도 are provinces. 제주시 is none. */
function provinceCalled(name: string): string {
  const known = KOREA_SIDO_SIGUNGU_TREE.find(({ sido, short }) => [short, short + sido.at(-1)].includes(name));
  const { sdName, sggName } = regionIn(name);
  return known?.sido ?? (sggName ? '' : sdName);
}

/** All places of a name, the province first: 광주 is one, and a town of 경기도. */
const placesCalled = (name: string): string[][] => {
  const province = provinceCalled(name);
  return [...(province ? [[province]] : []), ...districtsCalled(name)];
};

/** The places that a word names, also without a gap: 중구성동구, 고양일산동. Null for any other word. */
function placesIn(word: string): string[] | null {
  if (word === '') return [];
  for (let end = word.length; end > 1; end -= 1) {
    const others = placesCalled(word.slice(0, end)).length > 0 && placesIn(word.slice(end));
    if (others) return [word.slice(0, end), ...others];
  }
  return null;
}

/** Younger than the table of districts: 제물포구. */
const NEW_DISTRICT = /^[가-힣]{2,4}구$/;

/** 성남6 and 성남라 are 제6선거구 and 라선거구 of that city. */
const IN_SHORT = new RegExp(`^(.*?)(?:제?(1?\\d|20)|([${LETTERS}]))$`);

/** The places and the constituency in a word: 분당갑, 성남시라선거구. A party and an office are neither. */
function readWord(word: string): { names: string[]; constituency: string } {
  const [, before = word, letter = ''] = /^(.*)([갑을병정무])$/.exec(word) ?? [];
  const whole = placesIn(word);
  const [, city = word, number, sign] = IN_SHORT.exec(word) ?? [];
  const inShort = whole || city === word ? null : placesIn(city);
  if (inShort) return { names: inShort, constituency: `${number ? `제${number}` : sign}선거구` };
  const { place, constituency } =
    whole || !placesIn(before) ? splitConstituency(word) : { place: before, constituency: letter };
  return { names: whole ?? placesIn(place) ?? (NEW_DISTRICT.test(place) ? [place] : []), constituency };
}

/** The province that has all these places: the office's, or else the only one. */
function provinceWith(names: readonly string[], ofOffice: string): string {
  const known = names.map(placesCalled).filter((places) => places.length > 0);
  const hasAll = (sido: string) => known.every((places) => places.some(([province]) => province === sido));
  const [only = '', ...others] = known.length > 0 ? getNationwideSidoList().filter(hasAll) : [];
  return [only, ...others].includes(ofOffice) ? ofOffice : others.length > 0 ? '' : only;
}

/** Null where several places may be meant, or one that nobody knows. Who names none stands where their office is. */
function regionNamed(written: string, candidateAddress: string): RaceRegion | null {
  const words =
    withoutOffice(written)
      .replaceAll('특례시', '시')
      .match(/[^\s·,/]+/g)
      ?.map(readWord) ?? [];
  const names = [...new Set(words.flatMap((word) => word.names))];
  const constituency = words.find((word) => word.constituency)?.constituency ?? '';
  const office = wholeRegionIn(candidateAddress);
  const ofOffice = { ...office, region: [regionOfAddress(candidateAddress), constituency].filter(Boolean).join(' ') };
  // 도의원 비례대표
  if (names.length === 0 && constituency.startsWith('비례') && written.includes('도의원') && office.sdName)
    return { sdName: office.sdName, sggName: '', region: `${office.sdName} ${constituency}` };
  if (names.length === 0) return ofOffice;
  const sdName = provinceWith(names, office.sdName);
  const pathsBy = (rank: 0 | -1) => {
    const paths = names.map((name) =>
      placesCalled(name)
        .filter(([province]) => province === sdName)
        .at(rank),
    );
    // Sejong is a city and a province in one.
    return paths
      .map((path, place) => path ?? [sdName, names[place]])
      .filter(([, city = '세종시']) => city !== '세종시');
  };
  // No province elects somebody under a letter or a number: 광주 갑 is of the town.
  const isOfDistrict = /구$|^[갑을병정무]$/.test(constituency);
  const paths = isOfDistrict && pathsBy(0).length === 0 ? pathsBy(-1) : pathsBy(0);
  if (!sdName || (isOfDistrict && paths.length === 0)) return sdName && sdName === office.sdName ? ofOffice : null;
  const cities = new Set(paths.map(([, city]) => city));
  // Those who elect one of their own together stand there as one: 여주시양평군.
  const district = [...new Set(paths.flatMap((path) => path.slice(1)))].join(cities.size > 1 ? '' : ' ');
  return { sdName, sggName: [...cities].join(''), region: [sdName, district, constituency].filter(Boolean).join(' ') };
}

/** Some write on which floor the office is. */
const districtIn = (written: string) => (isWithinBuilding(written) ? '' : tidy(written));

/** Whether a candidate has to be asked where their race is: there are two districts called 고성군. */
export function isRegionUnclear(written: string, candidateAddress: string): boolean {
  const named = districtIn(written);
  return !OF_NATION.test(named) && regionNamed(named, candidateAddress) === null;
}

/**
 * Where the race is: in the district that the candidate names, or else where their office is. `race` is the commission's
 * number of the one that they have chosen: a governor's is in the whole province.
 */
export function regionOfRace(written: string, candidateAddress: string, race = ''): RaceRegion {
  const named = districtIn(written);
  if (race === '1' || OF_NATION.test(named)) return { sdName: '', sggName: '', region: '전국' };
  if (!race && OF_LIST.test(named)) return { sdName: '', sggName: '', region: '비례대표' };
  const region = regionNamed(named, candidateAddress) ?? {
    ...wholeRegionIn(candidateAddress),
    region: regionOfAddress(candidateAddress),
  };
  const isOfProvince = race ? ['3', '10'].includes(race) : OF_PROVINCE.test(named);
  return isOfProvince && region.sdName ? { sdName: region.sdName, sggName: '', region: region.sdName } : region;
}

/** Offices and constituencies, and the commission's number of their race: in a province, and in a metropolitan city. */
const RACES: [named: RegExp, inProvince: string, inMetropolis?: string][] = [
  [PRESIDENT, '1'],
  [/국회/, '2'],
  [/교육감$/, '10'],
  [/교육의원$/, '11'],
  [/도지사$/, '3'],
  [/(?:군수|구청장)$/, '4'],
  [/시장$/, '4', '3'],
  [/도의(?:회|원)/, '5'],
  [/[군구]의(?:회|원)/, '6'],
  [/시의(?:회|원)/, '6', '5'],
  [/\d선거구$/, '5'],
  [/[가나다라마바사아자차카타파하]선거구$/, '6'],
];

/** The race by the commission's number, where the office or the constituency that the candidate names tells it. */
export function raceNamed(written: string, candidateAddress: string): string {
  const text = tidy(written).replace(/\s/g, '');
  // Lists of a party have races of their own.
  if (isWithinBuilding(written) || text.includes('비례')) return '';
  const { sdName, region } = regionOfRace(written, candidateAddress);
  const ofLetter = /\s[갑을병정무]$/.test(region) ? '2' : '';
  const raceOf = (name: string) => RACES.find(([named]) => named.test(name));
  const [, inProvince = ofLetter, inMetropolis = inProvince] = raceOf(text) ?? raceOf(region) ?? [];
  if (!sdName && inProvince !== inMetropolis) return '';
  return !sdName || sdName.endsWith('도') ? inProvince : inMetropolis;
}

const agree = (one: string, other: string) => !one || !other || one.replace(/\s/g, '') === other.replace(/\s/g, '');

/**
 * Whether a record speaks of this very candidate. Many people share a name: the party, the region and the race, where
 * the candidate has chosen one, must not say otherwise.
 */
export function isAboutCandidate(record: unknown, candidate: ElectionCandidateData, race: string): boolean {
  const its = (...names: string[]) => readText(record, ...names);
  const parties = [its('partyName'), its('party'), its('partyShortName')].filter(Boolean);
  const region = regionIn(its('region', 'regionName') || `${its('sdName')} ${its('sggName')}`);
  const own = regionOfRace(candidate.districtName, candidate.candidateAddress, race);
  return (
    candidate.candidateName !== '' &&
    agree(its('candidateName'), candidate.candidateName) &&
    (parties.length === 0 || parties.some((party) => agree(party, candidate.partyName))) &&
    agree(region.sdName, own.sdName) &&
    agree(region.sggName, own.sggName) &&
    agree(its('sgTypecode', 'sgTypeCode', 'electionTypeCode'), race)
  );
}
