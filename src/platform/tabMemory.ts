/** What outlasts a reload of this browser tab, and ends with the tab. A phone has neither. */
export interface TabMemory {
  read(key: string): string | null;
  keep(key: string, text: string): void;
  forget(key: string): void;
  keys(): string[];
}

export const tabMemory: TabMemory = { read: () => null, keep() {}, forget() {}, keys: () => [] };
