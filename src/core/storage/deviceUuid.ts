import { messageOf } from '@/core/values/messageOf';
import { installationId } from '@/platform/installation';
import { KEYS } from './keys';
import { loadText, saveText } from './keyValueStore';

const isUsable = (id: string | null): id is string => Boolean(id) && id !== 'unknown';

const makeId = () => `quillora_${Date.now().toString(36)}_${Math.random().toString(36).slice(2)}`;

/** The same at every start: the phone's own id where it has one, else one that is made once and stored. */
export async function loadDeviceUuid(): Promise<string> {
  const own = await installationId().catch(() => null);
  if (isUsable(own)) return own;
  const made = makeId();
  try {
    const stored = await loadText(KEYS.deviceUuid);
    if (isUsable(stored)) return stored;
    await saveText(KEYS.deviceUuid, made);
  } catch (error) {
    console.log('[getDeviceInfo]', messageOf(error));
  }
  return made;
}
