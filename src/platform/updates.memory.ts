/*
 * Plays an update service whose answer is set through `store`: an Error there makes the check
 * fail, and downloads and restarts are noted in call order.
 */
import type { UpdateService } from './updates';

export const store = { available: false as boolean | Error, done: [] as ('download' | 'restart')[] };

export const updates: UpdateService = {
  status: { enabled: true, channel: 'test', runtimeVersion: '1', embedded: true, updateId: null },
  async isAvailable() {
    if (store.available instanceof Error) throw store.available;
    return store.available;
  },
  download: async () => {
    store.done.push('download');
  },
  restart: async () => {
    store.done.push('restart');
  },
};
