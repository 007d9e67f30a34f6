import { readText } from '@/core/values/read';

/** One company promotion as it was previewed. */
export interface PreviewMark {
  ownerId: string | number | null | undefined;
  sourceDraftId: unknown;
  /** The preview record of the registration. */
  input: unknown;
  assetKeys: readonly unknown[] | undefined;
}

const MOST_MARKS = 20;
const SHOWN_FIELDS = ['title', 'productName', 'copywrite', 'introduce', 'startDate', 'endDate'];

/**
 * How far each preview was gone through. The key holds what the preview showed, so that
 * a changed one must be gone through again.
 */
const marks = new Map<string, 'watched' | 'passed'>();

function keyOf({ ownerId, sourceDraftId, input, assetKeys }: PreviewMark): string | null {
  if (!ownerId || !sourceDraftId || !assetKeys?.length || !assetKeys.every(Boolean)) return null;
  const texts = SHOWN_FIELDS.map((field) => readText(input, field));
  return JSON.stringify([String(ownerId), sourceDraftId, assetKeys, ...texts]);
}

export function markParticipationMediaViewed(preview: PreviewMark): boolean {
  const key = keyOf(preview);
  if (!key) return false;
  const [oldest = ''] = marks.keys();
  if (marks.size >= MOST_MARKS) marks.delete(oldest);
  marks.set(key, 'watched');
  return true;
}

export function markParticipationQuizPassed(preview: PreviewMark): boolean {
  const key = keyOf(preview);
  if (!key || !marks.has(key)) return false;
  marks.set(key, 'passed');
  return true;
}

export const participationPreviewComplete = (preview: PreviewMark): boolean =>
  marks.get(keyOf(preview) ?? '') === 'passed';
