import type { DeviceLock, OwnerMark } from './deviceLock';

/** What the phone in memory has set up, and how its owner reacts. */
export const owner = {
  isSetUp: false,
  marks: [] as OwnerMark[],
  reply: { success: true } as { success: boolean; error?: string },
  asked: 0,
};

export const deviceLock: DeviceLock = {
  isSetUp: async () => owner.isSetUp,
  marks: async () => owner.marks,
  async authenticate() {
    owner.asked += 1;
    return owner.reply;
  },
};
