import { onKoreanClock, toValidDate } from './dates';
import { firstPresent, readText } from './read';

/** When the server wrote a record, in milliseconds. */
export const recordCreatedTime = (record: unknown): number | null =>
  toValidDate(firstPresent(record, 'createdAt', 'created_at', 'rm_created_at', 'timestamp'))?.getTime() ?? null;

/** 2025. 03. 07. 09:05:00 on a Korean clock. */
export function formatCreatedRecordTime(record: unknown): string {
  const time = recordCreatedTime(record);
  if (time === null) return '생성 시각 기록 없음';
  const [day = '', clock = ''] = onKoreanClock(new Date(time)).toISOString().split('T');
  return `${day.replaceAll('-', '. ')}. ${clock.slice(0, 8)}`;
}

const byNumber = new Intl.Collator('ko', { numeric: true });

/** Newest first; undated records last. Equal times fall back to the id, so that the order holds still. */
export function newestCreatedRecords<T>(records: readonly T[]): T[] {
  const rows = records.map((record) => ({
    record,
    time: recordCreatedTime(record) ?? Number.NEGATIVE_INFINITY,
    id: readText(record, 'rm_id', 'draftId'),
  }));
  rows.sort((a, b) => (a.time === b.time ? byNumber.compare(b.id, a.id) : b.time - a.time));
  return rows.map(({ record }) => record);
}
