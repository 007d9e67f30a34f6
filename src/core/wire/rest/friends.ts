import { type FriendRecord, type MemberId, readFriend, readFriends } from '@/core/records/member';
import { type Row, readNumber } from '@/core/values/read';
import { byStatus, type RulesOf, says } from '../reply';
import type { Call } from './call';

export type CSLoadFriendList = object;

export interface SCLoadFriendList {
  friendList: FriendRecord[];
  favorFriendList: FriendRecord[];
  blockFriendList: FriendRecord[];
  /** Members whom the server takes for acquaintances. */
  candidateList: FriendRecord[];
  /** The lists are those of the server's own records, in which each change counts one further. */
  saved: boolean;
  revision: number;
}

export interface CSSyncFriend {
  myId: MemberId;
  autoAddConsent: true;
  /** Mobile numbers out of the address book, at most 200 at once. */
  numbers: string[];
}

export type SCSyncFriend = Pick<SCLoadFriendList, 'friendList' | 'candidateList' | 'blockFriendList'>;

export interface CSConnectFriends {
  myId: MemberId;
  selectedIds: string[];
}

export interface CSSearchFriendPhone {
  myPhoneNumber: string;
  inputPhoneNumber: string;
}

export interface SCSearchFriendPhone {
  friendDatum: FriendRecord;
  /** Why nobody was found. */
  message: string;
}

export interface CSSearchFriendEmail {
  myEmail: string;
  inputEmail: string;
}

export type SCSearchFriendEmail = SCSearchFriendPhone;

export interface CSAddFriend {
  addFriendId: MemberId;
}

export interface SCAddFriend {
  addedFriend: FriendRecord;
}

export interface CSUnblockFriend {
  friendId: MemberId;
}

export interface CSBlockFriend extends CSUnblockFriend {
  /** The rooms that the two share. */
  friendChatList: unknown[];
}

export type CSDeleteBlockFriend = CSUnblockFriend;
export type CSFavoriteFriend = CSUnblockFriend;
export type CSCancelFavoriteFriend = CSUnblockFriend;

interface FriendCalls {
  loadFriendList: Call<CSLoadFriendList, SCLoadFriendList>;
  syncFriend: Call<CSSyncFriend, SCSyncFriend>;
  'friends/connect': Call<CSConnectFriends>;
  searchFriendPhone: Call<CSSearchFriendPhone, SCSearchFriendPhone>;
  searchFriendEmail: Call<CSSearchFriendEmail, SCSearchFriendEmail>;
  addFriend: Call<CSAddFriend, SCAddFriend>;
  makeBan: Call<CSBlockFriend>;
  cancelBan: Call<CSUnblockFriend>;
  deleteBan: Call<CSDeleteBlockFriend>;
  favoriteFriend: Call<CSFavoriteFriend>;
  cancelFavoriteFriend: Call<CSCancelFavoriteFriend>;
}

/** The member's lists; null for one that the server doesn't name. */
function readLists(answer: Row) {
  const revision = readNumber(answer, 'revision') ?? 0;
  return {
    friends: readFriends(answer.friendList),
    favourites: readFriends(answer.favorFriendList),
    blocked: readFriends(answer.blockFriendList),
    candidates: readFriends(answer.candidateList),
    /** They are those of the server's own records. */
    areSaved: answer.saved === true && Number.isInteger(revision) && revision >= 1,
  };
}

/** The member who was found; null where there is none. */
const finds = says((answer) => readFriend(answer.friendDatum));

export const friendRules = {
  loadFriendList: says(readLists),
  syncFriend: says(readLists),
  'friends/connect': byStatus(),
  searchFriendPhone: finds,
  searchFriendEmail: finds,
  /** Null where the server only says that it was done. */
  addFriend: says((answer) => readFriend(answer.addedFriend)),
  makeBan: byStatus(),
  cancelBan: byStatus(),
  deleteBan: byStatus(),
  favoriteFriend: byStatus(),
  cancelFavoriteFriend: byStatus(),
} satisfies RulesOf<FriendCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends FriendCalls {}
}

// The server offers these as well; the app does without them.

export type CSLoadBlockFriendList = object;

export interface SCLoadBlockFriendList {
  blockFriendList: FriendRecord[];
}
