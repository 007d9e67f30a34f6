import { isRow } from './read';

/** Writes equal data the same way, whatever the order of the fields: to compare records by. */
export const canonicalText = (value: unknown): string =>
  JSON.stringify(value ?? null, (_name, part) =>
    isRow(part) ? Object.fromEntries(Object.entries(part).sort(([one], [other]) => (one < other ? -1 : 1))) : part,
  );

export const isSameData = (one: unknown, other: unknown): boolean =>
  one === other || canonicalText(one) === canonicalText(other);
