import { APIfetchMedia } from '@/core/http/upload';
import { messageOf } from '@/core/values/messageOf';
import { isRow, readText } from '@/core/values/read';
import type { AIEventResult } from '@/core/wire/rest/aiCopy';

const UNKNOWN = '알 수 없는 오류가 발생했습니다.';

export type AIEventOutcome = { ok: true; data: Partial<AIEventResult> } | { ok: false; error: string };

/** Has a whole event written from a few words about it. Never fails: the outcome says what went wrong. */
export async function aiGenerateEvent({ prompt }: { prompt: string }): Promise<AIEventOutcome> {
  const form = new FormData();
  form.append('prompt', prompt);
  try {
    const { ok, status, data } = await APIfetchMedia('aiGenerateEvent', form, { timeoutMs: 30_000 });
    if (ok && isRow(data)) return { ok, data };
    return { ok: false, error: readText(data, 'message', 'error') || (ok ? UNKNOWN : `HTTP ${status}`) };
  } catch (error) {
    console.warn('[aiGenerateEvent]', messageOf(error));
    return { ok: false, error: messageOf(error) || UNKNOWN };
  }
}
