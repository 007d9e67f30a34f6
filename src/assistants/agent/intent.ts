import { DEEPSEEK_NLP_URL, GOOGLE_STT_URL, OPENAI_STT_URL } from '@/core/config/agent';
import { fetchWithTimeout } from '@/core/http/request';
import { isRow, normalizeText, type Row, readText } from '@/core/values/read';

const JSON_HEADERS = { 'Content-Type': 'application/json' };

async function askService(url: string, body: object): Promise<Row | null> {
  if (!url) return null;
  const request = { method: 'POST', headers: JSON_HEADERS, body: JSON.stringify(body) };
  const { ok, data } = await fetchWithTimeout(url, request);
  return ok && isRow(data) ? data : null;
}

/** What a sentence means, by the first service that knows; null for an empty one. Fails when a service can't be reached. */
export async function analyzeIntent(sentence: unknown): Promise<Row | null> {
  const text = normalizeText(sentence);
  if (!text) return null;
  const analysis = await askService(DEEPSEEK_NLP_URL, { text });
  if (readText(analysis, 'intent')) return analysis;
  const other = (await askService(OPENAI_STT_URL, { text })) ?? (await askService(GOOGLE_STT_URL, { text }));
  return other ?? { intent: 'unknown', text };
}

const WORDS_OF_ASSENT =
  /네|넵|예|응|오케이?|ok|확인|다음|단계|넘어|진행|계속|맞아|시작|으로|가자|갈게|해|주세요|줘|할게|했어|요|[\s,.!]/gi;

/** Whether a sentence agrees, or asks to go on, and says no more: "가격은 다음 주부터 올라요" does neither. */
export function shouldAdvanceOnConfirm(sentence: unknown): boolean {
  const text = normalizeText(sentence);
  return text !== '' && text.replace(WORDS_OF_ASSENT, '') === '';
}
