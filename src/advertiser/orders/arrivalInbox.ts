import { type MemberId, sameMember } from '@/core/records/member';
import { isRow, type Row, readList } from '@/core/values/read';

const TYPES = { order: '주문 왔어요', reservation: '예약 왔어요' };

export const CHANNELS = { kiosk: '주문판', phone: '전화', sms: '문자', email: '이메일' };

const EVENT_ID = /^[\w:-]{1,128}$/;

/** So many arrivals are remembered: one that comes again later than that is announced again. */
const LIMIT = 1000;

type ArrivalType = keyof typeof TYPES;
type ArrivalChannel = keyof typeof CHANNELS;

/** An order or reservation as its source reports it. */
export interface MerchantArrivalEvent {
  ownerVerified: boolean;
  /** It is stored on the server. */
  committed: boolean;
  ownerId: string | number;
  eventId: string | number;
  type: string;
  channel: string;
  /** Sent before, and sent again. */
  replay?: boolean;
}

/** An arrival that the merchant hasn't read yet. */
export interface MerchantArrivalEntry {
  key: string;
  eventId: string;
  type: ArrivalType;
  channel: ArrivalChannel;
  label: string;
}

/** What is kept for each owner, oldest first. */
export interface ArrivalSeenRecord {
  seen: string[];
  unread: MerchantArrivalEntry[];
}

export interface MerchantArrivalInbox {
  /** The new entry; null for an event that doesn't count or was seen before. */
  ingest(event: MerchantArrivalEvent): MerchantArrivalEntry | null;
  acknowledge(key: string): void;
  list(): MerchantArrivalEntry[];
  seen(): string[];
}

const isText = (value: unknown) => typeof value === 'string';

function entryOf({ eventId: id, type, channel }: Row): MerchantArrivalEntry | null {
  const eventId = isText(id) || typeof id === 'number' ? String(id) : '';
  if (!EVENT_ID.test(eventId) || !isText(type) || !isText(channel)) return null;
  if (!Object.hasOwn(TYPES, type) || !Object.hasOwn(CHANNELS, channel)) return null;
  const known = { type: type as ArrivalType, channel: channel as ArrivalChannel };
  return { key: `${type}:${eventId}`, eventId, ...known, label: TYPES[known.type] };
}

/** Announces every arrival once, also when it is delivered again or the app was restarted in between. */
export function createMerchantArrivalInbox(
  ownerId: MemberId,
  storedSeen: readonly unknown[] = [],
  storedUnread: readonly unknown[] = [],
): MerchantArrivalInbox {
  const seen = new Set(storedSeen.filter(isText).slice(-LIMIT));
  const unread = new Map<string, MerchantArrivalEntry>();
  for (const stored of storedUnread.slice(-LIMIT).filter(isRow)) {
    const entry = entryOf(stored);
    if (entry && entry.key === stored.key) unread.set(entry.key, entry);
  }

  return {
    ingest(event) {
      const isOwn = event.ownerVerified === true && sameMember(event.ownerId, ownerId);
      const entry = isOwn && event.committed === true && event.replay !== true ? entryOf({ ...event }) : null;
      if (!entry || seen.has(entry.key)) return null;
      seen.add(entry.key);
      const [oldest] = seen;
      if (seen.size > LIMIT && oldest) seen.delete(oldest);
      unread.set(entry.key, entry);
      return entry;
    },
    acknowledge: (key) => void unread.delete(key),
    list: () => [...unread.values()],
    seen: () => [...seen],
  };
}

/** Goes on from what is stored, an `ArrivalSeenRecord` or an older bare list of seen keys. */
export const openInbox = (ownerId: MemberId, stored: unknown): MerchantArrivalInbox =>
  Array.isArray(stored)
    ? createMerchantArrivalInbox(ownerId, stored)
    : createMerchantArrivalInbox(ownerId, readList(stored, 'seen'), readList(stored, 'unread'));

/** The sentence that announces several arrivals at once. */
export function arrivalVoiceSummary(entries: readonly MerchantArrivalEntry[]): string {
  const sentence = (type: ArrivalType, name: string) => {
    const count = entries.filter((entry) => entry.type === type).length;
    return count > 1 ? `새 ${name} ${count}건이 왔어요.` : count === 1 && `${TYPES[type]}.`;
  };
  return [sentence('order', '주문'), sentence('reservation', '예약')].filter(Boolean).join(' ');
}
