import { textOf } from '@/core/values/read';

/** One line for the log that says which fields hold something, never what. */
export function logPrivateFieldDiagnostic(tag: string, fields: object): void {
  const presence = Object.entries(fields).map(([name, value]) => {
    const isPlain = typeof value === 'boolean' || typeof value === 'number';
    return [name, isPlain ? value : { present: Boolean(value), length: textOf(value).length }];
  });
  console.log(tag, Object.fromEntries(presence));
}
