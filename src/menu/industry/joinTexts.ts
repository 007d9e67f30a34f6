import { textOf } from '@/core/values/read';

/** One searchable line of everything given, without the marks that separate entries. */
export const joinTexts = (values: readonly unknown[]): string =>
  values
    .flatMap((value) => textOf(value).split(/[\s,·/|]+/))
    .filter(Boolean)
    .join(' ');
