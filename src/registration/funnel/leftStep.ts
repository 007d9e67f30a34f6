import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { messageOf } from '@/core/values/messageOf';
import { readFlag, readNumber, readText } from '@/core/values/read';
import { runtime } from '@/platform/runtime';
import { getRegistrationStepIndex, previewStageOf } from '../parts/stepOrder';

/** Later a phone's user expects an app to begin at its start. */
const VALID_MS = 30 * 60_000;

const entry = () => ownKey('quillora:registration:leftStep');

const logFailure = (error: unknown) => console.warn('[LEFT_STEP]', messageOf(error));

/** Before their first step, candidates say who they are and take a photo of their symbol. */
const CANDIDATE_PAGES = ['ElectionCandidateUpdate1', 'ElectionCandidateUpdate2', 'PartyLogoUpload'];

/** They have no number among the steps. */
const SHOP_PAGES = ['EventAdvertiserUpdate1', 'EventAdvertiserUpdate2'];

/** The address under which a step opens again, with the draft that it is a part of; null for what is no step. */
function addressOf(screen: string, isElection: boolean): string | null {
  if (previewStageOf(screen)) return null;
  if (!isElection) return SHOP_PAGES.includes(screen) || getRegistrationStepIndex(screen, 'reward') > 0 ? screen : null;
  if (CANDIDATE_PAGES.includes(screen)) return screen;
  return getRegistrationStepIndex(screen, 'election') > 0 ? `${screen}?mode=election` : null;
}

/** Remembers the step in case the phone ends the app behind another one. A browser keeps the page's address. */
export async function noteLeftStep(screen: string, isElection = false): Promise<void> {
  if (!runtime.native || !addressOf(screen, isElection)) return;
  await saveJson(entry(), { screen, isElection, at: Date.now() }).catch(logFailure);
}

/** For a member who comes back while the app still runs: the step is open as they left it. */
export const forgetLeftStep = (): Promise<void> => removeItem(entry()).catch(logFailure);

/** The address of the step at which the phone ended the app, once. */
export async function takeLeftStep(): Promise<string | null> {
  if (!runtime.native) return null;
  const left = await loadJson(entry()).catch(() => null);
  if (!left) return null;
  await forgetLeftStep();
  const address = addressOf(readText(left, 'screen'), readFlag(left, 'isElection'));
  return Date.now() - (readNumber(left, 'at') ?? 0) <= VALID_MS ? address : null;
}
