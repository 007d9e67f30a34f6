// It sets up how the code of screens is fetched.
import 'expo';

/** By then a phone may have changed its network, and the answer will never find it. */
const LIMIT_MS = 20_000;

type LoadFiles = (files: string | readonly string[]) => Promise<void>;

declare global {
  /** The bundler's own way to fetch the code of a screen. It waits for an answer for as long as the browser does. */
  var __loadBundleAsync: (LoadFiles & { isReady?: (files: readonly string[]) => boolean }) | undefined;
}

const load = globalThis.__loadBundleAsync;
/** How often each file had no answer in time. */
const silences = new Map<string, number>();

/** Asked again under its own address, a browser would go on waiting for the same answer; a late one still counts. */
function fetchFile(file: string, silent: number): Promise<void> {
  const again = Array.from({ length: silent }, (_, count) => `${file}?again=${count + 1}`);
  return Promise.any([file, ...again].map((address) => load?.([address])));
}

async function fetchInTime(file: string): Promise<void> {
  const silent = silences.get(file) ?? 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      silences.set(file, silent + 1);
      reject(new Error('CODE_FILE_SILENT'));
    }, LIMIT_MS);
  });
  await Promise.race([fetchFile(file, silent), silence]).finally(() => clearTimeout(timer));
}

// While the app is being worked on, its code is made when it is asked for, and that takes its time.
if (load && !__DEV__) {
  const fetchAll: LoadFiles = async (files) => {
    await Promise.all([files].flat().map(fetchInTime));
  };
  globalThis.__loadBundleAsync = Object.assign(fetchAll, { isReady: load.isReady });
}
