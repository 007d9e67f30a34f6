import { messageOf } from '@/core/values/messageOf';
import { wait } from '@/core/wait';
import type { AnswerOf } from '@/core/wire/payload';
import { sendFiles } from '@/platform/sendFiles';
import { ApiError, type ApiResult } from './answer';
import { sendWithRefresh } from './refresh';
import { whileOpen } from './session';
import { postForm } from './upload';

const TIME_LIMIT_MS = 180_000;
/** What a gateway answers while the server behind it is away for a moment. */
const TRANSIENT = [502, 503, 504];
/** How long to wait before each send. */
const PAUSES_MS = [0, 0, 500, 1000];

export type RegistrationResult = ApiResult<AnswerOf<'registEvent'>> & {
  /** For the log: which road the answered send took. */
  transport: 'files' | 'plain';
};

/**
 * Registers an event, which may carry many photos over a poor connection. Where the road for files brings no answer
 * the plain one is tried, up to three times. The form is built anew each time, always with the same trace id, by which
 * the server knows a repeat and gives it the first answer instead of a second event.
 */
export async function APIfetchMediaRegistEvent(
  buildForm: () => FormData | Promise<FormData>,
): Promise<RegistrationResult> {
  let failure: unknown;
  for (const [attempt, pause] of PAUSES_MS.entries()) {
    if (pause > 0) await whileOpen(wait(pause));
    const [transport, send] = attempt === 0 ? (['files', sendFiles] as const) : (['plain', undefined] as const);
    try {
      const answer = await sendWithRefresh(
        async (used) => postForm('registEvent', await buildForm(), used, TIME_LIMIT_MS, send),
        (_refusal, unauthorized) => unauthorized,
      );
      if (attempt > 0 || !TRANSIENT.includes(answer.status)) return { ...answer, transport } as RegistrationResult;
      console.log('[APIfetchMediaRegistEvent]', { sendAgainAfter: answer.status });
    } catch (error) {
      failure = error;
      console.log('[EVENT_REGISTER][FETCH_RETRY]', { attempt: attempt + 1, message: messageOf(error) });
    }
  }
  console.log('[EVENT_REGISTER][TRANSPORT_FAIL]', messageOf(failure));
  throw new ApiError(messageOf(failure) || 'registEvent_transport_failed', { cause: failure });
}
