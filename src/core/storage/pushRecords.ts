import { KEYS } from './keys';
import { savedRecord } from './savedRecord';

type PushRecord = Record<string, unknown>;

export const { save: savePushNoty, load: loadPushNoty } = savedRecord<PushRecord, undefined>(KEYS.pushNoty, undefined, {
  save: 'Save Push Notification Error',
  load: 'Load Push Notification Error',
});

/** The notification that was tapped last. */
export const { save: saveLastPushNoty, load: loadLastPushNoty } = savedRecord<PushRecord, undefined>(
  KEYS.lastPushNoty,
  undefined,
  { save: 'Save LastPushNoty Error', load: 'Load LastPushNoty Error' },
);
