import { idState } from '@/core/atoms/member';
import { isDuplicateLoginState, logOutState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { logoutType } from '@/core/constants/session';
import type { ServerRecord, SockSCDuplicateCheck, SockSCDuplicateLogin } from '@/core/wire/socket';
import { isKnownKind, readServerRecord } from './serverRecord';

export type ChatRecord = Exclude<ServerRecord, SockSCDuplicateLogin | SockSCDuplicateCheck>;

let takeChatRecord: ((record: ChatRecord) => Promise<void>) | undefined;

/** The chat says who puts its records into effect. Until then the server keeps them. */
export function takeChatRecordsWith(take: (record: ChatRecord) => Promise<void>): void {
  takeChatRecord = take;
}

/** Puts a record of the chat server into effect. What isn't acknowledged comes again with the next login. */
export async function deliver(value: unknown, acknowledge?: () => void): Promise<void> {
  // The server keeps it for an app that knows what it is.
  if (!isKnownKind(value)) return;
  const record = readServerRecord(value);
  if (record?.type === 'DuplicateCheck') {
    writeAtom(isDuplicateLoginState, record.isDuplicate === true);
  } else if (record?.type === 'DuplicateLogin') {
    if (readAtom(idState)) writeAtom(logOutState, logoutType.dup);
  } else if (record) {
    if (!takeChatRecord) return;
    try {
      await takeChatRecord(record);
    } catch (error) {
      console.log('Take Chat Record Error', error);
      return;
    }
  }
  acknowledge?.();
}
