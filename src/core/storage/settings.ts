import { KEYS, SECRETS } from './keys';
import { savedRecord } from './savedRecord';
import { loadSecret, saveSecret } from './secrets';

export const { save: saveIsSetGlobalNotice, load: loadIsSetGlobalNotice } = savedRecord<boolean, undefined>(
  KEYS.isSetGlobalNotice,
  undefined,
  { save: 'IsSet Global Notice Error', load: 'IsSet Global Notice Error' },
);

export const { save: saveIsSetScreenLock, load: loadIsSetScreenLock } = savedRecord<boolean, undefined>(
  KEYS.isSetScreenLock,
  undefined,
  { save: 'Save IsSetScreenLock Error', load: 'Load IsSetScreenLock Error' },
);

export const { save: saveIsSetAutoAddFriend, load: loadIsSetAutoAddFriend } = savedRecord<boolean, null>(
  KEYS.isSetAutoAddFriend,
  null,
  { save: 'Save IsSetAutoAddFriend Error', load: 'Load IsSetAutoAddFriend Error' },
);

/** Whether the reminder to recharge stays away; a wish of the phone, not of one member. */
export const { save: saveIsCheckNotAgain, load: loadIsCheckNotAgain } = savedRecord<boolean, null>(
  KEYS.isCheckNotAgain,
  null,
  { save: 'Save isCheckNotAgain Error', load: 'Load isCheckNotAgain Error' },
);

/** The digits of the screen lock; kept with the secrets. */
export const { save: saveLockPassword, load: loadLockPassword } = savedRecord<number[], undefined>(
  SECRETS.lockPassword,
  undefined,
  { save: 'Save setLockPassword Error', load: 'IsSet LockPassword Error' },
  { load: () => loadSecret(SECRETS.lockPassword), save: (text) => saveSecret(SECRETS.lockPassword, text) },
);
