import { replaceNames } from '@/core/values/replaceNames';
import { splitConstituency } from '@/location/constituency';

/** What texts say of who a candidate is. `region` may end with a constituency. */
export interface NamedCandidate {
  candidateName: string;
  partyName: string;
  region: string;
}

const cityOf = (region: string) => region.split(' ').slice(0, 2).join(' ');

/** Slogans have room for the city, and no more. */
export const inSlogans = <Named extends NamedCandidate>(candidate: Named): Named => ({
  ...candidate,
  region: cityOf(splitConstituency(candidate.region).place),
});

/** From the shortest name of their place to the whole one: the last holds where two of them are the same. */
function placesOf(region: string): string[] {
  const { place } = splitConstituency(region);
  const [province = '', city = province] = place.split(' ');
  return [place.split(' ').at(-1) ?? '', city, cityOf(place), place, region];
}

/** A text that the app wrote of a candidate, with what they are called by now. */
export function renameCandidateIn(text: string, former: NamedCandidate, now: NamedCandidate): string {
  // Some parties are called by an everyday word, which means them only in brackets.
  const party = ({ partyName }: NamedCandidate) => (/당$/.test(former.partyName) ? partyName : `(${partyName})`);
  const places = placesOf(now.region);
  return replaceNames(text, [
    [former.candidateName, now.candidateName],
    [party(former), party(now)],
    ...placesOf(former.region).map((name, part): [string, string] => [name, places[part] ?? '']),
  ]);
}
