/**
 * Grants tracking without asking, yet has no advertising id to give.
 */
export const isTrackingAllowed = async (): Promise<boolean> => true;

export const askForTracking = async (): Promise<boolean> => true;

export const advertisingId = async (): Promise<string | undefined> => undefined;
