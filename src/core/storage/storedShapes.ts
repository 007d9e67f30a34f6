import { isRow, type Row } from '@/core/values/read';

/** Reads what lies in the storage into its type; null when it is something else. */
export type Reader<T> = (stored: unknown) => T | null;

const only =
  <T>(fits: (stored: unknown) => stored is T): Reader<T> =>
  (stored) =>
    fits(stored) ? stored : null;

export const flag = only((stored): stored is boolean => typeof stored === 'boolean');
export const text = only((stored): stored is string => typeof stored === 'string');
export const number = only((stored): stored is number => Number.isFinite(stored));
export const row: Reader<Row> = only(isRow);
/** For records that their reader looks through by itself. */
export const anything: Reader<unknown> = (stored) => stored;

/** What is damaged within a list or record is left out, and the rest stays. */
export const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (stored) =>
    Array.isArray(stored) ? stored.map(read).filter((one) => one !== null) : null;

export const byKey =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (stored) => {
    if (!isRow(stored)) return null;
    const entries = Object.entries(stored).map(([key, one]) => [key, read(one)] as const);
    return Object.fromEntries(entries.filter((entry): entry is [string, T] => entry[1] !== null));
  };
