import { KO_COPY_TABLE } from './koCopyTable';

type Table = typeof KO_COPY_TABLE;
type Placeholder<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}` ? Name | Placeholder<Rest> : never;
type CopyValue = string | number | null | undefined;

/** A text with gaps to fill; `t` asks for each of them by name. */
type OpenCopyKey = { [Key in keyof Table]: [Placeholder<Table[Key]>] extends [never] ? never : Key }[keyof Table];
/** A text that stands as it is. */
export type CopyKey = Exclude<keyof Table, OpenCopyKey>;

type Rows = Readonly<Record<string, string>>;

export const COPY_TABLES: Readonly<Record<string, Rows>> = { ko: KO_COPY_TABLE };

let locale = 'ko';

const findRow = (rows: Rows | undefined, key: string) => (rows && Object.hasOwn(rows, key) ? rows[key] : undefined);

/** The Korean text of a key. A key without a row gives itself, so that a gap shows on the screen and breaks nothing. */
export function t(key: CopyKey): string;
export function t<Key extends OpenCopyKey>(key: Key, values: Record<Placeholder<Table[Key]>, CopyValue>): string;
export function t(key: string, values: Record<string, CopyValue> = {}): string {
  const row = findRow(COPY_TABLES[locale], key) ?? findRow(KO_COPY_TABLE, key) ?? key;
  return Object.entries(values).reduce(
    (text, [name, value]) => text.replaceAll(`{{${name}}}`, () => String(value ?? '')),
    row,
  );
}

export function setLocale(code: string): void {
  if (Object.hasOwn(COPY_TABLES, code)) locale = code;
}

export const getLocale = () => locale;
