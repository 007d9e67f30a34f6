import { KEYS } from './keys';
import { deviceRecord, recordAt, savedRecord } from './savedRecord';
import { loadSecret, ownSecret, saveOwnSecret } from './secrets';
import { flag, listOf, number, type Reader, text } from './storedShapes';

/** A PIN counts whole or not at all. */
const digits: Reader<number[]> = (stored) => {
  const read = listOf(number)(stored);
  return read?.length === (stored as unknown[]).length ? read : null;
};

/** How often the PIN was typed wrong since it was last right, and when it was the latest time. */
export interface WrongPins {
  count: number;
  at: number;
}

const wrongPins: Reader<WrongPins> = (stored) => {
  const { count, at } = Object(stored);
  return Number.isFinite(count) && Number.isFinite(at) ? { count, at } : null;
};

export const { save: saveIsSetGlobalNotice, load: loadIsSetGlobalNotice } = savedRecord(
  'isSetGlobalNotice',
  flag,
  undefined,
  { save: 'IsSet Global Notice Error', load: 'IsSet Global Notice Error' },
);

export const { save: saveIsSetScreenLock, load: loadIsSetScreenLock } = savedRecord(
  'isSetScreenLock',
  flag,
  undefined,
  { save: 'Save IsSetScreenLock Error', load: 'Load IsSetScreenLock Error' },
);

export const { save: saveIsSetAutoAddFriend, load: loadIsSetAutoAddFriend } = savedRecord(
  'isSetAutoAddFriend',
  flag,
  null,
  { save: 'Save IsSetAutoAddFriend Error', load: 'Load IsSetAutoAddFriend Error' },
);

export const { save: saveWrongPins, load: loadWrongPins } = savedRecord('wrongPins', wrongPins, undefined, {
  save: 'Save WrongPins Error',
  load: 'Load WrongPins Error',
});

/** Whether the reminder to recharge stays away; a wish of the phone, not of one member. */
export const { save: saveIsCheckNotAgain, load: loadIsCheckNotAgain } = deviceRecord(KEYS.isCheckNotAgain, flag, null, {
  save: 'Save isCheckNotAgain Error',
  load: 'Load isCheckNotAgain Error',
});

/** The day on which the member was last reminded to recharge; empty from each login on. */
export const { save: saveChargeReminderDay, load: loadChargeReminderDay } = savedRecord('chargeReminderDay', text, '', {
  save: 'Save chargeReminderDay Error',
  load: 'Load chargeReminderDay Error',
});

/** Whether the steps of a registration read themselves out; a wish of the phone, not of one member. */
export const { save: saveAutoNarration, load: loadAutoNarration } = deviceRecord(KEYS.autoNarration, flag, true, {
  save: 'Save autoNarration Error',
  load: 'Load autoNarration Error',
});

/** The digits of the screen lock; kept with the secrets. */
export const { save: saveLockPassword, load: loadLockPassword } = recordAt(
  { load: () => loadSecret(ownSecret('lockPassword')), save: (text) => saveOwnSecret('lockPassword', text) },
  digits,
  undefined,
  { save: 'Save setLockPassword Error', load: 'IsSet LockPassword Error' },
);
