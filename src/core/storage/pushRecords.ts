import { KEYS } from './keys';
import { savedRecord } from './savedRecord';
import { row } from './storedShapes';

export const { save: savePushNoty, load: loadPushNoty } = savedRecord(KEYS.pushNoty, row, undefined, {
  save: 'Save Push Notification Error',
  load: 'Load Push Notification Error',
});

/** The notification that was tapped last. */
export const { save: saveLastPushNoty, load: loadLastPushNoty } = savedRecord(KEYS.lastPushNoty, row, undefined, {
  save: 'Save LastPushNoty Error',
  load: 'Load LastPushNoty Error',
});
