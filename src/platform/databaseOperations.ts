export type SqlValue = string | number | null;

/** A write waits for the disk only now and then. A crash loses nothing; a power cut may lose the last moments. */
export const QUICK_WRITES = 'PRAGMA journal_mode = wal; PRAGMA synchronous = normal';

/** An open SQLite file. A statement has done its work when it returns. */
export interface Database {
  run(sql: string, ...values: SqlValue[]): void;
  all<Row>(sql: string, ...values: SqlValue[]): Row[];
}

// biome-ignore lint/suspicious/noExplicitAny: nothing else fits functions of different arguments.
export type Operations = Record<string, (database: Database, ...values: any[]) => unknown>;

/** What one database file holds. Each operation is a transaction: it happens whole or not at all. */
export interface Store<Known extends Operations> {
  file: string;
  /** Makes the tables that aren't there yet. */
  prepare(database: Database): void;
  operations: Known;
}

type Served<Operation> = Operation extends (database: Database, ...values: infer Values) => infer Result
  ? (...values: Values) => Promise<Result>
  : never;

/** The store as the app sees it: its operations, without the database. They run in the order they are called. */
export type OpenStore<Known extends Operations> = { [Name in keyof Known]: Served<Known[Name]> };

export function serveOperations<Known extends Operations>(
  { operations }: Store<Known>,
  serve: (name: string, values: unknown[]) => Promise<unknown>,
): OpenStore<Known> {
  const served = Object.keys(operations).map((name) => [name, (...values: unknown[]) => serve(name, values)]);
  return Object.fromEntries(served);
}

/** One operation from begin to end, on a database that understands plain SQL. */
export function runOperation<Known extends Operations>(
  { operations }: Store<Known>,
  database: Database,
  name: string,
  values: unknown[],
): unknown {
  database.run('BEGIN IMMEDIATE');
  try {
    const result = operations[name]?.(database, ...values);
    database.run('COMMIT');
    return result;
  } catch (error) {
    try {
      database.run('ROLLBACK');
    } catch {
      // A full disk has ended the transaction already; why it failed matters more.
    }
    throw error;
  }
}
