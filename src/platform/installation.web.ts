/**
 * Answers null, the agreed value where nothing identifies an installation.
 */
export const installationId = async (): Promise<string | null> => null;
