import type { UpdateService } from './updates';

/** A page is always the newest one that its server has. */
export const updates: UpdateService = {
  status: { enabled: false, channel: null, runtimeVersion: null, embedded: true, updateId: null },
  isAvailable: async () => false,
  download: async () => {},
  restart: async () => window.location.reload(),
};
