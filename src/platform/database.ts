import { openDatabaseSync } from 'expo-sqlite';
import {
  type Database,
  type OpenStore,
  type Operations,
  QUICK_WRITES,
  runOperation,
  type Store,
  serveOperations,
} from './databaseOperations';

function open({ file, prepare }: Store<Operations>): Database {
  const opened = openDatabaseSync(file);
  opened.execSync(QUICK_WRITES);
  const database: Database = {
    run: (sql, ...values) => void opened.runSync(sql, values),
    all: (sql, ...values) => opened.getAllSync(sql, values),
  };
  prepare(database);
  return database;
}

/** The file is opened by the first operation. Browsers work on it beside the page, in the worker that is started. */
export function openStore<Known extends Operations>(
  store: Store<Known>,
  _startWorker: () => Promise<Worker>,
): OpenStore<Known> {
  let database: Database | undefined;
  return serveOperations(store, async (name, values) => {
    database ??= open(store);
    return runOperation(store, database, name, values);
  });
}
