import {
  backgroundPhotoPathState,
  idState,
  isBackgroundPhotoState,
  isPhotoState,
  nameState,
  nicknameState,
  photoPathState,
  profileMessageState,
} from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { callServer, wasDone } from '@/core/http/callServer';
import { ownPhotoForm } from '@/core/images/documents';
import { isUnseen } from '@/core/text/letters';
import type { Picture } from '@/platform/pictures';

export type UserText = 'nickName' | 'stateMessage';

/** Gives the member another name or message. Answers as `wasDone` does. */
export async function changeUserText(type: UserText, text: string): Promise<boolean | null> {
  const isName = type === 'nickName';
  // The registered name takes the place of an empty nickname.
  const sent = isUnseen(text) ? (isName ? readAtom(nameState) : '') : text.trim();
  const reply = await (isName
    ? callServer('changeNickName', { nickName: sent }, { tellsLoss: true })
    : callServer('changeStateMessage', { stateMessage: sent }, { tellsLoss: true }));
  if (reply.is !== 'done') return wasDone(reply);
  writeAtom(isName ? nicknameState : profileMessageState, sent);
  return true;
}

const PHOTOS = {
  profile: {
    upload: 'changeProfileImage',
    reset: 'changeToBasicProfileImage',
    name: isPhotoState,
    address: photoPathState,
  },
  background: {
    upload: 'changeBackgroundImage',
    reset: 'changeToBasicBackgroundImage',
    name: isBackgroundPhotoState,
    address: backgroundPhotoPathState,
  },
} as const;

export type OwnPhoto = keyof typeof PHOTOS;

/** Gives the member another photo, or none. Answers as `wasDone` does. */
export async function changePhoto(which: OwnPhoto, picture: Picture | null): Promise<boolean | null> {
  const { upload, reset, name, address } = PHOTOS[which];
  const myId = readAtom(idState);
  const form = picture && (await ownPhotoForm(picture).catch(() => null));
  if (picture && !form) return false;
  const reply = await (form ? callServer(upload, form) : callServer(reset, { myId }, { tellsLoss: true }));
  if (reply.is !== 'done') return wasDone(reply);
  writeAtom(name, picture ? String(myId) : '');
  // The server's address is the same as before, and would show the former photo where that is remembered.
  writeAtom(address, picture?.uri ?? '');
  return true;
}
