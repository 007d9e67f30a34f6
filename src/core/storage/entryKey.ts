import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import type { MemberId } from '@/core/records/member';

declare const hasOwner: unique symbol;

/** Where an entry lies. It tells whose the entry is, so nothing can be stored without an owner. */
export type EntryKey = string & { readonly [hasOwner]: true };

/** An entry of this device: it is there for whoever logs in, and stays when one of them leaves the service. */
export const deviceKey = (name: string) => name as EntryKey;

/**
 * An entry of one member: of the one who is logged in, unless another is named. Nobody else finds it. It waits for them
 * while others use the device, and goes when they leave the service.
 */
export const ownKey = (name: string, owner: MemberId = readAtom(idState)) =>
  `member.${owner || 'guest'}.${name}` as EntryKey;
