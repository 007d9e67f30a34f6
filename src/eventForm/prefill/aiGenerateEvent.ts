import { isDone } from '@/core/http/isDone';
import { toldReason } from '@/core/http/toldReason';
import { APIfetchMedia } from '@/core/http/upload';
import { messageOf } from '@/core/values/messageOf';
import { readText } from '@/core/values/read';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';

/** `error` is what the server says to the member, if anything. */
export type AIEventOutcome = { ok: true; data: Partial<AIEventResult> } | { ok: false; error: string };

/** A server may answer with something else, or with nothing: without any of these there is no event. */
const holdsEvent = (data: unknown): data is Partial<AIEventResult> =>
  readText(data, 'title', 'productName', 'name', 'copywrite', 'introduce') !== '';

/** Has a whole event written from a few words about it. Never fails: the outcome says what went wrong. */
export async function aiGenerateEvent(prompt: string): Promise<AIEventOutcome> {
  const form = new FormData();
  form.append('prompt', prompt);
  try {
    const answer = await APIfetchMedia('aiGenerateEvent', form, { timeoutMs: 30_000 });
    const { data } = answer;
    return isDone(answer) && holdsEvent(data) ? { ok: true, data } : { ok: false, error: toldReason(data) };
  } catch (error) {
    console.warn('[aiGenerateEvent]', messageOf(error));
    return { ok: false, error: '' };
  }
}
