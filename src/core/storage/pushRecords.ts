import { KEYS } from './keys';
import { deviceRecord, savedRecord } from './savedRecord';
import { row } from './storedShapes';

export const { save: savePushNoty, load: loadPushNoty } = savedRecord('pushNoty', row, undefined, {
  save: 'Save Push Notification Error',
  load: 'Load Push Notification Error',
});

/** The notification that was tapped last: the phone reports it again, also to the next member. */
export const { save: saveLastPushNoty, load: loadLastPushNoty } = deviceRecord(KEYS.lastPushNoty, row, undefined, {
  save: 'Save LastPushNoty Error',
  load: 'Load LastPushNoty Error',
});
