import { callServer } from '@/core/http/callServer';
import type { ReplyOf } from '@/core/wire/rules';

/** Has an event written from a few words about it. */
export function aiGenerateEvent(prompt: string): Promise<ReplyOf<'aiGenerateEvent'>> {
  const form = new FormData();
  form.append('prompt', prompt);
  return callServer('aiGenerateEvent', form, { timeoutMs: 30_000 });
}
