import { DEEPSEEK_NLP_URL, GOOGLE_STT_URL, OPENAI_STT_URL } from '@/core/config/agent';
import { fetchWithTimeout } from '@/core/http/request';
import { isRow, normalizeText, type Row, readText } from '@/core/values/read';

const JSON_HEADERS = { 'Content-Type': 'application/json' };

async function postJson(url: string, body: object): Promise<Row | null> {
  if (!url) return null;
  const request = { method: 'POST', headers: JSON_HEADERS, body: JSON.stringify(body) };
  const { ok, data } = await fetchWithTimeout(url, request);
  return ok && isRow(data) ? data : null;
}

/** What a sentence means, by the first service that knows; null for an empty one. Fails when a service can't be reached. */
export async function analyzeIntent(sentence: unknown): Promise<Row | null> {
  const text = normalizeText(sentence);
  if (!text) return null;
  const analysis = await postJson(DEEPSEEK_NLP_URL, { text });
  if (readText(analysis, 'intent')) return analysis;
  const other = (await postJson(OPENAI_STT_URL, { text })) ?? (await postJson(GOOGLE_STT_URL, { text }));
  return other ?? { intent: 'unknown', text };
}

const YES = /^(예|네|응|오케|오케이|ok)$/i;
const GO_ON = /확인|다음|넘어가|진행|계속|맞아/;

/** Whether a sentence agrees, or asks to go on. */
export function shouldAdvanceOnConfirm(sentence: unknown): boolean {
  const text = normalizeText(sentence);
  return YES.test(text) || GO_ON.test(text);
}
