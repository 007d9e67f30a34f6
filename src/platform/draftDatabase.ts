export interface DraftDatabase {
  get(key: string): Promise<unknown>;
  put(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

/** Only browsers have one: a draft with pictures would not fit into their local storage. */
export const draftDatabase: DraftDatabase | null = null;
