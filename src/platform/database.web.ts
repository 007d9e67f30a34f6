import { type OpenStore, type Operations, type Store, serveOperations } from './databaseOperations';

export interface Question {
  id: number;
  name: string;
  values: unknown[];
}

export interface Answer {
  id: number;
  result?: unknown;
  failure?: string;
}

interface Waiting {
  resolve(result: unknown): void;
  reject(error: Error): void;
}

/**
 * The browser forgets the files of a private window that nobody has looked at for ten minutes, while the window is open.
 * Looking at their folder is enough; a file that is held open is not.
 */
const LOOK_EVERY_MS = 4 * 60_000;

async function lookAtFiles(): Promise<void> {
  const folder = await navigator.storage.getDirectory();
  await folder.keys().next();
}

/** Only a worker may hold a file open, so the operations run there. It is started by the first of them. */
export function openStore<Known extends Operations>(
  store: Store<Known>,
  startWorker: () => Promise<Worker>,
): OpenStore<Known> {
  setInterval(() => void lookAtFiles().catch(() => {}), LOOK_EVERY_MS);
  const waiting = new Map<number, Waiting>();
  let worker: Promise<Worker> | undefined;
  let lastId = 0;

  const hear = ({ data }: MessageEvent<Answer>) => {
    const asked = waiting.get(data.id);
    waiting.delete(data.id);
    if (data.failure === undefined) asked?.resolve(data.result);
    else asked?.reject(new Error(data.failure));
  };
  const start = async () => {
    const started = await startWorker();
    started.onmessage = hear;
    started.onerror = ({ message }) => {
      // Its code could not be loaded: the next operation tries again.
      started.terminate();
      worker = undefined;
      for (const { reject } of waiting.values()) reject(new Error(message));
      waiting.clear();
    };
    return started;
  };

  return serveOperations(
    store,
    (name, values) =>
      new Promise((resolve, reject) => {
        lastId += 1;
        waiting.set(lastId, { resolve, reject });
        const question: Question = { id: lastId, name, values };
        worker ??= start();
        worker.then((started) => started.postMessage(question)).catch(reject);
      }),
  );
}
