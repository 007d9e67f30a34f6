/** A record from outside whose fields nobody has checked yet. */
export type Row = Record<string, unknown>;

export const isRow = <Value>(value: Value): value is Value & Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isEmptyString = (value: string | null | undefined): boolean => !value?.trim();

/** A blank text holds nothing: servers send it for "not set". */
export const isMissing = (value: unknown): boolean =>
  value == null || (typeof value === 'string' && isEmptyString(value));

/** The first of the named fields that holds something. */
export function firstPresent(row: unknown, ...names: string[]): unknown {
  if (!isRow(row)) return undefined;
  for (const name of names) {
    const value = row[name];
    if (!isMissing(value)) return value;
  }
  return undefined;
}

export function textOf(value: unknown): string {
  if (typeof value === 'string') return value.trim();
  return typeof value === 'number' || typeof value === 'boolean' ? String(value) : '';
}

/** The text on one line, every run of white space one blank: what texts are compared by. */
export const normalizeText = (value: unknown): string => textOf(value).replace(/\s+/g, ' ');

const NUMERAL = /^[+-]?(\d+|\d{1,3}(,\d{3})+)(\.\d+)?$/;

/** A number or a numeral, with or without grouping. Anything else is no number rather than 0. */
export function numberOf(value: unknown): number | null {
  if (typeof value === 'number') return Number.isFinite(value) ? value : null;
  const text = textOf(value);
  return NUMERAL.test(text) ? Number(text.replaceAll(',', '')) : null;
}

export const flagOf = (value: unknown): boolean => /^(1|true|yes|y)$/i.test(textOf(value));

export const readText = (row: unknown, ...names: string[]): string => textOf(firstPresent(row, ...names));

export const readNumber = (row: unknown, ...names: string[]): number | null => numberOf(firstPresent(row, ...names));

export const readFlag = (row: unknown, ...names: string[]): boolean => flagOf(firstPresent(row, ...names));

export function readRecord(row: unknown, ...names: string[]): Row | null {
  const value = firstPresent(row, ...names);
  return isRow(value) ? value : null;
}

export function readList(row: unknown, ...names: string[]): unknown[] {
  const value = firstPresent(row, ...names);
  return Array.isArray(value) ? value : [];
}

/** A list of records; whatever else stands in the list is left out. */
export const readRows = (row: unknown, ...names: string[]): Row[] => readList(row, ...names).filter(isRow);
