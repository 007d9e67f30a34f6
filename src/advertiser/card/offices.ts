import { withWholeCity } from '@/core/regions/districts';
import { findAddresses, isAddressInTown } from '@/core/text/koreanAddress';

/** One place of a business. */
export interface AdvertiserAddressEntry {
  key: 'headOffice' | 'branchOffice';
  label: string;
  road: string;
  detail: string;
  /** Road and detail, each on a line. */
  full: string;
}

const HEAD = { key: 'headOffice', label: '본사' } as const;
const BRANCH = { key: 'branchOffice', label: '부설 연구소' } as const;
const OFFICE = /^\s*(?:(본사|본점|head\s*office)|(부설\s*연구소|연구소|지사|branch(?:\s*office)?))(?![가-힣a-z])/i;

const entryOf = (office: typeof HEAD | typeof BRANCH, road: string, detail: string): AdvertiserAddressEntry => ({
  ...office,
  road,
  detail,
  full: [road, detail].filter(Boolean).join('\n'),
});

export const buildHeadOfficeFromRoad = (road: string): AdvertiserAddressEntry | null =>
  road ? entryOf(HEAD, road, '') : null;

/** The address of a business: its head office where several places stand on a card. */
export function findOffice(text: string): AdvertiserAddressEntry | null {
  const found = extractStructuredAddresses(text);
  const inTown = found.filter(({ road }) => isAddressInTown(road));
  const entries = inTown.length > 0 ? inTown : found;
  return entries.find(({ key }) => key === 'headOffice') ?? entries[0] ?? null;
}

/** Every place that a card names, under the office whose label stands before it. */
export function extractStructuredAddresses(text: string): AdvertiserAddressEntry[] {
  const entries: AdvertiserAddressEntry[] = [];
  let office: typeof HEAD | typeof BRANCH = HEAD;
  for (const segment of text.split(/[\r\n|]+|(?=\s(?:본사|본점|부설\s*연구소|연구소|지사)\s)/)) {
    const [, head, branch] = OFFICE.exec(segment) ?? [];
    if (head) office = HEAD;
    if (branch) office = BRANCH;
    for (const { road: written, detail } of findAddresses(segment)) {
      const road = withWholeCity(written);
      if (!entries.some((entry) => entry.road === road)) entries.push(entryOf(office, road, detail));
    }
  }
  return entries;
}
