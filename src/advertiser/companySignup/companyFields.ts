import { findShopFault } from '@/advertiser/shopRules';
import { atom, readAtom, resetAtom, writeAtom } from '@/core/atoms/store';
import type { Coordinate } from '@/core/records/place';
import { ownKey } from '@/core/storage/entryKey';
import { removeItem } from '@/core/storage/keyValueStore';

/** What has been typed on the company's pages. */
export const companyEntry = () => ownKey('quillora:companySignup:v2');

/** A company as its pages hold it. The form of an event, or of a candidate, names somebody else. */
export interface Company {
  businessName: string;
  address: string;
  detailAddress: string;
  point: Coordinate | null;
  homepage: string;
  /** Each keeps its place, whatever stands before it. */
  links: readonly string[];
  /** Pictures on this device; empty without one. */
  logo: string;
  product: string;
}

export const companyState = atom<Company>({
  key: 'companySignupState',
  lasts: 'member',
  default: {
    ...{ businessName: '', address: '', detailAddress: '', point: null },
    ...{ homepage: '', links: [], logo: '', product: '' },
  },
});

export const readCompany = (): Company => readAtom(companyState);

export const changeCompany = (changes: Partial<Company>): void =>
  writeAtom(companyState, (company) => ({ ...company, ...changes }));

export function resetAdvertiserInfo(): void {
  resetAtom(companyState);
  void removeItem(companyEntry());
}

/** What is still missing or wrong, for who fills it in; empty when the company can be registered. */
export function companyRefusal(company: Company): string {
  const fault = findShopFault(company, { needsPoint: true });
  return fault?.field === 'address' ? '지도에서 위치를 선택해 주세요.' : (fault?.message ?? '');
}

export const PROMOTION_LINKS = [0, 1, 2];

export const withLink = (links: readonly string[], place: number, text: string): string[] =>
  Array.from({ length: Math.max(links.length, place + 1) }, (_, other) =>
    other === place ? text : (links[other] ?? ''),
  );
