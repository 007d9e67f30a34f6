import { readText } from '@/core/values/read';
import { anySuccess, type RulesOf, says } from '../reply';
import type { Call } from './call';

interface SpeechCalls {
  /** Of the speech service, which has an address of its own. The recording comes as "audio" or as "file". */
  stt: Call<FormData, { ok?: boolean; text: string }>;
}

export const speechRules = {
  /** The words; none where nothing was understood. */
  stt: (answer) => says((heard) => readText(heard, 'text', 'transcript'))(anySuccess(answer)),
} satisfies RulesOf<SpeechCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends SpeechCalls {}
}
