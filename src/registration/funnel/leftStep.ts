import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { readNumber, readText } from '@/core/values/read';
import { runtime } from '@/platform/runtime';
import { getRegistrationStepIndex, previewStageOf } from '../parts/stepOrder';

/** Later a phone's user expects an app to begin at its start. */
const VALID_MS = 30 * 60_000;

const entry = () => ownKey('quillora:registration:leftStep');

const logFailure = (error: unknown) => console.warn('[LEFT_STEP]', messageOf(error));

/** Remembers the step in case the phone ends the app behind another one. A browser keeps the page's address. */
export async function noteLeftStep(screen: string): Promise<void> {
  if (!runtime.native || getRegistrationStepIndex(screen, 'reward') === 0) return;
  await saveJson(entry(), { screen, at: Date.now() }).catch(logFailure);
}

/** For a member who comes back while the app still runs: the step is open as they left it. */
export const forgetLeftStep = (): Promise<void> => removeItem(entry()).catch(logFailure);

/** The step at which the phone ended the app, once. */
export async function takeLeftStep(): Promise<string | null> {
  if (!runtime.native) return null;
  const left = await loadJson(entry()).catch(() => null);
  if (!left) return null;
  await forgetLeftStep();
  const screen = readText(left, 'screen');
  const isStep = getRegistrationStepIndex(screen, 'reward') > 0 && !previewStageOf(screen);
  return isStep && Date.now() - (readNumber(left, 'at') ?? 0) <= VALID_MS ? screen : null;
}
