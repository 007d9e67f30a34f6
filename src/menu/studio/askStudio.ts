import { APIfetch } from '@/core/http/calls';
import { isRow } from '@/core/values/read';
import type { AnswerOf, BodyOf } from '@/core/wire/payload';
import type { ImageStudioCalls } from '@/core/wire/rest/imageStudio';

interface Failures {
  /** Stands before the status of a refused call. */
  refused: string;
  /** Says it where the server doesn't. */
  code: string;
}

/** What the server made of it. Fails unless the server says that all went well. */
export async function askStudio<Path extends keyof ImageStudioCalls>(
  path: Path,
  body: BodyOf<Path>,
  timeoutMs: number,
  { refused, code }: Failures,
): Promise<AnswerOf<Path>> {
  const { ok, status, data } = await APIfetch(path, body, { timeoutMs });
  if (!ok) throw new Error(`${refused}: ${status}`);
  if (!isRow(data) || data.ok !== true) throw new Error((isRow(data) && String(data.message ?? '')) || code);
  return data;
}
