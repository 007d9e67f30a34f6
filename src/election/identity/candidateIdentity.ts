import { KOREA_SIDO_SIGUNGU_TREE } from '@/core/regions/districts';
import { readText } from '@/core/values/read';
import { partyOf } from '@/event/candidates/partyBrand';
import type { RegistrationForm } from '@/eventForm/formFields';
import {
  isWithinBuilding,
  parseKoreanAddressParts,
  type RegionName,
  regionIn,
  regionOfAddress,
  wholeRegionIn,
} from '@/location/address';
import { splitConstituency } from '@/location/constituency';
import { getNationwideSidoList, getSigunguListForSido, normalizeSidoName } from '@/location/koreaRegions';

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

/** What is written of an office and a place without what only holds it together: 국회의원 (강남구갑), 강남갑 지역구. */
const tidy = (written: string): string =>
  written
    .replace(/[()[\]]/g, ' ')
    .trim()
    .replace(CANDIDATE, '')
    .replace(/\s*지역구$/, '');

/** Elected by everybody, wherever their office is. */
const OF_NATION = /^대통령$/;

/** Voters say 분당갑 for 분당구 갑. */
const SHORT_CONSTITUENCY = /([가-힣]{2,})([갑을병정무])$/;

const DISTRICTS = KOREA_SIDO_SIGUNGU_TREE.flatMap(({ sigungu }) => sigungu);

/** Names the district in full where one is called so. The districts within a city are known from the office alone. */
function withWholeConstituency(written: string, candidateAddress: string): string {
  const known = [...DISTRICTS, ...parseKoreanAddressParts(candidateAddress).sigungu.split(' ')];
  return written.replace(SHORT_CONSTITUENCY, (short, name: string, constituency: string) => {
    const district = known.find((whole) => /^[시군구]$/.test(whole.replace(name, '')));
    return district ? `${district} ${constituency}` : short;
  });
}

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

const wholeProvince = (sdName: string): RaceRegion => ({ sdName, sggName: '', region: sdName });

/** The district by its whole name: candidates write 성남 or 분당구 for where their office is, and 해운대 for 해운대구. */
function wholeDistrict(written: string, province: string, candidateAddress: string): string {
  const words = written.split(' ');
  const last = words.at(-1);
  const isMeant = (name: string) => name === last || name.replace(/[시군구]$/, '') === last;
  const office = parseKoreanAddressParts(candidateAddress).sigungu.split(' ');
  const place = office.findIndex(isMeant);
  if (place >= 0) {
    return (words.length === 1 ? office.slice(0, place + 1) : [...words.slice(0, -1), office[place]]).join(' ');
  }
  const inProvince = getSigunguListForSido(province).find(isMeant);
  const [meant = last, ...others] = inProvince ? [inProvince] : DISTRICTS.filter(isMeant);
  return [...words.slice(0, -1), others.length === 0 ? meant : last].join(' ');
}

const startOf = (district: string, province: string) =>
  getSigunguListForSido(province).find((name) => district.startsWith(name)) ?? '';

/** Where a district lies: in the office's province if that has one of the name, or in the only one that does. */
function provinceWith(district: string, provinceOfOffice: string): string {
  if (startOf(district, provinceOfOffice)) return provinceOfOffice;
  const [province = '', ...others] = getNationwideSidoList().filter((name) => startOf(district, name));
  return others.length === 0 ? province : '';
}

/** Whether a province has all the districts in a name. Those within a city are in no table, and neither are new ones. */
function hasDistricts(province: string, district: string): boolean {
  let rest = district.replace(/\s/g, '');
  while (rest) {
    const name = startOf(rest, province) || /^[가-힣]{1,4}?구/.exec(rest)?.[0];
    if (!name) return false;
    rest = rest.slice(name.length);
  }
  return true;
}

/** The province that a word means; empty for none. 서울시 is one, but there is a 광주시 in 경기도, too. */
function provinceNamed(word: string, provinceOfOffice: string): string {
  // Some write 전북도.
  for (const name of [word, word.replace(/도$/, '')]) {
    const { sdName, sggName } = regionIn(name);
    if (sdName && !sggName) return sdName;
  }
  return normalizeSidoName(word.replace(/시$/, '')) === provinceOfOffice ? provinceOfOffice : '';
}

/** Null for anything but a known place: whatever stands there goes out to voters. */
function regionOfPlace(place: string, candidateAddress: string): RaceRegion | null {
  const office = wholeRegionIn(candidateAddress);
  const [first = '', ...rest] = [...new Set(place.replaceAll('특례시', '시').split(/\s+/))];
  const named = provinceNamed(first, office.sdName);
  if (named && rest.length === 0) return wholeProvince(named);
  const written = (named ? rest : [first, ...rest]).join(' ');
  const district = wholeDistrict(written, named || office.sdName, candidateAddress);
  const sdName = named || provinceWith(district, office.sdName);
  if (!sdName || !hasDistricts(sdName, district)) return null;
  return { sdName, sggName: district.split(' ')[0] ?? '', region: `${sdName} ${district}` };
}

