import { STT_URL } from '@/core/config/services';
import { fetchWithTimeout } from '@/core/http/request';
import { speechRules } from '@/core/wire/rest/speech';

/** The words, empty where nothing was understood, or why there are none, as a sentence to the member. */
export type Transcript = { text: string } | { failure: string };

const PATIENCE_MS = 20_000;

/**
 * Has the speech service write down a recording. `name` is that of the file, without its ending; `part` that of the
 * form's part, by which the service knows who asks.
 */
export async function transcribe(sound: Blob, name: string, part: 'audio' | 'file' = 'audio'): Promise<Transcript> {
  if (!STT_URL) return { failure: '음성 변환 서버가 설정되지 않았습니다.' };
  const form = new FormData();
  form.append(part, sound, `${name}.${/mp4|m4a/.test(sound.type) ? 'm4a' : 'webm'}`);
  const address = `${STT_URL.replace(/\/+$/, '')}/stt`;
  const answer = await fetchWithTimeout(address, { method: 'POST', body: form }, PATIENCE_MS).catch(() => null);
  if (!answer) return { failure: '음성을 변환하지 못했습니다.' };
  if (!answer.ok) return { failure: `음성 변환 서버 오류 (${answer.status})` };
  const reply = speechRules.stt(answer);
  return reply.is === 'done' ? { text: reply.said } : { failure: '음성을 변환하지 못했습니다.' };
}
