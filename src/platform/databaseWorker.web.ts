import startSqlite, { type SAHPoolUtil } from '@sqlite.org/sqlite-wasm';
import program from '@sqlite.org/sqlite-wasm/sqlite3.wasm';
import type { Answer, Question } from './database.web';
import {
  type Database,
  type Operations,
  QUICK_WRITES,
  runOperation,
  type SqlValue,
  type Store,
} from './databaseOperations';

/** A tab that has nothing to do leaves the file to the others. */
const IDLE_MS = 100;
/** A busy one lets them in between. */
const TURN_MS = 500;

/** The library's own types leave its options out. */
const startProgram = startSqlite as (options: { locateFile(): string }) => ReturnType<typeof startSqlite>;

Object.assign(globalThis, {
  // Where a bundled module learns its own address. The bundler provides it for pages, not for workers.
  __ExpoImportMetaRegistry: { url: globalThis.location.href },
  // Of its ways to keep files only one is used here; the others would start workers of their own.
  sqlite3ApiConfig: { disable: { vfs: { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true } } },
});

interface Turn {
  database: Database;
  until: number;
  end(): void;
}

async function openFolder(file: string): Promise<SAHPoolUtil> {
  const sqlite = await startProgram({ locateFile: () => program });
  return sqlite.installOpfsSAHPoolVfs({ name: file, initialCapacity: 4 });
}

function open(folder: SAHPoolUtil, { file, prepare }: Store<Operations>) {
  const opened = new folder.OpfsSAHPoolDb(`/${file}`);
  // Only who has the file to itself can do without shared memory.
  opened.exec(`PRAGMA locking_mode = exclusive; ${QUICK_WRITES}`);
  const database: Database = {
    run: (sql, ...bind) => void opened.exec({ sql, bind: bind.length > 0 ? bind : undefined }),
    all: <Row>(sql: string, ...bind: SqlValue[]) => opened.selectObjects(sql, bind) as Row[],
  };
  prepare(database);
  return { database, close: () => opened.close() };
}

/** Runs in a worker: answers the page's operations. One tab at a time holds the file. */
export function serveStore(store: Store<Operations>): void {
  let folder: Promise<SAHPoolUtil> | undefined;
  let turn: Turn | undefined;
  let idle: ReturnType<typeof setTimeout> | undefined;

  const takeTurn = () =>
    new Promise<Turn>((resolve, reject) => {
      const hold = async () => {
        folder ??= openFolder(store.file);
        const files = await folder;
        if (files.isPaused()) await files.unpauseVfs();
        const { database, close } = open(files, store);
        await new Promise<void>((end) => resolve({ database, until: Date.now() + TURN_MS, end }));
        close();
        files.pauseVfs();
      };
      navigator.locks.request(`quillora-${store.file}`, hold).catch((error) => {
        folder = undefined;
        reject(error);
      });
    });

  const endTurn = () => {
    turn?.end();
    turn = undefined;
  };

  const work = async ({ id, name, values }: Question): Promise<Answer> => {
    clearTimeout(idle);
    try {
      if (turn && turn.until < Date.now()) endTurn();
      turn ??= await takeTurn();
      return { id, result: runOperation(store, turn.database, name, values) };
    } catch (error) {
      return { id, failure: String(error) };
    } finally {
      idle = setTimeout(endTurn, IDLE_MS);
    }
  };

  let last: Promise<unknown> = Promise.resolve();
  globalThis.onmessage = ({ data }: MessageEvent<Question>) => {
    last = last.then(async () => globalThis.postMessage(await work(data)));
  };
}
