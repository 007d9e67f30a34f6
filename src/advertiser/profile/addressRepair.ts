/*
 * Sorts the address fields of a profile into road and detail. Each field is either taken for the
 * text of a whole card, where only `findOffice` may supply a road, or cleaned of contacts and
 * names and then split. Fields are tried in order and later ones only fill gaps, with the raw text
 * as the last resort for the road.
 */
import { findOffice } from '@/advertiser/card/offices';
import { hasMailOrWeb, withoutMailAndWeb } from '@/core/text/mailAndWeb';
import { hasPhone, withoutPhones } from '@/core/text/phoneNumbers';
import { normalizeText } from '@/core/values/read';
import type { AdvertiserProfile } from './profileFields';

export interface AddressParts {
  roadAddress: string;
  /** Building, floor and room. */
  detailAddress: string;
  address: string;
}

const LONGEST_ADDRESS = 90;

/** Older versions stored all the text of a card as its address. */
const isCardText = (text: string): boolean =>
  text.length > LONGEST_ADDRESS || text.includes('\n') || hasPhone(text) || hasMailOrWeb(text);

/**
 * Names go into a pattern, so characters such as brackets or dots must count as plain text.
 */
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Whole words only: a shop named 하나 must leave 하나로 12 alone. */
const without = (text: string, name: string): string =>
  name.length < 2 ? text : text.replace(new RegExp(`(?<![가-힣\\w])${escaped(name)}(?![가-힣\\w])`, 'gi'), ' ');

/**
 * Needs a city, county or district syllable somewhere before a road or town ending: 강남구 테헤란로
 * passes, 테헤란로 12 alone doesn't.
 */
const isRoadAddress = (text: string): boolean => /[시군구].*[로길동읍면]/.test(text);

/**
 * Splits 강남구 테헤란로 12 하나빌딩 301호 into 강남구 테헤란로 12 and 하나빌딩 301호.
 */
const BUILDING =
  /^(.*?(?:로|길|동|읍|면)\s+\d[\d-]*)\s+([가-힣A-Za-z0-9][가-힣A-Za-z0-9\s-]*(?:센터|빌딩|타워|플라자)(?:\s+\d+\s*호)?)$/;

/**
 * Tries the known detail as the ending first, then a building name. Text that holds no road
 * address becomes detail as a whole, so it isn't lost.
 */
function split(full: string, detail: string): [road: string, detail: string] {
  const before = detail && full.endsWith(detail) ? full.slice(0, -detail.length).trim() : '';
  if (isRoadAddress(before)) return [before, detail];
  const [, road = '', building = ''] = BUILDING.exec(full) ?? [];
  if (isRoadAddress(road)) return [road, building];
  return isRoadAddress(full) ? [full, ''] : ['', full];
}

/**
 * An empty detail counts as included, so the road is returned alone; a detail already in the road
 * isn't repeated.
 */
export const mergeAddressParts = (road: string, detail: string): string =>
  !road || road.includes(detail) ? road || detail : normalizeText(`${road} ${detail}`);

type Located = Pick<
  AdvertiserProfile,
  'address' | 'roadAddress' | 'detailAddress' | 'rawText' | 'ownerName' | 'businessName'
>;

/** The address of a business in its parts, whatever card readers left in the fields. */
export function resolveAdvertiserAddressParts(profile: Located): AddressParts {
  const clean = (text: string) => {
    const own = withoutPhones(withoutMailAndWeb(text));
    return normalizeText(without(without(own, profile.ownerName), profile.businessName)).replace(
      /^[|·,\s]+|[|·,\s]+$/g,
      '',
    );
  };
  const hint = isCardText(profile.detailAddress) ? '' : profile.detailAddress;
  let detailAddress = hint;
  let roadAddress = '';
  // `roadAddress` comes first, so `address` can't override what it gave.
  for (const text of [profile.roadAddress, profile.address]) {
    const [road, detail] = isCardText(text) ? [findOffice(text)?.road ?? '', ''] : split(clean(text), hint);
    roadAddress ||= road;
    detailAddress ||= detail;
  }
  roadAddress ||= findOffice(profile.rawText)?.road ?? '';
  return { roadAddress, detailAddress, address: mergeAddressParts(roadAddress, detailAddress) };
}
