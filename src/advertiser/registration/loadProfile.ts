import { isBlockedBizName } from '@/advertiser/profile/placeholderNames';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { firstFilled } from '@/core/text/firstFilled';
import { isMissing, isRow, readRecord, readText, textOf } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/kiosk/loadOwnedKioskMenu';
import { type ReviewValues, readReviewValues } from './review';

export interface AdvertiserAuthNotes {
  phone: string;
  ownerName: string;
  email: string;
}

/** Older registrations left their contacts in a free text: "ai_owner:김하나 | ai_contact:010-1234-5678". */
export function parseAdvertiserAuthNotes(notes: unknown): AdvertiserAuthNotes {
  const pieces = textOf(notes)
    .split('|')
    .map((piece) => piece.trim());
  const behind = (label: string) =>
    pieces
      .findLast((piece) => piece.startsWith(label))
      ?.slice(label.length)
      .trim() ?? '';
  return { phone: behind('ai_contact:'), ownerName: behind('ai_owner:'), email: behind('ai_email:') };
}

const NAMES = ['ad_business_name', 'name', 'businessName'];
const PAGES = ['homepageUrl', 'homepage', 'website', 'url', 'channelUrl', 'ad_homepage', 'ad_homepage_url'];

/** Reads the server's record of a business under all the names that its fields have had. Null for anything else. */
export function readServerBusiness(answer: unknown): ReviewValues | null {
  const record = readRecord(answer, 'advertiserInfo') ?? answer;
  if (!isRow(record) || ['name', 'adress', 'ad_business_name'].every((name) => isMissing(record[name]))) return null;
  const notes = parseAdvertiserAuthNotes(record.authNotes || record.ad_auth_notes);
  const names = NAMES.map((name) => readText(record, name));
  return readReviewValues({
    businessName: names.find((name) => name && !isBlockedBizName(name)) ?? '',
    address: readText(record, 'adress', 'address', 'ad_adress'),
    detailAddress: readText(record, 'detailAdress', 'detailAddress'),
    ownerName: firstFilled(readText(record, 'ownerName', 'representativeName'), notes.ownerName),
    phone: firstFilled(readText(record, 'phone', 'phoneNumber', 'mobile'), notes.phone),
    email: firstFilled(readText(record, 'email', 'mail', 'ad_email', 'advertiserEmail'), notes.email),
    homepage: readText(record, ...PAGES),
    coordinate: record.coordinate,
  });
}

/** What the server knows of the member's business; null when it knows none. Fails when that can't be told. */
export async function loadEventAdd0AdvertiserProfile(): Promise<ReviewValues | null> {
  const options = { silentNetworkAlert: true, alertContext: 'event_add0_profile' };
  const { ok, status, data } = await APIfetch('loadAdvertiserInfo', { myId: readAtom(idState) }, options);
  if (status === 404) return null;
  const business = ok ? readServerBusiness(data) : null;
  if (!business) throw new Error(`unreadable answer, status ${status}`);
  return business;
}

/** The kiosk with which an advertiser can go on to the event at once; null while its menu isn't finished. */
export async function loadEventAddCheckpoint() {
  const kiosk = await loadOwnedKioskMenu();
  const menuItems = [kiosk?.menuItems, kiosk?.items].find(Array.isArray) ?? [];
  const isReady = menuItems.length > 0 && readText(kiosk, 'representativeMenuId') !== '';
  return isReady ? { ...kiosk, menuItems } : null;
}
