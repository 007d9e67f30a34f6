import { KEYS, SECRETS } from './keys';
import { savedRecord } from './savedRecord';
import { loadSecret, saveSecret } from './secrets';
import { flag, listOf, number, type Reader } from './storedShapes';

/** A PIN counts whole or not at all. */
const digits: Reader<number[]> = (stored) => {
  const read = listOf(number)(stored);
  return read?.length === (stored as unknown[]).length ? read : null;
};

export const { save: saveIsSetGlobalNotice, load: loadIsSetGlobalNotice } = savedRecord(
  KEYS.isSetGlobalNotice,
  flag,
  undefined,
  { save: 'IsSet Global Notice Error', load: 'IsSet Global Notice Error' },
);

export const { save: saveIsSetScreenLock, load: loadIsSetScreenLock } = savedRecord(
  KEYS.isSetScreenLock,
  flag,
  undefined,
  { save: 'Save IsSetScreenLock Error', load: 'Load IsSetScreenLock Error' },
);

export const { save: saveIsSetAutoAddFriend, load: loadIsSetAutoAddFriend } = savedRecord(
  KEYS.isSetAutoAddFriend,
  flag,
  null,
  { save: 'Save IsSetAutoAddFriend Error', load: 'Load IsSetAutoAddFriend Error' },
);

/** Whether the reminder to recharge stays away; a wish of the phone, not of one member. */
export const { save: saveIsCheckNotAgain, load: loadIsCheckNotAgain } = savedRecord(KEYS.isCheckNotAgain, flag, null, {
  save: 'Save isCheckNotAgain Error',
  load: 'Load isCheckNotAgain Error',
});

/** Whether the steps of a registration read themselves out; a wish of the phone, not of one member. */
export const { save: saveAutoNarration, load: loadAutoNarration } = savedRecord(KEYS.autoNarration, flag, true, {
  save: 'Save autoNarration Error',
  load: 'Load autoNarration Error',
});

/** The digits of the screen lock; kept with the secrets. */
export const { save: saveLockPassword, load: loadLockPassword } = savedRecord(
  SECRETS.lockPassword,
  digits,
  undefined,
  { save: 'Save setLockPassword Error', load: 'IsSet LockPassword Error' },
  { load: () => loadSecret(SECRETS.lockPassword), save: (text) => saveSecret(SECRETS.lockPassword, text) },
);
