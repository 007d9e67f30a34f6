import type { BankInfo, FriendRecord, MemberId } from '@/core/records/member';
import { atom } from './store';

export const idState = atom<MemberId>({ key: 'idState', lasts: 'session', default: '' });
export const nameState = atom({ key: 'nameState', lasts: 'session', default: '' });
export const nicknameState = atom({ key: 'nicknameState', lasts: 'session', default: '' });
export const emailState = atom({ key: 'emailState', lasts: 'session', default: '' });
export const phoneNumberState = atom({ key: 'phoneNumberState', lasts: 'session', default: '' });
export const pointState = atom({ key: 'pointState', lasts: 'session', default: 0 });
/** File names as the server keeps them; the two paths are the whole addresses. */
export const isPhotoState = atom({ key: 'isPhotoState', lasts: 'session', default: '' });
export const photoPathState = atom({ key: 'photoPathState', lasts: 'session', default: '' });
export const isBackgroundPhotoState = atom({ key: 'isBackgroundPhotoState', lasts: 'session', default: '' });
export const backgroundPhotoPathState = atom({ key: 'backgroundPhotoPathState', lasts: 'session', default: '' });
export const profileMessageState = atom({ key: 'profileMessageState', lasts: 'session', default: '' });
export const bankInfoState = atom<BankInfo>({
  key: 'bankInfoState',
  lasts: 'session',
  default: { bank: '', number: '', owner: '' },
});

export const friendListState = atom<FriendRecord[]>({ key: 'friendListState', lasts: 'session', default: [] });
export const favorListState = atom<FriendRecord[]>({ key: 'favorListState', lasts: 'session', default: [] });
export const blockListState = atom<FriendRecord[]>({ key: 'blockListState', lasts: 'session', default: [] });
/** The friend lists are those that this phone remembers, perhaps none: the server hasn't told them. */
export const isFriendListOutdatedState = atom({ key: 'isFriendListOutdatedState', lasts: 'session', default: false });
/** Friends added since the member last looked at the friend list. */
export const newFriendListState = atom<FriendRecord[]>({ key: 'newFriendListState', lasts: 'session', default: [] });

/** Where the member was seen while the server doesn't know it yet: the keys of the visits that this phone keeps. */
export const waitingVisitsState = atom<string[]>({ key: 'waitingVisitsState', lasts: 'session', default: [] });
