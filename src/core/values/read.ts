import type { EventFieldName } from '../wire/rest/eventRow';

/** A record from outside whose fields nobody has checked yet. */
export type Row = Record<string, unknown>;

export const isRow = <Value>(value: Value): value is Value & Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isEmptyString = (value: string | null | undefined): boolean => !value?.trim();

/** A blank text holds nothing: servers send it for "not set". */
export const isMissing = (value: unknown): boolean =>
  value == null || (typeof value === 'string' && isEmptyString(value));

/**
 * Names of fields. One that begins as those of the server's events do has to be among them: under a former name it would
 * always be empty, and nobody would notice.
 */
export type FieldNames<Name extends string> = (Name &
  (Name extends `rm_${string}` | `ad_${string}` ? Extract<Name, EventFieldName> : Name))[];

/** The first of the named fields that holds something. */
export function firstPresent<Name extends string>(row: unknown, ...names: FieldNames<Name>): unknown {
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

export const readText = <Name extends string>(row: unknown, ...names: FieldNames<Name>): string =>
  textOf(firstPresent<string>(row, ...names));

export const readNumber = <Name extends string>(row: unknown, ...names: FieldNames<Name>): number | null =>
  numberOf(firstPresent<string>(row, ...names));

export const readFlag = <Name extends string>(row: unknown, ...names: FieldNames<Name>): boolean =>
  flagOf(firstPresent<string>(row, ...names));

/** Null where nobody has said yes or no. */
export const readAnswer = <Name extends string>(row: unknown, ...names: FieldNames<Name>): boolean | null =>
  firstPresent<string>(row, ...names) === undefined ? null : readFlag<string>(row, ...names);

export function readRecord<Name extends string>(row: unknown, ...names: FieldNames<Name>): Row | null {
  const value = firstPresent<string>(row, ...names);
  return isRow(value) ? value : null;
}

export function readList<Name extends string>(row: unknown, ...names: FieldNames<Name>): unknown[] {
  const value = firstPresent<string>(row, ...names);
  return Array.isArray(value) ? value : [];
}

/** A list of records; whatever else stands in the list is left out. */
export const readRows = <Name extends string>(row: unknown, ...names: FieldNames<Name>): Row[] =>
  readList<string>(row, ...names).filter(isRow);

/** Those of the named fields that say something, each as `read` takes it; the others stay away. */
export const readEach = <Value>(row: Row, names: readonly string[], read: (value: unknown) => Value) =>
  Object.fromEntries(names.flatMap((name) => (row[name] == null ? [] : [[name, read(row[name])]])));
