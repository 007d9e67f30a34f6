/*
 * Runs a store's operations on Node's own SQLite, each as one transaction through `runOperation`.
 * The first operation that isn't made to fail opens and prepares the database, and later ones
 * reuse it.
 */
import { DatabaseSync } from 'node:sqlite';
import {
  type Database,
  type OpenStore,
  type Operations,
  runOperation,
  type SqlValue,
  type Store,
  serveOperations,
} from './databaseOperations';

let failures = 0;
/** Makes the next operations fail, as a full phone does. */
export const failNextOperations = (count = 1) => {
  // The count is shared by all open stores and replaces what was left of an earlier one.
  failures = count;
};

/** A real file, which SQLite deletes when the test ends. */
function open({ prepare }: Store<Operations>): Database {
  const file = new DatabaseSync('');
  const database: Database = {
    run: (sql, ...values) => void file.prepare(sql).run(...values),
    all: <Row>(sql: string, ...values: SqlValue[]) => file.prepare(sql).all(...values) as Row[],
  };
  prepare(database);
  return database;
}

export function openStore<Known extends Operations>(store: Store<Known>): OpenStore<Known> {
  let database: Database | undefined;
  return serveOperations(store, async (name, values) => {
    // This comes before the database is opened or a transaction begins: after
    // `failNextOperations(2)` two calls reject and the third runs.
    if (failures > 0) {
      failures -= 1;
      throw new Error('database or disk is full');
    }
    database ??= open(store);
    return runOperation(store, database, name, values);
  });
}
