/** How long a database stays open after its last piece of work: an open one would keep a page from being put aside. */
const REST_MS = 1000;

/** One object store of the browser's indexed database. Opening it takes longest, and a login has twenty pieces of work. */
export class IndexedStore {
  private readonly database: string;
  private readonly store: string;
  private opened: Promise<IDBDatabase> | undefined;
  private rest: ReturnType<typeof setTimeout> | undefined;

  constructor(database: string, store: string) {
    this.database = database;
    this.store = store;
  }

  async get<T>(key: string): Promise<T | undefined> {
    return this.run('readonly', (store) => store.get(key) as IDBRequest<T | undefined>);
  }

  async put(key: string, value: unknown): Promise<void> {
    await this.run('readwrite', (store) => store.put(value, key));
  }

  async remove(key: string): Promise<void> {
    await this.run('readwrite', (store) => store.delete(key));
  }

  async keys(): Promise<string[]> {
    return (await this.run('readonly', (store) => store.getAllKeys())).map(String);
  }

  private open(): Promise<IDBDatabase> {
    this.opened ??= this.openAnew().catch((error) => {
      this.opened = undefined;
      throw error;
    });
    return this.opened;
  }

  /** What is under way in it still ends. */
  private close(): void {
    void this.opened?.then((database) => database.close());
    this.opened = undefined;
  }

  private openAnew(): Promise<IDBDatabase> {
    return new Promise((resolve, reject) => {
      const request = indexedDB.open(this.database, 1);
      request.onupgradeneeded = () => {
        if (!request.result.objectStoreNames.contains(this.store)) request.result.createObjectStore(this.store);
      };
      request.onsuccess = () => {
        // The browser has closed it, or somebody wants to delete it.
        request.result.onclose = () => this.close();
        request.result.onversionchange = () => this.close();
        resolve(request.result);
      };
      request.onerror = () => reject(request.error);
    });
  }

  private async run<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
    clearTimeout(this.rest);
    try {
      const begin = async () => {
        const transaction = (await this.open()).transaction(this.store, mode);
        return { transaction, request: work(transaction.objectStore(this.store)) };
      };
      const { transaction, request } = await begin().catch(() => {
        // Some browsers lose a database without a word.
        this.close();
        return begin();
      });
      return await new Promise<T>((resolve, reject) => {
        transaction.oncomplete = () => resolve(request.result);
        transaction.onerror = () => reject(transaction.error);
        transaction.onabort = () => reject(transaction.error);
      });
    } finally {
      clearTimeout(this.rest);
      this.rest = setTimeout(() => this.close(), REST_MS);
    }
  }
}
