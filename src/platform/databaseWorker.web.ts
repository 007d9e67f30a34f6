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

Object.assign(globalThis, {
  // Where a bundled module learns its own address. The bundler provides it for pages, not for workers.
  __ExpoImportMetaRegistry: { url: globalThis.location.href },
  // Of its ways to keep files only one is used here; the others would start workers of their own.
  sqlite3ApiConfig: { disable: { vfs: { opfs: true, 'opfs-vfs': true, 'opfs-wl': true, kvvfs: true } } },
});

/** The library's own types leave its options out. */
const startProgram = startSqlite as (options: { locateFile(): string }) => ReturnType<typeof startSqlite>;

/** Fails by name where the browser keeps no files at all, as some do in a private window. */
async function openFolder(file: string): Promise<SAHPoolUtil> {
  await (async () => navigator.storage.getDirectory())().catch((cause) => {
    throw new Error('NO_FILES_KEPT', { cause });
  });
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

/** How long a tab keeps the file for its next operation: alone, and when another tab waits for it. */
const IDLE_MS = { alone: 2000, wanted: 20 };
/** A busy tab lets the others in between. */
const TURN_MS = 500;

interface Turn {
  database: Database;
  until: number;
  end(): void;
}

/** Runs in a worker: answers the page's operations. One tab at a time holds the file. */
export function serveStore(store: Store<Operations>): void {
  const lock = `quillora-${store.file}`;
  const otherTabs = new BroadcastChannel(lock);
  let folder: Promise<SAHPoolUtil> | undefined;
  let turn: Turn | undefined;
  let isWanted = false;
  let idle: ReturnType<typeof setTimeout> | undefined;

  const hold = async (begin: (turn: Turn) => void) => {
    folder ??= openFolder(store.file);
    const files = await folder;
    if (files.isPaused()) await files.unpauseVfs();
    try {
      const { database, close } = open(files, store);
      const { pending = [] } = await navigator.locks.query();
      isWanted = pending.some(({ name }) => name === lock);
      await new Promise<void>((end) => begin({ database, until: Date.now() + TURN_MS, end }));
      close();
    } finally {
      files.pauseVfs();
    }
  };

  const takeTurn = () =>
    new Promise<Turn>((resolve, reject) => {
      otherTabs.postMessage('wanted');
      navigator.locks
        .request(lock, () => hold(resolve))
        .catch((error) => {
          folder = undefined;
          reject(error);
        });
    });

  const endTurn = () => {
    turn?.end();
    turn = undefined;
  };

  const endWhenIdle = () => {
    clearTimeout(idle);
    idle = setTimeout(endTurn, isWanted ? IDLE_MS.wanted : IDLE_MS.alone);
  };

  otherTabs.onmessage = () => {
    isWanted = true;
    if (idle) endWhenIdle();
  };

  const work = async ({ id, name, values }: Question): Promise<Answer> => {
    clearTimeout(idle);
    idle = undefined;
    try {
      if (turn && isWanted && turn.until < Date.now()) endTurn();
      turn ??= await takeTurn();
      return { id, result: runOperation(store, turn.database, name, values) };
    } catch (error) {
      return { id, failure: String(error) };
    } finally {
      endWhenIdle();
    }
  };

  let last: Promise<unknown> = Promise.resolve();
  globalThis.onmessage = ({ data }: MessageEvent<Question>) => {
    last = last.then(async () => globalThis.postMessage(await work(data)));
  };
}