/** The places among words of which some are none: 무소속 성남시장, 성남시 나선거구 정자동, 여주·양평. */
function regionAmong(written: string, candidateAddress: string): RaceRegion | null {
  const words = written.split(/[\s·,/]+/).map(splitConstituency);
  const provinceOfOffice = wholeRegionIn(candidateAddress).sdName;
  const named = words.map(({ place }) => provinceNamed(place, provinceOfOffice)).find(Boolean) ?? '';
  const around = named && named !== provinceOfOffice ? named : candidateAddress;
  const found = words.flatMap(({ place }) => regionOfPlace(place, around) ?? []).filter(({ sggName }) => sggName);
  const sdName = named || found[0]?.sdName;
  if (!sdName) return null;
  const districts = found.filter((region) => region.sdName === sdName);
  const parts = districts.flatMap(({ region, sggName }) => region.slice(sdName.length + sggName.length + 1).split(' '));
  // Those who elect one of their own together stand there as one: 여주시양평군.
  const sggName = [...new Set(districts.map((region) => region.sggName))].join('');
  const constituency = words.find((word) => word.constituency)?.constituency ?? '';
  return { sdName, sggName, region: [...new Set([sdName, sggName, ...parts, constituency])].filter(Boolean).join(' ') };
}

function regionOfOffice(isOfProvince: boolean, candidateAddress: string): RaceRegion {
  const office = wholeRegionIn(candidateAddress);
  return isOfProvince && office.sdName
    ? wholeProvince(office.sdName)
    : { ...office, region: regionOfAddress(candidateAddress) };
}

/** The district that the candidate names; null where that is no place, and undefined where they name none. */
function regionNamed(written: string, candidateAddress: string): RaceRegion | null | undefined {
  const whole = withWholeConstituency(withoutOffice(written), candidateAddress);
  const { place, constituency } = splitConstituency(whole);
  if (!place) return undefined;
  const named = regionOfPlace(place, candidateAddress);
  if (!named) return regionAmong(whole, candidateAddress);
  return { ...named, region: [named.region, constituency].filter(Boolean).join(' ') };
}

/** Some write on which floor the office is. */
const districtIn = (written: string) => (isWithinBuilding(written) ? '' : tidy(written));

/** Whether a candidate has to be asked where their race is: no office and no party is a place. */
export function isRegionUnclear(written: string, candidateAddress: string): boolean {
  const named = districtIn(written);
  return !OF_NATION.test(named) && regionNamed(named, candidateAddress) === null;
}

/** Where the race is: in the district that the candidate names, or else where their office is. */
export function regionOfRace(written: string, candidateAddress: string): RaceRegion {
  const named = districtIn(written);
  if (OF_NATION.test(named)) return { sdName: '', sggName: '', region: '전국' };
  const region = regionNamed(named, candidateAddress);
  if (region) return region;
  const office = regionOfOffice(OF_PROVINCE.test(named), candidateAddress);
  const { constituency } = splitConstituency(withoutOffice(named));
  // What belongs to no known place says nothing beside another one.
  return region === null ? office : { ...office, region: [office.region, constituency].filter(Boolean).join(' ') };
}

/** Offices and constituencies, and the commission's number of their race: in a province, and in a metropolitan city. */
const RACES: [named: RegExp, inProvince: string, inMetropolis?: string][] = [
  [OF_NATION, '1'],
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
  [/[시군구][갑을병정무](?:선거구)?$/, '2'],
];

/** The race by the commission's number, where the office or the constituency that the candidate names tells it. */
export function raceNamed(written: string, candidateAddress: string): string {
  const text = withWholeConstituency(tidy(written), candidateAddress).replace(/\s/g, '');
  // Lists of a party have races of their own.
  if (isWithinBuilding(written) || text.includes('비례')) return '';
  const [, inProvince = '', inMetropolis = inProvince] = RACES.find(([named]) => named.test(text)) ?? [];
  const { sdName } = regionOfRace(written, candidateAddress);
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
  const own = regionOfRace(candidate.districtName, candidate.candidateAddress);
  return (
    candidate.candidateName !== '' &&
    agree(its('candidateName'), candidate.candidateName) &&
    (parties.length === 0 || parties.some((party) => agree(party, candidate.partyName))) &&
    agree(region.sdName, own.sdName) &&
    agree(region.sggName, own.sggName) &&
    agree(its('sgTypecode', 'sgTypeCode', 'electionTypeCode'), race)
  );
}
