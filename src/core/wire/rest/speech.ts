import type { Call } from './call';

interface SpeechCalls {
  /** Of the speech service, which has an address of its own. The recording comes as "audio" or as "file". */
  stt: Call<FormData, { ok?: boolean; text: string }>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends SpeechCalls {}
}
