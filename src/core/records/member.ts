import { listOf } from '@/core/storage/storedShapes';
import { isRow, numberOf, readFlag, textOf } from '@/core/values/read';

/** The server numbers its members; older answers carry the number as text. Compare with `sameMember`. */
export type MemberId = number | string;

export const sameMember = (one: MemberId | null | undefined, other: MemberId | null | undefined) =>
  one != null && one !== '' && String(one) === String(other);

/** The member record of every login and signup answer. */
export interface UserInfo {
  mb_id: MemberId;
  mb_name?: string;
  mb_nick?: string;
  mb_email?: string;
  mb_phonenumber?: string;
  mb_point?: number;
  mb_photo?: string | null;
  mb_background_photo?: string | null;
  mb_message?: string | null;
  mb_acct_bank?: string | null;
  mb_acct_num?: string | null;
  mb_birth_date?: string | null;
  mb_gender?: string | null;
  mb_mobile_carrier?: string | null;
  /** The Kakao id of a member who came by Kakao. */
  mb_sns_id?: string | null;
  // The business of a merchant; the server names these either way.
  businessName?: string | null;
  companyName?: string | null;
  representativeName?: string | null;
  address?: string | null;
  businessAddress?: string | null;
  advertiser_profile_status?: string | null;
  advertiserProfileStatus?: string | null;
  business_card_ocr_completed?: boolean;
  businessCardOcrCompleted?: boolean;
}

/** The member whom a login names; null without the id. Some servers write a balance as text, and an account as a number. */
export function readMember(row: unknown): UserInfo | null {
  if (!isRow(row) || !textOf(row.mb_id)) return null;
  const texts = Object.entries(row).map(([name, value]) => [name, typeof value === 'number' ? String(value) : value]);
  return { ...Object.fromEntries(texts), mb_id: row.mb_id as MemberId, mb_point: numberOf(row.mb_point) ?? undefined };
}

export interface BankInfo {
  /** Null when the member has registered no account. */
  bank: string | null;
  number: string | null;
  owner?: string;
}

export interface FriendRecord {
  mb_id: MemberId;
  mb_nick: string;
  mb_name?: string;
  mb_email?: string;
  mb_photo?: string | null;
  mb_background_photo?: string | null;
  mb_message?: string | null;
  /** "BAN" marks a member whom the service has banned. */
  state?: string;
  /** They are known here by the name of a post alone: a shop's, a candidate's or a neighbour's. */
  namedByPost?: boolean;
}

const FRIEND_TEXTS = ['mb_nick', 'mb_name', 'mb_email', 'mb_photo', 'mb_background_photo', 'mb_message', 'state'];

/**
 * A member out of a list of them; null without the id by which they are told apart. Some have no nickname yet, and what
 * should be a text and isn't one counts as missing.
 */
export function readFriend(row: unknown): FriendRecord | null {
  if (!isRow(row) || !textOf(row.mb_id)) return null;
  const isReadable = ([name, value]: [string, unknown]) =>
    name === 'namedByPost'
      ? readFlag(row, name)
      : !FRIEND_TEXTS.includes(name) || value === null || typeof value === 'string';
  const told = Object.fromEntries(Object.entries(row).filter(isReadable));
  return { ...told, mb_nick: told.mb_nick ?? '' } as FriendRecord;
}

/** Members as they come from this phone or from the server; null for what is no list of them. */
export const readFriends = listOf(readFriend);

/** What a member is called on screen, also one who has chosen no nickname yet. */
export const nameOf = ({ mb_nick }: Pick<FriendRecord, 'mb_nick'>): string => mb_nick || '퀼로라 친구';
