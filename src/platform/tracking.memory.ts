/**
 * Answers for the tracking permission from a shared object: asking copies `reply` into `allowed`,
 * which later checks then read.
 */
export const tracking = { allowed: true, reply: true };

export const isTrackingAllowed = async (): Promise<boolean> => tracking.allowed;

export async function askForTracking(): Promise<boolean> {
  tracking.allowed = tracking.reply;
  return tracking.allowed;
}

export const advertisingId = async (): Promise<string | undefined> => 'advertising-id';
