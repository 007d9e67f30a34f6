import type { BankInfo, FriendRecord, MemberId } from '@/core/records/member';
import { atom } from './store';

export const idState = atom<MemberId>({ key: 'idState', default: '' });
export const nameState = atom({ key: 'nameState', default: '' });
export const nicknameState = atom({ key: 'nicknameState', default: '' });
export const emailState = atom({ key: 'emailState', default: '' });
export const phoneNumberState = atom({ key: 'phoneNumberState', default: '' });
export const pointState = atom({ key: 'pointState', default: 0 });
/** File names as the server keeps them; the two paths are the whole addresses. */
export const isPhotoState = atom({ key: 'isPhotoState', default: '' });
export const photoPathState = atom({ key: 'photoPathState', default: '' });
export const isBackgroundPhotoState = atom({ key: 'isBackgroundPhotoState', default: '' });
export const backgroundPhotoPathState = atom({ key: 'backgroundPhotoPathState', default: '' });
export const profileMessageState = atom({ key: 'profileMessageState', default: '' });
export const bankInfoState = atom<BankInfo>({ key: 'bankInfoState', default: { bank: '', number: '', owner: '' } });

export const friendListState = atom<FriendRecord[]>({ key: 'friendListState', default: [] });
export const favorListState = atom<FriendRecord[]>({ key: 'favorListState', default: [] });
export const blockListState = atom<FriendRecord[]>({ key: 'blockListState', default: [] });
/** The friend lists are those that this phone remembers, perhaps none: the server could not be asked. */
export const isFriendListOutdatedState = atom({ key: 'isFriendListOutdatedState', default: false });
/** Friends added since the member last looked at the friend list. */
export const newFriendListState = atom<FriendRecord[]>({ key: 'newFriendListState', default: [] });
